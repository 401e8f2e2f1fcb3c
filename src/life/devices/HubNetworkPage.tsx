/*
 * Shows and changes how a hub is connected: its addresses, the Wi-Fi it joins, and whether it uses
 * Wi-Fi at all. HubNetworkPage loads the network and hands it to NetworkForm, which edits a draft
 * and returns it once saved. Names of Wi-Fi networks arrive separately through a native event and
 * are offered for joining. A hub without a local IP counts as far: its addresses aren't shown, and
 * joining or leaving a Wi-Fi is refused with a message.
 */
import { useState } from 'react';
import { Text } from 'react-native';

import { usePanel } from '../../control/panel';
import { agrees, agreesToLose } from '../../control/questions';
import { useAtFirst } from '../../control/useAtFirst';
import { useBusy } from '../../control/useBusy';
import { TOO_FAR } from '../../control/useSettingsPage';
import { reportFailure, useNativeEvent } from '../../data';
import { type HubNetwork, loadNetwork, saveNetwork } from '../../devices/hubNetwork';
import { leaveWifi } from '../../devices/hubWifi';
import { LineFrame, ValueText } from '../../frames/form/LineFrame';
import { PageScroll } from '../../frames/PageScroll';
import { ControlPanelLoading } from '../../frames/panels/ControlPanelLoading';
import { hub, type Row } from '../../protocol';
import { useApp } from '../../state/app';
import { useLife } from '../../theme/LifeTheme';
import { ipToInt } from '../../values/numbers';
import { ModalRoomNames } from '../../widgets/choices';
import { FormTextInput } from '../../widgets/FormTextInput';
import { RichSwitch } from '../../widgets/RichSwitch';
import { PageButton } from '../../widgets/Touch';
import { ModalJoinWifi } from './ModalJoinWifi';

const addresses = [
  ['StaticIp', 'Static IP'],
  ['Mask', 'Mask'],
  ['Gateway', 'Gateway'],
  ['PriDns', 'Primary DNS'],
  ['SecDns', 'Secondary DNS'],
] as const;

/** A second name server may be left out. */
const isWrong = (name: string, address: string) => ipToInt(address) === 0 && !(name === 'SecDns' && address === '');

const SILENT = "Doesn't answer. Try again";

/** Whether a hub is reached only through the cloud, if at all. */
const isFar = (row: Row) => hub.read(row).IP === '';

interface FormProps {
  network: HubNetwork;
  onSaved: (network: HubNetwork) => void;
}

/** With addresses of its own the hub is always found at the same place. */
function NetworkForm({ network, onSaved }: FormProps) {
  const { row, tell } = usePanel();
  // The draft starts as the loaded object itself, and each edit makes a new one. So Save is
  // disabled by identity until the first edit; typing an old address back still counts as a
  // change.
  const [asked, setAsked] = useState(network);
  const [isBusy, during] = useBusy();
  const { Dhcp } = asked;
  // Addresses matter only with DHCP off. With it on, the fields are hidden and a wrong address
  // left in one doesn't block Save.
  const areWrong = !Dhcp && addresses.some(([name]) => isWrong(name, asked[name]));

  // Only a successful save reaches onSaved. The page then passes the saved draft back as network,
  // so the two are the same object again and Save is disabled.
  const save = async () => {
    if (!(await agrees('Network', 'The hub restarts with these settings. Would you like to proceed?', 'No'))) return;
    if (!(await during(saveNetwork(row, asked)))) return reportFailure(row);
    onSaved(asked);
    tell('info|The hub restarts with its new settings.');
  };
  return (
    <>
      <LineFrame title="DHCP">
        <RichSwitch label="DHCP" value={Dhcp} onChange={() => setAsked({ ...asked, Dhcp: !Dhcp })} />
      </LineFrame>
      {!Dhcp &&
        addresses.map(([name, title]) => (
          <FormTextInput
            key={name}
            inputType="wifi"
            inputtitle={title}
            autocomplete="off"
            defaultvalue={asked[name]}
            problem={isWrong(name, asked[name]) ? 'An address like 192.168.1.20' : undefined}
            onChangeText={(address) => setAsked({ ...asked, [name]: address.trim() })}
          />
        ))}
      <PageButton title="Save" loading={isBusy} disabled={areWrong || asked === network} onPress={() => void save()} />
    </>
  );
}

const LEAVE =
  'Without Wi-Fi the hub is reached only by cable or through its own hotspot, until it joins a network again. Would you like to proceed?';

/** Nobody could get a hub back that was cut off from afar, or through its own hotspot; nor one that was sent to the wrong network. */
function LeaveWifiLine() {
  const { row, tell } = usePanel();
  const viaHotspot = useApp((app) => app.viaHotspot);
  const [isBusy, during] = useBusy();
  // The line can still be pressed while it waits, so a second press is dropped here. A far hub is
  // turned down before the question is asked.
  const leave = async () => {
    if (isBusy) return;
    if (isFar(row)) return tell(TOO_FAR);
    if (!(await agreesToLose('Disable WiFi?', LEAVE, 'No'))) return;
    if (await during(leaveWifi(row))) tell('info|The Wi-Fi of the hub is off.');
    else reportFailure(row);
  };
  // This return has to stay below the hooks, which React needs to be called in the same order on
  // each render.
  if (viaHotspot) return null;
  return (
    <LineFrame title="Disable Wi-Fi" onPress={() => void leave()}>
      <ValueText text="" waits={isBusy} />
    </LineFrame>
  );
}

/** How the panel's hub is on its network, and on which Wi-Fi. */
export function HubNetworkPage() {
  const { styles, constants } = useLife();
  const { row, tell } = usePanel();
  // Undefined means still loading, "unknown" that the hub gave no answer; the second offers a line
  // to try again.
  const [network, setNetwork] = useState<HubNetwork | 'unknown'>();
  const [names, setNames] = useState<readonly string[]>([]);
  const [chosen, setChosen] = useState('');
  const [shown, setShown] = useState<'names' | 'wifi'>();

  // Clearing the network first brings back the loading panel, so a new try is visible.
  const read = async () => {
    setNetwork(undefined);
    setNetwork((await loadNetwork(row)) ?? 'unknown');
  };
  // Each event replaces the list, and the set drops names that are reported more than once, as
  // when several access points share one.
  useNativeEvent('onRecvDravel2gWifilist', ({ SSIDS }) => setNames([...new Set(SSIDS)]));
  useAtFirst(read);

  if (!network) return <ControlPanelLoading />;
  // A name picked from the list is preset in the join dialog; without one the dialog starts with
  // an empty name. Since shown holds a single value, opening this dialog also closes the list.
  const join = (name = '') => {
    if (isFar(row)) return tell(TOO_FAR);
    setChosen(name);
    setShown('wifi');
  };
  // Both dialogs share this handler, and a call with true is ignored.
  const close = (visible: boolean) => !visible && setShown(undefined);
  // The list of names opens only if some have arrived and the hub is near. Otherwise join is
  // called directly, and it is join that turns down a far hub.
  return (
    <PageScroll>
      <LineFrame title="Join a Wi-Fi" onPress={() => (names.length > 0 && !isFar(row) ? setShown('names') : join())} />
      <LeaveWifiLine />
      {isFar(row) && (
        <Text style={[styles.note, { padding: constants.space.m }]}>
          The addresses of the hub can be seen and changed on its own network.
        </Text>
      )}
      {!isFar(row) && network !== 'unknown' && <NetworkForm network={network} onSaved={setNetwork} />}
      {!isFar(row) && network === 'unknown' && (
        <LineFrame title="Addresses" says={SILENT} onPress={() => void read()}>
          <ValueText text={SILENT} />
        </LineFrame>
      )}
      <ModalRoomNames nameType="SSID" extArr={names} visible={shown === 'names'} setVisible={close} onPick={join} />
      <ModalJoinWifi row={row} presetssid={chosen} visible={shown === 'wifi'} setVisible={close} />
    </PageScroll>
  );
}
