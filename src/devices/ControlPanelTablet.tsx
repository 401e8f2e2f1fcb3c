import { IconTablet } from '../icons/life';
import { PanelFrame } from '../panels/PanelFrame';
import { usePanel } from '../panels/panel';
import { StateDisc } from '../panels/StateDisc';
import { tabletTitle } from './tablet';

export function ControlPanelTablet() {
  const { row } = usePanel();
  return (
    <PanelFrame hasPin={false}>
      <StateDisc icon={(style) => <IconTablet style={style} />} title={tabletTitle(row)} />
    </PanelFrame>
  );
}
