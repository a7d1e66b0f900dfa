// Runs the journeys in parallel. Arguments select journeys by words in their names. Set `E2E_URL` to test a running
// page instead of building one, or `E2E_DAY` to select the day on which the journeys take place.
import { mkdirSync, readdirSync, rmSync } from 'node:fs';
import { cpus } from 'node:os';
import { join } from 'node:path';
import type { Browser } from 'playwright-core';
import { COMPLAINT_HEADER } from '../services/answer';
import { launchBrowser, phone } from './browser';
import { setClock, setPageClock } from './clock';
import { createTraveller, type Journey, journeys } from './journey';
import { buildPage, servePage } from './server';

const pictures = join(__dirname, '../.cache/pictures');
const journeyTimeout = 240_000;

async function runJourney(
  browser: Browser,
  origin: string,
  { name, run }: Journey,
): Promise<string | undefined> {
  const context = await browser.newContext(phone);
  // `tsx` wraps named functions in a helper that does not exist in the page.
  await context.addInitScript('globalThis.__name = (made) => made');
  await setPageClock(context);
  const page = await context.newPage();
  // Blocks the development server's live reload, which would reload the page whenever a file is saved.
  if (process.env.E2E_URL) await page.routeWebSocket(/.*/, () => {});
  const complaints: string[] = [];
  const crashes: string[] = [];
  page.on('console', (message) => {
    const isNews = !/unsafe header|Failed to load resource/.test(message.text());
    if (message.type() === 'error' && isNews) complaints.push(message.text());
  });
  page.on('response', (response) => {
    if (response.status() >= 400) complaints.push(`${response.status()} ${response.url()}`);
    // A journey fails if the services complain about a request, even if everything looks right.
    const header = response.headers()[COMPLAINT_HEADER];
    if (header)
      crashes.push(`services: ${JSON.parse(decodeURIComponent(header)).join('; ')} (${response.url()})`);
  });
  page.on('pageerror', (error) => crashes.push(String(error.stack ?? error)));
  const traveller = createTraveller(page, origin, pictures, name);
  let timer: NodeJS.Timeout | undefined;
  const tooLong = new Promise<never>((_, reject) => {
    timer = setTimeout(
      () => reject(new Error(`took longer than ${journeyTimeout / 1000} seconds`)),
      journeyTimeout,
    );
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
  // Some journeys compute their dates as soon as they are loaded.
  setClock();
  const folder = join(__dirname, 'journeys');
  for (const file of readdirSync(folder)) require(join(folder, file));
  const words = process.argv.slice(2).map((word) => word.toLowerCase());
  const chosen = journeys.filter(({ name }) => words.every((word) => name.toLowerCase().includes(word)));

  rmSync(pictures, { recursive: true, force: true });
  mkdirSync(pictures, { recursive: true });
  if (!process.env.E2E_URL) buildPage();
  const browser = await launchBrowser();

  /**
   * Runs up to `atOnce` journeys at a time, logs the results and returns the failed journeys. Starts fresh services,
   * unless `E2E_URL` is set.
   */
  async function runJourneys(
    waiting: Journey[],
    atOnce: number,
    [passedWord, failedWord]: [string, string],
  ): Promise<Journey[]> {
    const server = process.env.E2E_URL ? undefined : await servePage();
    const origin = server?.origin ?? process.env.E2E_URL!.replace(/\/$/, '');
    const failed: Journey[] = [];
    const runNext = async () => {
      for (let next = waiting.shift(); next; next = waiting.shift()) {
        const start = Date.now();
        const failure = await runJourney(browser, origin, next);
        const time = `${((Date.now() - start) / 1000).toFixed(1)} s`;
        console.log(
          failure
            ? `${failedWord}  ${next.name} (${time})\n${failure}\n`
            : `${passedWord}  ${next.name} (${time})`,
        );
        if (failure) failed.push(next);
      }
    };
    await Promise.all(Array.from({ length: atOnce }, runNext));
    server?.close();
    return failed;
  }

  const failedOnce = await runJourneys([...chosen], Math.min(5, cpus().length, chosen.length), [
    'passed',
    'retry ',
  ]);
  // Failed journeys run again one at a time. "flaky" means that only the load of the others made the journey fail,
  // "FAILED" that the app is at fault. Both need fixing.
  const failed = (await runJourneys(failedOnce, 1, ['flaky ', 'FAILED'])).length;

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
