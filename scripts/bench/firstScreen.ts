import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findBrowser } from '../../e2e/browser';

/**
 * Script for the measured pages. Reports the time of the first paint to the server below and reloads the page as often
 * as requested.
 */
export const firstPaintScript = `<script>
const query = new URLSearchParams(location.search);
const loads = Number(query.get('loads'));
if (loads) new PerformanceObserver((list) => {
  const [paint] = list.getEntriesByName('first-contentful-paint');
  if (!paint) return;
  query.set('loads', loads - 1);
  const goOn = () => (loads > 1 ? location.replace('?' + query) : close());
  fetch(query.get('tell') + '?' + paint.startTime, { mode: 'no-cors' }).then(() => setTimeout(goOn, 300));
}).observe({ type: 'paint', buffered: true });
</script>`;

/**
 * Returns the first-paint times of each page, in ms. The pages take turns, and each turn opens a new window that loads
 * the page `loads` times. No debugger is attached: with one, a browser parses the whole bundle again for the first
 * error that a library creates, which no phone does.
 */
export async function firstScreens(addresses: string[], rounds: number, loads = 1): Promise<number[][]> {
  const times: number[][] = addresses.map(() => []);
  let turn = -1;
  let endTurn = () => {};
  let isDone = () => {};
  const done = new Promise<void>((resolve) => {
    isDone = resolve;
  });
  let drawn = Promise.resolve();
  let loadsLeft = 0;

  const server = createServer(async (request, response) => {
    const [path, value] = (request.url ?? '/').split('?');
    if (path === '/') {
      response.writeHead(200, { 'content-type': 'text/html' });
      response.end(`<script>(async () => {
        for (let address; (address = await (await fetch('/next')).text()); await new Promise((next) => setTimeout(next, 500))) {
          open(address, '_blank', 'noopener,width=390,height=844');
          await fetch('/drawn');
        }
      })()</script>`);
    } else if (path === '/next') {
      turn++;
      if (turn === rounds * addresses.length) isDone();
      loadsLeft = loads;
      drawn = new Promise((resolve) => {
        endTurn = resolve;
      });
      const address = turn < rounds * addresses.length ? addresses[turn % addresses.length] : undefined;
      response.end(address && `${address}?loads=${loads}&tell=http://${request.headers.host}/told`);
    } else if (path === '/drawn') {
      await drawn;
      response.end();
    } else {
      if (path === '/told') {
        times[turn % addresses.length]!.push(Number(value));
        if (--loadsLeft === 0) endTurn();
      }
      response.end();
    }
  });
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));

  const profile = mkdtempSync(join(tmpdir(), 'bench-'));
  const options = [
    '--headless=new',
    '--no-sandbox',
    '--disable-gpu',
    '--no-first-run',
    '--disable-popup-blocking',
  ];
  const { port } = server.address() as AddressInfo;
  const browser = spawn(
    findBrowser(),
    [...options, '--remote-debugging-port=0', `--user-data-dir=${profile}`, `http://127.0.0.1:${port}/`],
    { stdio: 'ignore' },
  );
  const ended = new Promise((resolve) => browser.on('exit', resolve));
  await Promise.race([done, ended]);
  browser.kill();
  await ended;
  server.close();
  server.closeAllConnections();
  try {
    rmSync(profile, { recursive: true, force: true, maxRetries: 5 });
  } catch {
    // Remaining browser processes may still write to this folder. It is only a temporary one.
  }
  return times;
}
