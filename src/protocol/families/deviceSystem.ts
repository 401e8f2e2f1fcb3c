import { optional } from '../arguments';
import { bounded, flag, int, list, offeredFlag, onOff, secret, text } from '../codecs';
import { family } from '../family';
import { garageSummary, strikeSummary } from '../texts/doorSummary';
import { hubClock, hubClockArguments } from '../texts/hubClock';

const colour = int(0, 255);

/** The lighting system of a hub. Commands to the hub itself go here too. */
export const deviceSystem = family({
  group: '3',
  types: ['Devices'],
  asleep: '3',
  refresh: { system: 'DevicesSys' },
  only: ['0', '5'],
  fields: {
    garageSummary: [8, garageSummary],
    LiLast: [9, bounded(int(0, 255))], // highest device index
    pageNames: [10, list('|')], // the ten pages of the device layout
    lastSwitch: [11, bounded(int(0, 255))], // highest wall-switch index; 255: none
    strikeSummary: [12, strikeSummary],
    RfCh: [15, int(1, 8)],
    CpuDetected: [16, offeredFlag], // undefined: an old hub that takes no favourite settings of single devices
    cpuLinked: [17, flag], // different from CpuDetected: communication fault
    cpuId: [18, text], // the linked AC controller
    hotspot: [20, flag], // the hub's own network is on
    linkState: [21, text], // "0" fine, "1" local hiccup, "2" interrupted
    LiPwrOn: [22, int(0, 2)], // what lights do when the power comes back
    tag1: [23, text],
    clock: [24, hubClock],
  },
  commands: {
    activateDevsFav: { args: [int(0, 8)] },
    changeBridge: {},
    changePageName: { args: [int(0, 9), text] },
    configTag1: { args: [text], sets: 'tag1' },
    executeAllOnOff: { args: [onOff] },
    infoHwlist: {},
    infoLastButton: {},
    infoNetwork: {},
    infoPing: {},
    joinWifi: { args: [text, secret, '1', '1'], also: { hotspot: '0' } },
    otaUpload: { args: [text] }, // board, for example "QMVT"
    pair: { args: [optional(int())] }, // slot of a wall switch that gets a sensor
    pairCPUToQMVTRevert: {},
    pairQ418ToQMVT: {},
    pairQMVT2CPU: {
      args: [text, int(1, 8), flag],
      sets: ['cpuId', 'RfCh'],
      also: { CpuDetected: '1', cpuLinked: '1' },
    },
    playMusicLights: { args: ['1', '50', '100', colour, colour, colour] },
    renameLightingSys: { args: [text], sets: 'name' },
    renameWallController: { args: [text] },
    resetBridge: {},
    resetCPUAndBridge: {},
    resetWifi: { args: ['1'], also: { hotspot: '1' } },
    setConfigPassword: { args: [secret] },
    setDevsSysPwrOn: { args: [int(0, 2)], sets: 'LiPwrOn' },
    setHubNet: { args: [flag, text, text, text, text, text] }, // DHCP, address, mask, gateway, two name servers
    setRfCh: { args: [int(1, 8)], sets: 'RfCh' },
    setSystemTime: { args: [hubClockArguments], sets: 'clock' }, // uid "X": all hubs
  },
});
