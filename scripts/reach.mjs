// Lists files of `src/` that import code from a folder above their own in the order of layers.
import { files, importsOf, nameOf } from './sources.mjs';

/** Parses a list of folders, lowest first. Folders on one line are on the same level. */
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

/**
 * Order of folders inside the checkout. Files outside them are on its lowest level. Other features see the checkout as
 * one folder.
 */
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

/** Returns the level of a path. If several folders contain the path, the innermost counts. */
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
    .map((used) => `${nameOf(path)}: must not import ${nameOf(used.path)}, which is in a higher layer`),
);
for (const text of climbing) console.error(text);
process.exit(climbing.length ? 1 : 0);
