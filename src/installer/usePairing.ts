/** What the page that adds a device holds, whatever it looks like. */
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useBusy } from '../control/useBusy';
import { useIsOpen } from '../control/useIsOpen';
import { componentKey, useRows } from '../data';
import { type Row, START_SITE, site } from '../protocol';
import { openSelection } from '../state/navigation';
import { useOpenedSite, useSite } from '../state/site';
import { validatorUID } from '../values/validators';
import type { Outcome, Run } from './pairing';
import type { Way } from './ways';

/** The location that the page is about. Without one there is what is in reach: the hub that it is about, or every one. */
function useLocation(): Row | undefined {
  const place = useOpenedSite();
  const location = useSite(place);
  const { rows = [] } = useRows(place === START_SITE ? [''] : []);
  const hubs = validatorUID(place) ? [place] : rows.map(([uid = '']) => uid);
  return location ?? site.write({ systems: [...new Set(hubs)] });
}

/** `preselected` names the place by its hub. */
export function usePairing(ways: readonly [Way, ...Way[]], preselected?: Row) {
  const [way, setWay] = useState<Way>(ways[0]);
  /** Undefined while they are looked for. */
  const [found, setFound] = useState<readonly Row[]>();
  const [chosen, setChosen] = useState<Row>();
  const [isBusy, during] = useBusy();
  const isOpen = useIsOpen();
  const isRunning = useRef(false);
  const searches = useRef(0);

  // After a reload the location comes a little later than the page.
  const location = useLocation();
  const { systems } = site.read(location);
  const { places } = way;
  const options = places.choice(found ?? []).options;
  const place = chosen ?? (options.length === 1 ? options[0]?.value : undefined);

  const search = async () => {
    const search = ++searches.current;
    setFound(undefined);
    const rows = await places.find(location);
    // The answer for another device may come later.
    if (search !== searches.current) return;
    setFound(rows);
    const given = places.choice(rows).options.filter(({ value }) => value[0] === preselected?.[0]);
    if (given.length === 1) setChosen(given[0]?.value);
  };
  const searchFirst = useEffectEvent(() => void search());
  // biome-ignore lint/correctness/useExhaustiveDependencies: other places, another search
  useEffect(() => searchFirst(), [places, systems.join()]);

  return {
    way,
    chooseWay(next: Way) {
      if (next.places !== places) setChosen(undefined);
      setWay(next);
    },
    isSearching: found === undefined,
    hasPlaces: options.length > 0,
    search: () => void search(),
    place,
    /** In the words of the page that offers it. */
    placeName: options.find(({ value }) => place && componentKey(value) === componentKey(place))?.label,
    choosePlace(onChoose: (row: Row) => void = () => {}) {
      const choice = places.choice(found ?? []);
      openSelection({
        title: places.title,
        choice,
        // Each time the options are new rows.
        value: choice.options.find(({ value }) => place && componentKey(value) === componentKey(place))?.value,
        onChoose(row) {
          setChosen(row);
          onChoose(row);
        },
      });
    },
    isBusy,
    /** Undefined when the page has gone meanwhile: there is nobody left to tell. */
    async pair(row: Row, run: Run): Promise<Outcome | undefined> {
      // People press twice.
      if (isRunning.current) return undefined;
      isRunning.current = true;
      try {
        const outcome = await during(run(row, isOpen));
        return isOpen() ? outcome : undefined;
      } finally {
        isRunning.current = false;
      }
    },
  };
}
