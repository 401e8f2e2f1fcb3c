import { type Codec, text } from '../codecs';

/** A device of the camera's hub: "lumbrel_doors_3". Some write behind it what is done with it: "lumbrel_doors_3_openClose". */
export const deviceLink: Codec<string> = {
  ...text,
  read: (value) => text.read(value).replace(/^((?:lumbrel|security)_[a-z]+_\d+)_\w+$/, '$1'),
};
