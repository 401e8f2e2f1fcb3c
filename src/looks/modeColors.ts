/** What the mode of an AC unit looks like: on tiles, and in a stronger tone beside light colours. Other modes have no colour. */
export const modeColorMap: Readonly<Record<string, string | undefined>> = {
  Cool: 'lightskyblue',
  Heat: 'orange',
  'Gas Heat': 'orange',
  'Elec Heat': 'orange',
  Vent: 'azure',
  Dry: 'khaki',
  Auto: 'azure',
};

/** What numbers are written in on the light tiles of the home, which are pale blue themselves. */
export const inkOfMode: typeof modeColorMap = {
  Cool: '#0279b8',
  Heat: '#c9540a',
  'Gas Heat': '#c9540a',
  'Elec Heat': '#c9540a',
  Vent: '#5b7f95',
  Dry: '#8f7300',
  Auto: '#3b8686',
};

export const darkModeColorMap: Readonly<Record<string, string | undefined>> = {
  Cool: 'deepskyblue',
  Heat: 'darkorange',
  'Gas Heat': 'darkorange',
  'Elec Heat': 'darkorange',
  Vent: 'lightskyblue',
  Dry: 'gold',
  Auto: 'lightskyblue',
};
