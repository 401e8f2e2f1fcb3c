import { NavigationContext } from '@react-navigation/native';
import { vi } from 'vitest';

import { usePanel } from '../../../../src/control/panel';
import { PanelHost } from '../../../../src/frames/panels/PanelHost';
import { controlPanels } from '../../../../src/life/component/controlPanels';
import { lookOf } from '../../../../src/looks';
import type { Row } from '../../../../src/protocol';
import { handOver } from '../../../../src/state/handovers';
import { fakeHome } from '../../data/fakeHome';
import { settle, show } from '../../widgets/show';

const navigation = { isFocused: () => true, canGoBack: () => false, addListener: () => () => {}, push: vi.fn() };

function Panel() {
  const { panel } = lookOf(usePanel().reported) ?? {};
  const Shown = panel && controlPanels[panel]();
  return Shown ? <Shown /> : null;
}

/** Opens a component's panel, in a scene's editor when `onDone` wants its settings. The hub may hold other rows besides. */
export async function openPanel(row: Row, onDone?: (row: Row) => void, ...others: Row[]) {
  const home = fakeHome(row, ...others);
  const { unmount } = show(
    <NavigationContext value={navigation as never}>
      <PanelHost row={row} draft={onDone && handOver({ row, onDone })}>
        <Panel />
      </PanelHost>
    </NavigationContext>,
  );
  await settle();
  return {
    home,
    unmount,
    /** What went out, without the search for hubs: names and values. */
    sent: () =>
      home.commands
        .filter(([name]) => name !== 'localServices')
        .map(([name, ...texts]) => [name, ...texts.slice(4)].join(' ')),
  };
}
