import { useState } from 'react';

import { component, keyOf, type Row, station } from '../../protocol';
import type { SceneSettings } from '../../protocol/texts/sceneRecord';
import { addressIn, type House, type Settings } from '../../scenes/house';
import { memberKind } from '../../scenes/memberKinds';
import { handOver } from '../../state/handovers';
import { about, useLifeNavigation } from '../../state/navigation';
import { lookOf } from '../kinds';
import { MemberLine } from './MemberLine';
import { ModalMinutes } from './ModalMinutes';

interface Props {
  settings: Settings;
  house: House;
  /** Hubs that aren't on this network. */
  unreachable?: readonly string[];
  /** Without it the scene is only looked at. */
  onSet?: (key: string, settings?: SceneSettings) => void;
}

/** What each component will do. A tap opens its own panel, on which that is set. */
export function SceneMembers({ settings, house, unreachable = [], onSet }: Props) {
  const { push } = useLifeNavigation();
  const [timed, setTimed] = useState<Row>();

  const open = (row: Row, present: SceneSettings) => {
    const kind = memberKind(row);
    if (!kind || !onSet) return undefined;
    if (!lookOf(row)?.panel) return component.read(row).Type === station.types[0] ? () => setTimed(row) : undefined;
    const shown = kind.write(row, present);
    const before = JSON.stringify(kind.read(shown));
    const onDone = (edited: Row) => {
      const next = kind.read(edited);
      if (JSON.stringify(next) !== before) onSet(keyOf(row), next);
    };
    return () => push('LifeComponent', { ...about(row), draft: handOver({ row: shown, onDone }) });
  };

  return (
    <>
      {Object.entries(settings).map(([key, each]) => {
        const row = house.get(key);
        return (
          <MemberLine
            key={key}
            row={row && memberKind(row)?.write(row, each)}
            says={(row && memberKind(row)?.says(each, row)) ?? ''}
            isOpen={Object.keys(each).length === 0}
            warning={unreachable.includes(addressIn(key)[0]) ? 'Not on your network' : undefined}
            onOpen={row && open(row, each)}
            onRemove={onSet && (() => onSet(key))}
          />
        );
      })}
      {timed && onSet && (
        <ModalMinutes
          title={component.read(timed).name}
          minutes={settings[keyOf(timed)]?.minutes ?? 10}
          onSet={(minutes) => onSet(keyOf(timed), { minutes })}
          onClose={() => setTimed(undefined)}
        />
      )}
    </>
  );
}
