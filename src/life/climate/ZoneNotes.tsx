/*
 * Gathers the notes on a zone into one line: a lock on its system, a silent sensor, constant duty,
 * time to setpoint, air quality and a link to usage. Facts of the zone come from the panel, while
 * the lock and the air quality come from the system passed in. What an open page passes as
 * children takes the place of some of these notes.
 */
import type { ReactNode } from 'react';
import { airQualityLevel, hasAirQuality } from '../../climate/sensor';
import { hasClimate, hasTouchScreen, isConstantActive, isZoneSensorSilent } from '../../climate/zone';
import { usePanel } from '../../control/panel';
import { FaultPill, NotePill } from '../../frames/panels/NotePill';
import { IconAirQuality, IconConstantZone } from '../../icons/life';
import { buildSettings } from '../../platform/settings';
import { acSystem, type Row, sensorIn, zone } from '../../protocol';
import { about, useLifeNavigation, useOpenComponent } from '../../state/navigation';
import { LockedNote } from './LockedNote';
import { NoteLine } from './NoteLine';
import { PageLink } from './PageLink';
import { ZoneTimeNote } from './timeNotes';

interface Props {
  system: Row;
  /** What belongs to the open page, in place of what the zone's first page tells. */
  children?: ReactNode;
}

/** What there is to know of a zone besides its settings. */
export function ZoneNotes({ system, children }: Props) {
  const open = useOpenComponent();
  const { row, reported } = usePanel();
  const { push } = useLifeNavigation();
  // Either sign is enough: the zone is constant now, or it reports that it acts as one.
  const isConstant = isConstantActive(row) || zone.read(row).actsAsConstant;
  // Children remove the time and air quality notes. The usage link goes only if the zone has
  // climate control too, so a zone without it keeps the link on each page.
  return (
    <NoteLine>
      {acSystem.read(system).locked && <LockedNote system={system} />}
      {isZoneSensorSilent(row) && <FaultPill fault="No Comms" />}
      {isConstant && <NotePill text="Constant" icon={<IconConstantZone />} />}
      {!children && buildSettings.estimatesTime && <ZoneTimeNote system={system} />}
      {!children && hasTouchScreen(row) && hasAirQuality(system) && (
        <NotePill
          text={`Air Quality ${airQualityLevel(system)}`}
          icon={<IconAirQuality />}
          onPress={() => open(sensorIn(system, 'AQTS'))}
        />
      )}
      {!(children && hasClimate(row)) && <PageLink to="Usage" onPress={() => push('LifeDash', about(reported))} />}
      {children}
    </NoteLine>
  );
}
