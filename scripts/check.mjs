// Format, lint, types and code that nothing leads to, side by side. With --write the formatter mends what it can first.
import { spawn } from 'node:child_process';

const write = process.argv.includes('--write');
const start = (command, args) =>
  new Promise((done) => spawn(command, args, { stdio: 'inherit' }).on('exit', done));
const run = (tool, ...args) => start(`node_modules/.bin/${tool}`, args);
const reach = () => start(process.execPath, ['scripts/reach.mjs']);

const biome = ['check', ...(write ? ['--write'] : []), '--error-on-warnings', '.'];
const codes = write
  ? [await run('biome', ...biome), await run('tsc', '--noEmit'), await reach()]
  : await Promise.all([run('biome', ...biome), run('tsc', '--noEmit'), reach()]);
process.exit(codes.some(Boolean) ? 1 : 0);
