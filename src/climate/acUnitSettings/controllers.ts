import { agrees } from '../../control/questions';
import { acSystem, deviceSystem } from '../../protocol';
import { isRestarting, RESTARTING } from '../acUnitFault';
import * as choices from '../choices';
import { acUnitRefusal } from '../systemLock';
import { isDucted, type Line } from './line';

const { at, read } = acSystem;

/** Whether its own controller and another one may change the unit. */
const master = (
  title: string,
  field: 'permOnOff' | 'permMode' | 'permFan' | 'permSetpoint',
  what: 'OnOff' | 'Mode' | 'Fan' | 'Setpoint',
): Line => ({
  kind: 'picker',
  title,
  if: (row) => read(row)[field].length === 2,
  choice: choices.masterController,
  value: (row) => read(row)[field].map(Number).join(''),
  set({ row, change }, [own, other]: string) {
    const first = acSystem.command(`setHalvioCtrl${what}`, row, own === '1');
    return change(acSystem.command(`setExtCtrl${what}`, row, other === '1'), { after: [first] });
  },
});

export const controllers: readonly Line[] = [
  { kind: 'switch', set: 'setUnitAutoOff', title: 'Unit Auto Off', if: isDucted },
  { kind: 'switch', set: 'setWiredLED', title: 'Wired Controller LED', if: isDucted },
  master('Master Controller', 'permOnOff', 'OnOff'),
  master('Master for Mode', 'permMode', 'Mode'),
  master('Master for Fan', 'permFan', 'Fan'),
  master('Master for Setpoint', 'permSetpoint', 'Setpoint'),
  {
    kind: 'picker',
    title: 'RF Channel',
    if: (row) => read(row).radioSource !== '',
    choice: choices.radioSource,
    value: (row) => read(row).radioSource,
    set: ({ row, change }, source: string) =>
      change(deviceSystem.command(source === '0' ? 'pairQ418ToQMVT' : 'pairCPUToQMVTRevert', row), {
        field: at.radioSource,
        value: source,
      }),
  },
  {
    kind: 'fact',
    title: 'Reset CPU',
    if: (row) => read(row).useInductEnergy !== undefined,
    refuses: (row) =>
      acUnitRefusal(row) ?? (isRestarting(row) && 'info|The controller is restarting. It takes about a minute.'),
    says: (row) => (isRestarting(row) ? 'Restarting' : ''),
    async open({ row, change }) {
      if (!(await agrees('Reset CPU', 'The air conditioning stops for about a minute. Would you like to proceed?')))
        return;
      change(deviceSystem.command('resetCPUAndBridge', row), {
        field: at.CpuComm,
        value: '0',
        shown: { [at.controllerState]: String(RESTARTING) },
      });
    },
  },
];
