/**
 * How screens get at devices. `useControl(row)` shows a component and changes it; in long lists `usePolling()`
 * keeps the visible cells fresh. The rest reads rows that are not followed, runs lists of commands, and keeps
 * locations and pins.
 */

export { refreshTogether } from './askTogether';
export { onRenewed, refresh, send, succeeds, TOLD_AFTER } from './calls';
export { askCloudLog, type CloudLog, useCloudLog } from './cloudLog';
export { getCompBaseByGrNo, getCompBaseByIdx } from './compBase';
export { componentKey, dropOthers, forgetComponents, isBegun, isComplete, keepRows, watch } from './components';
export { life, older } from './constants';
export { checkLoading, isShown, TAKEN } from './expectation';
export { extraScanDevices } from './extraScanDevices';
export {
  forgetFailure,
  forgetFailures,
  forgetWhatShows,
  leaveFailures,
  reportFailure,
  showFailures,
  useFailures,
} from './failures';
export { load, unlockSettings } from './load';
export { isGone, loadCompField, loadCompRow, loadCompRowNow, readOnceTold, roomNames } from './loaders';
export { either, makeOnce, type Search, untilMade } from './makeOnce';
export { type ChangeOptions, changeComponent, onOrder } from './orders';
export { loadPins, usePinDev } from './pins';
export { type Clock, pollUntil, realClock } from './pollUntil';
export * from './quickToggles';
export { findLocalServices, isNear, untilReady } from './readiness';
export { ownRequests, refreshCompGroup, requestsFor, systemRequests } from './refreshCompGroup';
export { createSender, saveAll, sendInTurn, untilShown } from './several';
export * from './sites';
export { AC_SYSTEM, type LogRequest, loadSystemLog, readSeries, type SystemLog, useSystemLog } from './systemLog';
export {
  createLater,
  every,
  fetchFromWeb,
  fetchWithTimeout,
  isPutAway,
  onPutAway,
  sleep,
  sleepInFront,
  useTimeout,
} from './timers';
export { type ActionList, useActionCheckReload } from './useActionCheckReload';
export { type Changeable, type Control, type Shown, shownNow, useControl } from './useControl';
export { useEachRead } from './useEachRead';
export { useHeaderSystems } from './useHeaderSystems';
export { useNativeEvent } from './useNativeEvent';
export { sameRows, usePolled } from './usePolled';
export { usePolling } from './usePolling';
export { useFreshRows, usePolledRows, useRows } from './useRows';
export { useShownRows } from './useShownRows';
export { useSuggestAddress } from './useSuggestAddress';
export { useToday } from './useToday';
export { useIntervalFaster, useIntervalWhileShown, useWhileShown } from './useWhileShown';
