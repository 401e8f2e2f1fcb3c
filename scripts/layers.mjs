// Imports point down this list only. Folders on one line may use each other, but never in a circle (Biome sees to that).
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, sep } from 'node:path';

const layers = [
  ['values'],
  ['protocol'],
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
  ['life', 'modern'],
  ['app'],
];
const heightOf = (folder) => layers.findIndex((layer) => layer.includes(folder));
const folderOf = (path) => relative('src', path).split(sep)[0];

const files = readdirSync('src', { recursive: true }).filter((name) => /\.tsx?$/.test(name));
const faults = [];
for (const name of files) {
  const file = join('src', name);
  const from = folderOf(file);
  if (heightOf(from) < 0) faults.push(`${file}: "${from}" has no place in scripts/layers.mjs`);
  for (const [, path] of readFileSync(file, 'utf8').matchAll(/(?:from |import\(|require\()'(\.[^']*)'/g)) {
    const to = folderOf(join(dirname(file), path));
    const isHidden = to === 'simulator' && from !== 'simulator' && from !== 'native';
    if (heightOf(to) > heightOf(from) || isHidden) faults.push(`${file}: must not import ${path}`);
  }
}
for (const fault of new Set(faults)) console.error(fault);
process.exitCode = faults.length ? 1 : 0;
