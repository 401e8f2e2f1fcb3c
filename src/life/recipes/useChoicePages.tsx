import { useState } from 'react';

import { tell } from '../../control/infoMessage';
import { nameOf } from '../../control/kind';
import { life, useWhileShown } from '../../data';
import { IconScene } from '../../icons/life';
import { kindOf } from '../../kinds';
import { DeviceChooser } from '../../looks/DeviceChooser';
import { component, type Row } from '../../protocol';
import type { Rule } from '../../protocol/texts/rule';
import type { Recipe } from '../../recipes/recipe';
import { accountName, keyOfService } from '../../recipes/services';
import { otherEvent, type Side, triggerSide } from '../../recipes/sides';
import type { useRecipeEditor } from '../../recipes/useRecipeEditor';
import { type Category, keyOfComponent } from '../../recipes/words';
import { readScenes } from '../../scenes/sceneStore';
import { useScenes } from '../../scenes/useScenes';
import { LoadingPage } from '../../widgets/LoadingPage';
import type { Source } from './ModalRecipeAdd';
import { ACCOUNT_NEEDED } from './NuScreenRecipes';
import { RulePage } from './RulePage';
import { SamplesPage } from './SamplesPage';
import { useRuleRow } from './useRuleRow';

type Page = { at: 'rule'; side: Side; place: number } | { at: 'device' | 'scene'; side: Side } | { at: 'samples' };

/** Recipes start what hubs can run by one command. */
const sceneTypes = ['SCHEDULE', 'FAV', 'PROG', 'SPLITFAV', 'VRFFAVOR'];
const nowhere: Rule = { key: [], fields: [] };

interface Options {
  editor: ReturnType<typeof useRecipeEditor>;
  draft: Recipe;
  siteid: string;
  /** The recipe has been made of a sample. */
  onSample: () => void;
}

/** The pages in place of a recipe's form, for as long as something is chosen there. */
export function useChoicePages({ editor, draft, siteid, onSample }: Options) {
  const { change, devices = [], usable } = editor;
  const [page, setPage] = useState<Page>();
  const close = () => setPage(undefined);
  const scenes = useScenes(siteid)?.usable;
  useWhileShown(() => void readScenes(siteid), siteid);
  const canEmail = !accountName(usable.actions).includes(`@${life.wallcontrollerAccountSuffix}`);
  const shown = page?.at === 'rule' ? page.side.rulesOf(draft)[page.place] : undefined;
  const { name: about } = useRuleRow(shown ?? nowhere);

  /** Begins with the first thing that the recipe doesn't have yet. */
  const add = (side: Side, member: readonly string[], category?: Category, row?: Row) => {
    const event = otherEvent(draft, side, -1);
    const offered = side.offers({ category, row, event, canEmail });
    for (const option of category === 'Farreach' ? offered.toReversed() : offered) {
      const rule = side.begin(option, member, event, row && nameOf(row, kindOf(row)));
      const next = side.put(draft, side.rulesOf(draft).length, rule);
      if (!next) continue;
      change(next);
      return setPage({ at: 'rule', side, place: side.rulesOf(next).indexOf(rule) });
    }
    tell(`warning|A same ${side.name.toLowerCase()} already exists`);
  };
  const addComponent = (side: Side) => (row: Row) => add(side, keyOfComponent(row) ?? [], undefined, row);

  const canBeUsed = (side: Side) => {
    const event = otherEvent(draft, side, -1);
    return (row: Row) => {
      const { Type } = component.read(row);
      if (side === triggerSide ? event && Type === 'SECCAMS' : Type === 'STATION') return false;
      return side.offers({ category: undefined, row, event, canEmail }).length > 0;
    };
  };

  const samples = () => {
    const take = (sample: Recipe) => {
      change(sample);
      onSample();
      close();
    };
    return { title: 'Recipe Samples', children: <SamplesPage usable={usable} onChoose={take} /> };
  };
  const ruleAt = (side: Side, place: number, rule: Rule) => ({
    title: about || `${side.name} Setting`,
    subtitle: `${side.name} Setting`,
    children: (
      <RulePage
        {...{ side, place, rule, canEmail }}
        recipe={draft}
        onChange={(changed) => {
          const next = side.put(draft, place, changed) ?? draft;
          change(next);
          setPage({ at: 'rule', side, place: side.rulesOf(next).indexOf(changed) });
        }}
        onRemove={() => {
          change(side.without(draft, place));
          close();
        }}
      />
    ),
  });
  const devicesFor = (side: Side) => ({
    title: `Select ${side.name} Device`,
    children: <DeviceChooser rows={devices.filter(canBeUsed(side))} onChoose={addComponent(side)} />,
  });
  const scenesFor = (side: Side) => {
    const rows = scenes?.filter((row) => sceneTypes.includes(component.read(row).Type));
    const empty = { icon: IconScene, text: 'There is no scene that a hub can run by itself.' };
    return {
      title: 'Select Action Scene',
      children: rows ? <DeviceChooser rows={rows} onChoose={addComponent(side)} empty={empty} /> : <LoadingPage />,
    };
  };

  function contentOf(open: Page) {
    if (open.at === 'samples') return samples();
    if (open.at === 'rule') return shown && ruleAt(open.side, open.place, shown);
    return open.at === 'device' ? devicesFor(open.side) : scenesFor(open.side);
  }
  const content = page && contentOf(page);

  return {
    /** See `FormPage`. */
    over: content && { ...content, onClose: close },
    close: page && close,
    openSamples: () => setPage({ at: 'samples' }),
    openRule: (side: Side, place: number) => setPage({ at: 'rule', side, place }),
    addFrom(side: Side, source: Source) {
      if (source === 'device' || source === 'scene') return setPage({ at: source, side });
      const member = keyOfService(source, side === triggerSide ? usable.triggers : usable.actions);
      if (member) add(side, member, source);
      else tell(ACCOUNT_NEEDED);
    },
  };
}
