import { Text } from 'react-native';

import { zoneModeTexts } from '../../climate/labels';
import { chosenZoneMode } from '../../climate/zone';
import { masterZone, zoneSettings } from '../../climate/zoneSettingsPage';
import { usePanel } from '../../control/panel';
import { useSettingsLine, useSettingsPage } from '../../control/useSettingsPage';
import type { ZonePanelProps } from '../../frames/panels/ownPanels';
import { banners } from '../../icons/older';
import { useLife } from '../../theme/LifeTheme';
import { BannerButton, BannerPanel, BannerRow } from './BannerPanel';

/** Makes the AC system go by this zone. */
function MasterButton() {
  const { value = false, waits, set } = useSettingsLine<boolean>(masterZone, useSettingsPage(zoneSettings));
  return (
    <BannerButton look={banners.masterZone(value)} label="Master zone" waits={waits} onPress={() => void set(!value)} />
  );
}

/** A zone: what it is to reach, how far it may open, and one banner for each of its modes. */
export function ZonePanel({ unit, tabs, head, note }: ZonePanelProps) {
  const { styles } = useLife();
  const { row } = usePanel();
  return (
    <BannerPanel amounts={tabs} head={head} note={note}>
      <BannerRow>
        {unit.modes.map((mode) => {
          const look = banners.zoneMode(mode, zoneModeTexts[mode], chosenZoneMode(row) === mode);
          return (
            <BannerButton
              key={mode}
              look={look}
              label={zoneModeTexts[mode]}
              waits={unit.pendingMode === mode}
              onPress={() => void unit.setMode(mode)}
            />
          );
        })}
        {masterZone.if(row) && <MasterButton />}
      </BannerRow>
      {unit.mode === 'Off' && <Text style={styles.note}>The AC is off.</Text>}
    </BannerPanel>
  );
}
