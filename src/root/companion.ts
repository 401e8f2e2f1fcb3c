/** The companion device of a wall controller: it names the controller's account, and whether it only demonstrates. */
import { relogin } from '../account/session';
import { extraScanDevices, life, send } from '../data';
import { buildSettings } from '../platform/settings';
import { appCommand } from '../protocol';
import type { EventValue } from '../protocol/events';
import { keys } from '../protocol/keys';
import { appState, isCutOff } from '../state/app';
import { demonstrate, knowCompanion } from '../state/events';
import { sayLoadingLine } from './followNetwork';

/** The demo mode of a home behind a picture. */
const WITH_PICTURE = '2';
/** Time for the hubs and the cloud to answer. */
const ANSWER = 3000;

function signInAgain(): void {
  const { nearby, signedIn } = appState();
  if (signedIn === false) void (nearby === 'noNetwork' ? extraScanDevices() : relogin());
}

function findHubs(demoMode: string): void {
  const { nearby, cloudAnswers } = appState();
  if (isCutOff()) return void extraScanDevices();
  if (nearby !== 'nothing' || cloudAnswers) return;
  if (!demoMode) return void sayLoadingLine('No network connected ');
  demonstrate(demoMode === WITH_PICTURE && buildSettings.demoPictureURL !== '');
  void send(appCommand('setDemoMode', demoMode));
  void extraScanDevices();
}

export function onCompanion({ Name, Timezone, DemoMode }: EventValue<'onRecvAboutDravel'>): void {
  if (appState().knowsCompanion) return void setTimeout(signInAgain, ANSWER);
  knowCompanion(true);
  if (!Name) return;
  void send(appCommand('initTabletDefaultUsr', `${Name}@${life.wallcontrollerAccountSuffix}`));
  setTimeout(() => findHubs(DemoMode), ANSWER);
  if (Timezone) void send(appCommand('setMMKV', keys.timeZone, Timezone));
  void send(appCommand('pellarFirstHeartbeat'));
}
