/** Temperatures as rows and texts carry them: degrees, tenths or hundredths. */

const oneDecimal = (tenths: number) => (Number.isFinite(tenths) ? Math.round(tenths) / 10 : 0).toFixed(1);

/** Degrees with one decimal, from degrees or hundredths: above 100 it is hundredths. */
export function tempToDisp1F(temperature: number | string | undefined): string {
  const value = Number(temperature);
  return oneDecimal(Math.abs(value) > 100 ? value / 10 : value * 10);
}
