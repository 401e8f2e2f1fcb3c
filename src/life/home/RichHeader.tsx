import { StyleSheet, Text, View } from 'react-native';

import { refresh, send, type useHeaderSystems, useIntervalWhileShown } from '../../data';
import { checkHubClock } from '../../devices/hubClock';
import { renewReminders } from '../../devices/lightAlarm';
import { IconCircle } from '../../icons/life';
import { IsWallController } from '../../platform/device';
import { appCommand, INSTALLER_SITE, keyOf, type Row, site } from '../../protocol';
import { selectedSite, useApp } from '../../state/app';
import { useLife } from '../../theme/LifeTheme';
import { Gradient } from '../../widgets/Gradient';
import { HeaderImage, HeaderInstallerImage, HeaderWizard } from '../../widgets/HeaderImage';
import { BtnRichHeaderComm, connectionWords } from '../../widgets/headerButtons';
import { PageHeading } from '../../widgets/PageHeading';
import { SystemBarOnPicture } from '../../widgets/SystemBar';
import { TapArea } from '../../widgets/TapArea';
import { Touch } from '../../widgets/Touch';
import { useSwipe } from '../../widgets/useSwipe';
import { AirStatus } from './AirStatus';
import { isACSystem, isWeatherOld, readHeaderSystem } from './headerSystem';
import { hasAir, useOpenSystem } from './useOpenSystem';
import { Weather } from './Weather';

/** Darker towards the text that lies on it. */
const shade = [
  [0, 'black', 0.35],
  [0.4, 'black', 0.2],
  [1, 'black', 0.7],
] as const;

const useInstallersLogo = () =>
  useApp(
    ({ selectedsiteid, installerCode }) =>
      selectedsiteid === INSTALLER_SITE && !IsWallController && installerCode.length === 6,
  );

/** The location's picture, or the installer's logo where he has no location. */
function Backdrop() {
  const { styles } = useLife();
  const siteid = useApp((app) => app.selectedsiteid);
  const installercode = useApp((app) => app.installerCode);
  if (useInstallersLogo()) return <HeaderInstallerImage siteid={siteid} />;
  return (
    <View style={StyleSheet.absoluteFill}>
      <HeaderImage b64="a" siteid={siteid} installercode={installercode} style={styles.main_richheader_image} />
      <Gradient from={[0, 0]} to={[0, 100]} stops={shade} />
    </View>
  );
}

/** The logo stands left of the middle. */
const besideLogo = { maxWidth: '50%' } as const;

interface DotsProps {
  systems: readonly Row[];
  index: number;
  onChoose: (index: number) => void;
}

/** Many dots move closer together, rather than off the screen. */
const narrower = { flexShrink: 1, minWidth: 0 } as const;

/** One for each system of the location; in place of the shown one's, how its hub is reached. */
function Dots({ systems, index, onChoose }: DotsProps) {
  const { styles, constants } = useLife();
  const open = useOpenSystem();
  const lost = useApp((app) => app.lostHubs);
  const isRescanning = useApp((app) => app.scanning && app.isRescan);
  if (isRescanning) {
    return <Text style={[styles.value, { color: constants.warnColor }]}>Network changed, scanning...</Text>;
  }
  const dot = { width: constants.space.s, height: constants.space.s, color: 'rgba(255,255,255,0.7)' };
  return systems.map((row, place) => {
    const { uid, name, reach, comstatus } = readHeaderSystem(row);
    /** Between one way to it and the next. */
    const isAwaited = reach === 0 && !lost.includes(uid);
    const status = isAwaited ? 'awaited' : comstatus;
    return place === index ? (
      <Touch
        key={keyOf(row)}
        label={`${name} connection, ${connectionWords(reach, status)}`}
        onPress={() => open(row, 'hub')}
        style={styles.touch}
      >
        <BtnRichHeaderComm style={{ height: constants.icon.large }} online={reach} comstatus={status} />
      </Touch>
    ) : (
      <Touch key={keyOf(row)} label={`Show ${name}`} onPress={() => onChoose(place)} style={[styles.touch, narrower]}>
        <IconCircle solid style={dot} />
      </Touch>
    );
  });
}

/** Looks after what nobody asks for: the weather's age, the hubs' clocks, and rows that are no longer true. */
function useUpkeep(row: Row | undefined, all: readonly Row[]) {
  const uid = row?.[0] ?? '';
  const online = all.map(readHeaderSystem).filter(({ reach }) => reach > 0);
  const isOutdated = isACSystem(row) && !hasAir(row);
  const lookAfter = () => {
    if (row && isWeatherOld(row)) void refresh(['Wxs', ...all.map(([each = '']) => each)]);
    if (isOutdated) void send(appCommand('delCompKV', uid));
    for (const { uid, reach } of online) {
      void checkHubClock(uid, reach >= 10);
      void renewReminders(uid);
    }
  };
  useIntervalWhileShown(lookAfter, 600_000, `${uid} ${online.map((hub) => hub.uid)} ${isOutdated}`);
}

type Systems = Pick<ReturnType<typeof useHeaderSystems>, 'rows' | 'index' | 'setIndex'>;

/** The top of the home: the location's picture, the weather, and one of its systems at a time. */
export function RichHeader({ rows, index, setIndex }: Systems) {
  const { styles } = useLife();
  const open = useOpenSystem();
  const place = useApp(selectedSite);
  const row = rows[index];
  useUpkeep(row, rows);
  const swipe = useSwipe((to) => setIndex(to === 'left' ? index + 1 : index - 1));
  const system = row && readHeaderSystem(row);
  const isNew = system?.isNew;
  const hasLogo = useInstallersLogo();
  return (
    <View {...swipe} style={[styles.main_richheader_block, swipe.style]}>
      <SystemBarOnPicture />
      {isNew ? <HeaderWizard sysuid={system.name} /> : <Backdrop />}
      <TapArea
        onTap={row && system?.reach && !isNew ? () => open(row) : undefined}
        style={styles.main_richheader_system}
      >
        <View style={[styles.row, { justifyContent: 'space-between' }]}>
          <View>{!isNew && <Weather now={system?.weather} />}</View>
          <View style={[styles.row, { flexShrink: 1 }, hasLogo && besideLogo]}>
            <Dots systems={rows} index={index} onChoose={setIndex} />
          </View>
        </View>
        {!isNew && (
          <View>
            <PageHeading
              keepsPageName
              lines={1}
              title={system?.name ?? site.read(place).name}
              style={styles.main_richheader_meta_housename}
            />
            {hasAir(row) && <AirStatus key={keyOf(row)} row={row} />}
          </View>
        )}
      </TapArea>
    </View>
  );
}
