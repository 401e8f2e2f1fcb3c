/** Pictures are drawn when somebody looks at them: they would take most of the home's start. */
import { face, type Row, securityEvent } from '../../protocol';
import { faceKey } from '../../protocol/keys';
import { seedOf } from '../cloud/chance';
import { cameraPicture, facePicture } from '../pictures';
import type { Query } from './query';

const drawn = new WeakMap<Row, Row>();

/** What the camera saw; events of doors name recordings instead. */
export function withPicture(event: Row): Row {
  const { time = 0, kind, sourceKey, image } = securityEvent.read(event);
  if (image || kind === 'reed' || kind === 'lock') return event;
  const held = drawn.get(event);
  if (held) return held;
  const picture = cameraPicture(seedOf(sourceKey), new Date(time * 1000), kind !== 'windoor');
  const shown = securityEvent.write({ image: `data:image/png;base64,${picture}` }, event);
  drawn.set(event, shown);
  return shown;
}

/** The picture taken of a face, which doesn't outlast the page, else a drawn one. */
export const faceImage: Query = ({ rows, keys }, uid = '', name = '') => {
  const isKnown = rows.list(face.group, uid).some((row) => face.read(row).name === name);
  return isKnown ? [[uid, name, keys.get(faceKey(name)) ?? facePicture(seedOf(name))]] : [];
};
