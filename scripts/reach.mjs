// Tells which files of src/ run code of a folder that stands above their own, and which no root of the app reaches. What
// awaits its feature, or has no caller on the phone, stands in awaiting.txt; a line there that is no longer needed is an
// error too, so that the list only shrinks.
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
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

const imports =
  /(?:^|\n)(import|export)\s+(type\s)?(?:[^'";]*?\sfrom\s+)?'(\.[^']+)'|\b(?:require|import)\('(\.[^']+)'\)/g;
const hasCode =
  /^(?:export )?(?:default )?(?:async |abstract )?(?:const|let|function|class)\b|^export default/m;

function importsOf(file, text) {
  return [...text.matchAll(imports)].flatMap(([, , typeOnly, from, called]) => {
    const base = resolve(dirname(file), from ?? called);
    const found = endings
      .map((ending) => base + ending)
      .filter((path) => existsSync(path) && statSync(path).isFile());
    return found.map((path) => ({ path, typeOnly: Boolean(typeOnly) }));
  });
}

/** Folders, lowest first; those of one line stand side by side. */
const rows = (list) =>
  list
    .trim()
    .split('\n')
    .map((line) => line.trim().split(' '));

const layers = rows(`
  platform
  common
  data
  kit
  carinpath trips/domain
  trips/shell trips/services
  trips/screens
  flight/config
  flight/store
  flight/webcommon
  flight/analytics
  flight/ui
  search
  flight/signIn flight/timeout flight/debugMenu
  flight/widget flight/filters flight/listing flight/checkout
  home
  flight/app
  entry`);

/** What lies in none of the parts of the checkout is its lowest. For other features the checkout is one folder. */
const checkout = 'src/flight/checkout/';
const checkoutParts = rows(`
  fraud
  extras price
  travellers seatmap car hotel review/tiles review/upgrades
  payment
  frame
  payment/methods payment/page review seatmap/grid seatmap/screen
  outcome`);

/** Of two folders that hold a file the inner one counts. */
function placeOf(path, order, root) {
  const found = order
    .flatMap((folders, place) => folders.map((folder) => ({ start: `${root}${folder}/`, place })))
    .filter(({ start }) => path.startsWith(start))
    .sort((one, other) => other.start.length - one.start.length);
  return found[0]?.place ?? -1;
}

const standsAbove = (used, path) =>
  placeOf(used, layers, 'src/') > placeOf(path, layers, 'src/') ||
  ([used, path].every((file) => file.startsWith(checkout)) &&
    placeOf(used, checkoutParts, checkout) > placeOf(path, checkoutParts, checkout));

/** Types alone keep a file of types alive, not a file with code. */
function reachedFrom(starts) {
  const reached = new Set();
  const waiting = [...starts];
  for (let file = waiting.pop(); file; file = waiting.pop()) {
    if (reached.has(file)) continue;
    reached.add(file);
    for (const { path, typeOnly } of importsOf(file, readFileSync(file, 'utf8'))) {
      if (!typeOnly || !hasCode.test(readFileSync(path, 'utf8'))) waiting.push(path);
    }
  }
  return reached;
}

/** What only declares globals holds without being imported. */
const isDeclaration = (path) => {
  const text = readFileSync(path, 'utf8');
  return /^declare global/m.test(text) && !hasCode.test(text);
};

const files = filesIn(join(root, 'src')).filter((path) => !isDeclaration(path));
const nameOf = (path) => relative(root, path).replaceAll('\\', '/');
const inUse = reachedFrom([join(root, 'index.ts')]);

const awaiting = readFileSync(new URL('awaiting.txt', import.meta.url), 'utf8')
  .split('\n')
  .map((line) => line.replace(/#.*/, '').trim())
  .filter(Boolean)
  .map((entry) => {
    const covers = (path) => (entry.endsWith('/') ? nameOf(path).startsWith(entry) : nameOf(path) === entry);
    return { entry, unused: files.filter((path) => covers(path) && !inUse.has(path)) };
  });
const accounted = reachedFrom(awaiting.flatMap(({ unused }) => unused));

const climbing = files.flatMap((path) =>
  importsOf(path, readFileSync(path, 'utf8'))
    .filter((used) => !used.typeOnly && standsAbove(nameOf(used.path), nameOf(path)))
    .map((used) => `${nameOf(path)}: ${nameOf(used.path)} stands above it`),
);
const unknown = files.filter((path) => !inUse.has(path) && !accounted.has(path)).map(nameOf);
const needless = awaiting.filter(({ unused }) => unused.length === 0).map(({ entry }) => entry);
for (const text of climbing) console.error(text);
for (const path of unknown) console.error(`${path}: nothing that the app can open leads here`);
for (const entry of needless) console.error(`scripts/awaiting.txt: take out ${entry}, it is in use or gone`);
process.exit(climbing.length || unknown.length || needless.length ? 1 : 0);
