/** The pages on which the devices of a hub are arranged. */
import { useControl } from '../../data';
import { deviceSystem, type Row } from '../../protocol';
import { openExtra } from '../../state/navigation';
import { validatorName15 } from '../../values/validators';
import { Line, Pencil } from './Line';
import type { CardList, LineProps } from './list';

function PageLine({ place, system }: LineProps) {
  const { row, change } = useControl(system, { polls: false });
  const { pageNames } = deviceSystem.read(row);
  const name = pageNames[place] || `Page ${place + 1}`;

  const rename = (typed: string) => {
    const next = validatorName15(typed, `Page ${place + 1}`);
    const field = deviceSystem.at.pageNames;
    const value = deviceSystem.write({ pageNames: pageNames.with(place, next) }, row)[field] ?? '';
    if (next !== name) change(deviceSystem.command('changePageName', row, place, next), { field, value });
  };
  return (
    <Line name={name} rename={{ label: 'Page Name', save: rename }}>
      <Pencil label={`${name}, devices`} onPress={() => openExtra(row, 'DeviceLayout', String(place))} />
    </Line>
  );
}

const pageRow = ([uid = '', , , proto = '']: Row, page: number): Row => [uid, '14', String(page), proto];

export const layoutPages: CardList = {
  title: 'Layout Pages',
  query: ([uid = '']) => ['GetCompKV', uid, deviceSystem.group, '0'], // the system's own row names them
  useMore: (_, system) => ({
    rows: deviceSystem.read(system).pageNames.map((_name, page) => pageRow(system, page)),
    isSilent: false,
  }),
  empty: 'The hub has told no pages yet.',
  Line: PageLine,
  isLoose: true,
};
