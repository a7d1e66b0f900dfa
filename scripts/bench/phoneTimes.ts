// Measures the CPU time of the phone's script, without waiting, services or native rendering. Runs in a process of its
// own, so that all the work counted is the app's.
import { existsSync, readFileSync } from 'node:fs';
import { performance } from 'node:perf_hooks';
import { startPhone } from '../phone/phone';
import { openTrips, waitFor } from '../phone/steps';

const ROUNDS = 6;
const [script = '', SERVICE_ORIGIN = ''] = process.argv.slice(2);
const start = () => startPhone('android', script, { SERVICE_ORIGIN, BUILD_ENV: 'dev', openAgentApp() {} });
const CLOCK = '/proc/self/schedstat';

/**
 * Returns how long this thread has been working, in ms. Uses its CPU time if the system provides that, since a busy
 * machine also runs other processes.
 */
const busy = () =>
  existsSync(CLOCK)
    ? Number.parseInt(readFileSync(CLOCK, 'utf8'), 10) / 1e6
    : performance.eventLoopUtilization().active;

/** Waits until the app has stopped rendering. Returns the value of `busy` at its last render. */
async function busyUntilQuiet(phone: ReturnType<typeof start>): Promise<number> {
  let last = busy();
  let draws = 0;
  phone.onDraw = () => {
    draws++;
    last = busy();
  };
  for (let seen = -1; seen !== draws; ) {
    seen = draws;
    await new Promise((rest) => setTimeout(rest, 500));
  }
  return last;
}

async function tripTimes(): Promise<number[]> {
  const phone = start();
  const card = await openTrips(phone);
  await busyUntilQuiet(phone);
  const before = busy();
  phone.press(card);
  return [(await busyUntilQuiet(phone)) - before];
}

/**
 * Returns the time from the search's first response to the first cards, and the time that its second response takes,
 * which brings the same fares.
 */
async function faresTimes(): Promise<number[]> {
  const phone = start();
  const answers: number[] = [];
  let time = 0;
  phone.onAnswer = (url) => {
    if (url.endsWith('/listing/listing')) answers.push(busy());
  };
  phone.onDraw = () => {
    if (answers.length && phone.text().includes('Recommended results')) time ||= busy() - answers[0]!;
  };
  phone.app.appHistory.air.push({ pathname: '/air/clienthandler', search: '?ad=1&segments=LAXJFK20300315' });
  phone.mount('App');
  await waitFor(phone, () => time, 'the first card');
  const second = await waitFor(phone, () => answers[1], 'the second response');
  return [time, (await busyUntilQuiet(phone)) - second];
}

async function main(): Promise<void> {
  for (const measure of [tripTimes, faresTimes]) {
    const rounds: number[][] = [];
    // The first round is not counted, since it includes compiling the script. A phone gets the app as byte code.
    for (let round = 0; round < ROUNDS; round++) rounds.push(await measure());
    const [first, ...counted] = rounds;
    for (const line of first!.keys()) console.log(counted.map((times) => times[line]).join(' '));
  }
  process.exit();
}

main().catch((error) => {
  console.error(error.message);
  process.exit(1);
});
