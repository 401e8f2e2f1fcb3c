import { readPercent } from '../../values/parse';
import { bounded, type Codec, flag, int, oneOf, onOff, secret, text } from '../codecs';
import { family } from '../family';
import { rainWaits } from '../words/rainWaits';

const rainWait = oneOf(...rainWaits);

/** Hubs take the ratio as people write it: "+15%", "0%", "-5%". In rows some leave out the signs. */
const signedPercent: Codec<number | undefined> = {
  ...int(-100, 100),
  read: readPercent,
  write: (percent) => `${percent > 0 ? '+' : ''}${Math.round(percent)}%`,
  confirmedBy: '=%',
};

/** An irrigation controller. */
export const irrigationSystem = family({
  group: '7',
  types: ['Irrigation'],
  refresh: { system: 'ReticSys' },
  only: ['0', '25'],
  fields: {
    Tag2: [7, text], // name
    Enable: [8, onOff],
    TestMode: [9, oneOf('Test', 'Testing')], // "Test" at rest
    Ratio: [10, signedPercent], // more or less water than usual, percent
    RainWait: [11, rainWait],
    CurrentProgram: [12, int(0, 9)], // 9: none
    NoOfStations: [13, bounded(int(0, 24))],
    SoakTime: [14, int(1, 240)], // minutes
    SoakPeriods: [15, int(0, 15)],
    fault: [16, text], // "0" none
    // Hubs tell these surely only among their settings: `withSettings` puts them here.
    TestTime: [17, int(1, 240)], // minutes a station
    ManualTime: [18, int(1, 240)], // minutes of a manual run
    IgnoreLowCurrent: [19, flag],
  },
  commands: {
    ignoreLowCurrentFault: { args: [flag], sets: 'IgnoreLowCurrent' },
    infoHwlist: {},
    pair: {},
    renameReticSys: { args: [text], sets: 'Tag2' },
    setConfigPassword: { args: [secret] },
    setReticManualRunMins: { args: [int(1, 240)], sets: 'ManualTime' },
    setReticNoOfStations: { args: [int(0, 24)], sets: 'NoOfStations' },
    setReticSoakPauseMins: { args: [int(1, 240)], sets: 'SoakTime' },
    setReticSoakRepeats: { args: [int(0, 15)], sets: 'SoakPeriods' },
    setReticSysRatio: { args: [signedPercent], sets: 'Ratio' },
    setReticTestRunMins: { args: [int(1, 240)], sets: 'TestTime' },
    setRfCh: { args: [int(1, 8)] },
    toggleReticProgram: { args: [int(0, 8), flag] },
    toggleReticRainwait: { args: [rainWait], sets: 'RainWait' },
    toggleReticSysEnabled: { args: [onOff], sets: 'Enable' },
    toggleReticSysTest: { args: [oneOf('Test', 'Testing')], sets: 'TestMode' },
  },
});
