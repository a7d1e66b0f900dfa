// Tells which files the guide and the README name that are no longer there. A path may begin at any folder.
import { readdirSync, statSync } from 'node:fs';
import { join, relative } from 'node:path';
import { root, textOf } from './sources.mjs';

const isOurs = (name) => !name.startsWith('.') && name !== 'node_modules';
const below = (path) =>
  statSync(path).isDirectory()
    ? [
        `${path}/`,
        ...readdirSync(path)
          .filter(isOurs)
          .flatMap((name) => below(join(path, name))),
      ]
    : [path];
const paths = below(root).map((path) => `/${relative(root, path)}${path.endsWith('/') ? '/' : ''}`);
const isPath = /^[\w./-]+(?:\.(?:tsx?|mjs|txt|js)|\/)$/;
const isThere = (named) => paths.some((path) => path.endsWith(`/${named}`));
const texts = (line) => /words: (.*)/.exec(line)?.[1].match(/`\w+`/g) ?? [];

const faults = ['ARCHITECTURE.md', 'README.md'].flatMap((guide) =>
  textOf(join(root, guide))
    .split('\n')
    .flatMap((line, at) => {
      const named = [...line.matchAll(/`([^`]+)`/g)]
        .map(([, path]) => path)
        .filter((path) => isPath.test(path));
      const words = texts(line).map((name) => `en-us/${name.slice(1, -1)}.ts`);
      return [...named, ...words]
        .filter((path) => !isThere(path))
        .map((path) => `${guide}:${at + 1}: no ${path}`);
    }),
);
for (const fault of faults) console.error(fault);
process.exitCode = faults.length ? 1 : 0;
