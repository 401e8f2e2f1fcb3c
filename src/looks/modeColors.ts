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

export const darkModeColorMap: Readonly<Record<string, string | undefined>> = {
  Cool: 'deepskyblue',
  Heat: 'darkorange',
  'Gas Heat': 'darkorange',
  'Elec Heat': 'darkorange',
  Vent: 'lightskyblue',
  Dry: 'gold',
  Auto: 'lightskyblue',
};
