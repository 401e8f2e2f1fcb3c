/*
 * Edits one solar diverter as a draft: its name, the scenes it runs, its schedule and its solar
 * power values. useDiverterEditor holds the draft, and the sections read from it and send changes
 * back through change, toggleLoad and setValue. The entry page Add Diverter makes a new one; with
 * another entry page the form waits until the row is found. The chooser lies over the form while
 * loads are picked. Saving and deleting leave the screen only when the editor reports success.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Text, View } from 'react-native';

import { useLeaveGuard } from '../../control/useLeaveGuard';
import { useStepper } from '../../control/useStepper';
import { FormName } from '../../frames/form/FormName';
import { FormDelete, FormPage, FormSection, FormSections } from '../../frames/form/FormPage';
import { ScheduleSection } from '../../frames/form/ScheduleSection';
import { NoSuchPage } from '../../frames/NoSuchPage';
import { IconInfo, IconNoSceneAndPlus } from '../../icons/life';
import { DeviceChooser } from '../../looks/DeviceChooser';
import { MemberLine } from '../../looks/MemberLine';
import { keyOf, program, type Row } from '../../protocol';
import { isInGroup } from '../../scenes/house';
import { sceneAt } from '../../scenes/readScene';
import type { DiverterValues } from '../../scenes/saveDiverter';
import { useDiverterEditor } from '../../scenes/useDiverterEditor';
import { about, type LifeRoutes, useLifeNavigation } from '../../state/navigation';
import { useOpenedSite } from '../../state/site';
import { useLife } from '../../theme/LifeTheme';
import { clamp } from '../../values/numbers';
import { validatorInputName15 } from '../../values/validators';
import { AdjustBtns } from '../../widgets/AdjustBtns';
import { LoadingPage } from '../../widgets/LoadingPage';
import { Touch } from '../../widgets/Touch';
import { TipInputDiverter } from '../../widgets/tips';

const names = ['Pool', 'Hot Water', 'Car', 'Heating'];
const inKilowatts = (kilowatts: number) => `${kilowatts} kW`;
const inMinutes = (minutes: number) => `${minutes} min`;

/**
 * One adjustable value. The name is both the key into draft.values and the React key, and the tip
 * is also what Values compares to know which line is open, so both must differ from line to line.
 */
interface Line {
  name: keyof DiverterValues;
  title: string;
  /** The advice about it. */
  tip: string;
  /**
   * Both limits go to useStepper and to clamp, so the two ways of stepping keep the same range.
   * Load starts at 1, the margins and delays at 0.
   */
  min: number;
  max: number;
  says: (value: number) => string;
}

const lines: readonly Line[] = [
  { name: 'load', title: 'Load', tip: 'Load', min: 1, max: 255, says: inKilowatts },
  { name: 'startMargin', title: 'Start Margin', tip: 'StartMargin', min: 0, max: 255, says: inKilowatts },
  { name: 'stopMargin', title: 'Stop Margin', tip: 'StopMargin', min: 0, max: 255, says: inKilowatts },
  { name: 'startDelay', title: 'Start Delay', tip: 'StartDelay', min: 0, max: 30, says: inMinutes },
  { name: 'stopDelay', title: 'Stop Delay', tip: 'StopDelay', min: 0, max: 30, says: inMinutes },
];

/**
 * Taken from the hook's return type, so Values and ValueLine follow when the hook changes.
 */
type Editor = ReturnType<typeof useDiverterEditor>;

/** Makes a solar diverter, or changes one. */
export function NuScreenDiverter() {
  const { args = [], entrypage } = useRoute().params as LifeRoutes['LifeDiverter'];
  // The entry page decides this, not args: a new diverter can be opened with args too, those of
  // the component it is added from.
  const isNew = entrypage === 'Add Diverter';
  const siteid = useOpenedSite();
  const { push } = useLifeNavigation();
  const editor = useDiverterEditor(siteid, args);
  const { row, known, draft, isChanged, change, toggleLoad } = editor;
  // A new diverter starts with the chooser open, since it has no loads to show yet. The chooser
  // still waits for known before it appears.
  const [isChoosing, setChoosing] = useState(isNew);
  const close = () => setChoosing(false);
  const leave = useLeaveGuard(isChanged, isChoosing ? close : undefined);
  // What is typed before its name is there would be written behind that.
  if (!isNew && !row) {
    // Known data without the row means that it was deleted. While this screen's own removal is
    // under way the row may vanish as well, and then the loading page stands there instead of a
    // message that it is gone.
    const isGone = known && !editor.isGoing;
    return (
      <FormPage title="Diverter Setting">
        {isGone ? <NoSuchPage text="This diverter is gone." /> : <LoadingPage />}
      </FormPage>
    );
  }
  // Ticks come from draft.loads and a tap goes to toggleLoad, the same call that takes a load out
  // by its line in the form. Both views therefore agree without state of their own.
  const chooser = (
    <DeviceChooser
      rows={editor.offered}
      chosen={draft.loads}
      onChoose={toggleLoad}
      empty={{ icon: <IconNoSceneAndPlus />, text: 'No scene has been added.' }}
      elsewhere="Scenes"
    />
  );
  // Returns a handler, so that calling it while rendering opens nothing. The load's scene is
  // pushed as View Only, which keeps it from being edited from within the diverter.
  const show = (load: Row) => () => push('LifeScene', { entrypage: 'View Only', ...about(load) });
  return (
    <FormPage
      title={isNew ? 'Add Diverter' : 'Diverter Setting'}
      save={{
        title: 'Save Diverter',
        isOffered: isChanged && !!known,
        isSaving: editor.isSaving,
        // A save that doesn't succeed must not reach leave, or the draft would be lost with the
        // screen.
        run: async () => (await editor.save()) && leave(),
      }}
      over={
        isChoosing && known
          ? { title: 'Runs', subtitle: 'One of each kind', onClose: close, children: chooser }
          : undefined
      }
    >
      <FormName
        value={draft.name}
        tidy={validatorInputName15}
        onChange={(name) => change({ name })}
        placeholder="New Diverter Name"
        maxLength={15}
        suggestions={names}
      />
      <FormSections
        first={entrypage}
        sections={{
          Members: (
            <FormSection title="Runs" add={{ label: 'Choose what it runs', onPress: () => setChoosing(true) }}>
              {draft.loads.map((key) => {
                // A key without a scene in known draws no line, and the same holds for all of them
                // while known is still undefined. The key stays in draft.loads either way.
                const load = known && sceneAt(known, key);
                return (
                  load && (
                    <MemberLine key={key} row={load} says="" onOpen={show(load)} onRemove={() => toggleLoad(load)} />
                  )
                );
              })}
            </FormSection>
          ),
          Schedule: (
            <ScheduleSection
              schedule={draft.schedule}
              onChange={(schedule) => change({ schedule })}
              hasNoStop={draft.loads.every((key) => isInGroup(key, program))}
            />
          ),
          Values: <Values key={`${row && keyOf(row)} ${editor.refusals}`} editor={editor} />,
        }}
      />
      {row && !isNew && (
        <FormDelete
          title="Delete Diverter"
          isGoing={editor.isGoing}
          onPress={async () => (await editor.remove()) && leave()}
        />
      )}
    </FormPage>
  );
}

/** When it switches. A press on a line tells what it means. */
function Values({ editor }: { editor: Editor }) {
  // Holds the tip of the open line, so at most one is shown: pressing another line moves it,
  // pressing the same one closes it. The parent's key for Values contains the row's key and
  // editor.refusals; when either changes, the lines are mounted afresh, which closes the tip and
  // restarts the steppers.
  const [open, setOpen] = useState('');
  return (
    <FormSection title="Solar Power">
      {lines.map((line) => (
        <View key={line.name}>
          <ValueLine line={line} editor={editor} onPress={() => setOpen(open === line.tip ? '' : line.tip)} />
          {open === line.tip && <TipInputDiverter inputDiverterType={line.tip} />}
        </View>
      ))}
    </FormSection>
  );
}

/**
 * The line shows the stepper's value, not the draft's, so presses are visible before they are sent
 * on through setValue.
 */
function ValueLine({ line, editor, onPress }: { line: Line; editor: Editor; onPress: () => void }) {
  const { name, title, min, max, says } = line;
  const { row, draft, setValue } = editor;
  const { styles, constants } = useLife();
  const value = draft.values[name];
  // Each has its own delay: no value takes the place of another one.
  const [shown, step] = useStepper({ value, min, max, send: (next) => setValue(name, next) });
  // Used while there is no row: each press goes into the draft at once, without the stepper's
  // delay. The clamp holds the range here, so a start delay of 30 with one more step stays 30, and
  // a load of 1 can't fall to 0.
  const change = (by: number) => void setValue(name, clamp(value + by, min, max));
  return (
    <View style={styles.listRow}>
      <Touch
        label={`${title}, ${says(shown)}`}
        onPress={onPress}
        style={[styles.row, styles.fill, { minHeight: constants.touch, gap: constants.space.xs }]}
      >
        <Text numberOfLines={2} style={[styles.strong, { flexShrink: 1 }]}>
          {title}
        </Text>
        <IconInfo style={styles.icon_small} />
      </Touch>
      <Text style={styles.value}>{says(shown)}</Text>
      <AdjustBtns label={title.toLowerCase()} step={1} onStep={row ? step : change} />
    </View>
  );
}
