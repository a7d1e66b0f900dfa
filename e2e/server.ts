import { spawnSync } from 'node:child_process';
import { createReadStream, existsSync, readdirSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { ServiceState, serviceMiddleware } from '../services';

const root = join(__dirname, '..');
const built = join(root, '.cache/web');
const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.ttf': 'font/ttf',
  '.png': 'image/png',
};

/**
 * A folder's own time counts as well as its contents: deleting a file changes the folder, but none
 * of the files that remain.
 */
function newest(path: string): number {
  const found = statSync(path);
  if (!found.isDirectory()) return found.mtimeMs;
  return Math.max(found.mtimeMs, ...readdirSync(path).map((name) => newest(join(path, name))));
}

/** Builds the page as testers get it, unless the last build is up to date. */
export function buildPage(): void {
  const index = join(built, 'index.html');
  const sources = [
    'src',
    'host',
    'services/data',
    'index.ts',
    'package-lock.json',
    'metro.config.js',
    'app.json',
  ];
  const changed = Math.max(...sources.map((path) => newest(join(root, path))));
  // Equal times also lead to a new build, since the index has to be strictly newer than every
  // source.
  if (existsSync(index) && statSync(index).mtimeMs > changed) return;
  const build = ['scripts/run.mjs', 'expo', 'export', '--platform', 'web', '--output-dir', built];
  // Test builds include the debug menu.
  const env = { ...process.env, EXPO_PUBLIC_DEBUG_MENU: '1' };
  const { status, stdout, stderr } = spawnSync('node', build, { cwd: root, encoding: 'utf8', env });
  // The status is null if the process was killed or never started, so that counts as a failure
  // too.
  if (status !== 0) throw new Error(`Failed to build the page:\n${stdout}\n${stderr}`);
}

export async function servePage(): Promise<{ origin: string; close(): void }> {
  const state = new ServiceState();
  const server = createServer((request, response) => {
    void serviceMiddleware(
      request,
      response,
      () => {
        const path = join(built, decodeURIComponent((request.url ?? '/').replace(/\?.*/, '')));
        const file = path.startsWith(built) && existsSync(path) && statSync(path).isFile() ? path : undefined;
        // A missing path with an extension, such as `/logo.png`, gets a 404. One without, such as
        // `/trips`, is taken as a route of the page and gets `index.html`.
        if (!file && extname(path)) {
          response.writeHead(404).end();
          return;
        }
        const found = file ?? join(built, 'index.html');
        response.writeHead(200, { 'content-type': types[extname(found)] ?? 'application/octet-stream' });
        createReadStream(found).pipe(response);
      },
      state,
    );
  });
  // Port 0 lets the system pick a free port, which is known only once the server listens.
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));
  const { port } = server.address() as AddressInfo;
  const close = () => {
    // This alone would leave busy connections open, so the next call ends those as well.
    server.close();
    server.closeAllConnections();
  };
  return { origin: `http://127.0.0.1:${port}`, close };
}
