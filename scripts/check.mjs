// Runs all checks in parallel: format, lint, types, folder order, uncalled code, duplicate texts, texts inside
// components, and file names in the guides. With `--write`, Biome first fixes what it can.
import { spawn } from 'node:child_process';

const write = process.argv.includes('--write');
const start = (command, args) =>
  new Promise((done) => spawn(command, args, { stdio: 'inherit' }).on('exit', done));
const run = (tool, ...args) => start(`node_modules/.bin/${tool}`, args);
const own = (name) => start(process.execPath, [`scripts/${name}.mjs`]);

const biome = ['check', ...(write ? ['--write'] : []), '--error-on-warnings', '.'];
const formatting = run('biome', ...biome);
if (write) await formatting;
const codes = await Promise.all([
  formatting,
  run('tsc', '--noEmit'),
  ...['reach', 'uncalled', 'texts', 'literals', 'guide'].map(own),
]);
process.exit(codes.some(Boolean) ? 1 : 0);
