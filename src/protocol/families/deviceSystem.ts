import { flag, int, list, onOff, text } from '../codecs';
import { family } from '../family';

/** Device system (lighting system of a hub). */
export const deviceSystem = family({
  group: '3',
  types: ['Devices'],
  fields: {
    garageSummary: [8, text], // "None", or one entry per garage door joined by "|": "Open" or "Closed", relay 1/0, "x", device index, e.g. "Closed0x4"; computed from the device rows
    LiLast: [9, int()], // highest device index
    pageNames: [10, list('|')], // ten layout page names joined by "|"
    lastSwitch: [11, int()], // highest wall-switch index; "255" = none
    strikeSummary: [12, text], // one entry per door strike joined by "|": relay 1/0, "x", pulse in half seconds, "@", device index
    RfCh: [15, int()], // radio channel 1..8
    CpuDetected: [16, flag], // "1" hub sees an AC controller, "0"; "" = old hub that takes no per-device favourite settings
    cpuLinked: [17, flag], // "1", "0"; different from 16 = communication fault
    cpuId: [18, text], // id of the linked AC controller, 9 characters, or ""
    hotspot: [20, flag], // "1" the hub's own hotspot is on, "0"
    linkState: [21, text], // "0" fine, "1" local hiccup, "2" reached only locally or link interrupted
    LiPwrOn: [22, int()], // power-on behaviour of the lights 0..2
    tag1: [23, text], // last tag written with configTag1
    clock: [24, text], // hub clock: year after 2000:month:day:hour:minute:second
  },
  commands: {
    activateDevsFav: { args: [int(0, 8)] },
    changeBridge: {},
    changePageName: { args: [text] }, // page 0..9, name
    configTag1: { args: [text], sets: 'tag1' },
    executeAllOnOff: { args: [onOff] },
    infoHwlist: {},
    infoLastButton: {},
    infoNetwork: {},
    infoPing: {},
    joinWifi: { args: [text] }, // network name, password (secret), "1", "1"
    otaUpload: { args: [text] }, // board code, e.g. "QMVT"
    pair: { args: [text] }, // none, or a slot (wall switch with sensor)
    pairCPUToQMVTRevert: {},
    pairQ418ToQMVT: {},
    pairQMVT2CPU: { args: [text], also: { CpuDetected: '1', cpuLinked: '1' } }, // controller id (9 digits), channel 1..8, "1"/"0"
    playMusicLights: { args: [text] }, // "1", "50", "100", red, green, blue 0..255
    renameLightingSys: { args: [text], sets: 'name' },
    renameWallController: { args: [text] },
    resetBridge: {},
    resetCPUAndBridge: {},
    resetWifi: { args: [text] }, // "1"
    setDevsSysPwrOn: { args: [int(0, 2)], sets: 'LiPwrOn' },
    setHubNet: { args: [text] }, // DHCP "1"/"0", static address, mask, gateway, primary and secondary name server
    setRfCh: { args: [int(1, 8)], sets: 'RfCh' },
    setSystemTime: { args: [text] }, // year (two digits), month, day, weekday Monday 1..Sunday 7, hour, minute, second; no leading zeros except the year
  },
});
