import { degrees, int, text } from '../codecs';
import { record } from '../family';

/** Weather. */
export const weather = record({
  uid: [0, text], // system id
  group: [1, text], // "12"
  idx: [2, text], // "0"
  proto: [3, text], // "0"
  placeKey: [4, text], // location key without "_"
  place: [5, text], // suburb
  Type: [6, text], // "WX"
  Icon: [7, int()], // 0 sunny, 1 cloudy, 2 rainy, 3 storm, 4 windy, 5 snow, 6 hail, 7 tornado
  Temp: [8, degrees()], // degrees, one decimal
  MinTemp: [9, degrees()],
  MaxTemp: [10, degrees()],
  RH: [11, int()], // percent
  AQI: [12, int()], // index
  UV: [13, int()], // index
  F1Icon: [14, text], // tomorrow, as 7
  F1MinTemp: [15, degrees()],
  F1MaxTemp: [16, degrees()],
  Sunrise: [17, text], // hhmm without leading zero
  Sunset: [18, text], // hhmm
  Available: [19, int()], // Unix seconds of the reading; "1" = no weather for this place
});
