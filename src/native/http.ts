/** The app's one way to the maker's cloud and to hubs. */
import { buildSettings, SAMPLE_WEB_HOST } from '../platform/settings';
import { simulatedAnswer, simulatedModules } from '../simulator';
import { parseJson } from '../values/parse';
import { hasModule } from './modules';

/** Addresses inside the home, and this device itself: with a simulated home nobody is there. */
const AT_HOME = /^https?:\/\/(10|127|192\.168|172\.(1[6-9]|2\d|3[01]))\./;

/** Whether somebody real is asked. */
function isReal(address: string): boolean {
  if (address.startsWith('/')) return buildSettings.apiHost !== '';
  if (address.startsWith(`${SAMPLE_WEB_HOST}/`)) return false;
  return hasModule('LibHalvio') || !AT_HOME.test(address);
}

/** The address from which a picture of the web is loaded. */
export const pictureAt = (address: string): string =>
  isReal(address) ? address : simulatedModules.webPicture(address);

/**
 * As `fetch`. A path such as "/api/vennic/query" belongs to the maker's cloud: it goes to the host in the settings,
 * and where there is none the simulated cloud answers.
 */
export async function cloudFetch(address: string, options?: RequestInit): Promise<Response> {
  if (isReal(address)) return fetch(address.startsWith('/') ? buildSettings.apiHost + address : address, options);

  const answer = await simulatedAnswer(address, parseJson(options?.body));
  if (answer === undefined) throw new TypeError('Network request failed');
  return new Response(answer, { headers: { 'Content-Type': 'application/json' } });
}
