import { NotePill } from '../../frames/panels/NotePill';
import { IconPassword } from '../../icons/life';
import type { Row } from '../../protocol';
import { openExtra } from '../../state/navigation';

/** An installer has locked the AC system: the way to the page that opens it again. */
export const LockedNote = ({ system }: { system: Row }) => (
  <NotePill text="Locked" icon={<IconPassword />} onPress={() => openExtra(system, 'SystemLock')} />
);
