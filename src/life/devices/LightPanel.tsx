/*
 * Builds the tiles of a light's control panel and frames them with a power button. Each tile pairs
 * a short value, read from the light's row, with the page that changes it and a flag for a change
 * that is still awaited. The tiles come back by name and not as a list, so a caller picks those
 * that its device has and hands them to the panel in its own order.
 */
import { View } from 'react-native';
import {
  brightnessOf,
  colourName,
  colourOf,
  effectName,
  runningEffect,
  shinesInColour,
  whiteName,
  whiteOf,
} from '../../devices/light';
import { PowerButton } from '../../frames/panels/PowerButton';
import type { Tab } from '../../frames/panels/SelectTile';
import { TilePanel } from '../../frames/panels/TilePanel';
import { getIconWidthHeight, type Icon, IconBright, IconEffects, type IconProps } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { type RGB, spectrumRGBToRgb, whiteTone } from '../../values/colour';
import { EffectsPage } from './EffectsPage';
import { BrightPage, ColourPage, type LightPageProps, WhitesPage } from './lightPages';

/** A spot of light, as large as an icon. */
function Spot({ style, colour: { r, g, b } }: IconProps & { colour: RGB }) {
  const { constants } = useLife();
  const [size] = getIconWidthHeight(style);
  const look = { borderWidth: 1, borderColor: constants.secondaryTextColorDim, backgroundColor: `rgb(${r},${g},${b})` };
  return <View style={{ width: size, height: size, borderRadius: size / 2, ...look }} />;
}

/**
 * Stands in the tile for whites or for colour, whichever the lamp isn't using now. The two tiles
 * test the same flag in opposite ways, so just one of them has a value.
 */
const NOT_SHOWN = '–';

/** The tiles that lamps have, with their pages. */
export function useLightTabs({ light }: LightPageProps) {
  const { row } = light;
  // The stored colour is in another scale than the screen's, so it is converted before the spot is
  // painted with it.
  const [r, g, b] = spectrumRGBToRgb(colourOf(row));
  const isColour = shinesInColour(row);
  return {
    bright: {
      name: 'Bright',
      value: `${brightnessOf(row)}%`,
      icon: <IconBright />,
      waits: light.brightness.waits,
      page: <BrightPage light={light} />,
    },
    whites: {
      name: 'Whites',
      value: isColour ? NOT_SHOWN : whiteName(row),
      icon: <Spot colour={whiteTone(whiteOf(row))} />,
      waits: light.white.waits,
      page: <WhitesPage light={light} />,
    },
    colour: {
      name: 'Colour',
      value: isColour ? colourName(row) : NOT_SHOWN,
      icon: <Spot colour={{ r, g, b }} />,
      waits: light.colour.waits,
      page: <ColourPage light={light} />,
    },
    effects: {
      name: 'Effects',
      value: effectName(row, runningEffect(row)),
      icon: <IconEffects />,
      waits: light.effect.waits || light.speed.waits,
      page: <EffectsPage light={light} />,
    },
  } satisfies Record<string, Tab>;
}

/**
 * The panel takes the whole light but uses just its power; everything else reaches the screen
 * inside the tabs, which must be built from the same light.
 */
interface Props extends LightPageProps {
  tabs: readonly Tab[];
  icon: Icon;
}

/** The control panel of all that shines: lamps, dimmers, the gas fire. */
export function LightPanel({ light: { power }, tabs, icon }: Props) {
  return <TilePanel tabs={tabs} actions={<PowerButton power={power} icon={icon} />} />;
}
