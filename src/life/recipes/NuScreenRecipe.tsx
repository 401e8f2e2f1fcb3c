/*
 * Shows a recipe as a form: its triggers, its actions and, once it exists and is one's own, a
 * switch, sharing and deletion. A route without `args` begins a new recipe. The editor holds the
 * draft, and edits reach it through its `change`. Adding a rule starts with the choice of a source
 * in a card and goes on in the pages that `useChoicePages` lays over the form. Saving and deleting
 * leave the page only after the editor has reported success.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Text } from 'react-native';

import { useLeaveGuard } from '../../control/useLeaveGuard';
import { FormName } from '../../frames/form/FormName';
import { FormDelete, FormPage, FormSection } from '../../frames/form/FormPage';
import { LineFrame } from '../../frames/form/LineFrame';
import { NoSuchPage } from '../../frames/NoSuchPage';
import type { Rule } from '../../protocol/texts/rule';
import {
  checkText,
  delayText,
  eventOf,
  isShared,
  type Recipe,
  recipeName,
  renamed,
  sentenceOf,
  withMessages,
} from '../../recipes/recipe';
import { shareRecipe } from '../../recipes/shareRecipe';
import { actionSide, type Side, triggerSide } from '../../recipes/sides';
import { useRecipeEditor } from '../../recipes/useRecipeEditor';
import type { LifeRoutes } from '../../state/navigation';
import { useOpenedSite } from '../../state/site';
import { useLife } from '../../theme/LifeTheme';
import { validatorName30Ease } from '../../values/validators';
import { LoadingPage } from '../../widgets/LoadingPage';
import { RichSwitch } from '../../widgets/RichSwitch';
import { PageButton } from '../../widgets/Touch';
import { TipRecipeFromSelectionNeedsToBeReviewd } from '../../widgets/tips';
import { ModalRecipeAdd } from './ModalRecipeAdd';
import { RuleLine } from './RuleLine';
import { useChoicePages } from './useChoicePages';
import type { Member } from './useMembers';

/** Makes a recipe, changes one, or only shows it. */
export function NuScreenRecipe() {
  const { args } = useRoute().params as LifeRoutes['LifeRecipe'];
  const siteid = useOpenedSite();
  const editor = useRecipeEditor(siteid, args);
  const { draft } = editor;
  // Without a draft the recipe is either still being read or gone. `isGoing` leaves out a deletion
  // that was started here: the page then shows loading, not the note that the recipe is gone,
  // until it's left.
  if (!draft) {
    const isGone = editor.isGone && !editor.isGoing;
    return <FormPage title="Recipe">{isGone ? <NoSuchPage text="This recipe is gone." /> : <LoadingPage />}</FormPage>;
  }
  return <RecipeForm editor={editor} draft={draft} siteid={siteid} isNew={!args} />;
}

interface SectionProps {
  side: Side;
  draft: Recipe;
  title: string;
  /** Stands there while it's empty. */
  note: string;
  /**
   * Gets the position as well, because the two sides differ: triggers have a note at place 0 only,
   * while actions may have one at each place.
   */
  noteOf: (rule: Rule, place: number) => string | undefined;
  memberOf: (rule: Rule) => Member;
  /** Without them it can only be looked at. */
  edit?: { add: () => void; open: (place: number) => void; remove: (place: number) => void };
}

/** Two rules of one device are told apart by when they happen, and what is there twice by its turn. */
function keysOf(rules: readonly Rule[]): readonly string[] {
  const words = rules.map(({ key, fields }) => `${key.join('_')} ${fields[0]}`);
  // The last number counts the equal words before this one. Two rules with the key a, b and the
  // first field 1 become "a_b 1 0" and "a_b 1 1". So no two keys are equal, and removing a
  // different rule doesn't change the key of those behind it, as a bare index would.
  return words.map((word, place) => `${word} ${words.slice(0, place).filter((one) => one === word).length}`);
}

/**
 * Draws one side of the recipe. `place` is the index in `side.rulesOf(draft)`, and `edit` gets it
 * back to find the rule again. Without `edit` the lines have no handlers and the section has no
 * add button. With it the button goes as soon as the side holds `side.most` rules.
 */
function Rules({ side, draft, title, note, noteOf, memberOf, edit }: SectionProps) {
  const rules = side.rulesOf(draft);
  const keys = keysOf(rules);
  return (
    <FormSection
      title={title}
      add={edit && rules.length < side.most ? { label: `Add ${side.name}`, onPress: edit.add } : undefined}
      note={rules.length === 0 ? note : undefined}
    >
      {rules.map((rule, place) => (
        <RuleLine
          key={keys[place]}
          side={side}
          rule={rule}
          member={memberOf(rule)}
          note={noteOf(rule, place)}
          onOpen={edit && (() => edit.open(place))}
          onRemove={edit && (() => edit.remove(place))}
        />
      ))}
    </FormSection>
  );
}

interface FormProps {
  editor: ReturnType<typeof useRecipeEditor>;
  draft: Recipe;
  siteid: string;
  isNew: boolean;
}

function RecipeForm({ editor, draft, siteid, isNew }: FormProps) {
  const { styles, constants } = useLife();
  const { change, isChanged, isOn } = editor;
  const [adding, setAdding] = useState<Side>();
  /** Samples fit any home: this one's people look at what was made of it first. */
  const [isUnread, setUnread] = useState(false);
  // Taking a sample holds back saving through `isUnread`; the tip stands there until one of the
  // rules is opened.
  const pages = useChoicePages({ editor, draft, siteid, onSample: () => setUnread(true) });
  // A recipe needs at least one trigger and one action. With one side empty it's neither offered
  // for saving nor guarded when the page is left.
  const isWhole = draft.triggers.length > 0 && draft.actions.length > 0;
  const leave = useLeaveGuard(isChanged && isWhole, pages.close);
  // Shared recipes can only be looked at, and so can disabled ones: they show a plain name and
  // lines without handlers. The switch below is still there for one's own, so enabling it opens
  // the form for changes.
  const isOpen = !isShared(draft) && isOn;
  const { memberOf } = pages;
  /** The recipe as it will be saved. */
  const shown = withMessages(draft, pages.title);
  // Made from `shown`, not from `draft`, so that it has the messages which saving will fill in. It
  // may be undefined, and then the line is left out.
  const sentence = sentenceOf(shown, (rule) => memberOf(rule).said);

  // Gives each side its handlers, or undefined to make the whole side read-only. Changes start
  // from `draft`: the messages filled in for `shown` don't get into it by an edit.
  const editing = (side: Side) =>
    isOpen
      ? {
          add: () => setAdding(side),
          open(place: number) {
            // Opening a single rule is enough to count as having looked at the sample, and the
            // block on saving ends.
            setUnread(false);
            pages.openRule(side, place);
          },
          remove: (place: number) => change(side.without(draft, place)),
        }
      : undefined;

  return (
    <FormPage
      title={isNew ? 'Create Recipe' : 'Recipe Setting'}
      subtitle={isShared(draft) ? 'Shared with you' : undefined}
      save={{
        title: 'Save Recipe',
        isOffered: isChanged && isWhole && !isUnread,
        isSaving: editor.isSaving,
        // Saving gets the same title that `withMessages` got for `shown`, so both fill in messages
        // from the same words. When saving fails, `leave` isn't called, and the page stays with
        // its draft.
        run: async () => (await editor.save(pages.title)) && leave(),
      }}
      over={pages.over}
    >
      {!isOpen && !!recipeName(draft) && (
        <Text role="heading" style={[styles.strong, { padding: constants.space.m, paddingBottom: 0 }]}>
          {recipeName(draft)}
        </Text>
      )}
      {isOpen && (
        <FormName
          value={recipeName(draft)}
          tidy={validatorName30Ease}
          onChange={(name) => change(renamed(draft, name))}
          placeholder="New Recipe"
          maxLength={28}
        />
      )}
      {!!sentence && (
        <Text role="status" style={[styles.text, { padding: constants.space.m }]}>
          {sentence}
        </Text>
      )}
      {isUnread && <TipRecipeFromSelectionNeedsToBeReviewd />}
      <Rules
        side={triggerSide}
        draft={shown}
        memberOf={memberOf}
        title="When"
        note="What shall start it?"
        noteOf={(rule, place) => (place === 0 ? checkText(rule).join(': ') : undefined)}
        edit={editing(triggerSide)}
      />
      <Rules
        side={actionSide}
        draft={shown}
        memberOf={memberOf}
        title="Then"
        note="What shall happen?"
        noteOf={delayText}
        edit={editing(actionSide)}
      />
      {isNew && draft.triggers.length + draft.actions.length === 0 && (
        <PageButton title="Samples We Love" onPress={pages.openSamples} />
      )}
      {!isNew && !isShared(draft) && (
        <>
          <LineFrame title="Enabled">
            <RichSwitch
              label="Enabled"
              value={isOn}
              loading={editor.isSwitching}
              onChange={async (undo) => (await editor.enable(!isOn)) || undo()}
            />
          </LineFrame>
          <LineFrame title="Share Recipe" onPress={() => void shareRecipe(draft)} />
          <FormDelete
            title="Delete Recipe"
            isGoing={editor.isGoing}
            onPress={async () =>
              (await editor.remove(recipeName(draft) || sentence?.slice(0, -1) || pages.title)) && leave()
            }
          />
        </>
      )}
      <ModalRecipeAdd
        side={adding}
        event={eventOf(draft)}
        onChoose={(source) => {
          // Setting the state doesn't change `adding` within this render, so the next line still
          // has the side. A press while the card is fading away finds it undefined and does
          // nothing.
          setAdding(undefined);
          if (adding) pages.addFrom(adding, source);
        }}
        onClose={() => setAdding(undefined)}
      />
    </FormPage>
  );
}
