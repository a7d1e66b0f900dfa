// Takes every journey, several side by side. Words behind the command choose journeys by name; E2E_URL names a
// running page to use instead of building one.
import { mkdirSync, readdirSync, rmSync } from 'node:fs';
import { cpus } from 'node:os';
import { join } from 'node:path';
import type { Browser } from 'playwright-core';
import { COMPLAINT_HEADER } from '../services/answer';
import { launchBrowser, phone } from './browser';
import { createTraveller, type Journey, journeys } from './journey';
import { buildPage, servePage } from './server';

const pictures = join(__dirname, '../.cache/pictures');
const longest = 240_000;

async function take(browser: Browser, origin: string, { name, run }: Journey): Promise<string | undefined> {
  const context = await browser.newContext(phone);
  // The tool that runs this file wraps named functions in a helper, which a page does not know.
  await context.addInitScript('globalThis.__name = (made) => made');
  const page = await context.newPage();
  // A development server would load the page anew whenever somebody saves a file.
  if (process.env.E2E_URL) await page.routeWebSocket(/.*/, () => {});
  const complaints: string[] = [];
  const crashes: string[] = [];
  page.on('console', (message) => {
    const isNews = !/unsafe header|Failed to load resource/.test(message.text());
    if (message.type() === 'error' && isNews) complaints.push(message.text());
  });
  page.on('response', (response) => {
    if (response.status() >= 400) complaints.push(`${response.status()} ${response.url()}`);
    // What the services hold against a request fails the journey, however well it looks.
    const held = response.headers()[COMPLAINT_HEADER];
    if (held)
      crashes.push(`services: ${JSON.parse(decodeURIComponent(held)).join('; ')} (${response.url()})`);
  });
  page.on('pageerror', (error) => crashes.push(String(error.stack ?? error)));
  const traveller = createTraveller(page, origin, pictures, name);
  let timer: NodeJS.Timeout | undefined;
  const tooLong = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`took longer than ${longest / 1000} seconds`)), longest);
  });
  try {
    await Promise.race([run(traveller), tooLong]);
    return crashes.length ? crashes.join('\n') : undefined;
  } catch (error) {
    await traveller.photograph('failed').catch(() => {});
    const message = (error as Error).message.split('\n').slice(0, 12);
    return [...message, ...crashes, ...complaints.map((text) => `  page: ${text}`)].join('\n');
  } finally {
    clearTimeout(timer);
    await context.close();
  }
}

async function main(): Promise<number> {
  const folder = join(__dirname, 'journeys');
  for (const file of readdirSync(folder)) require(join(folder, file));
  const words = process.argv.slice(2).map((word) => word.toLowerCase());
  const chosen = journeys.filter(({ name }) => words.every((word) => name.toLowerCase().includes(word)));

  rmSync(pictures, { recursive: true, force: true });
  mkdirSync(pictures, { recursive: true });
  if (!process.env.E2E_URL) buildPage();
  const browser = await launchBrowser();

  /** Takes them side by side with services that have sold nothing yet, tells how each ended, and gives back what failed. */
  async function takeAll(
    waiting: Journey[],
    atOnce: number,
    [passedWord, failedWord]: [string, string],
  ): Promise<Journey[]> {
    const server = process.env.E2E_URL ? undefined : await servePage();
    const origin = server?.origin ?? process.env.E2E_URL!.replace(/\/$/, '');
    const failed: Journey[] = [];
    const walk = async () => {
      for (let next = waiting.shift(); next; next = waiting.shift()) {
        const start = Date.now();
        const failure = await take(browser, origin, next);
        const time = `${((Date.now() - start) / 1000).toFixed(1)} s`;
        console.log(
          failure
            ? `${failedWord}  ${next.name} (${time})\n${failure}\n`
            : `${passedWord}  ${next.name} (${time})`,
        );
        if (failure) failed.push(next);
      }
    };
    await Promise.all(Array.from({ length: atOnce }, walk));
    server?.close();
    return failed;
  }

  const stumbled = await takeAll([...chosen], Math.min(5, cpus().length, chosen.length), [
    'passed',
    'again ',
  ]);
  // Whoever stumbled over the others' load gets there alone; a fault of the app fails here as well. Both are to be mended.
  const failed = (await takeAll(stumbled, 1, ['stumbled', 'FAILED'])).length;

  await browser.close();
  console.log(`${chosen.length - failed} passed, ${failed} failed`);
  return failed || !chosen.length ? 1 : 0;
}

main().then(
  (code) => process.exit(code),
  (error) => {
    console.error(error);
    process.exit(1);
  },
);
