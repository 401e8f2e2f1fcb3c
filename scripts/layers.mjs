// Imports point down this list only. Folders on one line may use each other, but never in a circle (Biome sees to that).
// The folders of pages in `life` are each for themselves: only its tables, in `component` and `screens`, know them all.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, sep } from 'node:path';

const layers = [
  ['values'],
  ['protocol'],
  ['rules'],
  ['simulator'],
  ['platform'],
  ['native'],
  ['brand'],
  ['state'],
  ['data'],
  ['control'],
  ['account', 'climate', 'devices', 'energy', 'installer', 'music', 'recipes', 'scenes', 'security', 'sites'],
  ['kinds'],
  ['theme'],
  ['icons'],
  ['widgets'],
  ['frames'],
  ['looks'],
  ['life'],
  ['life/component'],
  ['life/screens'],
  ['older'],
  ['root'],
];
const heightOf = (folder) => {
  const height = layers.findIndex((layer) => layer.includes(folder));
  return height < 0 && folder.startsWith('life/') ? heightOf('life') : height;
};
const folderOf = (path) => {
  const [folder, page] = relative('src', path).split(sep);
  return folder === 'life' ? `${folder}/${page}` : folder;
};
const isPage = (folder) => folder.startsWith('life/') && heightOf(folder) === heightOf('life');

const files = readdirSync('src', { recursive: true }).filter((name) => /\.tsx?$/.test(name));
const faults = [];
for (const name of files) {
  const file = join('src', name);
  const from = folderOf(file);
  if (heightOf(from) < 0) faults.push(`${file}: "${from}" has no place in scripts/layers.mjs`);
  for (const [, path] of readFileSync(file, 'utf8').matchAll(/(?:from |import\(|require\()'(\.[^']*)'/g)) {
    const to = folderOf(join(dirname(file), path));
    const isHidden = to === 'simulator' && from !== 'simulator' && from !== 'native';
    const isOthersPage = isPage(to) && to !== from && !['life/component', 'life/screens'].includes(from);
    if (heightOf(to) > heightOf(from) || isHidden || isOthersPage) faults.push(`${file}: must not import ${path}`);
  }
}
for (const fault of new Set(faults)) console.error(fault);
process.exitCode = faults.length ? 1 : 0;
