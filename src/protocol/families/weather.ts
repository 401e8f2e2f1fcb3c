import { degrees, int, text } from '../codecs';
import { record } from '../family';

/** The weather at a system's place. */
export const weather = record({
  uid: [0, text],
  group: [1, text],
  idx: [2, text],
  proto: [3, text],
  placeKey: [4, text],
  place: [5, text], // suburb
  Type: [6, text],
  Icon: [7, int(0, 7)], // 0 sunny, 1 cloudy, 2 rainy, 3 storm, 4 windy, 5 snow, 6 hail, 7 tornado
  Temp: [8, degrees()],
  MinTemp: [9, degrees()],
  MaxTemp: [10, degrees()],
  RH: [11, int(0, 100)],
  AQI: [12, int()],
  UV: [13, int()],
  F1Icon: [14, int(0, 7)], // tomorrow
  F1MinTemp: [15, degrees()],
  F1MaxTemp: [16, degrees()],
  Sunrise: [17, int()], // hour × 100 + minute
  Sunset: [18, int()],
  Available: [19, int()], // Unix seconds of the reading; 1: no weather for this place
});
