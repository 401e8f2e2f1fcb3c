/*
 * Describes the entertainment card. Four buttons come from `speakers`, which sends one action for
 * all speakers and tells people what came of it; the others open lists or the effects.
 */
import { ask } from '../../../control/questions';
import { reportFailure, send } from '../../../data';
import { appCommand } from '../../../protocol';
import { openMusic } from '../../../state/navigation';
import { musicLights, musicLinks, playlist, speakers as speakerList } from '../../lists/music';
import type { Card, CardButton } from './card';

const speakers = (name: string, action: 'play' | 'pause' | 'volUp' | 'volDown'): CardButton => ({
  face: 'media',
  state: () => name,
  async press() {
    const reply = await send(appCommand('allSpeakersAction', action));
    // Only ONE and SOME have a text here; another reply gives undefined. The text is shown for
    // Play alone, so a volume change that reaches speakers passes silently, while NONE and ERR are
    // told for every action.
    const plays = { ONE: 'Speaker about to play', SOME: 'Speakers about to play' }[reply];
    if (reply === 'NONE') void ask('No speaker is available');
    else if (plays && action === 'play') void ask(plays);
    else if (reply === 'ERR') reportFailure();
  },
});

export const entertainment: Card = {
  title: () => 'Entertainment',
  buttons: [
    { face: 'speakers', caption: 'Speakers', list: speakerList },
    speakers('Play', 'play'),
    speakers('Pause', 'pause'),
    speakers('Vol Up', 'volUp'),
    speakers('Vol Down', 'volDown'),
    { face: 'music', caption: 'Playlist', list: playlist },
    { face: 'musicLights', caption: 'Lights', list: musicLights },
    { face: 'soundLights', caption: 'Effects', press: () => openMusic('Effects') },
    { face: 'pair', caption: 'Connect', list: musicLinks },
  ],
};
