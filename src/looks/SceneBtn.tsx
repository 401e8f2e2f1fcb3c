/*
 * Renders the buttons of pinned scenes, and the one shown while nothing is pinned. SceneBtn passes
 * its args to useControl and works from the reported row, which feeds the run hook, the name and
 * the label. While that row is too short to be a loaded scene, the button offers nothing but its
 * removal. Once it is loaded, a tap runs the scene and a long press opens its page.
 */
import type { ReactNode } from 'react';
import { Text } from 'react-native';

import { useContact } from '../control/contact';
import { agrees } from '../control/questions';
import { reportFailure, succeeds, useControl } from '../data';
import { IconAddNew, IconLoading, IconSprinkler } from '../icons/life';
import { component, program, type Row, unpinScene } from '../protocol';
import { useSceneRun } from '../scenes/useSceneRun';
import { about, useLifeNavigation } from '../state/navigation';
import { useLife } from '../theme/LifeTheme';
import { Touch, type TouchProps } from '../widgets/Touch';
import { RunMark } from './RunMark';

function Face({ children, style, ...touch }: TouchProps & { children: ReactNode }) {
  const { styles } = useLife();
  return (
    <Touch style={[styles.main_body_scenes_btn, style]} {...touch}>
      {children}
    </Touch>
  );
}

/** Stands where nothing is pinned. */
export function NewSceneBtn({ onPress }: { onPress: () => void }) {
  const { styles } = useLife();
  return (
    <Face label="Pin a scene" onPress={onPress}>
      <IconAddNew style={styles.icon} />
      <Text style={styles.value}>Pin a scene</Text>
    </Face>
  );
}

/**
 * A row of 8 entries counts as loaded, one of 7 or fewer doesn't.
 */
const isLoaded = (row: Row) => row.length > 7;
/**
 * The group is compared first, so that program.read only gets rows of its own type.
 */
const isWatering = (row: Row) => row[1] === program.group && program.read(row).running;

interface Props {
  args: Row;
  /** The id of the site or room that the scene is pinned to. */
  place: string;
  onUnpinned: () => void;
}

/** A pinned scene: a tap runs it, a long press opens its settings. */
export function SceneBtn({ args, place, onUnpinned }: Props) {
  const { styles } = useLife();
  const contact = useContact(args);
  const { push } = useLifeNavigation();
  const { reported: row } = useControl(args);
  // The hooks stay above the early return further down, because React needs them in the same order
  // on each render, loaded or not.
  const { isBusy, isOn, hasRun, outcome, run } = useSceneRun(row);
  const { name, roomId: pinPlace } = component.read(row);

  const askToRemove = async () => {
    if (!(await agrees('Remove Button', 'Would you like to unpin this scene?'))) return;
    // Both lists are joined but only the first command is sent: one for the room in the row comes
    // before one for place. If both lists are empty, unpin is an empty array.
    const [unpin = []] = [...unpinScene(pinPlace, row), ...unpinScene(place, row)];
    if (await succeeds(unpin)) onUnpinned();
    else reportFailure(row);
  };

  if (!isLoaded(row)) {
    return (
      <Face label="Scene that isn't there yet" onLongPress={askToRemove} longPressName="Remove" style={styles.centred}>
        <IconLoading style={styles.icon} />
      </Face>
    );
  }
  return (
    <Face
      label={isOn ? `Stop ${name}` : name}
      aria-busy={isBusy}
      onPress={() => run()}
      longPressName="Change"
      onLongPress={() => push('LifeScene', about(row))}
      style={contact === 'lost' && styles.stale}
    >
      <Text numberOfLines={1} style={[styles.strong, styles.fill]}>
        {name}
      </Text>
      {isBusy || hasRun ? (
        <RunMark name={name} hasRun={hasRun} outcome={outcome} style={styles.icon} />
      ) : (
        isWatering(row) && <IconSprinkler style={styles.icon} status="2" />
      )}
    </Face>
  );
}
