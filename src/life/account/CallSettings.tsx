/*
 * Offers two switches for doorbell calls, with values from `useAppConfigs` that are loaded through
 * `useWhileShown`. The first passes its change straight to `togglePhoneAccount`; the second goes
 * through `accelerate`, which may ask first and takes the switch back on failure.
 */
import { useAppConfigs } from '../../account/useAppConfigs';
import { agrees } from '../../control/questions';
import { reportFailure, useWhileShown } from '../../data';
import { FormSection } from '../../frames/form/FormPage';
import { LineFrame } from '../../frames/form/LineFrame';
import { RichSwitch } from '../../widgets/RichSwitch';

const BATTERY =
  'This can reduce the doorbell call delay on some Android devices but will drain more battery, proceed anyway?';

/** How doorbells reach an Android phone while the app isn't open. */
export function CallSettings() {
  const { phoneAccount, foregroundService, loadAppConfigs, togglePhoneAccount, toggleFgService } = useAppConfigs();
  useWhileShown(() => void loadAppConfigs());
  // The question comes only on the way to on: with 'yes' stored, the toggle runs at once. A no
  // calls `undo` silently, while a failed toggle calls `undo` and reports the failure as well.
  async function accelerate(undo: () => void) {
    if (foregroundService !== 'yes' && !(await agrees('Accelerate notification', BATTERY))) return undo();
    if (await toggleFgService()) return;
    undo();
    reportFailure();
  }
  return (
    <FormSection title="Doorbell Calls" note="Please restart the App after changing these settings.">
      <LineFrame title="Allow doorbell call">
        <RichSwitch label="Allow doorbell call" value={phoneAccount === 'yes'} onChange={togglePhoneAccount} />
      </LineFrame>
      <LineFrame title="Accelerate call notification">
        <RichSwitch
          label="Accelerate call notification"
          value={foregroundService === 'yes'}
          onChange={(undo) => void accelerate(undo)}
        />
      </LineFrame>
    </FormSection>
  );
}
