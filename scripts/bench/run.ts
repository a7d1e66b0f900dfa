// Prints measurements of the app beside those of the smallest app that the same tools can build. No result fails a
// build. Arguments select measurements by words in their names.
import { spawn } from 'node:child_process';
import { mkdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import type { Browser } from 'playwright-core';
import { launchBrowser, phone } from '../../e2e/browser';
import { ServiceState, serviceMiddleware } from '../../services';
import { firstPaintScript, firstScreens } from './firstScreen';
import { phoneLineNames, phoneTimes } from './phoneLines';

const root = join(__dirname, '../..');
const out = join(root, '.cache/bench');
const rounds = 9;
// Slow measurements run fewer rounds, and one that never ends is abandoned.
const LEAST_ROUNDS = 3;
const ENOUGH_MS = 2_000;
const PATIENCE_MS = 30_000;
// A phone gets the app as byte code and neither downloads nor parses a script. A browser comes close once one window
// has loaded the page several times, since it then has the script cached and compiled.
const LOADS_TO_COMPILE = 6;
const words = process.argv.slice(2).map((word) => word.toLowerCase());

type Platform = 'web' | 'android';

/** The script that the byte code was compiled from. */
const scriptOf = (bundle: string) => `${bundle}.script.js`;

const isWanted = (name: string) => words.every((word) => name.toLowerCase().includes(word));

function bundle(name: string, platform: Platform, entry: string): Promise<string> {
  const file = join(out, `${name}.${platform}.js`);
  const options = platform === 'android' ? ['--bytecode', 'true'] : ['--minify', 'true'];
  const command = [
    ...['scripts/run.mjs', 'expo', 'export:embed', '--platform', platform, '--dev', 'false', ...options],
    ...['--entry-file', entry, '--bundle-output', file, '--sourcemap-output', `${file}.map`],
    ...['--assets-dest', join(out, 'assets', name)],
  ];
  return new Promise((done, fail) => {
    const child = spawn('node', command, { cwd: root, env: { ...process.env, KEEP_SCRIPT: scriptOf(file) } });
    let log = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => (log += text));
    child.on('exit', (code) => (code ? fail(new Error(`failed to build ${entry}:\n${log}`)) : done(file)));
  });
}

const median = (values: number[]) =>
  values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;
const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;
const size = (file: string) => `${Math.round(statSync(file).size / 1024)} KB`;
const time = (value: number) => `${value < 10 ? value.toFixed(1) : Math.round(value)} ms`;
const row = (name: string, value: string, beside = '') =>
  console.log(`${name.padEnd(62)}${value.padStart(10)}${beside.padStart(12)}`);

/** Builds the app and the smallest possible app, and prints their sizes. */
async function bundles(name: string, platform: Platform, entry: string): Promise<[string, string]> {
  const [app, empty] = await Promise.all([
    bundle('app', platform, entry),
    bundle('empty', platform, 'scripts/bench/empty.ts'),
  ]);
  row(name, size(app), size(empty));
  return [app, empty];
}

async function serve() {
  const state = new ServiceState();
  const headers = { 'cache-control': 'no-store' };
  const server = createServer((request, response) => {
    void serviceMiddleware(
      request,
      response,
      async () => {
        const path = (request.url ?? '/').replace(/\?.*/, '');
        try {
          const body = await readFile(join(out, path));
          const type = path.endsWith('.js') ? 'text/javascript' : 'text/html';
          response.writeHead(200, { ...headers, 'content-type': type });
          response.end(body);
        } catch {
          response.writeHead(404).end();
        }
      },
      state,
    );
  });
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));
  return { server, headers, origin: `http://127.0.0.1:${(server.address() as AddressInfo).port}` };
}

const page = (script: string) =>
  `<!doctype html><meta name="viewport" content="width=device-width"><style>html,body,#root{height:100%;margin:0}#root{display:flex}</style>${firstPaintScript}<div id="root"></div><script src="/${script}"></script>`;

async function open(browser: Browser, address: string) {
  const context = await browser.newContext(phone);
  const opened = await context.newPage();
  await opened.goto(address);
  return opened;
}

type Line = { name: string; isCount?: boolean };
type Bench = { BENCH: { lines(): Line[]; run(index: number): Promise<number> } };

/** Runs a measurement, each round in a new page. One that never ends has a single round, with the value `NaN`. */
async function measure(browser: Browser, address: string, index: number, isCount = false): Promise<number[]> {
  const values: number[] = [];
  const start = Date.now();
  // A count is the same in every round.
  const isEnough = () =>
    isCount || values.length === rounds || (values.length >= LEAST_ROUNDS && Date.now() - start > ENOUGH_MS);
  do {
    const opened = await open(browser, address);
    const run = opened.evaluate((at) => (globalThis as unknown as Bench).BENCH.run(at), index);
    const value = await Promise.race([run, setTimeout(PATIENCE_MS, Number.NaN, { ref: false })]);
    if (Number.isNaN(value)) run.catch(() => {});
    await opened.context().close();
    if (Number.isNaN(value)) return [value];
    values.push(value);
  } while (!isEnough());
  return values;
}

async function codeLines(browser: Browser, address: string): Promise<void> {
  const first = await open(browser, address);
  const known = await first.evaluate(() => (globalThis as unknown as Bench).BENCH.lines());
  await first.context().close();
  for (const [index, { name, isCount }] of known.entries()) {
    if (!isWanted(name)) continue;
    const value = median(await measure(browser, address, index, isCount));
    row(name, Number.isNaN(value) ? 'timed out' : isCount ? String(value) : time(value));
  }
}

async function main(): Promise<void> {
  rmSync(out, { recursive: true, force: true });
  mkdirSync(out, { recursive: true });
  row('', 'app', 'empty app');
  const [[android], [web, emptyWeb], code] = await Promise.all([
    bundles('Android bundle (byte code)', 'android', 'index.ts'),
    bundles('Web bundle', 'web', 'scripts/bench/home.ts'),
    bundle('code', 'web', 'scripts/bench/page.ts'),
  ]);
  for (const file of [web, emptyWeb, code]) {
    const script = file.slice(out.length + 1);
    writeFileSync(join(out, script.replace('.web.js', '.html')), page(script));
  }
  const { server, headers, origin } = await serve();
  const pages = [`${origin}/app.html`, `${origin}/empty.html`];
  const [newApp = Number.NaN, newEmpty = Number.NaN] = (await firstScreens(pages, 5)).map(median);
  row('First screen of a browser that has to fetch it', time(newApp), time(newEmpty));
  headers['cache-control'] = 'max-age=3600';
  const [app = Number.NaN, empty = Number.NaN] = (await firstScreens(pages, 1, LOADS_TO_COMPILE + 20)).map(
    (times) => mean(times.slice(LOADS_TO_COMPILE)),
  );
  row('First screen, compiled before as on a phone', time(app), time(empty));
  if (phoneLineNames.some(isWanted)) {
    const times = await phoneTimes(scriptOf(android));
    for (const [index, name] of phoneLineNames.entries()) row(name, time(median(times[index]!)));
  }
  const browser = await launchBrowser();
  await codeLines(browser, `${origin}/code.html`);
  await browser.close();
  server.close();
  server.closeAllConnections();
}

main().catch((error) => {
  console.error(error);
  process.exit(1);
});
