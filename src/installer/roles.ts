/** Outlets, relays and contacts become what they are paired for. */

import { loadCompRow, pollUntil, refreshCompGroup, succeeds } from '../data';
import { roleCommand } from '../devices/deviceRoles';
import { device, type Row } from '../protocol';
import type { DeviceType } from '../protocol/words/deviceKinds';

type Outputs = Readonly<Partial<Record<'CGPO' | 'CACR' | 'CVFC', DeviceType | { refused: string }>>>;

const noStrike = (what: string) => ({
  refused: `${what} has been paired, but it can't be used as a door strike controller.`,
});

export const roles = {
  garage: { CGPO: 'CGDO', CACR: 'CACRGD', CVFC: 'CVFCGD' },
  doorStrike: { CGPO: noStrike('A smart plug'), CACR: noStrike('A relay'), CVFC: 'CVFCDS' },
  heater: { CGPO: 'CGPOTC H', CACR: 'CACRTC H', CVFC: 'CVFCTC H' },
  cooler: { CGPO: 'CGPOTC C', CACR: 'CACRTC C', CVFC: 'CVFCTC C' },
} satisfies Readonly<Record<string, Outputs>>;

const NOT_TAKEN = 'The device has been paired, but it has not taken its role. Please set its type in its settings.';

/** Resolves to the device in its role, or tells why it couldn't take it. Others than outputs stay what they are. */
export const takesRole =
  (role: keyof typeof roles) =>
  async (row: Row): Promise<Row | string> => {
    const outputs: Outputs = roles[role];
    const type = outputs[device.read(row).Type as keyof Outputs];
    if (!type) return row;
    if (typeof type === 'object') return type.refused;
    if (!(await succeeds(roleCommand(row, type)))) return NOT_TAKEN;
    const now = await pollUntil({
      every: 1000,
      times: 5,
      async probe() {
        await refreshCompGroup(row);
        const shown = await loadCompRow(row);
        return device.read(shown).Type === type ? shown : undefined;
      },
    });
    return now ?? NOT_TAKEN;
  };
