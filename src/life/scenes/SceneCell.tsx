/*
 * Draws one line for a scene, program or diverter and decides what stands at its end. SceneCell
 * puts a running removal first, then the bin, then the run button; a shared scene shows its owner
 * in place of the last two. RunButton starts or stops the row through useSceneRun and picks its
 * icon from the row's state.
 */
import { Text, View } from 'react-native';
import { useContact } from '../../control/contact';
import { CellFrame } from '../../frames/lists/cell';
import { IconLoading, IconPause, IconPowerBolt, IconRun, IconSprinkler, IconUser } from '../../icons/life';
import { RunMark } from '../../looks/RunMark';
import { SceneIcon } from '../../looks/SceneIcon';
import { component, program, type Row, solarDiverter } from '../../protocol';
import { ownerOf } from '../../scenes/families';
import { useSceneRemoval } from '../../scenes/useSceneRemoval';
import { useSceneRun } from '../../scenes/useSceneRun';
import { useChosenSite } from '../../state/site';
import { useLife } from '../../theme/LifeTheme';
import { BinRow } from '../../widgets/BinRow';
import { Touch } from '../../widgets/Touch';

/** What runs already shows it. */
function runIcon(row: Row) {
  // A program that isn't running falls through to the ordinary run icon, as it is not in the
  // diverter group.
  if (row[1] === program.group && program.read(row).running) return IconSprinkler;
  const { AutoOn, ManualOn, LoadOn } = solarDiverter.read(row);
  // The flags count only for a row of the diverter group. With AutoOn set the icon tells whether
  // the load is on: a bolt if LoadOn, a pause if not. With neither AutoOn nor ManualOn it is the
  // run icon again.
  if (row[1] !== solarDiverter.group || !(AutoOn || ManualOn)) return IconRun;
  return LoadOn ? IconPowerBolt : IconPause;
}

/**
 * The same run call serves for both directions; isOn only changes the spoken label. While busy,
 * and as long as hasRun holds, RunMark takes the icon's place to show the outcome.
 */
function RunButton({ row }: { row: Row }) {
  const { styles } = useLife();
  const { isBusy, isOn, hasRun, outcome, run } = useSceneRun(row, { polls: false });
  const Icon = runIcon(row);
  const { name } = component.read(row);
  return (
    <Touch label={`${isOn ? 'Stop' : 'Run'} ${name}`} aria-busy={isBusy} onPress={() => run()} style={styles.touch}>
      {isBusy || hasRun ? (
        <RunMark name={name} hasRun={hasRun} outcome={outcome} style={styles.icon} />
      ) : (
        <Icon style={styles.icon} status="2" />
      )}
    </Touch>
  );
}

/** Who shares the scene. */
function Owner({ name }: { name: string }) {
  const { styles } = useLife();
  return (
    <View style={styles.centred}>
      <IconUser style={styles.icon} />
      <Text style={styles.note}>{name}</Text>
    </View>
  );
}

interface Props {
  row: Row;
  onOpen: () => void;
}

/** A line of a list of scenes: a tap opens it, its button runs it, and drawn to the left it can be deleted. */
export function SceneCell({ row, onOpen }: Props) {
  const { styles } = useLife();
  const siteid = useChosenSite();
  // Each cell has its own removal, so the loading icon appears only on the line being deleted.
  const { isGoing, remove } = useSceneRemoval(siteid);
  const { name } = component.read(row);
  // Undefined for the user's own scenes. A shared one gets no onRemove, so it can't be deleted
  // from this list, and a tap still opens it. While the bin is out, a tap hides it instead of
  // opening the scene.
  const owner = ownerOf(row);
  const contact = useContact(row);

  return (
    <BinRow label={`Delete ${name}`} onRemove={owner ? undefined : () => void remove(row)}>
      {(bin, hide, actions) => (
        <CellFrame
          icon={<SceneIcon row={row} />}
          name={name}
          contact={contact}
          says={owner && `shared by ${owner}`}
          control={
            isGoing ? (
              <View style={styles.touch}>
                <IconLoading style={styles.icon} />
              </View>
            ) : owner === undefined ? (
              (bin ?? <RunButton row={row} />)
            ) : (
              <Owner name={owner} />
            )
          }
          onPress={bin ? hide : onOpen}
          actions={actions}
        />
      )}
    </BinRow>
  );
}
