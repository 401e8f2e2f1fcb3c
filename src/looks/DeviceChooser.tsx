import { nameOf } from '../control/kind';
import { componentKey, useRows } from '../data';
import { byRoom } from '../frames/lists/byRoom';
import { SearchedList } from '../frames/lists/SearchedList';
import { kindOf } from '../kinds';
import type { Row } from '../protocol';
import { useOpenedSite } from '../state/site';
import type { EmptyPageProps } from '../widgets/EmptyPage';
import { OptionLine } from './OptionLine';

interface Props {
  /** What is offered. */
  rows: readonly Row[];
  /** Several may be chosen: the keys of those that are. Without it a tap is the answer. */
  chosen?: readonly string[];
  onChoose: (row: Row) => void;
  /** Under the name. */
  says?: (row: Row) => string | undefined;
  empty?: EmptyPageProps;
  /** Over what is in no room. */
  elsewhere?: string;
}

/** More are worth a search. */
const IN_SIGHT = 10;

/**
 * Components, or scenes, to choose by room, with a search. Stands in place of a form for as long as something is chosen:
 * `<FormPage over={{ title: 'Devices', onClose, children: <DeviceChooser rows={rows} onChoose={choose} /> }}>`
 */
export function DeviceChooser({ rows, chosen, onChoose, says, empty, elsewhere }: Props) {
  const siteid = useOpenedSite();
  const { rows: rooms = [], isRead, isSilent } = useRows(['PinnedRooms', siteid]);
  // Headings that come later would move the lines away under a finger.
  if (!isRead && !isSilent) return null;
  return (
    <SearchedList
      rows={rows}
      grouping={{ ...byRoom(rooms, elsewhere), searched: (row) => nameOf(row, kindOf(row)) }}
      inSight={IN_SIGHT}
      empty={empty}
      renderRow={(row) => (
        <OptionLine
          role={chosen ? 'checkbox' : 'button'}
          option={{ value: componentKey(row), label: nameOf(row, kindOf(row)), hint: says?.(row), row }}
          isTicked={chosen?.includes(componentKey(row)) ?? false}
          onPress={() => onChoose(row)}
        />
      )}
    />
  );
}
