/** Base64 of a text whose characters are bytes. */
export function btoa(text: string): string {
  if (Array.from(text).some((character) => character > '\u00ff')) {
    throw new Error("'btoa' failed: The string to be encoded contains characters outside of the Latin1 range.");
  }
  return globalThis.btoa(text);
}
