/*
 * Shows one firmware update and carries it through to the hub. The state of the latest update is
 * shared by all cards, so each card first asks whether it belongs to its own hub. From that follow
 * the progress bar, the word that it is installed, or a button to start or to try again. While
 * another hub is being updated the button stays but is disabled, with a note that says why.
 */
import { Text, View } from 'react-native';

import { type FirmwareUpdate, versionText } from '../../devices/firmwareUpdates';
import { isUnderWay, type UpdateState, updateFirmware, useLastUpdate } from '../../devices/updateFirmware';
import { HubGuard } from '../../frames/panels/ownPanels';
import { openLink } from '../../platform/links';
import type { Row } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { Button, Touch } from '../../widgets/Touch';

/** What is going on, and how far it has come. */
function progressOf(state: UpdateState | undefined): { says: string; percent?: number } | undefined {
  // Download and upload share one bar, half each, while the text gives the percentage of the step
  // itself.
  switch (state?.is) {
    case 'downloading':
      // 80% downloaded fills 40% of the bar.
      return { says: `Downloading … ${state.percent}%`, percent: state.percent / 2 };
    case 'uploading':
      // Carries on from the middle: 80% uploaded fills 90% of the bar.
      return { says: `Updating the hub … ${state.percent}%`, percent: 50 + state.percent / 2 };
    case 'checking':
      return { says: 'The hub starts with its new firmware …', percent: 100 };
    default:
      // Covers no update at all as well as one that has ended, well or badly; the card tells these
      // apart by the state itself.
      return undefined;
  }
}

interface Props {
  /** The hub's. */
  row: Row;
  update: FirmwareUpdate;
}

/** New firmware, and its way into the hub. */
export function UpdateCard({ row, update }: Props) {
  const { styles, constants } = useLife();
  const { s, m, l } = constants.space;
  const { last } = useLastUpdate();
  // The match is by hub and not by update, so what is shown here holds for the hub as a whole.
  const state = last?.uid === row[0] ? last?.state : undefined;
  const progress = progressOf(state);
  // Just an update that is still going on stands in the way; one that has ended on another hub
  // doesn't.
  const waitsForAnother = !state && !!last && isUnderWay(last.state);

  return (
    <View style={[styles.raised, { margin: m, padding: l, gap: m }]}>
      <View>
        <Text role="heading" aria-level={2} style={styles.title}>
          Firmware {versionText(update.version)}
        </Text>
        <Text style={styles.note}>
          {update.released.toLocaleDateString()}, {(update.size / 1_000_000).toFixed(1)} MB
        </Text>
      </View>
      <Touch
        label="Release Notes"
        role="link"
        onPress={() => void openLink(update.notes)}
        style={{ minHeight: constants.touch, justifyContent: 'center', alignSelf: 'flex-start' }}
      >
        <Text style={[styles.text, { color: constants.activeInkColor }]}>Release Notes</Text>
      </Touch>
      {progress && (
        <View role="status" style={{ gap: s }}>
          <Text style={styles.value}>{progress.says}</Text>
          <View
            style={{ height: s, borderRadius: s / 2, backgroundColor: constants.btnDisableBgColor, overflow: 'hidden' }}
          >
            <View
              style={{ width: `${progress.percent ?? 0}%`, height: s, backgroundColor: constants.activeInkColor }}
            />
          </View>
          <Text style={styles.note}>Keep the hub powered, and the app open.</Text>
        </View>
      )}
      {state?.is === 'done' && <Text style={styles.value}>Installed</Text>}
      {waitsForAnother && <Text style={styles.note}>Another hub is being updated.</Text>}
      {!progress && state?.is !== 'done' && (
        <HubGuard row={row}>
          {(guard, isBusy) => (
            <Button
              title={state ? 'Try Again' : 'Update'}
              disabled={waitsForAnother || isBusy}
              onPress={guard(() => void updateFirmware(row, update))}
            />
          )}
        </HubGuard>
      )}
    </View>
  );
}
