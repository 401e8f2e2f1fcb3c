/*
 * Picks the music page that the route asks for. Connect and Library take the whole screen; any
 * other entry page leads to the tabs, which start at the one it names or at Speaker. The route may
 * also name a speaker, which goes down to the chosen page as its first.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { ScreenFrame } from '../../frames/ScreenFrame';
import type { LifeRoutes } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { ChoiceRow } from '../../widgets/ChoiceRow';
import { ConnectPage } from './ConnectPage';
import { EffectsPage } from './EffectsPage';
import { LibraryPage } from './LibraryPage';
import { PlaylistPage } from './PlaylistPage';
import { SpeakerPage } from './SpeakerPage';

const choices = [
  ['Speaker', 'Speakers'],
  ['Play', 'This Device'],
  ['Effects', 'Lights'],
] as const;
type Tab = (typeof choices)[number][0];

/**
 * Needs a page for each first entry in choices, as the chosen tab is looked up here directly.
 */
const pages = { Speaker: SpeakerPage, Play: PlaylistPage, Effects: EffectsPage };
/**
 * Looks at own keys only, so the empty default and inherited names such as 'toString' aren't taken
 * for tabs.
 */
const isTab = (name: string): name is Tab => Object.hasOwn(pages, name);

/** Music in the home: on its speakers, on this device, and in its lamps. */
export function NuScreenMusic() {
  const { entrypage = '', speaker } = (useRoute().params ?? {}) as NonNullable<LifeRoutes['LifeMusic']>;
  if (entrypage === 'Connect') return <ConnectPage />;
  if (entrypage === 'Library') return <LibraryPage />;
  // Another way in begins anew.
  return (
    <MusicTabs key={`${entrypage} ${speaker}`} first={isTab(entrypage) ? entrypage : 'Speaker'} speaker={speaker} />
  );
}

function MusicTabs({ first, speaker }: { first: Tab; speaker?: string }) {
  const { styles, constants } = useLife();
  // Reads first at mount and never again, which is why the caller puts the route's values into the
  // key.
  const [tab, setTab] = useState<Tab>(first);
  const Page = pages[tab];
  return (
    <ScreenFrame title="Music">
      <View style={[styles.column, { paddingHorizontal: constants.space.m, paddingVertical: constants.space.s }]}>
        <ChoiceRow label="Where" choices={choices} chosen={tab} onChoose={setTab} />
      </View>
      <Page first={speaker} />
    </ScreenFrame>
  );
}
