import { useState } from 'react';

import { nameOf } from '../../control/kind';
import { load, roomNames, useRows, useWhileShown } from '../../data';
import { kindOf } from '../../kinds';
import { addressAt } from '../../platform/geocoder';
import { component, type Row, speaker } from '../../protocol';
import { type Rule, speakerIn, withoutSeparators } from '../../protocol/texts/rule';
import { isShared, NO_PLACE, type Recipe } from '../../recipes/recipe';
import { type UsableRows, weatherPlaces } from '../../recipes/services';
import { type Category, componentOf, placeOfMember } from '../../rules/members';

const services: Partial<Readonly<Record<Category, string>>> = {
  Time: 'Time of day',
  Weather: 'Weather',
  Duror: 'Geolocation',
  Farreach: 'Notification',
};

/** Nothing has been chosen yet but what it will be about. */
export interface BegunRule extends Rule {
  row?: Row;
}

/** What a rule is about. */
export interface Member {
  /** Undefined for a service, until it has been read, and when it's gone. */
  row?: Row;
  /** Over what it does: "Ceiling Light", "Weather, Yallingup". */
  name: string;
  /** Under the name: the room, or the address of a place. */
  where?: string;
  /** Within a sentence: "Ceiling Light in Kitchen"; "" for what needs no name there. */
  said: string;
  isGone?: boolean;
}

/** Many names tell the room already. */
const withRoom = (name: string, room: string) =>
  room === '' || name.toLowerCase().includes(room.toLowerCase()) ? name : `${name} in ${room}`;

const addressOf = (rule: Rule): string => componentOf(rule.key)?.concat(speakerIn(rule)).join() ?? '';
const positionOf = ({ key, fields: [, , place = ''] }: Rule): string =>
  placeOfMember(key)?.category === 'Duror' && place !== NO_PLACE ? place : '';

const rulesOf = ({ triggers, actions }: Recipe) => [...triggers, ...actions];
const unique = (texts: readonly string[]) => [...new Set(texts)].filter(Boolean);

async function readComponent(address: string) {
  const [uid = '', group = '', idx = '', ...name] = address.split(',');
  if (group !== speaker.group) return [address, await load(['GetCompKV', uid, group, idx])] as const;
  const wanted = name.join();
  const isMeant = (row: Row) => !wanted || withoutSeparators(speaker.read(row).name) === wanted;
  return [address, (await load(['Speakers', uid]))?.filter(isMeant)] as const;
}

/** Each place is looked up once: phones count how often an app asks. */
const asked = new Map<string, Promise<string | undefined>>();
async function readPlace(position: string) {
  const answer = asked.get(position) ?? addressAt(position);
  asked.set(position, answer);
  const address = await answer;
  if (!address) asked.delete(position);
  return [position, address] as const;
}

/** Names what recipes are about. */
export function useMembers(
  siteid: string,
  recipes: readonly Recipe[],
  usable: UsableRows,
): (rule: BegunRule) => Member {
  const [found, setFound] = useState<ReadonlyMap<string, Row | undefined>>(new Map());
  const [places, setPlaces] = useState<ReadonlyMap<string, string | undefined>>(new Map());
  const { rows: rooms = [] } = useRows(['PinnedRooms', siteid]);
  const rules = recipes.flatMap(rulesOf);
  /** What somebody else's are this account may not know: they aren't gone. */
  const own = recipes
    .filter((recipe) => !isShared(recipe))
    .flatMap(rulesOf)
    .map(addressOf);
  const addresses = unique(rules.map(addressOf));
  const positions = unique(rules.map(positionOf));

  useWhileShown(() => {
    void Promise.all(addresses.map(readComponent)).then((answers) =>
      // Without an answer all is as it was.
      setFound(
        (held) => new Map([...held, ...answers.flatMap(([at, rows]) => (rows ? [[at, rows[0]] as const] : []))]),
      ),
    );
  }, addresses.join());
  useWhileShown(() => {
    if (positions.length > 0) void Promise.all(positions.map(readPlace)).then((names) => setPlaces(new Map(names)));
  }, positions.join());

  const skies = weatherPlaces(usable);
  const inRoom = roomNames(rooms);

  return (rule) => {
    const { category } = placeOfMember(rule.key) ?? {};
    const service = category && services[category];
    if (category === 'Weather') {
      const place = skies.get(rule.key[3] ?? '') ?? '';
      return { name: [service, place].filter(Boolean).join(', '), said: skies.size > 1 ? place : '' };
    }
    if (service) {
      const place = places.get(positionOf(rule)) ?? positionOf(rule);
      return { name: service, where: place, said: place };
    }
    const address = addressOf(rule);
    const row = rule.row ?? found.get(address);
    if (!row) {
      const isGone = found.has(address) && own.includes(address);
      return { name: isGone ? 'Device that is gone' : '', said: '', isGone };
    }
    const name = nameOf(row, kindOf(row));
    const room = inRoom(component.read(row).roomId);
    return { row, name, where: room, said: withRoom(name, room) };
  };
}
