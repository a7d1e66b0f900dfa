// Times of the phone's own script, without waits, services and what the phone does to draw. Runs apart from all else, so
// that what this process is busy with is the app.
import { existsSync, readFileSync } from 'node:fs';
import { performance } from 'node:perf_hooks';
import { startPhone } from '../phone/phone';
import { openTrips, shown } from '../phone/steps';

const ROUNDS = 6;
const [script = '', SERVICE_ORIGIN = ''] = process.argv.slice(2);
const start = () => startPhone('android', script, { SERVICE_ORIGIN, BUILD_ENV: 'dev', openAgentApp() {} });
const CLOCK = '/proc/self/schedstat';

/** How long this thread has worked: by the processor's clock where there is one, since a busy machine serves others too. */
const busy = () =>
  existsSync(CLOCK)
    ? Number.parseInt(readFileSync(CLOCK, 'utf8'), 10) / 1e6
    : performance.eventLoopUtilization().active;

/** Until nothing new was drawn for a while: how busy the app had been when it last drew. */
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

/** To the first cards, and from the second answer of the search, which brings the same fares. */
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
  await shown(phone, () => time, 'the first card');
  const second = await shown(phone, () => answers[1], 'the second answer');
  return [time, (await busyUntilQuiet(phone)) - second];
}

async function main(): Promise<void> {
  for (const measure of [tripTimes, faresTimes]) {
    const rounds: number[][] = [];
    // A phone has the app as byte code: here the first round compiles it.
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
