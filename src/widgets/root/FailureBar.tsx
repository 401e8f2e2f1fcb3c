import { notConfirmed } from '../../control/infoMessage';
import { forgetFailure, useFailure } from '../../data';
import { ModalInfoBar } from '../ModalInfoBar';

/** Tells that an order came to nothing. Mounted once, at the root: people may have gone on to another page meanwhile. */
export function FailureBar() {
  const { about } = useFailure();
  return <ModalInfoBar info={about && notConfirmed(about)} resetInfoFn={forgetFailure} />;
}
