import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Text, View } from 'react-native';

import { tell } from '../../control/infoMessage';
import { nameOf as kindNameOf } from '../../control/kind';
import { useLeaveGuard } from '../../control/useLeaveGuard';
import { life, useWhileShown } from '../../data';
import { IconNoRecipeAndPlus, IconScene } from '../../icons/life';
import { kindOf } from '../../kinds';
import { component, type Row } from '../../protocol';
import type { Rule } from '../../protocol/texts/rule';
import {
  checkText,
  delayText,
  eventOf,
  isShared,
  nameOf,
  type Recipe,
  renamed,
  sentenceOf,
} from '../../recipes/recipe';
import { accountName, keyOfService } from '../../recipes/services';
import { shareRecipe } from '../../recipes/shareRecipe';
import { actionSide, otherEvent, type Side, triggerSide } from '../../recipes/sides';
import { useRecipeEditor } from '../../recipes/useRecipeEditor';
import { type Category, keyOfComponent } from '../../recipes/words';
import { readScenes } from '../../scenes/sceneStore';
import { useScenes } from '../../scenes/useScenes';
import { useApp } from '../../state/app';
import type { LifeRoutes } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { validatorName30Ease } from '../../values/validators';
import { EmptyPage } from '../../widgets/EmptyPage';
import { LoadingPage } from '../../widgets/LoadingPage';
import { RichSwitch } from '../../widgets/RichSwitch';
import { Button } from '../../widgets/Touch';
import { TipRecipeFromSelectionNeedsToBeReviewd } from '../../widgets/tips';
import { DeviceChooser } from '../form/DeviceChooser';
import { FormName } from '../form/FormName';
import { FormDelete, FormPage, FormSection } from '../form/FormPage';
import { LineFrame } from '../form/LineFrame';
import { ModalRecipeAdd, type Source } from './ModalRecipeAdd';
import { ACCOUNT_NEEDED } from './NuScreenRecipes';
import { RuleLine } from './RuleLine';
import { RulePage } from './RulePage';
import { SamplesPage } from './SamplesPage';
import { useRuleRow } from './useRuleRow';

type Editor = ReturnType<typeof useRecipeEditor>;

/** In place of the form, for as long as something is chosen there. */
type Page = { at: 'rule'; side: Side; place: number } | { at: 'device' | 'scene'; side: Side } | { at: 'samples' };

/** Recipes start what hubs can run by one command. */
const sceneTypes = ['SCHEDULE', 'FAV', 'PROG', 'SPLITFAV', 'VRFFAVOR'];
const nowhere: Rule = { key: [], fields: [] };

/** Makes a recipe, changes one, or only shows it. */
export function NuScreenRecipe() {
  const { args } = useRoute().params as LifeRoutes['LifeRecipe'];
  const siteid = useApp((app) => app.selectedsiteid);
  const editor = useRecipeEditor(siteid, args);
  const { draft, isGone } = editor;
  if (!draft) {
    return (
      <FormPage title="Recipe">
        {isGone ? <EmptyPage icon={IconNoRecipeAndPlus} text="This recipe is gone." /> : <LoadingPage />}
      </FormPage>
    );
  }
  return <RecipeForm editor={editor} draft={draft} siteid={siteid} isNew={!args} />;
}

interface FormProps {
  editor: Editor;
  draft: Recipe;
  siteid: string;
  isNew: boolean;
}

function RecipeForm({ editor, draft, siteid, isNew }: FormProps) {
  const { styles, constants } = useLife();
  const { change, devices = [], usable, isChanged, isOn } = editor;
  const [page, setPage] = useState<Page>();
  const [adding, setAdding] = useState<Side>();
  /** Samples fit any home: this one's people look at what was made of it first. */
  const [isUnread, setUnread] = useState(false);
  const close = () => setPage(undefined);
  const isWhole = draft.triggers.length > 0 && draft.actions.length > 0;
  const leave = useLeaveGuard(isChanged && isWhole, page && close);
  const scenes = useScenes(siteid)?.usable;
  useWhileShown(() => void readScenes(siteid), siteid);
  const canEmail = !accountName(usable.actions).includes(`@${life.wallcontrollerAccountSuffix}`);
  const isOpen = !isShared(draft) && isOn;

  const shown = page?.at === 'rule' ? page.side.rulesOf(draft)[page.place] : undefined;
  const { name: about } = useRuleRow(shown ?? nowhere);

  /** Begins with the first thing that the recipe doesn't have yet. */
  const add = (side: Side, member: readonly string[], category?: Category, row?: Row) => {
    const event = otherEvent(draft, side, -1);
    const offered = side.offers({ category, row, event, canEmail });
    for (const option of category === 'Farreach' ? offered.toReversed() : offered) {
      const rule = side.begin(option, member, event, row && kindNameOf(row, kindOf(row)));
      const next = side.put(draft, side.rulesOf(draft).length, rule);
      if (!next) continue;
      change(next);
      return setPage({ at: 'rule', side, place: side.rulesOf(next).indexOf(rule) });
    }
    tell(`warning|A same ${side.name.toLowerCase()} already exists`);
  };
  const chooseSource = (side: Side, source: Source) => {
    setAdding(undefined);
    if (source === 'device' || source === 'scene') return setPage({ at: source, side });
    const member = keyOfService(source, side === triggerSide ? usable.triggers : usable.actions);
    if (member) add(side, member, source);
    else tell(ACCOUNT_NEEDED);
  };

  const open = (side: Side, place: number) => {
    setUnread(false);
    setPage({ at: 'rule', side, place });
  };

  const canBeUsed = (side: Side) => {
    const event = otherEvent(draft, side, -1);
    return (row: Row) => {
      const { Type } = component.read(row);
      if (side === triggerSide ? event && Type === 'SECCAMS' : Type === 'STATION') return false;
      return side.offers({ category: undefined, row, event, canEmail }).length > 0;
    };
  };

  const over = () => {
    if (!page) return undefined;
    if (page.at === 'samples') {
      const take = (sample: Recipe) => {
        change(sample);
        setUnread(true);
        close();
      };
      return { title: 'Recipe Samples', onClose: close, children: <SamplesPage usable={usable} onChoose={take} /> };
    }
    const { side } = page;
    if (page.at === 'rule') {
      const { place } = page;
      if (!shown) return undefined;
      const children = (
        <RulePage
          side={side}
          recipe={draft}
          place={place}
          rule={shown}
          canEmail={canEmail}
          onChange={(rule) => {
            const next = side.put(draft, place, rule) ?? draft;
            change(next);
            setPage({ ...page, place: side.rulesOf(next).indexOf(rule) });
          }}
          onRemove={() => {
            change(side.without(draft, place));
            close();
          }}
        />
      );
      return { title: about || `${side.name} Setting`, subtitle: `${side.name} Setting`, onClose: close, children };
    }
    const choose = (row: Row) => add(side, keyOfComponent(row) ?? [], undefined, row);
    if (page.at === 'device') {
      const children = <DeviceChooser rows={devices.filter(canBeUsed(side))} onChoose={choose} />;
      return { title: `Select ${side.name} Device`, onClose: close, children };
    }
    const rows = scenes?.filter((row) => sceneTypes.includes(component.read(row).Type));
    const empty = { icon: IconScene, text: 'There is no scene that a hub can run by itself.' };
    const children = rows ? <DeviceChooser rows={rows} onChoose={choose} empty={empty} /> : <LoadingPage />;
    return { title: 'Select Action Scene', onClose: close, children };
  };

  const section = (
    side: Side,
    title: string,
    note: string,
    noteOf: (rule: Rule, place: number) => string | undefined,
  ) => {
    const rules = side.rulesOf(draft);
    const canAdd = isOpen && rules.length < side.most;
    return (
      <FormSection
        title={title}
        add={canAdd ? { label: `Add ${side.name}`, onPress: () => setAdding(side) } : undefined}
        note={rules.length === 0 ? note : undefined}
      >
        {rules.map((rule, place) => (
          <RuleLine
            key={`${rule.key.join('_')} ${rule.fields[0]}`}
            side={side}
            rule={rule}
            note={noteOf(rule, place)}
            onOpen={isOpen ? () => open(side, place) : undefined}
            onRemove={isOpen ? () => change(side.without(draft, place)) : undefined}
          />
        ))}
      </FormSection>
    );
  };

  const sentence = sentenceOf(draft);
  return (
    <FormPage
      title={isNew ? 'Create Recipe' : 'Recipe Setting'}
      subtitle={isShared(draft) ? 'Shared with you' : undefined}
      save={{
        title: 'Save Recipe',
        isOffered: isChanged && isWhole && !isUnread,
        isSaving: editor.isSaving,
        run: async () => (await editor.save()) && leave(),
      }}
      over={over()}
    >
      {isOpen && (
        <FormName
          value={nameOf(draft)}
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
      {section(triggerSide, 'When', 'What shall start it?', (rule, place) =>
        place === 0 ? checkText(rule).join(': ') : undefined,
      )}
      {section(actionSide, 'Then', 'What shall happen?', delayText)}
      {isNew && !isWhole && (
        <View style={{ margin: constants.space.m }}>
          <Button title="Samples We Love" onPress={() => setPage({ at: 'samples' })} />
        </View>
      )}
      {!isNew && !isShared(draft) && (
        <>
          <LineFrame title="Enabled">
            <RichSwitch
              label="Enabled"
              value={isOn}
              loading={editor.isSwitching}
              onChangeFn={async (undo) => (await editor.enable(!isOn)) || undo()}
            />
          </LineFrame>
          <LineFrame title="Share Recipe" onPress={() => void shareRecipe(draft)} />
          <FormDelete
            title="Delete Recipe"
            isGoing={editor.isGoing}
            onPress={async () => (await editor.remove()) && leave()}
          />
        </>
      )}
      <ModalRecipeAdd
        side={adding}
        event={eventOf(draft)}
        onChoose={(source) => adding && chooseSource(adding, source)}
        onClose={() => setAdding(undefined)}
      />
    </FormPage>
  );
}
