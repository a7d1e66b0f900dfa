// Lists files that `ARCHITECTURE.md` or `README.md` names but that do not exist. A named path may begin at any folder.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { root, textOf } from './sources.mjs';

const isOurs = ({ name }) => !name.startsWith('.') && name !== 'node_modules';
const below = (folder) =>
  readdirSync(join(root, folder), { withFileTypes: true })
    .filter(isOurs)
    .flatMap((entry) => {
      const path = `${folder}/${entry.name}`;
      return entry.isDirectory() ? [`${path}/`, ...below(path)] : [path];
    });
const paths = below('');
const isPath = /^[\w./-]+(?:\.(?:tsx?|mjs|txt|js)|\/)$/;
const isThere = (named) => paths.some((path) => path.endsWith(`/${named}`));
const wordsOf = (line) => [...(/texts: (.*)/.exec(line)?.[1] ?? '').matchAll(/`(\w+)`/g)];

const faults = ['ARCHITECTURE.md', 'README.md'].flatMap((guide) =>
  textOf(join(root, guide))
    .split('\n')
    .flatMap((line, at) => {
      const named = [...line.matchAll(/`([^`]+)`/g)]
        .map(([, path]) => path)
        .filter((path) => isPath.test(path));
      const words = wordsOf(line).map(([, name]) => `en-us/${name}.ts`);
      return [...named, ...words]
        .filter((path) => !isThere(path))
        .map((path) => `${guide}:${at + 1}: ${path} does not exist`);
    }),
);
for (const fault of faults) console.error(fault);
process.exitCode = faults.length ? 1 : 0;
