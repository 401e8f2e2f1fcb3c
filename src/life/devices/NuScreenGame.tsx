/*
 * Runs a puzzle in which tiles are swapped until each is in its place, while a light shows the
 * colour of a tile that is tapped. Finger positions go from the drag hook, as parts of the area,
 * through the grid to places, and then either to a swap or to the light. Arrow keys reach the same
 * swap, so the rules for a move hold for both. Solving the puzzle starts an effect on the light,
 * waits for the praise to be answered and then leaves the screen.
 */
import { useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { type GestureResponderEvent, View } from 'react-native';

import { ask } from '../../control/questions';
import { useControl, useWhileShown } from '../../data';
import {
  colourOf,
  gridOf,
  isCorner,
  isSolved,
  levelOf,
  placeAt,
  showColour,
  shuffled,
  swapped,
} from '../../devices/colourGame';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { component, device } from '../../protocol';
import { type LifeRoutes, useLifeNavigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { onKeys } from '../../widgets/keys';
import { Touch } from '../../widgets/Touch';

/**
 * The effect number sent once the puzzle is solved; the cleanup below sends 0 in its place.
 */
const PARTY = 5;
/** A finger that has moved less has tapped. */
const DRAG = 8;
/**
 * Handed along as the pause with each colour that a tap sends to the light.
 */
const REST = 1000;

/** A colour puzzle: tiles are drawn to their places, and a tapped one's colour shows on the light. */
export function NuScreenGame() {
  const { args = [], hardlevel = 0 } = (useRoute().params ?? {}) as NonNullable<LifeRoutes['LifeFun']>;
  const { styles, constants } = useLife();
  const { goBack, canGoBack } = useLifeNavigation();
  const { row, change } = useControl(args);
  // Fixed when the screen opens. Turning the device later doesn't lay the grid out anew, which
  // would leave the shuffled tiles without their places.
  const [grid] = useState(() => gridOf(hardlevel, constants.isLandscape));
  const [tiles, setTiles] = useState(() => shuffled(grid));
  const level = levelOf(hardlevel);
  const isOver = isSolved(tiles);

  // Nothing happens on showing; the inner function is the cleanup, which takes the winning effect
  // off the light again.
  useWhileShown(() => () => change(device.command('setLightFx', row, 0)));

  const swap = async (from?: number, to?: number) => {
    // The array is compared by identity: getting the same one back means that no move was made.
    // Either place may be undefined, as when a finger is lifted beside the area.
    const next = swapped(grid, tiles, from, to);
    if (isOver || next === tiles) return;
    setTiles(next);
    // Tests the new array, because isOver still belongs to the render before this move.
    if (!isSolved(next)) return;
    change(device.command('setLightFx', row, PARTY));
    await ask(level.praise, ['OK'], { dismissable: false });
    // The screen may have been left by other means while the question was open.
    if (canGoBack()) goBack();
  };
  const light = (place?: number) => {
    // Without a place the index is -1, which finds no tile. Tile 0 is a real one, so the test is
    // for undefined and not for falsy.
    const tile = tiles[place ?? -1];
    if (tile !== undefined) change(showColour(row, colourOf(grid, level, tile)), { pause: REST });
  };
  const drag = useDrag(
    (from, to) => void swap(placeAt(grid, ...from), placeAt(grid, ...to)),
    (at) => light(placeAt(grid, ...at)),
  );
  // Found from where the finger went down, so the lifted tile stays the same while the finger
  // crosses others. Place 0 is valid, hence the strict comparison further down.
  const held = drag.from && placeAt(grid, ...drag.from);

  return (
    <ScreenFrame title="Fun" subtitle={component.read(row).name}>
      <View
        {...drag.area}
        style={[styles.fill, { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'stretch' }, drag.area.style]}
      >
        {tiles.map((tile, place) => {
          const { r, g, b } = colourOf(grid, level, tile);
          // Left and right are held at the row's ends, since place 4 less 1 in a grid of 4 columns
          // would be the last tile of the row above. Up and down from an outer row give a place
          // outside the grid, which is left to swapped to turn down.
          const step = (by: number) => () => void swap(place, place + by);
          const column = place % grid.columns;
          return (
            <Touch
              key={tile}
              label={`Tile ${tile + 1} at ${place + 1}${isCorner(grid, place) ? ', fixed' : ''}`}
              onPress={() => drag.isClick() || light(place)}
              {...onKeys({
                ArrowLeft: column > 0 ? step(-1) : undefined,
                ArrowRight: column < grid.columns - 1 ? step(1) : undefined,
                ArrowUp: step(-grid.columns),
                ArrowDown: step(grid.columns),
              })}
              style={[
                styles.centred,
                {
                  width: `${100 / grid.columns}%`,
                  height: `${100 / grid.rows}%`,
                  backgroundColor: `rgb(${r},${g},${b})`,
                },
                place === held &&
                  !isCorner(grid, place) && {
                    zIndex: 1,
                    boxShadow: '0 2px 10px rgba(0,0,0,0.5)',
                    transform: drag.shift,
                  },
              ]}
            >
              {isCorner(grid, place) && <FixedMark />}
            </Touch>
          );
        })}
      </View>
    </ScreenFrame>
  );
}

function FixedMark() {
  const { inkColor, space } = useLife().constants;
  return <View style={{ width: space.s, height: space.s, borderRadius: space.s, backgroundColor: inkColor }} />;
}

/**
 * Used both for pixels and for parts of the area; inBox is the one step from the first to the
 * second.
 */
type Point = readonly [x: number, y: number];

/** Follows a finger over an area, and tells where it has been put down and lifted: each from 0 to 1, or beside it. */
function useDrag(onDrop: (from: Point, to: Point) => void, onTap: (at: Point) => void) {
  const view = useRef<View>(null);
  // Replaced once the area has been measured. A width and height of 1 until then keep the division
  // in inBox from dividing by zero.
  const box = useRef({ x: 0, y: 0, width: 1, height: 1 });
  const start = useRef<Point>([0, 0]);
  const isLifted = useRef(false);
  // State and not a ref, because the dragged tile must be drawn again with each move. It is
  // undefined when no drag is going on.
  const [moved, setMoved] = useState<{ from: Point; by: Point }>();
  const pointOf = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): Point => [pageX, pageY];
  // With the area at (20, 100) and 200 by 400 in size, a finger at (120, 200) gives 0.5 and 0.25.
  // Beside the area the result falls below 0 or above 1.
  const inBox = ([x, y]: Point): Point => [
    (x - box.current.x) / box.current.width,
    (y - box.current.y) / box.current.height,
  ];
  const way = (event: GestureResponderEvent): Point => {
    const [x, y] = pointOf(event);
    return [x - start.current[0], y - start.current[1]];
  };
  const [x = 0, y = 0] = moved?.by ?? [];
  return {
    from: moved?.from,
    /** A mouse clicks what it lets go of: that has been told already. */
    isClick: () => isLifted.current,
    shift: [{ translateX: x }, { translateY: y }],
    area: {
      ref: view,
      style: { touchAction: 'none', userSelect: 'none' } as object,
      onLayout: () =>
        view.current?.measureInWindow((x, y, width, height) => {
          box.current = { x, y, width, height };
        }),
      // Also from the tile that is pressed: a quick finger has left it before it could be asked.
      onStartShouldSetResponderCapture: () => true,
      onResponderGrant(event: GestureResponderEvent) {
        start.current = pointOf(event);
      },
      // Keeps a drag from being handed over to another view halfway. If it is taken away all the
      // same, the terminate handler only puts the tile back, without a swap or a tap.
      onResponderTerminationRequest: () => false,
      onResponderMove: (event: GestureResponderEvent) => setMoved({ from: inBox(start.current), by: way(event) }),
      onResponderTerminate: () => setMoved(undefined),
      onResponderRelease(event: GestureResponderEvent) {
        isLifted.current = true;
        // The click of a mouse follows the release at once, so the flag lasts just until the next
        // timer turn. Later presses, such as those from a keyboard, get through to the tile's own
        // onPress.
        setTimeout(() => {
          isLifted.current = false;
        });
        setMoved(undefined);
        // The straight distance counts: 5 across and 6 down is about 7.8 and a tap, 6 and 6 is
        // about 8.5 and a drop. Exactly 8 is still a tap.
        if (Math.hypot(...way(event)) > DRAG) onDrop(inBox(start.current), inBox(pointOf(event)));
        else onTap(inBox(start.current));
      },
    },
  };
}
