/** What the home's header tells of a hub. */
import { acSystem, deviceSystem, headerSystem, type Row } from '../../protocol';
import { isInstallerCode } from '../../state/app';
import type { ComStatus } from '../../widgets/headerButtons';

/** A system that nobody has named yet. */
const NO_NAME = '(type name here)';
const COMMISSIONING = '4';
const NEVER = 1;
const HALF_AN_HOUR = 1_800_000;

export const isACSystem = (row: Row | undefined): row is Row => row?.[1] === acSystem.group;

const acLinks = [acSystem.at.cpuLinkHub, acSystem.at.cpuLinkCtrl, acSystem.at.linkState];
const deviceLinks = [deviceSystem.at.CpuDetected, deviceSystem.at.cpuLinked, deviceSystem.at.linkState];

/** What the hub says of its AC controller, what that says of the hub, and how the line between them is. */
const linksOf = (row: Row) => (isACSystem(row) ? acLinks : deviceLinks).map((field) => row[field] ?? '');

function comStatusOf(row: Row, isLocal: boolean): ComStatus {
  const [hub = '', controller = '', line] = linksOf(row);
  const disagree = hub !== '' && controller !== '' && hub !== controller;
  const isLost = isACSystem(row) && acSystem.read(row).CpuComm === '0';
  if (disagree || isLost || (isLocal && line === '2')) return 'cpucomerr';
  return isLocal && line === '1' ? 'lochiccup' : 'comok';
}

export function readHeaderSystem(row: Row) {
  const { uid, name, statusJson, environmentJson } = headerSystem.read(row);
  const { local = 0, online = 0, installercode, brandnew } = statusJson;
  const isSetUp = isInstallerCode(installercode) || installercode === COMMISSIONING;
  const shownName = name || statusJson.name || uid;
  return {
    uid,
    name: shownName === NO_NAME ? uid : shownName,
    /** Tens: on the local network; units: through the cloud; 0: not at all. */
    reach: 10 * local + online,
    comstatus: comStatusOf(row, local > 0),
    /** An installer is setting the system up: the header leaves its place to that. */
    isNew: brandnew && local > 0 && isSetUp,
    weather: local + online > 0 ? environmentJson.wx : undefined,
  };
}

/** The hub should ask for the weather again. */
export function isWeatherOld(row: Row, now = Date.now()): boolean {
  const { Available = NEVER } = readHeaderSystem(row).weather ?? {};
  return Available > NEVER && now - Available * 1000 > HALF_AN_HOUR;
}
