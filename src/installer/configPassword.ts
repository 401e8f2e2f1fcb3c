/** Who knows the configuration password of a system may set it up. */
import { refreshCompGroup, saveAll, unlockSettings } from '../data';
import { acSystem, type Call, component, deviceSystem, irrigationSystem, type Row } from '../protocol';

export const LONGEST_PASSWORD = 6;

const commands: Readonly<Record<string, ((row: Row, password: string) => Call) | undefined>> = {
  Aircon: (row, password) => acSystem.command('setConfigPassword', row, password),
  Devices: (row, password) => deviceSystem.command('setConfigPassword', row, password),
  Irrigation: (row, password) => irrigationSystem.command('setConfigPassword', row, password),
};

/** Why it won't do; undefined: it will. Hubs keep several passwords in one text, parted by "|". */
export function problemOf(password: string): string | undefined {
  if (password.includes('|')) return 'It can hold any sign but “|”.';
  return password.length > LONGEST_PASSWORD ? `It has at most ${LONGEST_PASSWORD} characters.` : undefined;
}

/** Resolves to whether it opens the system from now on. */
export async function setConfigPassword(row: Row, password: string): Promise<boolean> {
  const command = commands[component.read(row).Type]?.(row, password);
  if (!command) return false;
  const missing = await saveAll([command], async () => {
    await refreshCompGroup(row);
    const settings = await unlockSettings(row, password);
    return settings === undefined ? undefined : settings ? [] : [command];
  });
  return missing.length === 0;
}
