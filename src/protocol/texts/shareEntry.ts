import { joined, oneOf, text } from '../codecs';

/** A person who shares a hub; the owner comes first. Status "1": invited or waiting, "2": shares. */
export const shareEntry = joined('|||', {
  firstName: text,
  lastName: text,
  id: text,
  status: oneOf('1', '2'),
  email: text,
});
