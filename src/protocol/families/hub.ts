import { flag, int, offeredFlag, text } from '../codecs';
import { family } from '../family';

/** The hub itself. Its commands are those of `deviceSystem`, which takes this row as well. */
export const hub = family({
  group: '35',
  types: ['Bridge'],
  refresh: { system: 'DevicesSys' },
  fields: {
    IP: [2, text], // on the local network; "" not seen there
    flag: [4, text], // others tell here how they are reached
    DeviceName: [7, text],
    City: [8, text],
    TZ: [9, text],
    GPS: [10, text], // latitude,longitude
    firmware: [11, text], // see `getDevFwVer`
    serverLink: [13, int()], // 1 older bridge, 2 Wi-Fi bridge; else no cloud link
    RfCh: [14, int(1, 8)],
    serviceEntry: [15, text], // what it says of itself on the local network
    CpuDetected: [16, offeredFlag], // from here on as in `deviceSystem`
    cpuLinked: [17, flag],
    cpuId: [18, text],
    hotspot: [20, flag],
    linkState: [21, text],
    LiPwrOn: [22, int(0, 2)],
  },
});
