/*
 * Shows the home's systems as a grid of tiles and opens a card for the one that is tapped. The
 * tiles come from two polled lists: the settings rows, and the home's list, from which the row for
 * entertainment is made up. The card checks the typed password against the row it was given, then
 * either opens the system or flips whether it is visible, and has both lists read again after a
 * change. The openedHub in the app's state names the hub that was let in last; it is emptied
 * whenever this screen shows and when it goes away.
 */
import { type ComponentType, useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { useAppConfigs } from '../account/useAppConfigs';
import { NOT_CONFIRMED, tell } from '../control/infoMessage';
import { ask } from '../control/questions';
import { sendOrTell } from '../control/sendOrTell';
import { loadCompRow, refresh, usePolledRows, useWhileShown } from '../data';
import {
  IconAircon,
  IconHub,
  IconLock,
  IconPowerBolt,
  IconSpeaker,
  IconSprinkler,
  type LifeIconProps,
} from '../icons/life';
import { spoken } from '../life/lists/spoken';
import { ScreenFrame } from '../life/screens/ScreenFrame';
import {
  acSystem,
  appCommand,
  entertainmentSystem,
  type RefreshName,
  type Row,
  securitySystem,
  settingsAc,
  settingsSystem,
} from '../protocol';
import { isPassword } from '../protocol/texts/settingsHead';
import { setAppState } from '../state/app';
import { openExtra, useOpenComponent } from '../state/navigation';
import { useLife } from '../theme/LifeTheme';
import { ModalCard, ModalOption } from '../widgets/layers';
import { TextBox } from '../widgets/TextBox';
import { Touch } from '../widgets/Touch';
import { hasSystem } from './edition';

interface System {
  name: string;
  Icon: ComponentType<LifeIconProps>;
  /** Its settings; by default it can only be hidden. */
  refresh?: RefreshName;
}

/** By group code. */
const systems: Readonly<Record<string, System | undefined>> = {
  '0': { name: 'Aircon', Icon: IconAircon, refresh: 'AirconSys' },
  '28': { name: 'Split', Icon: IconAircon, refresh: 'SplitSys' },
  '3': { name: 'Lighting', Icon: IconHub, refresh: 'DevicesSys' },
  '7': { name: 'Irrigation', Icon: (props) => <IconSprinkler {...props} status={0} />, refresh: 'ReticSys' },
  '10': { name: 'Power Monitor', Icon: IconPowerBolt, refresh: 'PowerSys' },
  '20': { name: 'Security', Icon: IconLock, refresh: 'SecuritySys' },
  '18': { name: 'Entertainment', Icon: IconSpeaker },
};

const WRONG = 'Invalid password. Please try again later.';

interface GateProps {
  row: Row;
  onClose: () => void;
  /** The rows have changed. */
  onChange: () => void;
}

/** Whoever knows the system's password sets it up, and may hide it from the home. */
function Gate({ row, onClose, onChange }: GateProps) {
  const { constants } = useLife();
  const open = useOpenComponent();
  // Lives as long as the card, which is mounted only while a system is chosen, so each opening
  // starts with an empty box.
  const [typed, setTyped] = useState('');
  const { uid, sub, name, passwords, visible } = settingsSystem.read(row);
  // If the empty text already matches, the box and its subtitle are left out. typed then stays
  // empty and passes the same check in isLetIn.
  const needsNone = isPassword(passwords, '');

  /** The hub may have got another password meanwhile. */
  const isLetIn = async (): Promise<boolean> => {
    // The passwords are those of the row at the time of the tap, as the chosen row isn't replaced
    // by later polls. So a mismatch closes the card, shows the message without waiting for its
    // answer, and asks the hub for fresh rows. Only after that refresh does onChange reread the
    // lists, so that the next tap can start from the new password. A system without a refresh name
    // falls back to "AllLocal".
    if (!isPassword(passwords, typed)) {
      onClose();
      void ask('Settings', ['OK'], { message: WRONG, dismissable: true });
      await refresh([systems[sub]?.refresh ?? 'AllLocal', uid, '0']);
      onChange();
      return false;
    }
    // Only an aircon system can be locked. Then the right password isn't enough: the lock's own
    // page opens, with a row made from the first four fields of this one, and false keeps both
    // enter and hide from going on.
    if (sub !== acSystem.group || !settingsAc.read(row).locked) return true;
    onClose();
    openExtra(acSystem.write({ Type: 'Aircon' }, row.slice(0, 4)), 'SystemLock');
    return false;
  };
  // Loads the system's row before opening it, as the settings row is of another kind. If none
  // comes, the card is closed already and a message says so. openedHub is set before open, so it
  // already names this hub when the system's page is asked for.
  const enter = async () => {
    if (!(await isLetIn())) return;
    const system = await loadCompRow([uid, sub, '0']);
    onClose();
    if (!system) return tell(NOT_CONFIRMED);
    setAppState({ openedHub: uid });
    open(system, true);
  };
  const hide = async () => {
    if (!(await isLetIn())) return;
    onClose();
    // Sends the opposite of what the row said when it was tapped: a visible system gets false, a
    // hidden one true. For security the same value follows as setEnabled, but only if the first
    // command was taken, so unhiding it enables it again.
    const isTaken = await sendOrTell(appCommand('setSubSystemVisible', uid, sub, !visible));
    // Out of sight, it must not guard the house either.
    if (isTaken && sub === securitySystem.group) await sendOrTell(securitySystem.command('setEnabled', row, !visible));
    // Runs even if the command wasn't taken, so the tiles show what the lists say and not what was
    // asked for.
    onChange();
  };
  return (
    <ModalCard
      visible
      canClose
      title={name}
      subtitle={needsNone ? undefined : 'System Config Password'}
      onBack={onClose}
      onPressOutside={onClose}
    >
      {!needsNone && (
        <TextBox
          label="System Config Password"
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={() => void enter()}
          secureTextEntry
          autoFocus
          autoCapitalize="none"
          maxLength={15}
          style={{ margin: constants.space.m }}
        />
      )}
      {systems[sub]?.refresh && <ModalOption title="Open Settings" onPress={() => void enter()} />}
      <ModalOption title={visible ? 'Hide' : 'Unhide'} onPress={() => void hide()} />
    </ModalCard>
  );
}

/** The next one asks for its password again. */
const lockHub = () => setAppState({ openedHub: '' });

/** No hub has it, and no password: whether it's hidden, only the home's list tells. */
const entertainment = (homeList: readonly Row[]): Row =>
  settingsSystem.write({
    uid: '999999999',
    sub: entertainmentSystem.group,
    name: 'Music',
    visible: homeList.some(([, sub]) => sub === entertainmentSystem.group),
    passwords: '||',
  });

/** All systems of the home, each behind its password. */
export function ScreenSettings() {
  const { styles, constants } = useLife();
  const settings = usePolledRows(['Settings']);
  const homeList = usePolledRows(['']);
  // Holds the row itself, not its key: the card keeps working with this copy while the polled
  // lists move on.
  const [chosen, choose] = useState<Row>();
  const { homeName, loadAppConfigs } = useAppConfigs();
  // The entertainment row waits for the home's list, since without it there is no telling whether
  // the system is hidden.
  const rows = [...(settings.rows ?? []), ...(homeList.rows ? [entertainment(homeList.rows)] : [])];
  // Drops rows whose group has no entry in the systems table, and those that hasSystem rules out
  // for this home.
  const offered = rows.filter((row) => {
    const { sub } = settingsSystem.read(row);
    return !!systems[sub] && hasSystem(sub, homeName);
  });
  // Both lists are needed: the visibility of entertainment comes from the home's list, that of the
  // others from the settings rows.
  const read = () => {
    void settings.read();
    void homeList.read();
  };
  // Runs each time the screen shows, so coming back from an opened system locks its hub again.
  useWhileShown(() => {
    void loadAppConfigs();
    lockHub();
  });
  // The effect does nothing at first; it returns lockHub as its cleanup, which React calls when
  // the screen unmounts.
  useEffect(() => lockHub, []);
  // Three tiles fit a line with four gaps: one at each edge and two in between. With a width of
  // 360 and gaps of 12, a side is (360 - 48) / 3 = 104.
  const side = (constants.devWidth - 4 * constants.space.m) / 3;

  return (
    <ScreenFrame title="Settings">
      <ScrollView contentContainerStyle={{ padding: constants.space.m }}>
        {settings.isSilent && (
          <Text style={[styles.value, { textAlign: 'center' }]}>Your systems can't be read at the moment.</Text>
        )}
        {settings.rows?.length === 0 && (
          <Text style={[styles.value, { textAlign: 'center' }]}>No system has been added.</Text>
        )}
        <View style={[styles.row, { flexWrap: 'wrap', gap: constants.space.m }]}>
          {offered.map((row) => {
            const { uid, sub, name, visible } = settingsSystem.read(row);
            const { Icon = IconHub, name: kind = '' } = systems[sub] ?? {};
            return (
              <Touch
                key={`${uid} ${sub}`}
                label={spoken(kind, name, !visible && 'hidden')}
                onPress={() => choose(row)}
                style={[
                  styles.centred,
                  styles.raised,
                  { width: side, minHeight: side, padding: constants.space.s, gap: constants.space.s },
                  !visible && { opacity: 0.5 },
                ]}
              >
                <Icon style={styles.icon_large} />
                <Text numberOfLines={2} style={[styles.text, { textAlign: 'center' }]}>
                  {name || kind}
                </Text>
                <Text style={styles.note}>{visible ? kind : 'Hidden'}</Text>
              </Touch>
            );
          })}
        </View>
      </ScrollView>
      {chosen && <Gate row={chosen} onClose={() => choose(undefined)} onChange={read} />}
    </ScreenFrame>
  );
}
