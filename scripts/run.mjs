// Runs a tool of this project with the environment variables that all of them need.
import { spawn } from 'node:child_process';
import { fileURLToPath } from 'node:url';

const [tool, ...args] = process.argv.slice(2);
const child = spawn(fileURLToPath(new URL(`../node_modules/.bin/${tool}`, import.meta.url)), args, {
  stdio: 'inherit',
  env: {
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    EXPO_NO_DOCTOR: '1',
    EXPO_NO_TYPESCRIPT_SETUP: '1',
    ...process.env,
  },
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
child.on('exit', (code, signal) => process.exit(signal ? 1 : code));
