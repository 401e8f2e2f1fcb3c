/** Brings a doorbell call to the screen. */
import { dropQuestions } from '../control/questions';
import { createLater, load, send } from '../data';
import { initCamSDK } from '../native/cameras';
import { ACCOUNT, appCommand } from '../protocol';
import { appState } from '../state/app';
import { awaitCall } from '../state/events';
import { openCall } from '../state/navigation';

const JOB = 'AnswerDoorbell';
/** A call that rang or was answered longer ago is over: no later sign-in may open the camera, and talk. */
const CALL_LASTS = 30_000;

const later = createLater();

function expectCall(callerId: string): void {
  awaitCall(callerId);
  later('end', CALL_LASTS, () => awaitCall(''));
}

export const clearNextJob = () => send(appCommand('setAppNext', ''));

/** Opens the camera of the doorbell that rings, with talk on. */
export async function openDoorbellCall(callerId: string): Promise<void> {
  const rows = await load(['CamWithSnapshot', ACCOUNT, '21', '', callerId]);
  const [row] = rows ?? [];
  if (!row || rows?.length !== 1) return;
  awaitCall('');
  dropQuestions();
  openCall(row);
}

export async function announceCall(callerId: string): Promise<void> {
  expectCall(callerId);
  void clearNextJob();
  await initCamSDK();
}

/** Shows an answered call, or leaves it to the sign-in when nobody is signed in yet. */
export function answerCall(callerId: string): void {
  setTimeout(() => {
    expectCall(callerId);
    if (appState().signedIn) void openDoorbellCall(callerId);
  }, 1000);
}

const started = performance.now();

/** A call that was answered while the app wasn't running has left a job: "AnswerDoorbell_" + caller + "_" + flag. */
export async function doNextJob(): Promise<void> {
  const rows = await load(['GetMMKV', 'app_next']);
  const parts = (rows?.[0]?.[0] ?? '').split('_');
  if (parts[0] !== JOB) return;
  await initCamSDK();
  const flag = parts.at(-1);
  // A camera key may itself hold the separator.
  const callerId = parts.slice(1, -1).join('_');
  if (flag && callerId && performance.now() - started < CALL_LASTS) answerCall(callerId);
  void clearNextJob();
}
