/*
 * Shows whether the security system is armed, leads to its events and faces, and arms or disarms
 * it. The icon and colour of the disc follow the reported row, while the button follows the
 * panel's row, so the two can differ whenever those rows do. The title comes from armState, which
 * is given both.
 */
import { usePanel } from '../../control/panel';
import { ActionButton } from '../../frames/panels/ActionButton';
import { FactsPanel } from '../../frames/panels/FactsPanel';
import { NameBlock } from '../../frames/panels/NameBlock';
import { StateDisc } from '../../frames/panels/StateDisc';
import { IconCouch, IconFace, IconLock, IconMessage } from '../../icons/life';
import { component, securitySystem } from '../../protocol';
import { armState, isArmed, toggleArmed } from '../../security/securitySystem';
import { useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';

/** At home or away. */
export function ControlPanelSecurity() {
  const { constants } = useLife();
  const panel = usePanel();
  const { navigate } = useLifeNavigation();
  const { reported, waitsFor } = panel;
  const armed = isArmed(reported);
  // Only a pending change of ArmMode makes the button load; changes to other fields don't.
  const waits = waitsFor(securitySystem.at.ArmMode);
  // "Home" is the one state that is reworded for the title. Any other is shown just as armState
  // returns it.
  const state = armState(panel.row, reported);
  return (
    <FactsPanel
      facts={<NameBlock name={component.read(reported).name} lines={[]} />}
      actions={
        <>
          <ActionButton
            caption="Events"
            icon={<IconMessage />}
            onPress={() => navigate('LifeMessages', { entrypage: 'Security' })}
          />
          <ActionButton
            caption="Faces"
            icon={<IconFace />}
            onPress={() => navigate('LifeCategory', { category: 'SecurityFace' })}
          />
          <ActionButton
            caption={isArmed(panel.row) ? 'Disarm' : 'Arm'}
            icon={isArmed(panel.row) ? <IconCouch /> : <IconLock />}
            on={isArmed(panel.row)}
            loading={waits}
            onPress={() => toggleArmed(panel)}
          />
        </>
      }
    >
      <StateDisc
        icon={armed ? <IconLock /> : <IconCouch />}
        color={armed ? constants.warnColor : undefined}
        title={state === 'Home' ? 'At Home' : state}
      />
    </FactsPanel>
  );
}
