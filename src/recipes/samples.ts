/** Recipes to begin with. They name no devices of their own, but what kind each needs: the home's first one of it is taken. */
import { type Row, recipeDevice } from '../protocol';
import { parseRule, type Rule } from '../protocol/texts/rule';
import { placeOfMember } from '../rules/members';
import { isCloud, keyOfUsable, type UsableRows } from './services';

export interface Sample {
  name: string;
  /** Some are praised: with a title and a picture on the maker's web site. */
  praise?: { title: string; picture: string };
  triggers: readonly Rule[];
  actions: readonly Rule[];
  /** Every device that it needs is there. */
  fits: boolean;
}
interface SampleGroup {
  title: string;
  samples: readonly Sample[];
}

const AIR_QUALITY = '16';

/** The titles of samples by the names of their pictures, which are theirs without blanks. */
const titles: Readonly<Record<string, string>> = {
  chillymorning: 'Morning Warm Up',
  airsafeguard: 'Air Safeguard',
  garageleftopenneveragain: 'Garage Left Open Never Again',
  keepgrassgreen: 'Keep Grass Green',
  snugupafterdark: 'Snug Up After Dark',
};

function praiseFor(name: string): Sample['praise'] {
  const picture = name.toLowerCase().replace(/[^a-z]/g, '');
  const title = titles[picture];
  return title === undefined ? undefined : { title, picture: `/images/recipesamples/${picture}.jpeg` };
}

/** "Aircon_halvio_systemsettings_SysOn|||%2i||=||1" → the same for a component of this home; undefined when there is none. */
function withDevice(template: string, rows: readonly Row[]): Rule | undefined {
  const [category = '', system = '', kind = '', rest = ''] = template.split('_');
  const group = category === 'Air Quality' ? AIR_QUALITY : placeOfMember(['', system, kind])?.group;
  const found = rows.find((row) => {
    const own = recipeDevice.read(row);
    // The air indoors is the hub's, that outside the cloud's.
    const isTheirs = group !== AIR_QUALITY || isCloud(own.uid) === (system === 'weather');
    return own.category === category && own.group === group && isTheirs;
  });
  if (!found) return undefined;
  const member = keyOfUsable(found, [system, kind]);
  // For sunrise and sunset the row has the whole key, and the template what follows.
  const isWhole = kind === 'sunrise' || kind === 'sunset';
  return parseRule(isWhole ? member.join('_') + rest : [...member.slice(0, 4), rest].join('_'));
}

const isTexts = (value: unknown): value is string[] =>
  Array.isArray(value) && value.every((one) => typeof one === 'string');

/** Reads a published catalogue. What isn't of its form is left out. */
export function readSamples(catalogue: unknown, { triggers, actions }: UsableRows): readonly SampleGroup[] {
  if (!Array.isArray(catalogue)) return [];
  return catalogue.flatMap((group: unknown) => {
    const [title, samples] = Array.isArray(group) ? group : [];
    if (typeof title !== 'string' || !Array.isArray(samples)) return [];
    const read = samples.flatMap((sample: unknown): Sample | [] => {
      const [name, when, then] = Array.isArray(sample) ? sample : [];
      if (typeof name !== 'string' || !isTexts(when) || !isTexts(then)) return [];
      const found = {
        triggers: when.flatMap((template) => withDevice(template, triggers) ?? []),
        actions: then.flatMap((template) => withDevice(template, actions) ?? []),
      };
      const fits = found.triggers.length === when.length && found.actions.length === then.length;
      return { name, praise: praiseFor(name), ...(fits ? found : { triggers: [], actions: [] }), fits };
    });
    return { title, samples: read };
  });
}
