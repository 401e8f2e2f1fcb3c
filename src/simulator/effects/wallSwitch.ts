/** Somebody presses a button on the wall. */
import { acSystem, device, deviceSystem, type Row, wallSwitch, zone } from '../../protocol';
import { targetKinds } from '../../protocol/words/targetKinds';
import type { Home } from '../home';
import { momentKey } from './moments';

const MINUTE = 60_000;

/** The key for the button pressed last: switch, button from 0, time. */
const lastKey = (uid: string) => `button_${uid}`;

const toggleGroup = (home: Home, uid: string, group: number) => {
  const members = home.rows.list(device.group, uid).filter((row) => device.read(row).Group === group);
  const turnsOn = !members.some((row) => device.read(row).On);
  for (const row of members) home.command(row, 'toggleLightPower', turnsOn ? '1' : '0');
};

const switchAll = (home: Home, uid: string, power: string) =>
  home.command([uid, deviceSystem.group, '0', '5'], 'executeAllOnOff', power);

/** What a press does, by the kind of target. */
const works: Readonly<Record<number, (home: Home, uid: string, target: number) => void>> = {
  [targetKinds.group]: toggleGroup,
  [targetKinds.acSystem](home, uid) {
    const row = home.rows.find(uid, acSystem.group);
    if (row) home.command(row, 'toggleAirconPower', acSystem.read(row).power ? 'Off' : 'On');
  },
  [targetKinds.zone](home, uid, target) {
    const row = home.rows.find(uid, zone.group, String(target));
    if (row) home.command(row, 'setZoneMode', zone.read(row).Mode === 'Closed' ? 'Open' : 'Closed');
  },
  [targetKinds.allOff]: (home, uid) => switchAll(home, uid, 'Off'),
  [targetKinds.allOn]: (home, uid) => switchAll(home, uid, 'On'),
};

/** The ways to press a button, by what recipes call them. */
const ways = { press: 1, hold: 2 } as const;
export type PressWay = keyof typeof ways;

export function pressButton(home: Home, row: Row, button: 1 | 2 | 3, way: PressWay): void {
  const { uid, idx, But1Sys, But1No, But2Sys, But2No, But3Sys, But3No } = wallSwitch.read(row);
  const [kind = 0, target = 0] = { 1: [But1Sys, But1No], 2: [But2Sys, But2No], 3: [But3Sys, But3No] }[button];
  const now = home.clock.now();
  for (const [name, code] of Object.entries(ways)) {
    const moment = momentKey(`${uid}_${wallSwitch.group}_${idx}_But${button}_${code}`);
    home.keys.set(moment, name === way ? String(now) : '0'); // the last press counts
  }
  home.keys.set(lastKey(uid), [idx, button - 1, now].join());
  works[kind]?.(home, uid, target);
}

/** While nobody presses one, somebody walks through the house and tries them all, one each five seconds. */
export function lastButton(home: Home, [uid = '']: Row): string {
  const now = home.clock.now();
  const [Sw = 0, But = 0, time = 0] = (home.keys.get(lastKey(uid)) ?? '').split(',').map(Number);
  if (now - time < MINUTE) return JSON.stringify({ LiLastButton: { Sw, But } });
  const switches = home.rows.list(wallSwitch.group, uid).map(wallSwitch.read);
  const buttons = switches.flatMap(({ idx, NoBut = 0 }) =>
    Array.from({ length: NoBut }, (_, button) => ({ Sw: Number(idx), But: button })),
  );
  return JSON.stringify({ LiLastButton: buttons[Math.floor(now / 5000) % buttons.length] ?? {} });
}
