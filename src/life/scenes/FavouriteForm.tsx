/*
 * Edits one favourite or program of a hub: its name, what it sets and its schedule. The draft
 * lives in the editor that is passed in, and each change goes straight back there. What can be set
 * is worked out from the house and the stored settings, then listed for switching on and off.
 * Saving and deleting leave the form only after the editor has reported success.
 */
import { useLeaveGuard } from '../../control/useLeaveGuard';
import { FormName } from '../../frames/form/FormName';
import { FormDelete, FormPage, FormSection, FormSections } from '../../frames/form/FormPage';
import { ScheduleSection } from '../../frames/form/ScheduleSection';
import { acFavourite, keyOf, type Row, zone } from '../../protocol';
import { familyOfScene } from '../../scenes/families';
import { favourites } from '../../scenes/favourites';
import type { Settings } from '../../scenes/house';
import { isSettable } from '../../scenes/memberKinds';
import type { Known } from '../../scenes/readScene';
import { isEmptySlot } from '../../scenes/slots';
import type { useSceneEditor } from '../../scenes/useSceneEditor';
import { validatorInputName15 } from '../../values/validators';
import { SceneMembers } from './SceneMembers';

/** All of its hub that this favourite or program can set. What it sets already comes first. */
function settableBy([uid, group = '']: Row, { house }: Known, stored: Settings): Row[] {
  // The row must be of the same hub, of a kind that this group takes, and settable. A group that
  // `favourites` doesn't know offers nothing.
  const isOffered = (key: string, row: Row) =>
    row[0] === uid && favourites[group]?.takes(key, house) && isSettable(row);
  const offered = [...house].flatMap(([key, row]) => (isOffered(key, row) ? [row] : []));
  const isStored = (row: Row) => keyOf(row) in stored;
  // What is stored decides the order, not the draft, so a row doesn't jump while it is switched on
  // and off. Within both parts the order of the house stays: of A, B and C with only C stored, it
  // becomes C, A, B.
  return [...offered.filter(isStored), ...offered.filter((row) => !isStored(row))];
}

interface Props {
  editor: ReturnType<typeof useSceneEditor>;
  known: Known;
  scene: Row;
  /** "Members" or "Schedule": what people have come for. */
  first?: string;
}

/** One favourite or program of a hub, with everything that it could set. */
export function FavouriteForm({ editor, known, scene, first }: Props) {
  const { draft, stored, isChanged, change, set, toggle } = editor;
  const leave = useLeaveGuard(isChanged);
  const what = familyOfScene(scene)?.freeName ?? 'Favourite';

  const offered = settableBy(scene, known, stored);
  // The note about zones is for a favourite of an air conditioner that has at least one zone to
  // set.
  const setsZones = scene[1] === acFavourite.group && offered.some((row) => row[1] === zone.group);
  const allZones = setsZones
    ? 'It sets every zone, and the mode and fan of the air conditioner. Its temperature can’t be changed here.'
    : undefined;

  const members = (
    <FormSection
      title="What It Does"
      note={offered.length === 0 ? 'Its hub has nothing yet that it could set.' : allZones}
    >
      <SceneMembers
        settings={draft.settings}
        house={known.house}
        stored={stored}
        unreachable={editor.unreachable}
        onSet={set}
        offered={offered}
        onToggle={toggle}
      />
    </FormSection>
  );
  // Goes by the same word as the title: a family whose `freeName` is 'Program' has no stop time to
  // choose.
  const schedule = (
    <ScheduleSection
      schedule={draft.schedule}
      onChange={(next) => change({ schedule: next })}
      hasNoStop={what === 'Program'}
    />
  );
  // The keys of the sections are the words that `first` may name, so they have to change together.
  // A slot that is still empty gets no button to delete it.
  return (
    <FormPage
      title={what}
      save={{
        title: `Save ${what}`,
        isOffered: isChanged,
        isSaving: editor.isSaving,
        // If saving fails, `leave` isn't called, and people stay here with their draft.
        run: async () => (await editor.save()) && leave(),
      }}
    >
      <FormName
        value={draft.name}
        tidy={validatorInputName15}
        onChange={(name) => change({ name })}
        placeholder={`${what} Name`}
        maxLength={15}
      />
      <FormSections first={first} sections={{ Members: members, Schedule: schedule }} />
      {!isEmptySlot(scene, known) && (
        <FormDelete
          title={`Delete ${what}`}
          isGoing={editor.isGoing}
          onPress={async () => (await editor.remove()) && leave()}
        />
      )}
    </FormPage>
  );
}
