import { int, text } from '../codecs';
import { family } from '../family';

/** Hub. */
export const hub = family({
  group: '35',
  types: ['Bridge'],
  fields: {
    IP: [2, text], // the hub's IPv4 address on the local network; "" = not seen locally (no index here)
    flag: [4, text], // "1"
    DeviceName: [7, text], // name, may be ""
    City: [8, text],
    TZ: [9, text], // time zone
    GPS: [10, text], // latitude,longitude
    firmware: [11, text], // firmware list text, as Fmw of infoHwlist
    serverLink: [13, int()], // 0 or "" no cloud link, 1 older bridge ("QT8B"), 2 Wi-Fi bridge ("QMVT")
    RfCh: [14, int()], // radio channel 1..8
    serviceEntry: [15, text], // the hub's own entry of localServices, or ""
    CpuDetected: [16, text], // as device system 16
    cpuLinked: [17, text], // as device system 17
    cpuId: [18, text], // as device system 18
    hotspot: [20, text], // as device system 20
    linkState: [21, text], // as device system 21
    LiPwrOn: [22, text], // as device system 22
  },
});
