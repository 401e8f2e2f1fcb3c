/** A home page by page, as phones draw it: what is known to browsers alone throws, and so does what can't be drawn. */
import type { Row } from '../../src/protocol';
import * as families from '../../src/protocol/families';
import type { Scenario } from '../../src/simulator/household';
import { households } from '../../src/simulator/households';
import { startPhone } from './phone';

type Phone = ReturnType<typeof startPhone>;

const TYPE = 6;
const groups = new Set(Object.values(families).flatMap((each) => ('group' in each ? each.group : [])));
const MEMBERS = 16;

/** One component of each kind, and one scene or favourite. */
function kindsIn({ query, row }: Phone['home']): readonly Row[] {
  // Components of locations, then systems in reach.
  const rows = [...query(['CategoryDevices', '0', 'globaldevices']), ...query([''])];
  const hubs = new Set(rows.map(([uid = '']) => uid));
  const found = new Map<string, Row>();
  for (const uid of hubs) {
    for (const group of groups) {
      for (let idx = 0; idx < MEMBERS; idx++) {
        const each = row(uid, group, `${idx}`);
        if (each?.[TYPE] && !found.has(each[TYPE])) found.set(each[TYPE], each);
      }
    }
  }
  return [...found.values()];
}

export const homes = Object.keys(households) as Scenario[];

/** Each may take so long on a busy machine. */
export const PATIENCE = 180_000;

export async function openEveryPage(home: Scenario, theme: 'life' | 'modern') {
  const phone = startPhone('android', { scenario: home });
  await phone.wait(3000);
  phone.home.emit('onSwitchingTheme', theme);
  await phone.wait(3000);
  const { about, navigation, resetTo } =
    phone.load<typeof import('../../src/state/navigation')>('./state/navigation.ts');
  const { extraPages } = phone.load<typeof import('../../src/life/component/extraPages')>(
    './life/component/extraPages.ts',
  );
  const { isClosed } = phone.load<typeof import('../../src/life/screens/isClosed')>('./life/screens/isClosed.ts');
  const { appState } = phone.load<typeof import('../../src/state/app')>('./state/app.ts');
  const { familyOfScene } = phone.load<typeof import('../../src/scenes/families')>('./scenes/families.ts');

  /** Resolves to whether the page is for whoever is there. */
  const open = async (name: string, params: object = {}) => {
    if (isClosed({ name, params }, appState())) return false;
    resetTo({ name: 'LifeHome' }, { name: name as 'LifeDevices', params });
    await phone.wait(300);
    if (phone.names().includes('Leave')) {
      await phone.wait(500); // before, nobody has read the question
      await phone.press('Leave');
    }
    const broken = phone.texts().find((text) => text.includes("can't be shown"));
    const opened = navigation.getCurrentRoute()?.name;
    if (broken || opened !== name) throw new Error(`${name} ${JSON.stringify(params)}: ${broken ?? opened}`);
    return true;
  };
  /** Ticks some of what is offered, and saves it. What is new gets a name first. Not every home lets one save. */
  const save = async (button: string, name?: string) => {
    await phone.wait(2000); // its hubs are read
    const members = phone.names('checkbox'); // first what is chosen already
    for (const member of name ? members.slice(0, 3) : members.slice(-1)) await phone.press(member);
    if (name) for (const next of ['Done', name]) await phone.press(next);
    if (phone.names().includes(button)) await phone.press(button, 20_000);
  };

  const routes = navigation.getRootState()?.routes[0]?.state?.routeNames ?? [];
  // The first steps of registering are for nobody who is signed in.
  const paramsOf = (name: string) => (name === 'LifeRegister' ? { entrypage: 'HubInstall' } : { category: 'Lights' });
  for (const name of routes) if (name !== 'LifeSelection') await open(name, paramsOf(name));

  const kinds = kindsIn(phone.home);
  for (const row of kinds) {
    const what = familyOfScene(row)?.freeName ?? '';
    if (!['Favourite', 'Program'].includes(what)) continue;
    if (await open('LifeScene', { ...about(row), entrypage: 'Members' })) await save(`Save ${what}`);
  }
  if (await open('LifeRoom')) {
    await phone.press('Choose devices');
    await save('Save Room', 'Study');
  }
  if (await open('LifeScene')) await save('Save Scene', 'Movie');

  for (const row of kinds) {
    await open('LifeComponent', about(row));
    await open('LifeSetting', about(row));
    for (const [extra, page] of Object.entries(extraPages)) {
      if (page?.panels[row[TYPE] ?? '']) await open('LifeComponentExtra', { ...about(row), extra });
    }
  }
}
