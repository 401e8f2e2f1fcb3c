/*
 * Shows a table of devices against voice assistants, with a switch in each cell. The rows come
 * from the settings of the panel's system, and the same hook sends the changes and knows which are
 * awaited. A switch moves at once, and its order then waits for newer rows that show the change;
 * if that fails, the switch is put back.
 */
import { Text, View } from 'react-native';

import { usePanel } from '../../control/panel';
import { useSettingsRows } from '../../control/useSettingsRow';
import { LineFrame } from '../../frames/form/LineFrame';
import { PageScroll } from '../../frames/PageScroll';
import { IconSpeaker } from '../../icons/life';
import { device, type Row, settingsDevice } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage } from '../../widgets/EmptyPage';
import { LoadingPage } from '../../widgets/LoadingPage';
import { RichSwitch } from '../../widgets/RichSwitch';

/**
 * The first word is both the column's heading and what the command is given; the second is the
 * field that holds the answer. The two must stay paired, or a switch would show one assistant and
 * change another.
 */
const assistants = [
  ['Apple', 'appleSync'],
  ['Google', 'googleSync'],
] as const;

/** Which devices of the panel's system the homes of other makers know, and their voice assistants with them. */
export function VoiceAssistantsPage() {
  const { styles, constants } = useLife();
  const { row: system } = usePanel();
  const { rows, isLoaded, waitsFor, order } = useSettingsRows(['DevicesSettings', system[0] ?? '']);
  // Shared by headings and switches, so that the columns line up.
  const column = { width: 64 * constants.zoomfactor, alignItems: 'center' } as const;
  // Rows without a type are left out before the count, so a list of nothing else reads as empty.
  const devices = rows.map(settingsDevice.read).filter(({ Type }) => Type !== '');

  // Must come before the test for an empty list, or the page would say that there are no devices
  // while they are still loading.
  if (!isLoaded) return <LoadingPage />;
  if (devices.length === 0) return <EmptyPage icon={<IconSpeaker />} text="No device has been added." />;
  return (
    <>
      <View style={[styles.tallRow, styles.column, { minHeight: constants.touch }]}>
        <View style={styles.fill} />
        {assistants.map(([name]) => (
          <Text key={name} style={[styles.heading, column, { textAlign: 'center' }]}>
            {name}
          </Text>
        ))}
      </View>
      <PageScroll>
        {devices.map((known) => (
          <LineFrame key={known.idx} title={known.name}>
            {assistants.map(([assistant, field]) => {
              // Made with the opposite of what the row says now. The same command serves to ask
              // whether it is awaited and to send it.
              const command = device.command('setDevSyncToExt', known.row, assistant, !known[field]);
              // Compares with the value at the time of this render: if that was false, the order
              // is fulfilled once a row with the same idx says true. If the device has gone from
              // the rows, it doesn't count as shown.
              const isShown = (now: readonly Row[]) =>
                now.map(settingsDevice.read).some((each) => each.idx === known.idx && each[field] !== known[field]);
              return (
                <View key={assistant} style={column}>
                  <RichSwitch
                    label={`${known.name}, ${assistant}`}
                    value={known[field]}
                    loading={waitsFor(command)}
                    onChange={async (undo) => {
                      // The switch has moved already, so a failed order has to take it back.
                      if (!(await order(command, isShown))) undo();
                    }}
                  />
                </View>
              );
            })}
          </LineFrame>
        ))}
      </PageScroll>
    </>
  );
}
