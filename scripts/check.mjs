// Format, lint and types, side by side. With --write the formatter mends what it can first.
import { spawn } from 'node:child_process';

const write = process.argv.includes('--write');
const run = (command, ...args) =>
  new Promise((done) => spawn(`node_modules/.bin/${command}`, args, { stdio: 'inherit' }).on('exit', done));

const biome = ['check', ...(write ? ['--write'] : []), '--error-on-warnings', '.'];
const codes = write
  ? [await run('biome', ...biome), await run('tsc', '--noEmit')]
  : await Promise.all([run('biome', ...biome), run('tsc', '--noEmit')]);
process.exit(codes.some(Boolean) ? 1 : 0);
