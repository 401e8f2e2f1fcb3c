import type { ReactElement } from 'react';

import { componentKey } from '../../data';
import { IconNoDeviceAndPlus } from '../../icons/life';
import type { Row } from '../../protocol';
import { EmptyPage, type EmptyPageProps } from '../../widgets/EmptyPage';
import type { LongListProps } from '../../widgets/LongList';
import { SearchedSections } from './SearchedSections';
import { buildSections, type Grouping } from './sections';

const noDevice: EmptyPageProps = { icon: <IconNoDeviceAndPlus />, text: 'No device has been added.' };

const nobodyFollows = () => {};

interface Props extends Pick<LongListProps, 'isRoomy'> {
  rows: readonly Row[];
  grouping: Grouping;
  /** More rows are worth a search. */
  inSight: number;
  empty?: EmptyPageProps;
  /** Leads from the empty page to the first row. */
  wayOn?: ReactElement;
  /** Gets the keys of the visible rows. */
  onShown?: (keys: readonly string[]) => void;
  renderRow: (row: Row) => ReactElement;
}

/** Rows under headings. A long list can be searched. */
export function SearchedList(props: Props) {
  const { rows, grouping, inSight, empty = noDevice, wayOn, isRoomy, onShown = nobodyFollows, renderRow } = props;
  const sectionsWith = (word: string) => buildSections(rows, grouping, word);
  if (sectionsWith('').length === 0) return <EmptyPage {...empty}>{wayOn}</EmptyPage>;

  const byKey = new Map(rows.map((row) => [componentKey(row), row]));
  return (
    <SearchedSections
      {...{ sectionsWith, inSight, isRoomy, onShown }}
      count={rows.length}
      renderCell={(key) => renderRow(byKey.get(key) ?? [])}
    />
  );
}
