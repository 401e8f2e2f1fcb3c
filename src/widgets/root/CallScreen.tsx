import { usePhoneCall } from '../../native/phoneCall';
import { CallPage } from './CallPage';

/** Stands in for the phone's own call screen while a doorbell rings. */
export function CallScreen() {
  const call = usePhoneCall();
  return call && <CallPage {...call} />;
}
