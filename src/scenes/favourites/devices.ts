import { device, deviceFavourite, deviceSystem, type Row } from '../../protocol';
import { favouriteFields, keptPosition } from '../../protocol/texts/favouriteSettings';
import type { SceneSettings } from '../../protocol/texts/sceneRecord';
import { deviceKind } from '../../protocol/words/deviceKinds';
import { addressIn, type House, isInGroup, keyAt } from '../house';
import { memberKind } from '../memberKinds';
import { changed, differences, type Favourite } from './favourite';

/** Stands for a device that is gone. All its settings are kept, as a colour light's: nobody knows what it was. */
const gone = (uid: string, idx: string): Row =>
  device.write({ uid, sub: device.group, idx, proto: '5', Type: 'CL5' }, []);

const rowAt = (key: string, house: House): Row => {
  const [uid, , idx] = addressIn(key);
  return house.get(key) ?? gone(uid, idx);
};

/** Hubs of old take no settings: their favourites store what the members show at the moment. */
const takesSettings = (uid: string, house: House) =>
  deviceSystem.read(house.get(keyAt(uid, deviceSystem.group, 0))).CpuDetected !== undefined;

const MOST_DEVICES = 245;

/** Lights, plugs and blinds of a hub. */
export const devicesFavourite: Favourite = {
  takes: (key) => isInGroup(key, device),

  read(row, house) {
    const found = deviceFavourite.read(row).deviceSettings.flatMap((kept, idx) => {
      const key = keyAt(row[0] ?? '', device.group, idx);
      if (!kept.member) return [];
      const { on: On, brightness: Brig, effect: Fx, effectSpeed: Acce, member: _, ...others } = kept;
      const component = rowAt(key, house);
      const isBlind = deviceKind(device.read(component).Type) === 'blind';
      const position = isBlind && { colourTemp: keptPosition(kept) };
      const shown = device.write({ On, Brig, Fx, Acce, ...others, ...position }, component);
      const settings = memberKind(shown)?.read(shown);
      return settings ? [[key, settings] as const] : [];
    });
    return Object.fromEntries(found);
  },

  fitting: (settings) =>
    changed(settings, (each) => (each.on === undefined && each.position === undefined ? undefined : each)),

  write(row, settings, house) {
    const [uid = '', , slot] = row;
    const others = differences(this.read(row, house), settings);
    if (others.length === 0) return [];
    if (!takesSettings(uid, house)) {
      const flags = Array.from({ length: MOST_DEVICES }, (_, idx) =>
        settings[keyAt(uid, device.group, idx)] ? '1' : '0',
      );
      return [deviceFavourite.command('setDevsFavDevSettings', row, flags.join(''))];
    }
    return others
      .sort((one, other) => Number(addressIn(one)[2]) - Number(addressIn(other)[2]))
      .map((key) => {
        const component = rowAt(key, house);
        const Type = house.has(key) ? device.read(component).Type : '';
        const texts = fieldsOf(component, settings[key]);
        return device.command('setDevFavSettings', component, Type, Number(slot), !!settings[key], texts);
      });
  },
};

function fieldsOf(row: Row, settings: SceneSettings | undefined): string[] {
  const shown = settings && memberKind(row)?.write(row, settings);
  return favouriteFields.map((field) => (shown ? (shown[device.at[field]] ?? '') : '0'));
}
