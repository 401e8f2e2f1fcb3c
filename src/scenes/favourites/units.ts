/** Favourites of split units, and of the fan-coil units behind one outdoor unit. */
import {
  acSystem,
  deviceSystem,
  type Row,
  splitFavourite,
  splitSystem,
  splitUnit,
  vrfFavourite,
  vrfUnit,
} from '../../protocol';
import { isMember } from '../../protocol/texts/favouriteSettings';
import type { SceneSettings } from '../../protocol/texts/sceneRecord';
import { addressIn, hasFanCoils, isInGroup, keyAt } from '../house';
import { memberKind } from '../memberKinds';
import { changed, differences, type Favourite } from './favourite';

interface Kept {
  on: boolean;
  mode?: number;
  fan?: number;
  setpoint?: number;
  swing?: number;
}

const settingsOf = ({ on, mode, fan, setpoint, swing }: Kept): SceneSettings =>
  on ? { on, ...(mode && { mode }), ...(fan && { fan }), ...(setpoint && { setpoint }), swing: swing ?? 0 } : { on };

const goneUnit = (uid: string, idx: string): Row =>
  splitUnit.write({ uid, sub: splitUnit.group, idx, proto: '625', Type: 'SPLITUNIT', brand: 1 }, []);

export const splitUnitsFavourite: Favourite = {
  takes: (key) => isInGroup(key, splitUnit),
  /** All but the sleep timer. */
  fitting: (settings) => changed(settings, ({ sleep, ...others }) => (others.on === undefined ? undefined : others)),

  read(row) {
    const members = splitFavourite.read(row).unitSettings.filter(isMember);
    return Object.fromEntries(
      members.map((kept) => [keyAt(row[0] ?? '', splitUnit.group, kept.index ?? 0), settingsOf(kept)]),
    );
  },

  write(row, settings, house) {
    const [uid = '', , slot] = row;
    const others = differences(this.read(row, house), settings).sort();
    if (others.length === 0) return [];
    if (deviceSystem.read(house.get(keyAt(uid, deviceSystem.group, 0))).CpuDetected === undefined) {
      const { MaxZones = 0 } = splitSystem.read(house.get(keyAt(uid, splitSystem.group, 0)));
      const highest = Math.max(...others.map((key) => Number(addressIn(key)[2])));
      const length = Math.max(MaxZones, highest + 1);
      const flags = Array.from({ length }, (_, idx) => !!settings[keyAt(uid, splitUnit.group, idx)]);
      return [splitFavourite.command('setSplitScheduleUnitSettings', row, flags)];
    }
    return others.map((key) => {
      const unit = house.get(key) ?? goneUnit(uid, addressIn(key)[2]);
      return joinOrLeave(unit, Number(slot), settings[key]);
    });
  },
};

function joinOrLeave(unit: Row, slot: number, settings: SceneSettings | undefined) {
  if (!settings)
    return splitUnit.command('setDevFavSettings', unit, slot, false, 1, false, 'Vent', 'Low', 0, 'Sleep', 23);
  const shown = splitUnit.read(memberKind(unit)?.write(unit, settings) ?? unit);
  const now = splitUnit.read(unit);
  const { brand = 1, On, Mode = now.Mode ?? 'Auto', Fan = now.Fan ?? 'Auto', Swing = 0 } = shown;
  const degrees = shown.Setpoint ?? now.Setpoint ?? 23;
  return splitUnit.command('setDevFavSettings', unit, slot, true, brand, On, Mode, Fan, Swing, 'Sleep', degrees);
}

/** The first fan-coil unit is the one that the AC system stands for. */
const unitKey = (uid: string, index: number) =>
  index === 0 ? keyAt(uid, acSystem.group, 0) : keyAt(uid, vrfUnit.group, index);

/** No command fills it: what isn't in it already is kept elsewhere. */
export const fanCoilsFavourite: Favourite = {
  takes: (key, house) => isInGroup(key, vrfUnit) || (isInGroup(key, acSystem) && hasFanCoils(key.slice(0, 9), house)),
  fitting: () => ({}),
  write: () => [],

  read(row) {
    const members = vrfFavourite.read(row).unitSettings.filter(({ member }) => member);
    return Object.fromEntries(members.map((kept) => [unitKey(row[0] ?? '', kept.index ?? 0), settingsOf(kept)]));
  },
};
