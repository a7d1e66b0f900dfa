// Finds the source files of the app, what each imports, and which files an entry point reaches.
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));
const endings = [
  '.ts',
  '.tsx',
  '.web.ts',
  '.web.tsx',
  '.android.ts',
  '.android.tsx',
  '/index.ts',
  '/index.tsx',
];
const isApart = /\.test\.|\.fixture\.|\.d\.ts$|\/samples\//;

const filesIn = (folder) =>
  readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name);
    return entry.isDirectory() ? filesIn(path) : /\.tsx?$/.test(path) && !isApart.test(path) ? [path] : [];
  });

const texts = new Map();
export function textOf(path) {
  if (!texts.has(path)) texts.set(path, readFileSync(path, 'utf8'));
  return texts.get(path);
}

const imports =
  /(?:^|\n)(import|export)\s+(type\s)?(?:([^'";]*?)\sfrom\s+)?'(\.[^']+)'|\b(?:require|import)\('(\.[^']+)'\)/g;
const hasCode =
  /^(?:export )?(?:default )?(?:async |abstract )?(?:const|let|function|class)\b|^export default/m;

/**
 * Returns what a file imports. `names` is the text between `import` and `from`. It is undefined for `require` and
 * dynamic imports.
 */
export function importsOf(file) {
  return [...textOf(file).matchAll(imports)].flatMap(([, , typeOnly, names, from, called]) => {
    const base = resolve(dirname(file), from ?? called);
    const found = endings
      .map((ending) => base + ending)
      .filter((path) => existsSync(path) && statSync(path).isFile());
    return found.map((path) => ({ path, names, typeOnly: Boolean(typeOnly) }));
  });
}

/** Returns the imports that keep a file in use. A type import does so only if the imported file has no code. */
export const usesOf = (file) =>
  importsOf(file).filter(({ path, typeOnly }) => !typeOnly || !hasCode.test(textOf(path)));

export function reachedFrom(starts) {
  const reached = new Set();
  const waiting = [...starts];
  for (let file = waiting.pop(); file; file = waiting.pop()) {
    if (reached.has(file)) continue;
    reached.add(file);
    waiting.push(...usesOf(file).map(({ path }) => path));
  }
  return reached;
}

/** True for files that only declare globals. They apply without being imported. */
const isDeclaration = (path) => /^declare global/m.test(textOf(path)) && !hasCode.test(textOf(path));

export const files = filesIn(join(root, 'src')).filter((path) => !isDeclaration(path));
export const nameOf = (path) => relative(root, path).replaceAll('\\', '/');
