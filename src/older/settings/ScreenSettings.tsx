import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useAppConfigs } from '../../account/useAppConfigs';
import {
  older,
  refreshTogether,
  reportFailure,
  systemRequests,
  useIntervalWhileShown,
  usePolledRows,
  useRows,
  useWhileShown,
} from '../../data';
import { LineFrame } from '../../frames/form/LineFrame';
import { spoken } from '../../frames/lists/spoken';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { SystemTile } from '../../icons/older/systemTiles';
import { ACCOUNT, entertainmentSystem, type Row, settingsSystem } from '../../protocol';
import { isHomeLost, useApp } from '../../state/app';
import { closeHub } from '../../state/events';
import { type LifeRoutes, openDiagnosis, useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { useOlder } from '../../theme/older';
import { RichSwitch } from '../../widgets/RichSwitch';
import { Touch } from '../../widgets/Touch';
import { hasSystem } from '../edition';
import { Gate } from './Gate';
import { HubSettings } from './HubSettings';
import { isShown, systemOf, textOf } from './systems';

/** No hub has it, and no password. */
const entertainment = (visible: boolean): Row =>
  settingsSystem.write({ uid: ACCOUNT, sub: entertainmentSystem.group, name: 'Music', visible, passwords: '||' });

/** The settings of every system that can be reached, and of the hub whose settings are open. */
function useSystems(uid: string | undefined) {
  const settings = usePolledRows(['Settings']);
  const [known, keep] = useState<readonly Row[]>();
  // Nobody tells them while it's away. The page that is open must not go under a finger.
  const isAway = known?.some(([hub]) => hub === uid) && !settings.rows?.some(([hub]) => hub === uid);
  if (!isAway && settings.rows !== known) keep(settings.rows);
  const told = (isAway ? known : settings.rows) ?? [];
  const homeList = usePolledRows(['']);
  const { rows: speakers = [] } = useRows(['Speakers', ACCOUNT]);
  // Whether it's hidden, only the home's list tells: there it's also missing where nobody has speakers.
  const hasMusic = homeList.rows?.some(([, sub]) => sub === entertainmentSystem.group);
  const hidesMusic = hasMusic === false && speakers.length > 0;
  const hasNone = settings.rows?.length === 0;
  const isLost = useApp(isHomeLost);
  return {
    rows: [...told, ...(hasMusic || hidesMusic ? [entertainment(!hidesMusic)] : [])],
    isSilent: settings.isSilent || (hasNone && isLost),
    isEmpty: hasNone && !isLost,
    read: async () => {
      await Promise.all([settings.read(), homeList.read()]);
    },
  };
}

/** All systems of the home, each behind its password; with the password of one, all that can be set of its hub. */
export function ScreenSettings() {
  const { ctx: uid, entrypage } = (useRoute().params as LifeRoutes['LifeDevices']) ?? {};
  const opened = useApp((app) => app.opened);
  const systems = useSystems(uid);
  const { push } = useLifeNavigation();
  useEffect(() => () => closeHub(), []);
  /** After a reload its page is there already, and asks again. */
  const enter = ([hub, group]: Row) => hub !== uid && push('LifeDevices', { ctx: hub, entrypage: group });
  if (!uid || opened?.uid !== uid) return <Systems {...systems} onEnter={enter} />;
  const isOpen = ([hub, group = '']: Row) => hub === uid && (opened.systems?.includes(group) ?? true);
  const own = systems.rows.filter((row) => isOpen(row) || row[1] === entertainmentSystem.group);
  return <HubSettings uid={uid} isWhole={!opened.systems} first={entrypage} rows={own} onChange={systems.read} />;
}

const PERIOD = older.updtMilliSecs / 2;

interface Props extends ReturnType<typeof useSystems> {
  onEnter: (system: Row) => void;
}

function Systems({ rows, isSilent, isEmpty, read, onEnter }: Props) {
  const { styles, constants } = useLife();
  const [chosen, choose] = useState<Row>();
  const { homeName, syncTime, loadAppConfigs, toggleSyncTime, syncSystemTime } = useAppConfigs();
  const offered = rows.flatMap((row) => {
    const system = hasSystem(settingsSystem.read(row).sub, homeName) && systemOf(row);
    return system ? [{ row, system }] : [];
  });
  useWhileShown(() => {
    void loadAppConfigs();
    closeHub();
  });
  // Another phone may have hidden a system, or set a password.
  const requests = systemRequests(rows);
  const renew = async () => {
    await Promise.all(requests.map(refreshTogether));
    await read();
  };
  useIntervalWhileShown(renew, PERIOD, requests.join(' '));
  const { brandName, brandLogoSrc } = useOlder().constants;
  const logo = brandName === 'Halvio' ? undefined : brandLogoSrc;
  /** Below a tile stands "Entertainment". */
  const least = 7.3 * styles.note.fontSize + constants.space.m;
  const columns = Math.max(
    Math.min(3, Math.floor((constants.devWidth - constants.space.m) / least)),
    Math.floor(constants.devWidth / (130 * constants.zoomfactor)),
  );
  const side = Math.floor((constants.devWidth - (columns + 1) * constants.space.m) / columns);

  return (
    <ScreenFrame title="Settings">
      <ScrollView contentContainerStyle={{ padding: constants.space.m }}>
        {isSilent && (
          <Text style={[styles.value, { textAlign: 'center' }]}>Your systems can't be read at the moment.</Text>
        )}
        {isEmpty && <Text style={[styles.value, { textAlign: 'center' }]}>No system has been added.</Text>}
        <View style={[styles.row, { flexWrap: 'wrap', alignItems: 'flex-start', gap: constants.space.m }]}>
          {offered.map(({ row, system: { tile, name: kind } }) => {
            const { uid, sub, name: given } = settingsSystem.read(row);
            const name = given === kind ? '' : given;
            const isHidden = !isShown(row);
            return (
              <Touch
                key={`${uid} ${sub}`}
                label={spoken(kind, name, isHidden && 'hidden')}
                onPress={() => choose(row)}
                style={{ width: side, gap: constants.space.xs }}
              >
                <View style={isHidden && { opacity: 0.5 }}>
                  <SystemTile name={textOf(tile, row)} side={side} logo={logo} />
                </View>
                <Text numberOfLines={2} style={[styles.text, { textAlign: 'center' }]}>
                  {name || kind}
                </Text>
                <Text style={[styles.note, { textAlign: 'center' }]}>{isHidden ? 'Hidden' : name && kind}</Text>
              </Touch>
            );
          })}
        </View>
        <LineFrame title="Set the clocks of hubs by this device">
          <RichSwitch
            label="Set the clocks of hubs by this device"
            value={syncTime === 'Always'}
            onChange={async (undo) => {
              if (!(await toggleSyncTime())) {
                undo();
                reportFailure();
              } else if (syncTime === 'Never') void syncSystemTime();
            }}
          />
        </LineFrame>
        {/* Whoever misses a system finds out there what answers on this network. */}
        <Touch
          label={`Ver. ${older.ver}, Diagnosis`}
          onPress={openDiagnosis}
          style={[styles.centred, { minHeight: constants.touch, marginTop: constants.space.m }]}
        >
          <Text style={styles.note}>Ver. {older.ver}</Text>
        </Touch>
      </ScrollView>
      {chosen && <Gate row={chosen} onEnter={onEnter} onClose={() => choose(undefined)} onChange={() => void read()} />}
    </ScreenFrame>
  );
}
