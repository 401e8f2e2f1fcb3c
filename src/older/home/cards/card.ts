/**
 * What the card of a system offers: buttons with drawn faces, and the lists that they open. What a button shows and does is
 * asked of the kind itself, as everywhere.
 */
import type { Kind } from '../../../control/kind';
import type { Control } from '../../../data';
import type { FaceName } from '../../../icons/older';
import type { Call, Row } from '../../../protocol';
import type { OpenedList } from '../../lists/list';

export interface CardButton extends Pick<Kind, 'useShown'> {
  face: FaceName;
  /** What the face shows, and the caption unless it has one. `row` has what was asked for already, `reported` hasn't. */
  state?: (row: Row, reported: Row) => string;
  caption?: string | ((row: Row, reported: Row) => string);
  /** What a person calls it, where the caption only tells its state. */
  name?: string;
  /** Only some systems have it, and some things are done only in the house. */
  if?: (row: Row, isLocal: boolean) => boolean;
  /** Where the list would have one component, the button stands for that: it shows its state, and by default switches it. */
  only?: (row: Row) => Row | undefined;
  /** Opens and closes a list under the buttons. */
  list?: OpenedList;
  /** Has to be done when the list opens. */
  onOpen?: (control: Control) => unknown;
  press?: (control: Control) => unknown;
  /** A hook: something of it is new to people. */
  useIsNew?: (row: Row) => boolean;
  /**
   * A hook: what it stands for, where the system's own row doesn't tell of all. Without any there is no button. Undefined:
   * there are some, and which isn't known yet.
   */
  useMembers?: (row: Row) => readonly Row[] | undefined;
  /** What the face shows, told from these members. */
  sum?: (rows: readonly Row[]) => string;
}

export interface Card {
  title: (row: Row) => string;
  buttons: readonly CardButton[];
  rename?: (row: Row, name: string) => Call;
}
