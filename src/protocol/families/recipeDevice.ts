import { int, oneOf, secret, text } from '../codecs';
import { record } from '../family';

/** Recipe device (usable trigger or action). */
export const recipeDevice = record({
  uid: [0, text], // system id; cloud services "999999999"
  group: [1, int()], // group code; "12" weather, "16" air quality, "26" clock, "27" remote access, "31" air purifier, "19" speaker, "32" places
  idx: [2, text], // component index; clock rows: the same text as 7; remote access "0"
  proto: [3, text], // the component's; "0" for services, "1" for speakers
  placeKey: [4, text], // weather rows: location key without "_"; clock rows: "0"
  category: [
    5,
    oneOf(
      'Aircon',
      'Weather',
      'Time',
      'Air Quality',
      'Farreach',
      'Lighting',
      'Garage Door',
      'Blind',
      'Smart Power',
      'Temp Control Switch',
      'Wall Switch',
      'Sensor',
      'Irrigation',
      'Schedule',
      'Entertainment',
      'Security',
      'Power Monitor',
      'Air Purifier',
      'Duror',
    ),
  ], // "Duror" (places)
  name: [6, text], // shown name; remote access: the account's e-mail; speakers: speaker name
  key: [7, secret], // clock rows: index part of clock members; remote access: the account's posting key, secret; places: "0"
  options: [9, text], // from 9 on: offered option names, table below
});
