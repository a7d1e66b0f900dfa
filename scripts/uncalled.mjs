// Lists code that the app never uses: files that no root reaches, and exports that are never imported. Code meant for
// others, such as the web site, is listed in `uncalled.txt`. The app must not import that code, since much of it does
// nothing on a phone.
import { join } from 'node:path';
import { files, importsOf, nameOf, reachedFrom, root, textOf, usesOf } from './sources.mjs';

/** Listed entries by path: export names, or undefined for a whole file or folder. */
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
  .map(([entry]) => ({ entry, covered: files.filter((path) => covers(entry, nameOf(path))) }));
const listedFiles = new Set(wholes.flatMap(({ covered }) => covered));
/** Text files used by a listed file need no entries of their own, which would be one for each language. */
const isText = (path) => nameOf(path).startsWith('src/data/');
const textsBeside = new Set([...reachedFrom(listedFiles)].filter(isText));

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

const importedNames = ({ names = '*' }) =>
  innerNames(/\{([^}]*)\}/.exec(names)?.[1] ?? (names.includes('*') ? '*' : '')).map(
    (name) => name.split(' as ')[0],
  );

/** Names that other files import, by file. */
const readers = new Map();
for (const file of [join(root, 'index.ts'), ...files]) {
  for (const used of importsOf(file)) {
    const read = readers.get(used.path) ?? readers.set(used.path, new Set()).get(used.path);
    for (const name of importedNames(used)) read.add(name);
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
/** Returns the listed parts of an import: the whole file, or some names. */
const listedOf = (used) =>
  listedFiles.has(used.path)
    ? [nameOf(used.path)]
    : importedNames(used)
        .filter((name) => listed.get(nameOf(used.path))?.includes(name))
        .map((name) => `${name} of ${nameOf(used.path)}`);
const borrowed = [...inUse]
  .filter((file) => !listedFiles.has(file))
  .flatMap((file) => usesOf(file).flatMap((used) => listedOf(used).map((what) => ({ file, what }))));
const isBorrowed = (text) => borrowed.some(({ what }) => what === text);
const faults = [
  ...borrowed.map(
    ({ file, what }) =>
      `${nameOf(file)}: the app must not use ${what}. If it works on a phone, remove it from ${list}`,
  ),
  ...files
    .filter((path) => !inUse.has(path) && !listedFiles.has(path) && !textsBeside.has(path))
    .map((path) => `${nameOf(path)}: the app never loads this file`),
  ...[...unread].flatMap(([path, names]) =>
    names
      .filter((name) => !listed.get(path)?.includes(name))
      .map((name) => `${path}: the export ${name} is never used`),
  ),
  ...wholes
    .filter(({ covered }) => covered.length === 0)
    .map(({ entry }) => `${list}: remove ${entry}, which no longer exists`),
  ...[...listed].flatMap(([path, names = []]) =>
    names
      .map((name) => `${name} of ${path}`)
      .filter((what, at) => !unread.get(path)?.includes(names[at]) && !isBorrowed(what))
      .map((what) => `${list}: remove ${what}, which is in use or no longer exists`),
  ),
];
for (const fault of faults) console.error(fault);
process.exit(faults.length ? 1 : 0);
