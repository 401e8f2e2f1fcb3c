/*
 * Chooses a security event's picture by its kind; only that of a human shows the event's own
 * image.
 */
import { IconDoor, IconEventSnapshot, IconGarageDoor, IconSoundWave, type RowIconProps } from '../../icons/life';
import { securityEvent } from '../../protocol';

/** What the camera saw, or what kind of thing has happened. */
export function EventPicture({ row, style }: RowIconProps) {
  // An undefined kind counts as 'windoor'. For 'reed', any info but exactly 'Opened' draws the
  // door closed.
  const { kind = 'windoor', info, image } = securityEvent.read(row);
  return {
    human: <IconEventSnapshot style={style} url={image} />,
    message: <IconSoundWave style={style} />,
    windoor: <IconDoor style={style} />,
    reed: <IconGarageDoor style={style} devArgs={[info === 'Opened' ? 'Open' : 'Closed']} />,
    lock: <IconDoor style={style} />,
  }[kind];
}
