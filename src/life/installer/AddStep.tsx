/*
 * Leads through adding one kind of device. The pairing hook holds the chosen way, the place and
 * the state of the search, and the page draws them. The main button settles the place first, then
 * either runs the way's own search or opens the dialog for the numbers of an AC controller. Both
 * paths meet in `pair`, and `report` turns the outcome into a message or a sheet, from which the
 * new device's settings can be opened.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';

import { tell } from '../../control/infoMessage';
import { nameOf } from '../../control/kind';
import { ask } from '../../control/questions';
import { showSheet } from '../../control/sheetMessages';
import { roleNames } from '../../devices/deviceRoles';
import { LineFrame, ValueText } from '../../frames/form/LineFrame';
import { StepBody, StepLines } from '../../frames/form/StepBody';
import { linkController, linkProblem } from '../../installer/controllerLink';
import type { Outcome, Run } from '../../installer/pairing';
import { type TopicKey, topicOf } from '../../installer/topics';
import { usePairing } from '../../installer/usePairing';
import { kindOf, titleOf } from '../../kinds';
import { OptionLine } from '../../looks/OptionLine';
import { takeInHand } from '../../native';
import { acSystem, device, type Row, speaker } from '../../protocol';
import type { DeviceType } from '../../protocol/words/deviceKinds';
import { useOpenComponent } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import {
  TipCamAddAccessoryInitialization,
  TipCamPairingDeviceInitialization,
  TipCamPairingScanQRCode,
  TipCamPairingWifiConfig,
} from '../../widgets/pairingTips';
import { Button } from '../../widgets/Touch';
import { ModalPairQMVTToCPU } from './ModalPairQMVTToCPU';
import { productIcons } from './productIcons';
import { StepList } from './StepList';

/** With the word of its last step for the button that goes on. */
const advice = {
  camera: { tips: [TipCamPairingDeviceInitialization, TipCamPairingWifiConfig, TipCamPairingScanQRCode], goOn: 'Next' },
  accessory: { tips: [TipCamAddAccessoryInitialization], goOn: 'Start Pairing' },
};

const NOT_FOUND =
  'Nothing has been found. Take the device closer to the hub, see that it has power, and follow the steps again.';
const ANOTHER = 'info|Another kind of device has answered. You find it among your devices.';

/** A hub takes in whichever output answers, and that has no name of its own yet; speakers have. All else is what was looked for. */
function newName(row: Row | undefined, label: string): string {
  // The device's type picks the name; a type that has no entry in the role names falls back to the
  // title of the row.
  if (row?.[1] === device.group) return roleNames[device.read(row).Type as DeviceType] ?? titleOf(row);
  return row?.[1] === speaker.group ? nameOf(row, kindOf(row)) : label;
}

/** A device of which a place takes one belongs to it, and has no name. */
const linkedAlready = (rows: readonly Row[], label: string) => {
  // An AC system goes by the label of what was looked for, the others by their own names. Two rows
  // end in "A, B are linked already.", one in "A is linked already."
  const names = rows.map((row) => (row[1] === acSystem.group ? label : nameOf(row, kindOf(row))));
  return `Nothing new has been found.\n\n${names.join(', ')} ${names.length > 1 ? 'are' : 'is'} linked already.`;
};

/** Adds a device: where it goes, what to do at it, and the search for it. */
export function AddStep({ topic: key, preselected }: { topic: TopicKey; preselected?: Row }) {
  const { styles, constants } = useLife();
  const topic = topicOf(key);
  const openSettings = useOpenComponent();
  const pairing = usePairing(topic.ways, preselected);
  const { way, place, isBusy, hasPlaces } = pairing;
  const [asksNumbers, setAsksNumbers] = useState(false);
  // A way without advice has no tips, and that empty list is also what brings up the product's
  // picture further down.
  const { tips = [], goOn = 'Start Pairing' } = way.advice ? advice[way.advice] : {};
  // A way may bring a picture of its own; otherwise the topic's is used.
  const Product = productIcons[way.pictured ?? key];

  // The cleanup runs on leaving and also before the effect of another key, so a topic never stays
  // in hand longer than its page.
  useEffect(() => {
    takeInHand(key);
    return () => takeInHand(undefined);
  }, [key]);

  // Without an outcome nothing is said. Every other case returns early, so what reaches the lines
  // after them is a device that has been paired, though its row may be missing.
  const report = async (outcome: Outcome | undefined) => {
    if (!outcome) return;
    if (outcome.is === 'another') return tell(ANOTHER);
    if (outcome.is === 'failed') return void showSheet('warning', outcome.why ?? NOT_FOUND);
    const label = way.label ?? topic.label;
    if (outcome.is === 'known') return void showSheet('info', linkedAlready(outcome.rows, label));
    const { row, but } = outcome;
    // `but` is a reservation about a pairing that did succeed: its text replaces the usual
    // sentence and turns the sheet into a warning, while the settings are still offered.
    const message = but ?? `${newName(row, label)} has been paired.`;
    // The extra button needs both a row to open and a kind that has settings. A controller linked
    // by its numbers comes back without a row, so it gets the plain message.
    const option = row && kindOf(row)?.settings ? 'Set It Up' : undefined;
    const wantsSettings = await showSheet(but ? 'warning' : 'success', message, undefined, option);
    if (row && wantsSettings) openSettings(row, true);
  };
  const pair = async (row: Row, run: Run) => report(await pairing.pair(row, run));

  // A way without a `run` is paired by typed numbers: here only the dialog opens, and the pairing
  // starts in `link`.
  const begin = (row: Row) => (way.run ? void pair(row, way.run) : setAsksNumbers(true));
  const start = () => {
    // The search runs on the row of the place, so that has to be known first. `begin` is handed to
    // the choice as the next step, which saves a second press of the button.
    if (place) begin(place);
    else if (way.places.missing) void ask(way.places.missing);
    else pairing.choosePlace(begin);
  };
  // Gets the numbers just as they were typed, so they are checked here before anything is sent.
  // The place is read from the hook and not from the row that `begin` got: a choice must have been
  // stored there by now, or nothing happens.
  const link = (id: string, channel: string) => {
    const problem = linkProblem(id, channel);
    if (problem) return tell(problem);
    // Linking answers only with yes or no, which is put into an outcome here so that `report` can
    // handle it like a search. A failure carries no reason and therefore shows the general text.
    if (place)
      void pair(place, async (row) => ((await linkController(row, id, channel)) ? { is: 'paired' } : { is: 'failed' }));
  };

  return (
    <StepBody
      picture={
        tips.length === 0 && (
          <View style={styles.centred}>
            <Product style={[styles.main_centericon, { color: constants.secondaryTextColor }]} />
          </View>
        )
      }
      next={{ title: way.run ? goOn : 'Enter CPU ID', isOff: !hasPlaces, run: start }}
      waitsFor={isBusy ? 'Looking for the device …' : undefined}
    >
      <StepLines>
        {topic.ways.length > 1 && (
          <View role="radiogroup" aria-label="Device">
            {topic.ways.map((each) => (
              <OptionLine
                key={each.label}
                option={{ value: each, label: each.label ?? '' }}
                isTicked={each === way}
                onPress={() => !isBusy && pairing.chooseWay(each)}
              />
            ))}
          </View>
        )}
        <Place {...pairing} />
      </StepLines>
      {way.steps.length > 0 && <StepList steps={way.steps} />}
      <StepLines>
        {tips.map((Tip, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they never change
          <Tip key={place} />
        ))}
      </StepLines>
      <ModalPairQMVTToCPU visible={asksNumbers} setVisible={setAsksNumbers} onPair={link} />
    </StepBody>
  );
}

type Pairing = ReturnType<typeof usePairing>;

/** Where the device goes. */
function Place({ way, isSearching, hasPlaces, search, placeName, choosePlace, isBusy }: Pairing) {
  const { styles, constants } = useLife();
  const { title, none } = way.places;
  // While the search runs, having no places is not yet an answer: the text for none and its button
  // wait until it has ended.
  if (!isSearching && !hasPlaces) {
    return (
      <View style={{ padding: constants.space.m, gap: constants.space.m }}>
        <Text style={styles.value}>{none}</Text>
        <Button title="Search Again" onPress={search} />
      </View>
    );
  }
  // One text serves both for the eye and for the spoken line. The line can't be pressed while
  // places are searched or a device is being paired, so the place doesn't change under a running
  // search.
  const says = isSearching ? 'Searching …' : (placeName ?? 'Choose');
  return (
    <LineFrame title={title} says={says} onPress={isSearching || isBusy ? undefined : () => choosePlace()}>
      <ValueText text={says} waits={isSearching} />
    </LineFrame>
  );
}
