// Tells which code nothing in the app calls: files that its roots do not lead to, and exports that nobody reads. What is
// meant for others stands in uncalled.txt; what that list tells needlessly is an error too.
import { join } from 'node:path';
import { files, importsOf, nameOf, reachedFrom, root, textOf } from './sources.mjs';

/** Entries by path: the names behind the colon, or none for a whole file or folder. */
const listed = new Map(
  textOf(join(root, 'scripts/uncalled.txt'))
    .split('\n')
    .map((line) => line.replace(/#.*/, '').trim())
    .filter(Boolean)
    .map((line) => line.split(': '))
    .map(([path, names]) => [path, names?.split(' ')]),
);

const inUse = reachedFrom([join(root, 'index.ts')]);
const covers = (entry, path) => (entry.endsWith('/') ? path.startsWith(entry) : path === entry);
const wholes = [...listed]
  .filter(([, names]) => !names)
  .map(([entry]) => ({
    entry,
    unused: files.filter((path) => covers(entry, nameOf(path)) && !inUse.has(path)),
  }));
const listedFiles = new Set(wholes.flatMap(({ unused }) => unused));
/** What a listed file leads to needs no line of its own. */
const accounted = reachedFrom(listedFiles);

const definitions = /^export (?:async |abstract )?(?:const|let|function\*?|class|type|interface) (\w+)/gm;
const unpacked = /^export const \{([^}]*)\} =/gm;
const gathered = /^export (?:type )?\{([^}]*)\}/gm;
const isWord = /^\w+$/;

const innerNames = (list) =>
  list
    .split(',')
    .map((name) => name.replace(/^\s*type\s/, '').trim())
    .filter(Boolean);
const exportsOf = (text) => [
  ...[...text.matchAll(definitions)].map(([, name]) => name),
  ...[...text.matchAll(unpacked)].flatMap(([, list]) =>
    innerNames(list).map((name) => name.split(': ').at(-1)),
  ),
  ...[...text.matchAll(gathered)].flatMap(([, list]) =>
    innerNames(list).map((name) => name.split(' as ').at(-1)),
  ),
];

/** By file, the names that others import of it. */
const readers = new Map();
for (const file of [join(root, 'index.ts'), ...files]) {
  for (const { path, names = '*' } of importsOf(file)) {
    const read = readers.get(path) ?? readers.set(path, new Set()).get(path);
    const list = /\{([^}]*)\}/.exec(names)?.[1] ?? (names.includes('*') ? '*' : '');
    for (const name of innerNames(list)) read.add(name.split(' as ')[0]);
  }
}

const withoutComments = (text) => text.replace(/\/\*[\s\S]*?\*\/|^\s*\/\/.*/gm, '');
function unreadOf(path) {
  const read = readers.get(path) ?? new Set();
  if (listedFiles.has(path) || read.has('*')) return [];
  const words = withoutComments(textOf(path)).match(/[\w$]+/g);
  const isUsedThere = (name) => words.indexOf(name) !== words.lastIndexOf(name);
  return exportsOf(textOf(path)).filter((name) => isWord.test(name) && !read.has(name) && !isUsedThere(name));
}

const unread = new Map(files.map((path) => [nameOf(path), unreadOf(path)]));
const list = 'scripts/uncalled.txt';
const faults = [
  ...files
    .filter((path) => !inUse.has(path) && !accounted.has(path))
    .map((path) => `${nameOf(path)}: nothing that the app can open leads here`),
  ...[...unread].flatMap(([path, names]) =>
    names
      .filter((name) => !listed.get(path)?.includes(name))
      .map((name) => `${path}: nobody reads its export ${name}`),
  ),
  ...wholes
    .filter(({ unused }) => unused.length === 0)
    .map(({ entry }) => `${list}: take out ${entry}, it is in use or gone`),
  ...[...listed].flatMap(([path, names = []]) =>
    names
      .filter((name) => !unread.get(path)?.includes(name))
      .map((name) => `${list}: take out ${name} of ${path}, it is in use or gone`),
  ),
];
for (const fault of faults) console.error(fault);
process.exit(faults.length ? 1 : 0);
