// Format, lint, types, code that nothing leads to and texts written twice, side by side. With --write the formatter
// mends what it can first.
import { spawn } from 'node:child_process';

const write = process.argv.includes('--write');
const start = (command, args) =>
  new Promise((done) => spawn(command, args, { stdio: 'inherit' }).on('exit', done));
const run = (tool, ...args) => start(`node_modules/.bin/${tool}`, args);
const own = (name) => start(process.execPath, [`scripts/${name}.mjs`]);

const biome = ['check', ...(write ? ['--write'] : []), '--error-on-warnings', '.'];
const codes = write
  ? [await run('biome', ...biome), await run('tsc', '--noEmit'), await own('reach'), await own('texts')]
  : await Promise.all([run('biome', ...biome), run('tsc', '--noEmit'), own('reach'), own('texts')]);
process.exit(codes.some(Boolean) ? 1 : 0);
