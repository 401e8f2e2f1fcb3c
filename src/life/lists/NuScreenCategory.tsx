import { useRoute } from '@react-navigation/native';

import { roomNames, useFreshRows, useRows } from '../../data';
import { useLastPressed } from '../../devices/useLastPressed';
import { NoSuchPage } from '../../frames/NoSuchPage';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconNoDeviceAndPlus, IconNoFaceAndPlus } from '../../icons/life';
import { topicsOf } from '../../installer/topics';
import { categoryOf, groupingOf, rowsOf } from '../../kinds/categories';
import { isMobile } from '../../platform/device';
import { component } from '../../protocol';
import { type LifeRoutes, openExtra, useLifeNavigation } from '../../state/navigation';
import { useChosenSite } from '../../state/site';
import { useLife } from '../../theme/LifeTheme';
import type { EmptyPageProps } from '../../widgets/EmptyPage';
import { Button } from '../../widgets/Touch';
import { ListPage } from './ListPage';

/** Where something else than devices can be missing. */
const emptyPages: Readonly<Record<string, EmptyPageProps>> = {
  SecurityFace: { icon: <IconNoFaceAndPlus />, text: 'No face profile is created.' },
};

/** How wide a line is in which temperatures are set beside all that it shows. */
const ROOMY_LINE = 500;

/** The site's devices of one category. */
export function NuScreenCategory() {
  const { category: key } = useRoute().params as LifeRoutes['LifeCategory'];
  const { push } = useLifeNavigation();
  const siteid = useChosenSite();
  const { rows: all = [], isRead: isLoaded } = useFreshRows(['CategoryDevices', siteid, 'globaldevices']);
  const { rows: rooms = [] } = useRows(['PinnedRooms', siteid]);
  const getRoomName = roomNames(rooms);

  const { devWidth, zoomfactor, letters } = useLife().constants;
  const hasRoom = !isMobile() && devWidth >= ROOMY_LINE * zoomfactor * letters;

  const category = categoryOf(key);
  const rows = category && rowsOf(key, all);
  /** Faces are known to the cameras of a hub. */
  const system = key === 'SecurityFace' && all.find((row) => component.read(row).Type === 'Security');
  const isLastPressed = useLastPressed(all.filter((row) => key === 'Switch' && component.read(row).Type === 'SWITCH'));
  return (
    <ScreenFrame
      title={category?.header ?? category?.title ?? key}
      action={system ? { icon: 'add', onPress: () => openExtra(system, 'FaceCapture') } : undefined}
    >
      {category && rows ? (
        <ListPage
          rows={isLoaded ? rows : undefined}
          grouping={groupingOf(key, rows)}
          empty={emptyPages[key]}
          wayOn={topicsOf(key) && <Button title="Add New Device" onPress={() => push('LifeAdds', { category: key })} />}
          isRoomy={key === 'Airconditioning' && hasRoom}
          cellProps={(row) => ({ isGrouped: true, getRoomName, lastpressed: isLastPressed(row) })}
        />
      ) : (
        <NoSuchPage icon={<IconNoDeviceAndPlus />} text="Under development, coming soon." />
      )}
    </ScreenFrame>
  );
}
