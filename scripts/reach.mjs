// Tells which files of src/ run code of a folder that stands above their own.
import { files, importsOf, nameOf } from './sources.mjs';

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
  flight/fare
  search
  flight/signIn flight/fareAlert flight/debugMenu
  flight/timeout
  flight/widget flight/filters flight/listing
  flight/checkout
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
  payment/load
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

const climbing = files.flatMap((path) =>
  importsOf(path)
    .filter((used) => !used.typeOnly && standsAbove(nameOf(used.path), nameOf(path)))
    .map((used) => `${nameOf(path)}: ${nameOf(used.path)} stands above it`),
);
for (const text of climbing) console.error(text);
process.exit(climbing.length ? 1 : 0);
