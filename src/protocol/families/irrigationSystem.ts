import { flag, int, oneOf, onOff, text } from '../codecs';
import { family } from '../family';

/** Irrigation system. */
export const irrigationSystem = family({
  group: '7',
  types: ['Irrigation'],
  fields: {
    Tag2: [7, text],
    Enable: [8, onOff],
    TestMode: [9, text], // "Test" idle, "Testing"
    Ratio: [10, int()], // whole percentage −100..100, no plus, no "%"
    RainWait: [11, oneOf('Fine', 'Wait 1 Day', 'Wait 2 Days')],
    CurrentProgram: [12, int()], // running program 0..8; "9" = none
    NoOfStations: [13, int()], // 0..24
    SoakTime: [14, int()], // soak pause, minutes 1..240
    SoakPeriods: [15, int()], // soak repeats 0..15
    fault: [16, text], // controller fault code, "0" = none
    ManualTime: [17, int()], // manual run, minutes 1..240
    IgnoreLowCurrent: [18, flag],
    ignoreLowCurrent2: [19, flag], // copy of 18 (the toggle reads this one)
    TestTime: [20, int()], // test run, minutes 1..240
  },
  commands: {
    ignoreLowCurrentFault: { args: [flag], sets: ['IgnoreLowCurrent', 'ignoreLowCurrent2'] },
    pair: {},
    renameReticSys: { args: [text], sets: 'Tag2' },
    setReticManualRunMins: { args: [int(1, 240)], sets: 'ManualTime' },
    setReticNoOfStations: { args: [int(0, 24)], sets: 'NoOfStations' },
    setReticSoakPauseMins: { args: [int(1, 240)], sets: 'SoakTime' },
    setReticSoakRepeats: { args: [int(0, 15)], sets: 'SoakPeriods' },
    setReticSysRatio: { args: [text] }, // "+15%", "0%", "-5%"
    setReticTestRunMins: { args: [int(1, 240)], sets: 'TestTime' },
    toggleReticProgram: { args: [text] }, // program 0..8, "1" run/"0" stop
    toggleReticRainwait: { args: [text] }, // "Fine", "Wait 1 Day".."Wait 7 Days"
    toggleReticSysEnabled: { args: [onOff], sets: 'Enable' },
    toggleReticSysTest: { args: [oneOf('Test', 'Testing')], sets: 'TestMode' },
  },
});
