import { int, joined, list, text } from '../codecs';

/** What cameras have recorded while a door moved; stands in the event's `image`. */
export const doorRecordings = list(
  '||',
  joined('|', {
    camKey: text,
    duration: text, // seconds
    time: int(), // Unix seconds
    eventCode: text,
  }),
);
