/*
 * Chooses how a scene is presented and, for the ordinary form, edits it. NuScreenScene creates one
 * editor and hands it on: to a plain view for shared or view-only scenes, to FavouriteForm for
 * those edited on their own, and otherwise to SceneForm. Changes in SceneForm go into the editor's
 * draft through change, set and toggle, and are stored by save. Without args a new scene is made;
 * with args the page waits until the scene is found.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Text } from 'react-native';

import { useLeaveGuard } from '../../control/useLeaveGuard';
import { useRows } from '../../data';
import { FormName } from '../../frames/form/FormName';
import { FormDelete, FormPage, FormSection } from '../../frames/form/FormPage';
import { LineFrame, ValueText } from '../../frames/form/LineFrame';
import { ScheduleSection } from '../../frames/form/ScheduleSection';
import { NoSuchPage } from '../../frames/NoSuchPage';
import { DeviceChooser } from '../../looks/DeviceChooser';
import { component, keyOf, type Row, station } from '../../protocol';
import { isReadable } from '../../protocol/texts/sceneRecord';
import { ownerOf } from '../../scenes/families';
import { favourites } from '../../scenes/favourites';
import { addressIn, isInGroup } from '../../scenes/house';
import { isSettable, memberKind } from '../../scenes/memberKinds';
import { NOWHERE, pinPlace } from '../../scenes/pinPlace';
import { textsOf } from '../../scenes/readScene';
import { SEALED, setFromHome } from '../../scenes/saveScene';
import { usersOf } from '../../scenes/slots';
import { useSceneEditor } from '../../scenes/useSceneEditor';
import { type LifeRoutes, openSelection } from '../../state/navigation';
import { labelOf } from '../../state/selection';
import { useOpenedSite } from '../../state/site';
import { useLife } from '../../theme/LifeTheme';
import { validatorInputName15, validatorUID } from '../../values/validators';
import { LoadingPage } from '../../widgets/LoadingPage';
import { FavouriteForm } from './FavouriteForm';
import { NOT_HERE, SceneMembers } from './SceneMembers';

const names = ['Good Morning', 'Leaving', 'Coming Home', 'Dinner', 'Movie', 'Good Night'];

type Editor = ReturnType<typeof useSceneEditor>;

/** Makes a scene, changes one, or only shows it. */
export function NuScreenScene() {
  const { args, entrypage } = useRoute().params as LifeRoutes['LifeScene'];
  const siteid = useOpenedSite();
  // One of a hub that stands in no location can't be a part of more.
  const isFavourite = !!favourites[args?.[1] ?? ''];
  // True when the scene is opened right at its members or schedule, or when it is a favourite and
  // the site id is itself a hub's uid. The editor is told as well, so that it and the chosen form
  // work in the same mode.
  const isAlone = entrypage === 'Members' || entrypage === 'Schedule' || (isFavourite && validatorUID(siteid));
  const editor = useSceneEditor(siteid, args, { isAlone });
  const { known, scene } = editor;
  // What is typed before its name is there would be written behind that.
  if (args && !scene) {
    // Missing although the data is known means deleted, except while this screen removes it
    // itself: then the loading page is shown until it is left.
    const isGone = known && !editor.isGoing;
    return <FormPage title="Scene">{isGone ? <NoSuchPage text="This scene is gone." /> : <LoadingPage />}</FormPage>;
  }
  // This must come before the forms. A shared scene opened at Members also has isAlone set, and
  // would otherwise get a form that edits it.
  if (scene && (ownerOf(scene) !== undefined || entrypage === 'View Only')) return <SceneView editor={editor} />;
  if (isAlone && known && scene) return <FavouriteForm editor={editor} known={known} scene={scene} first={entrypage} />;
  return <SceneForm editor={editor} siteid={siteid} isNew={!args} />;
}

/** Somebody else's scene. */
function SceneView({ editor: { draft, known, scene } }: { editor: Editor }) {
  const owner = scene && ownerOf(scene);
  return (
    <FormPage title={draft.name} subtitle={owner && `Shared by ${owner}`}>
      <FormSection title="Devices">
        {known && <SceneMembers settings={draft.settings} house={known.house} />}
        <OtherThings count={draft.others.length} />
      </FormSection>
    </FormPage>
  );
}

function Note({ text }: { text: string }) {
  const { styles, constants } = useLife();
  return <Text style={[styles.note, { padding: constants.space.m }]}>{text}</Text>;
}

/** What was put into the scene elsewhere, and has no panel here. */
function OtherThings({ count }: { count: number }) {
  // Things the draft carries but SceneMembers can't show are only counted, so the user learns that
  // the list above isn't the whole scene.
  if (count === 0) return null;
  return (
    <Note
      text={count === 1 ? 'One more thing that isn’t shown here.' : `${count} more things that aren’t shown here.`}
    />
  );
}

function SceneForm({ editor, siteid, isNew }: { editor: Editor; siteid: string; isNew: boolean }) {
  const { draft, scene, known, far, isChanged, change, set, toggle } = editor;
  // A new scene opens with the chooser, a stored one with its form.
  const [isChoosing, setChoosing] = useState(isNew);
  const close = () => setChoosing(false);
  const leave = useLeaveGuard(isChanged, isChoosing ? close : undefined);
  // The addresses of what is set. With none, the test for hasNoStop below is true, because every
  // holds for an empty list; one address outside the station group makes it false.
  const keys = Object.keys(draft.settings);
  const users = known && scene ? usersOf(scene, known).map((row) => component.read(row).name) : [];
  // A new scene may still take in devices of any far hub, so all of them are mentioned. A stored
  // one mentions those it has settings for: with A and B far and settings on B alone, only B
  // remains.
  const concerned = far.filter((uid) => isNew || keys.some((key) => addressIn(key)[0] === uid));
  // Conditions that don't hold leave false or undefined in the list, which filter(Boolean) drops
  // before the texts are joined, one to a line. A single unreadable text is enough for the SEALED
  // note.
  const notes = [
    users.length > 0 && `Also runs as a part of ${users.join(', ')}.`,
    !textsOf(scene).every(isReadable) && SEALED,
    known && concerned.length > 0 && setFromHome(concerned, known.house),
  ];
  // SceneMembers marks the members of these hubs as not on the network. For a stored scene that is
  // what the editor reports; for a new one the far hubs are added.
  const unreachable = [...(editor.unreachable ?? []), ...(isNew ? far : [])];

  // The text under a device in the chooser. Settings win over distance: a device on a far hub that
  // is already set tells what it will do, and only an unset one says that it is not here. An unset
  // device nearby has no text.
  const says = (row: Row) => {
    const settings = draft.settings[keyOf(row)];
    if (!settings && far.includes(row[0] ?? '')) return NOT_HERE;
    return settings && memberKind(row)?.says(settings, row);
  };
  return (
    <FormPage
      title={isNew ? 'Add Scene' : 'Scene Setting'}
      save={{
        title: 'Save Scene',
        isOffered: isChanged && !!known,
        isSaving: editor.isSaving,
        // The screen is left only after a successful save; otherwise the form stays with its
        // draft.
        run: async () => (await editor.save()) && leave(),
      }}
      over={
        isChoosing && known
          ? {
              title: 'Devices',
              subtitle: keys.length > 0 ? `${keys.length} chosen` : 'What shall the scene set?',
              onClose: close,
              children: (
                <>
                  {far.length > 0 && <Note text={setFromHome(far, known.house)} />}
                  <DeviceChooser
                    rows={[...known.house.values()].filter(isSettable)}
                    chosen={keys}
                    onChoose={toggle}
                    says={says}
                  />
                </>
              ),
            }
          : undefined
      }
    >
      <FormName
        value={draft.name}
        tidy={validatorInputName15}
        onChange={(name) => change({ name })}
        placeholder="New Scene Name"
        maxLength={15}
        suggestions={names}
      />
      <FormSection
        title="Devices"
        add={{ label: 'Choose devices', onPress: () => setChoosing(true) }}
        note={notes.filter(Boolean).join('\n')}
      >
        {known && (
          <SceneMembers
            settings={draft.settings}
            house={known.house}
            stored={editor.stored}
            unreachable={unreachable}
            onSet={set}
          />
        )}
        <OtherThings count={draft.others.length} />
      </FormSection>
      <ScheduleSection
        schedule={draft.schedule}
        onChange={(schedule) => change({ schedule })}
        hasNoStop={keys.every((key) => isInGroup(key, station))}
      />
      {!validatorUID(siteid) && <PinLine siteid={siteid} place={draft.place} onChange={(place) => change({ place })} />}
      {scene && (
        <FormDelete
          title="Delete Scene"
          isGoing={editor.isGoing}
          onPress={async () => (await editor.remove()) && leave()}
        />
      )}
    </FormPage>
  );
}

/**
 * The parent leaves this line out when the site id is a hub's uid, so siteid is that of a location
 * here.
 */
interface PinProps {
  siteid: string;
  /** A site or room; "" for none. */
  place: string;
  onChange: (place: string) => void;
}

function PinLine({ siteid, place, onChange }: PinProps) {
  // Undefined until the rooms are read, and the label and the tap both depend on that.
  const { rows: rooms } = useRows(['PinnedRooms', siteid]);
  const choice = pinPlace(siteid, rooms ?? []);
  // The options need an entry for no place, and NOWHERE is that entry. It lives only within this
  // line: open turns it back before onChange, so the draft never receives it from here.
  const value = place || NOWHERE;
  // A place that matches no option is called Elsewhere, but only once the rooms are there. Before
  // that a pinned room would be missing from the options too, and would be named wrongly for a
  // moment.
  const label = labelOf(choice.options, value) ?? (rooms ? 'Elsewhere' : '');
  // Runs only after the rooms are read, as onPress stays undefined until then; the choice is
  // therefore complete when the selection opens.
  const open = () =>
    openSelection({ title: 'Pin to', choice, value, onChoose: (next) => onChange(next === NOWHERE ? '' : next) });
  return (
    <FormSection title="Button">
      <LineFrame title="Pin to" says={label} onPress={rooms && open}>
        <ValueText text={label} />
      </LineFrame>
    </FormSection>
  );
}
