/** An AC mode as people call it. Units of one brand use the names of two fan modes for their ways of heating. */
export function getACUnitModeNameWithUnitBrand(mode: string, unitbrand?: string): string {
  if (unitbrand !== 'Brivis') return mode;
  return { Exhaust: 'Gas Heat', Pump: 'Elec Heat' }[mode] ?? mode;
}
