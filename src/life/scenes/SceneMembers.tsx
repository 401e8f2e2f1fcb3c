import { useState } from 'react';

import { nameOf } from '../../control/kind';
import { useRows } from '../../data';
import { IconZoneMode } from '../../icons/life';
import { kindOf } from '../../kinds';
import { lookOf } from '../../looks';
import { MemberLine } from '../../looks/MemberLine';
import { component, keyOf, type Row, site, siteIdOf, station, zone } from '../../protocol';
import type { SceneSettings } from '../../protocol/texts/sceneRecord';
import { addressIn, type House, isInGroup, type Settings } from '../../scenes/house';
import { memberKind } from '../../scenes/memberKinds';
import { useApp } from '../../state/app';
import { handOver } from '../../state/handovers';
import { about, useLifeNavigation } from '../../state/navigation';
import { holderOf, useOpenedSite } from '../../state/site';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';
import { ModalMinutes } from './ModalMinutes';

/** Beside what can't be set from here. */
export const NOT_HERE = 'Not on your network';

interface StepProps {
  /** The component as the scene will have it. */
  row: Row;
  says: string;
  onPress: () => void;
}

/** Leads a zone to its next mode. */
function ZoneStep({ row, says, onPress }: StepProps) {
  const { styles } = useLife();
  const { Mode, ZoneType } = zone.read(row);
  return (
    <Touch label={`${nameOf(row, kindOf(row))}, next mode after ${says}`} onPress={onPress} style={styles.touch}>
      <IconZoneMode style={styles.icon} status={Mode ?? ''} isconst={ZoneType === 'const'} />
    </Touch>
  );
}

interface ElsewhereProps {
  address: string;
  /** The location of its hub, if that stands in one. */
  holder?: Row;
  onRemove?: () => void;
}

/** What stands in another location, or in none, is set there all the same: it has its name, and isn't taken out for being gone. */
function MemberElsewhere({ address, holder, onRemove }: ElsewhereProps) {
  const place = holder ? siteIdOf(holder) : addressIn(address)[0];
  const { rows } = useRows(['CategoryDevices', place, 'globaldevices']);
  const row = rows?.find((each) => keyOf(each) === address);
  if (!rows) return null;
  return row ? (
    <MemberLine row={row} says={holder ? `At ${site.read(holder).name}` : 'In no location'} />
  ) : (
    <MemberLine {...{ row, onRemove }} says="" />
  );
}

interface Props {
  settings: Settings;
  house: House;
  /** What is stored. */
  stored?: Settings;
  /** Hubs that aren't on this network. */
  unreachable?: readonly string[];
  /** Without it the scene is only looked at. */
  onSet?: (key: string, settings?: SceneSettings) => void;
  /** All that may be set: each then has a tick. Without them only what is set has a line. */
  offered?: readonly Row[];
  onToggle?: (row: Row) => void;
}

/** What each component will do. A tap opens its own panel, on which that is set. */
export function SceneMembers({ settings, house, stored = {}, unreachable = [], onSet, offered = [], onToggle }: Props) {
  const { push } = useLifeNavigation();
  const siteid = useOpenedSite();
  const sites = useApp((app) => app.sitelist);
  const [timed, setTimed] = useState<Row>();

  const open = (row: Row, present: SceneSettings) => {
    const kind = memberKind(row);
    if (!kind || !onSet) return undefined;
    if (isInGroup(keyOf(row), station)) return () => setTimed(row);
    if (!lookOf(row)?.panel) return undefined;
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
      {[...new Set([...offered.map(keyOf), ...Object.keys(settings)])].map((key) => {
        const row = house.get(key);
        const [uid] = addressIn(key);
        const holder = holderOf(sites, uid);
        if (!row && siteid !== (holder ? siteIdOf(holder) : uid)) {
          return <MemberElsewhere key={key} address={key} holder={holder} onRemove={onSet && (() => onSet(key))} />;
        }
        const kind = memberKind(row);
        const set = settings[key];
        const shown = row && set && kind?.write(row, set);
        const says = (set ? row && kind?.says(set, row) : (kind?.saysNothing ?? 'Stays as it is')) ?? '';
        const next = row && set && onSet && kind?.next;
        return (
          <MemberLine
            key={key}
            row={shown ?? row}
            says={unreachable.includes(addressIn(key)[0]) ? [says, NOT_HERE].filter(Boolean).join(' · ') : says}
            isOpen={!!set && Object.keys(set).length === 0}
            tick={row && onToggle && { isTicked: !!set, toggle: () => onToggle(row) }}
            onOpen={row && set && open(row, set)}
            onRemove={onSet && (() => onSet(key))}
            control={
              next && (
                <ZoneStep row={shown ?? row} says={says} onPress={() => onSet(key, next(row, set, stored[key]))} />
              )
            }
          />
        );
      })}
      {timed && onSet && (
        <ModalMinutes
          title={component.read(timed).name}
          minutes={settings[keyOf(timed)]?.minutes ?? 10}
          onSet={(minutes) => onSet(keyOf(timed), minutes > 0 ? { minutes } : undefined)}
          onClose={() => setTimed(undefined)}
        />
      )}
    </>
  );
}
