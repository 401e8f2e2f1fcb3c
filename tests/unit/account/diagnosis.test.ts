/*
 * Drives `diagnose` through its seven checks in a made-up home and compares outcomes, texts and
 * the page names sent. The home has a clock of its own that moves only in `pass`: sleeping, web
 * requests and pings advance it, while effects of commands wait in a queue until they are due.
 * `load` then shows them to the checks as a hub would. So minutes of waiting cost no real time,
 * and the results don't depend on the machine.
 */
import { expect, test } from 'vitest';

import { beginning, type Diagnosis, diagnose } from '../../../src/account/diagnosis/diagnose';
import type { Tools } from '../../../src/account/diagnosis/step';
import type { NetworkState } from '../../../src/platform/network';
import { deviceSystem, hub } from '../../../src/protocol';

/**
 * Works in two ways: a request that takes this long throws a timeout in `pass`, while a command's
 * effect is queued for a moment that doesn't come.
 */
const NEVER = Number.POSITIVE_INFINITY;

const wifi = (ipAddress: string): NetworkState => ({
  type: 'wifi',
  isConnected: true,
  isInternetReachable: true,
  details: { ipAddress, subnet: '255.255.255.0' },
});
const cellular = { ...wifi(''), type: 'cellular' };

/**
 * A home in which nothing is wrong; a row of the table changes just what its check is about. The
 * counts `20,0,5` give the 75% expected below: 15 of 20 requests succeed.
 */
const usual = {
  network: wifi('192.168.1.20'),
  // The closing `||` ends one hub's record, so two of them can be strung together for a home with
  // several hubs.
  found: (uid: string) => `HUB_RESPONSE,Mac_${uid},192.168.1.40,HalvioV2,Lumbrel,||`,
  /** Milliseconds until the hub answers a web request, a ping, and until commands have gone round through the cloud. */
  answersIn: 40,
  pingsIn: undefined as number | undefined,
  tagIn: 3000,
  nameIn: 3000,
  /** Requests so far. */
  counts: '20,0,5',
  serverLink: 2,
  /** What the hub tells two seconds after it has been asked. */
  linkNow: 2,
  isInstaller: false,
  refuses: '',
  pageName: 'Beach',
};

/**
 * Gives each home another hub id, so nothing remembered under one id can reach the next test.
 */
let hubs = 0;

/** A home in which time passes as fast as anybody waits. */
function homeWith(different: Partial<typeof usual> = {}) {
  const uid = `hub${String(++hubs).padStart(6, '0')}`;
  const home = { ...usual, ...different };
  const shown = { tag1: '', pageName: home.pageName };
  let now = 1_800_000_000_000;
  let underWay: { at: number; arrive: () => void }[] = [];
  const sent: string[][] = [];

  // The clock moves first, then whatever is due arrives in the order it was queued. Two page names
  // due in the same step therefore end with the one sent later.
  const pass = async (ms: number) => {
    if (ms === NEVER) throw new Error('timeout');
    now += ms;
    for (const { at, arrive } of underWay) if (at <= now) arrive();
    underWay = underWay.filter(({ at }) => at > now);
  };
  const takes = (ms: number, arrive: () => void) => underWay.push({ at: now + ms, arrive });

  const tools: Tools = {
    now: () => now,
    sleep: pass,
    readWifi: async () => home.network,
    // The four values after the name are skipped. A refused command is recorded but changes
    // nothing, and the search for hubs is not recorded at all.
    async send([name = '', , , , , ...args]) {
      if (name === 'localServices') return home.found(uid);
      sent.push([name, ...args]);
      if (name === home.refuses) return 'ERR';
      if (name === 'configTag1') takes(home.tagIn, () => Object.assign(shown, { tag1: args[0] }));
      if (name === 'changePageName') takes(home.nameIn, () => Object.assign(shown, { pageName: args[1] }));
      return 'OK';
    },
    // The page name stands tenth, after nine fillers, which is why the checks rename it to "Page
    // 10".
    async load([query]) {
      if (query === 'GetHostReqCounter') return [[home.counts]];
      if (query === 'GetDevKV') return [hub.write({ serverLink: home.serverLink })];
      const { tag1, pageName } = shown;
      return [deviceSystem.write({ tag1, pageNames: [...Array(9).fill('-'), pageName] })];
    },
    // The new link state shows only after two seconds, so a check that reads at once still sees
    // the old one. `home` is a copy, so `usual` stays as it is.
    refresh: async () => void takes(2000, () => Object.assign(home, { serverLink: home.linkNow })),
    // Rejects when the time is `NEVER`. `ping` is added to the tools only where a row sets
    // `pingsIn`, so the checks also run on a system that has none.
    fetch: () => pass(home.answersIn),
    ...(home.pingsIn !== undefined && { ping: () => pass(home.pingsIn ?? 0) }),
    isInstaller: () => home.isInstaller,
  };

  return {
    shown,
    pass,
    takes,
    // Entries are the command's name followed by its arguments, so the new page name is at index
    // 2. Refused ones are included.
    names: () => sent.filter(([name]) => name === 'changePageName').map(([, , name]) => name),
    // `follow` overwrites `reached` at each report, so the last state is returned even if the run
    // was aborted or waits for a choice.
    async run(signal = new AbortController().signal) {
      let reached: Diagnosis = beginning;
      const follow = (diagnosis: Diagnosis) => {
        reached = diagnosis;
      };
      await diagnose(tools, beginning, follow, signal);
      return reached;
    },
  };
}

const NO_HUB = /^No Halvio Hub is found\. .* make sure UDP\/12107 is allowed\.$/;
const UNREACHABLE =
  /^Halvio hub local API\(http:\/\/192\.168\.1\.40\/\) is unreachable\. Please check .* your bridge\.$/;
const UNREACHABLE_BY_PING = /unreachable\. Make sure your local network TCP/;
const TOO_SLOW = /report back takes 7\d\.\d seconds\. Please check\.$/;

test.each<[check: number, outcome: string, text: string | RegExp, different: Partial<typeof usual>]>([
  [1, 'doubtful', 'Not connected to any network.', { network: { ...cellular, isConnected: false } }],
  [1, 'doubtful', 'Not connected to a local network.', { network: cellular }],
  [1, 'doubtful', 'Connected to a non-local network with IP:172.32.0.9', { network: wifi('172.32.0.9') }],
  [1, 'passed', 'Connected to local network with IP:172.31.255.1', { network: wifi('172.31.255.1') }],
  [2, 'failed', NO_HUB, { found: () => '' }],
  [2, 'failed', NO_HUB, { found: () => 'ERR' }],
  [3, 'doubtful', /mask is 255\.255\.255\.0 hence App \(192\.168\.2\.7\)/, { network: wifi('192.168.2.7') }],
  [3, 'doubtful', 'Not connected to a local network.', { network: cellular }],
  [4, 'passed', /within 999 ms\. Since app starts, 20 local requests .* hub, 75% succeed\.$/, { answersIn: 999 }],
  [4, 'passed', "Halvio hub's local API responds within 40 ms.", { counts: '0,0,0' }],
  [4, 'doubtful', "Halvio hub's local API responds in 1000 ms, please check.", { answersIn: 1000 }],
  [4, 'failed', UNREACHABLE, { answersIn: NEVER }],
  [4, 'passed', "Halvio hub's local API responds within 200 ms", { answersIn: NEVER, pingsIn: 200 }],
  [4, 'failed', UNREACHABLE_BY_PING, { answersIn: NEVER, pingsIn: NEVER }],
  [5, 'failed', /^Halvio hub is offline or this system has not yet been linked/, { linkNow: 0 }],
  [5, 'passed', '', { linkNow: 0, isInstaller: true }],
  [6, 'passed', /^The hub react .* takes (58|59)\.\d seconds$/, { tagIn: 60_000 }],
  [6, 'failed', TOO_SLOW, { tagIn: 71_500 }],
  [6, 'failed', /^Timeout\. The hub doesn't react/, { tagIn: NEVER }],
  [6, 'failed', 'The hub has refused the command.', { refuses: 'configTag1' }],
  [7, 'passed', /^The data synchronization .* takes 4\.\d seconds$/, { nameIn: 5000 }],
  [7, 'failed', /^Timeout\. The data synchronization/, { nameIn: NEVER }],
])('check %i has %s: %s', async (check, outcome, text, different) => {
  // Checks count from 1, results from 0. A doubtful outcome doesn't end the run, so seven results
  // are expected for it as for a passed one.
  const { results } = await homeWith(different).run();
  const [is, says] = results[check - 1] ?? [];
  expect(is).toBe(outcome);
  if (typeof text === 'string') expect(says).toBe(text);
  else expect(says).toMatch(text);
  // A failed check is the last.
  if (outcome === 'failed') expect(results).toHaveLength(check);
  else expect(results).toHaveLength(7);
});

// The second id keeps the end of the first but starts with "other", so the two differ. The run
// stops after check 2 with no hub set, until somebody chooses.
test('with several hubs people choose, with one it goes on', async () => {
  const found = (uid: string) => usual.found(uid) + usual.found(`other${uid.slice(5)}`);
  const diagnosis = await homeWith({ found }).run();
  expect(diagnosis.hub).toBeUndefined();
  expect(diagnosis.results).toHaveLength(2);
});

// The long `pass` after the run lets late commands arrive. With 200 seconds of delay, "Page 10"
// lands long after the check gave up, and "Beach" has to land after it.
test.each([
  ['at the end', {}],
  ['after the time is up', { nameIn: 200_000 }],
  ['when the hub refuses the new one', { refuses: 'changePageName' }],
])('the page has its own name back %s', async (_when, different) => {
  const home = homeWith(different);
  await home.run();
  await home.pass(400_000);
  expect(home.names()[0]).toBe('Page 10');
  expect(home.names().slice(1)).toContain('Beach');
  expect(home.shown.pageName).toBe('Beach');
});

// The second run meets "Page 10" on the page, so it needs a name that differs from it: "page 10".
// It must restore "Beach" all the same, which it can't read from the page and has to know from the
// first run.
test('who leaves in the middle and comes back finds a page that still has the other name, and its own in the end', async () => {
  const home = homeWith({ nameIn: 20_000 });
  const visit = new AbortController();
  // Queued on the home's clock before the run starts, so the visit ends while the new name is
  // still under way.
  home.takes(20_000, () => visit.abort());
  await home.run(visit.signal);
  expect(home.names()).toEqual(['Page 10', 'Beach']);
  await home.pass(2000);
  await home.run();
  await home.pass(400_000);
  expect(home.names()).toEqual(['Page 10', 'Beach', 'page 10', 'Beach']);
  expect(home.shown.pageName).toBe('Beach');
});
