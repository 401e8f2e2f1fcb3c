/** Where the screens' own gestures meet those of what lies on them. Positions count from the screen's corner. */
import type { LifeTheme } from './LifeTheme';

/** Whether a touch lies on a control panel's dial and the rows below it. */
export function inControlPanelArea(x: number, y: number, { styles, constants }: LifeTheme): boolean {
  const { devWidth, devHeight, zoomfactor } = constants;
  const isWide = devWidth > devHeight;
  const centre = (isWide ? 70 * zoomfactor : 0) + devWidth / 2;
  const header = styles.main_plainheader_block;
  const readings = styles.main_controlpanel_temprow;
  const top = header.height + header.marginTop;
  const height =
    (isWide ? 0 : styles.main_controlpanel_headrow.height) +
    styles.main_controlpanel_wheel.height +
    (readings.height + 2 * readings.marginVertical) +
    styles.main_controlpanel_selectrow.height;
  return Math.abs(x - centre) < styles.main_controlpanel_wheelrow.width / 2 && y > top && y < top + height;
}

/** Whether the home may take a swipe: anywhere but on its band of pinned scenes, or `always`. */
export function inPinnedSceneArea(
  _x: number,
  y: number,
  { styles }: Pick<LifeTheme, 'styles'>,
  always = false,
): boolean {
  const top = styles.main_richheader_block.height;
  return always || !(y > top && y < top + styles.main_body_scenes_block.height);
}
