import { useState } from 'react';

import { takeBack, tell } from '../control/infoMessage';
import { agreesToLose } from '../control/questions';
import { useBusy } from '../control/useBusy';
import { useDraft } from '../control/useDraft';
import { useRows } from '../data';
import { INSTALLER_SITE, siteIdOf, usableSystem } from '../protocol';
import { useApp } from '../state/app';
import { toggled } from '../values/lists';
import { reorderArr } from '../values/numbers';
import { freeSiteId, leaving, readSite, type SiteDraft, saveSite } from './saveSite';

type UsableSystem = ReturnType<typeof usableSystem.read>;

const SYSTEM_NEEDED = 'warning|At least one system should be selected.';

/** What a system leaves behind doesn't come back by itself. */
async function mayMove(uids: readonly string[], systems: readonly UsableSystem[]): Promise<boolean> {
  if (uids.length === 0) return true;
  const names = systems.filter(({ uid }) => uids.includes(uid)).map(({ uid, name }) => name || uid);
  const message = `All devices of ${names.join(', ')} are taken out of the rooms of their present location. Would you like to proceed?`;
  return agreesToLose('Move Systems', message);
}

/** All that a page holds while it edits a location. `opened` is the id of the stored one; without it a new one begins. */
export function useSiteEditor(opened: string | undefined) {
  const sites = useApp((app) => app.sitelist);
  const { rows: usable = [], isRead: isLoaded } = useRows(['SiteUsableSys', '']);
  const systemsInReach = usable.map(usableSystem.read);
  /** Saved once more, a new one that shows late must not become a second location. */
  const [place, setPlace] = useState(opened);
  const row = sites.find((each) => siteIdOf(each) === place);
  // A new one begins with the systems that stand nowhere yet.
  const free = systemsInReach.filter(({ siteId }) => siteId === INSTALLER_SITE);
  const stored: SiteDraft = row ? readSite(row) : { name: '', systems: free.map(({ uid }) => uid) };
  const { draft, before, isChanged, change } = useDraft(stored);
  const [isSaving, during] = useBusy();
  const { systems } = draft;

  return {
    row,
    draft,
    isLoaded,
    usable: systemsInReach,
    isSaving,
    isChanged,
    change,
    toggle(uid: string): void {
      const next = toggled(systems, uid);
      change({ systems: next });
      if (next.length === 0) tell(SYSTEM_NEEDED);
      else takeBack(SYSTEM_NEEDED);
    },
    move: (index: number, step: -1 | 1) => change({ systems: reorderArr(systems, index, index + step)[1] }),
    /** Resolves to the location's id once it's stored. */
    async save(): Promise<string | undefined> {
      const id = place ?? freeSiteId(sites);
      const name = draft.name.trim();
      if (name === '') tell('warning|Please input a location name');
      else if (systems.length === 0) tell(SYSTEM_NEEDED);
      else if (!id) tell('warning|There can be nine locations at most.');
      else {
        const wanted = { ...draft, name };
        const left = await during(leaving(id, before, wanted));
        if (left && !(await mayMove([...left.values()].flat(), systemsInReach))) return undefined;
        setPlace(id);
        if (left && (await during(saveSite(id, before, wanted, left)))) return id;
        tell('warning|The location was not saved. Please try again.');
      }
      return undefined;
    },
  };
}
