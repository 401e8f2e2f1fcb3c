import { useEffectEvent, useRef, useState } from 'react';

import { useControl, useWhileShown } from '../data';
import type { Row } from '../protocol';
import { useLifeNavigation } from '../state/navigation';
import type { Option, Options, Selection } from '../state/selection';
import { ask } from './questions';
import { useAtFirst } from './useAtFirst';

/** How long the page shows that its button was pressed. */
const FAREWELL = 1500;

const NO_ROW: Row = [];

/** What a page holds while one value is chosen on it, whatever it looks like. */
export function useSelection<Value>({ choice, value, seenIn, onChoose }: Selection<Value>) {
  const { start, load, answers } = choice;
  const { goBack, canGoBack } = useLifeNavigation();
  const [loaded, setLoaded] = useState<Options<Value>>();
  const [ticked, setTicked] = useState(value ?? start);
  const [tapped, setTapped] = useState<Option<Value>>();
  const [isDone, setDone] = useState(false);
  const { row } = useControl(seenIn?.row ?? NO_ROW, { polls: !!seenIn });
  const button = typeof answers === 'object' ? answers.button : undefined;
  const seen = button ? undefined : seenIn?.read(row);
  const known = useRef(value);
  const shown = tapped && answers !== 'each' ? ticked : (seen ?? ticked);

  useAtFirst(() => load?.().then(setLoaded));

  const tell = (option: Option<Value> | undefined) => {
    if (!option || (option.value === (seen ?? known.current) && !option.repeats)) return;
    known.current = option.value;
    onChoose(option.value);
  };
  const tellLast = useEffectEvent(() => {
    if (!answers) tell(tapped);
  });
  // Also when another page covers it: from there people may go anywhere.
  useWhileShown(() => () => tellLast());

  useWhileShown(() => {
    if (!isDone) return;
    const leave = () => canGoBack() && goBack();
    const timer = setTimeout(leave, button ? FAREWELL : 0);
    return () => clearTimeout(timer);
  }, String(isDone));

  return {
    options: loaded ?? choice.options,
    isLoading: !!load && !loaded,
    isTicked: (option: Option<Value>) => option.value === shown,
    choose(option: Option<Value>) {
      if (option.refused) return void ask(option.refused);
      if (isDone) return;
      const isTakenBack = button && option.value === ticked;
      setTicked(isTakenBack ? undefined : option.value);
      setTapped(isTakenBack ? undefined : option);
      if (answers === 'each' || answers === 'once') tell(option);
      if (answers === 'once') setDone(true);
    },
    /** The page's button, which is there as soon as something is ticked. */
    button: ticked === undefined ? undefined : button,
    isDone,
    press() {
      if (ticked === undefined || isDone) return;
      setDone(true);
      onChoose(ticked);
    },
  };
}
