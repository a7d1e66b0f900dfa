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

async function tripTime(): Promise<number> {
  const phone = start();
  const card = await openTrips(phone);
  await busyUntilQuiet(phone);
  const before = busy();
  phone.press(card);
  return (await busyUntilQuiet(phone)) - before;
}

async function cardsTime(): Promise<number> {
  const phone = start();
  let before = 0;
  let time = 0;
  phone.onAnswer = (url) => {
    if (url.endsWith('/listing/listing')) before ||= busy();
  };
  phone.onDraw = () => {
    if (before && phone.text().includes('Recommended results')) time ||= busy() - before;
  };
  phone.app.appHistory.air.push({ pathname: '/air/clienthandler', search: '?ad=1&segments=LAXJFK20300315' });
  phone.mount('App');
  await shown(phone, () => time, 'the first card');
  await busyUntilQuiet(phone);
  return time;
}

async function main(): Promise<void> {
  for (const measure of [tripTime, cardsTime]) {
    const times: number[] = [];
    // A phone has the app as byte code: here the first round compiles it.
    for (let round = 0; round < ROUNDS; round++) times.push(await measure());
    console.log(times.slice(1).join(' '));
  }
  process.exit();
}

main().catch((error) => {
  console.error(error.message);
  process.exit(1);
});
