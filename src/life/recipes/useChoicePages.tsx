/*
 * Decides which page lies over a recipe's form, and how a choice made there gets into the draft.
 * One state holds the open page; its title and contents are worked out from that and the draft at
 * each render. A new rule takes steps: a source leads to a list of rows or straight to a service,
 * either one begins a rule, and the first change on the rule's page puts it in the draft. A rule
 * that is there already is opened by its place.
 */
import { useState } from 'react';

import { tell } from '../../control/infoMessage';
import { life, useWhileShown } from '../../data';
import { IconScene } from '../../icons/life';
import { DeviceChooser } from '../../looks/DeviceChooser';
import type { Row } from '../../protocol';
import type { Rule } from '../../protocol/texts/rule';
import { type Recipe, recipeName, renamed, titleOf } from '../../recipes/recipe';
import { accountName, keyOfService } from '../../recipes/services';
import { otherEvent, type Side, triggerSide } from '../../recipes/sides';
import type { useRecipeEditor } from '../../recipes/useRecipeEditor';
import { keyOfComponent, placeOfMember } from '../../rules/members';
import { readScenes } from '../../scenes/sceneStore';
import { useScenes } from '../../scenes/useScenes';
import { LoadingPage } from '../../widgets/LoadingPage';
import type { Source } from './ModalRecipeAdd';
import { ACCOUNT_NEEDED } from './NuScreenRecipes';
import { RulePage } from './RulePage';
import { SamplesPage } from './SamplesPage';
import { type BegunRule, useMembers } from './useMembers';

/**
 * `place` is an index into the rules of its side. With `begun` it is one past the last of them.
 */
type Page =
  /** Until an option is chosen, `begun` tells what it will be about: the recipe doesn't have it yet. */
  | { at: 'rule'; side: Side; place: number; begun?: BegunRule }
  | { at: 'device' | 'scene'; side: Side }
  | { at: 'samples' };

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
  // An account whose name has the wall controller's suffix isn't offered e-mail. This counts both
  // for which rows can be chosen and on the rule's page.
  const canEmail = !accountName(usable.actions).includes(`@${life.wallcontrollerAccountSuffix}`);
  // A begun rule is put among the actions of a copy, whichever side it is for, just so that its
  // name is looked up too. The draft itself stays without it.
  const begun = page?.at === 'rule' ? page.begun : undefined;
  /** What is being chosen has a name as well. */
  const memberOf = useMembers(siteid, [begun ? { ...draft, actions: [...draft.actions, begun] } : draft], usable);
  const title = titleOf(draft, (rule) => memberOf(rule).said);

  // With two rules on that side the new one gets place 2. The row goes along so that its name is
  // known at once, without being read again.
  const begin = (side: Side, key: readonly string[], row?: Row) =>
    setPage({ at: 'rule', side, place: side.rulesOf(draft).length, begun: { key, fields: [], row } });

  // A row is worth showing if the side has at least one option for it beside the recipe's other
  // event. The place is -1, which no rule has, because the new one isn't in the draft yet.
  const canBeUsed = (side: Side) => {
    const event = otherEvent(draft, side, -1);
    return (row: Row) => side.offers({ category: undefined, row, event, canEmail }).length > 0;
  };

  const samples = () => {
    // A sample takes the place of the whole draft; only a name that the draft has already is kept.
    const take = (sample: Recipe) => {
      change(recipeName(draft) ? renamed(sample, recipeName(draft)) : sample);
      onSample();
      close();
    };
    return { title: 'Recipe Samples', children: <SamplesPage siteid={siteid} usable={usable} onChoose={take} /> };
  };
  // Serves begun rules and those of the draft alike. While a member has no name, as before its row
  // has been read, the side's name stands in.
  const ruleAt = (side: Side, place: number, rule: Rule) => {
    const member = memberOf(rule);
    const isTime = placeOfMember(rule.key)?.category === 'Time';
    return {
      title: member.name || `${side.name} Setting`,
      subtitle: member.where || `${side.name} Setting`,
      children: (
        <RulePage
          {...{ side, place, rule, member, canEmail }}
          recipe={draft}
          // The end of a time's key is the time; another one begins with that of the clock.
          start={(isTime && keyOfService('Time', usable.triggers)) || rule.key}
          placeholder={title}
          onChange={(next, changed) => {
            // From here on the rule is in the draft, so the page is set again without `begun`. Its
            // place is looked up anew, and by identity: `changed` has to be the very object that
            // `next` holds, or the place is -1 and the page closes.
            change(next);
            setPage({ at: 'rule', side, place: side.rulesOf(next).indexOf(changed) });
          }}
          onRemove={() => {
            change(side.without(draft, place));
            close();
          }}
        />
      ),
    };
  };
  const beginWith = (side: Side) => (row: Row) => begin(side, keyOfComponent(row) ?? [], row);
  const devicesFor = (side: Side) => ({
    title: `Select ${side.name} Device`,
    children: <DeviceChooser rows={devices.filter(canBeUsed(side))} onChoose={beginWith(side)} />,
  });
  // No rows at all means that the scenes are still being read; an empty list means that none can
  // be used.
  const scenesFor = (side: Side) => {
    const rows = scenes?.filter(canBeUsed(side));
    const empty = { icon: <IconScene />, text: 'There is no scene yet.' };
    return {
      title: 'Select Action Scene',
      children: rows ? <DeviceChooser rows={rows} onChoose={beginWith(side)} empty={empty} /> : <LoadingPage />,
    };
  };

  function contentOf(open: Page) {
    if (open.at === 'samples') return samples();
    if (open.at !== 'rule') return open.at === 'device' ? devicesFor(open.side) : scenesFor(open.side);
    // If the draft has no rule at that place there is no content, and so no page over the form.
    const rule = open.begun ?? open.side.rulesOf(draft)[open.place];
    return rule && ruleAt(open.side, open.place, rule);
  }
  const content = page && contentOf(page);

  return {
    /** See `FormPage`. */
    over: content && { ...content, onClose: close },
    close: page && close,
    memberOf,
    /** The recipe's name, or what starts it. */
    title,
    openSamples: () => setPage({ at: 'samples' }),
    openRule: (side: Side, place: number) => setPage({ at: 'rule', side, place }),
    // A device or a scene has to be picked from a list first. Any other source is a service, whose
    // key is looked up among what this side can use. Without a key no rule can begin, and a
    // message says what is needed.
    addFrom(side: Side, source: Source) {
      if (source === 'device' || source === 'scene') return setPage({ at: source, side });
      const member = keyOfService(source, side === triggerSide ? usable.triggers : usable.actions);
      if (member) begin(side, member);
      else tell(ACCOUNT_NEEDED);
    },
  };
}
