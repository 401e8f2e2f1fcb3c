import { useRoute } from '@react-navigation/native';

import { refresh, useWhileShown } from '../../data';
import { findVendorDoors } from '../../devices/vendorCloud';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { site } from '../../protocol';
import { selectedSite, useApp } from '../../state/app';
import type { LifeRoutes } from '../../state/navigation';
import { useChosenSite } from '../../state/site';
import { CategoryList } from './CategoryList';

export function NuScreenCategories() {
  const params = useRoute().params as LifeRoutes['LifeCategories'];
  const siteid = useChosenSite();
  const { systems } = site.read(useApp(selectedSite));

  // Garage doors and locks of other makers are read only when asked for.
  useWhileShown(() => {
    for (const uid of systems) {
      void findVendorDoors(uid);
      void refresh(['SecurityLocks', uid, '2']);
    }
  }, systems.join());

  return (
    <ScreenFrame title="Category" isOnBar>
      <CategoryList siteid={siteid} ctx={params?.ctx} />
    </ScreenFrame>
  );
}
