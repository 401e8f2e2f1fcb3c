/*
 * Lists the places of a system where a wireless sensor belongs and pairs them one press at a time.
 * The hook keeps the paired and the busy keys as state for drawing, and the occupied radio groups
 * in a ref that guards the start of a pairing. A press goes through pair, which awaits pairSensor,
 * then marks the place as paired or leaves it unmarked, and releases its group. Done reports
 * whether the key of every place is among the paired ones.
 */
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';

import { tell } from '../../control/infoMessage';
import { useIsOpen } from '../../control/useIsOpen';
import { StepBody, StepLines } from '../../frames/form/StepBody';
import { StepIcon } from '../../frames/form/StepIcon';
import { IconInfo, IconTempSensor, IconWifi } from '../../icons/life';
import type { Plan, System } from '../../installer/wizard/plan';
import { pairSensor, type SensorPlace, sensorPlaces } from '../../installer/wizard/sensors';
import { useLife } from '../../theme/LifeTheme';
import { Button } from '../../widgets/Touch';

const HOW =
  'Set the dip switch number correctly, press and hold the "PAIR" button on the sensor and tap on the corresponding "Pair" button below';

const NO_ANSWER = 'No sensor has answered. Hold its button again, and press "Pair" meanwhile.';

/** Zones and units have a radio each: one sensor of each can be paired at a time. */
function usePairSensors({ row }: System) {
  const [paired, setPaired] = useState<readonly string[]>([]);
  const [busy, setBusy] = useState<readonly string[]>([]);
  // A ref changes at once, while busy only changes with the next render: a second quick press
  // would still see the old state, but finds its group in this set.
  const radios = useRef(new Set<string>());
  const isOpen = useIsOpen();
  const pair = async (place: SensorPlace) => {
    if (radios.current.has(place.group)) return;
    radios.current.add(place.group);
    setBusy((now) => [...now, place.key]);
    // A repeated pairing starts from unpaired, so the mark is gone until this attempt succeeds,
    // and the key can't end up in the list twice.
    setPaired((now) => now.filter((key) => key !== place.key));
    const isPaired = await pairSensor(place, row, isOpen);
    // Silence is reported only if isOpen() still returns true after the wait.
    if (isPaired) setPaired((now) => [...now, place.key]);
    else if (isOpen()) tell(`warning|${place.name}\n${NO_ANSWER}`);
    setBusy((now) => now.filter((key) => key !== place.key));
    radios.current.delete(place.group);
  };
  // Relies on keys that begin with their group and a space. If "zone 2" is busy, "zone 3" of the
  // group "zone" is disabled, a place of another group is not, and "zone 2" itself shows as
  // loading instead.
  const waitsForAnother = ({ key, group }: SensorPlace) =>
    !busy.includes(key) && busy.some((other) => other.startsWith(`${group} `));
  return { paired, busy, waitsForAnother, pair };
}

interface Props {
  plan: Plan;
  system: System;
  onDone: (arePaired: boolean) => void;
}

/** All wireless sensors of a system, each with its button. */
export function SensorList({ plan, system, onDone }: Props) {
  const { styles, constants } = useLife();
  const { paired, busy, waitsForAnother, pair } = usePairSensors(system);
  // Without places, every() is true for the empty list, so Done then reports true.
  const places = sensorPlaces(plan, system);
  return (
    <StepBody
      picture={<StepIcon icon={<IconWifi />} />}
      title="Pair Temperature Sensors"
      text={HOW}
      isReadFirst
      next={{ title: 'Done', run: () => onDone(places.every(({ key }) => paired.includes(key))) }}
    >
      <StepLines>
        {places.map((place) => {
          const { key, name, hint } = place;
          const isPaired = paired.includes(key);
          return (
            <View key={key} style={[styles.tallRow, { paddingVertical: constants.space.s }]}>
              <IconTempSensor style={styles.icon_large} />
              <View style={styles.fill}>
                <Text style={styles.strong}>{name}</Text>
                <Text style={styles.note}>{hint}</Text>
              </View>
              <Button
                title={isPaired ? 'Paired' : 'Pair'}
                aria-label={`${isPaired ? 'Paired' : 'Pair'}, ${name}`}
                loading={busy.includes(key)}
                disabled={waitsForAnother(place)}
                onPress={() => void pair(place)}
                style={[{ minWidth: 96 * constants.zoomfactor }, isPaired && { backgroundColor: 'mediumseagreen' }]}
              />
            </View>
          );
        })}
        {places.length === 0 && (
          <View style={[styles.row, styles.centred, { gap: constants.space.s }]}>
            <IconInfo style={styles.icon} />
            <Text style={styles.value}>No temperature sensor controlled zone found.</Text>
          </View>
        )}
      </StepLines>
    </StepBody>
  );
}
