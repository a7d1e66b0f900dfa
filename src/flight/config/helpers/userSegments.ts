import { logFailure } from '../../../common/safeLog';
import { readCookieNow, refreshCookies } from '../../../common/storage/deviceCookies';
import { service } from '../appServices';
import { PROPENSITY_KEY } from '../propensityKeys';

type Amount = number | string | null | undefined;

function rangeLabeller(labels: readonly [upTo: number, label: string][], beyond: string) {
  return (amount: Amount): string => {
    if (amount === undefined || Number.isNaN(amount)) return '';
    const value = Number(amount);
    return (value >= 0 && labels.find(([upTo]) => value <= upTo)?.[1]) || beyond;
  };
}

const steps = (size: number, count: number): [number, string][] =>
  Array.from({ length: count }, (_, at) => [
    size * (at + 1),
    `${at === 0 ? 0 : size * at + 1}-${size * (at + 1)}`,
  ]);

// From the third range on, the reports start with the previous upper bound: "11-20", but "20-30".
const tens = steps(10, 10).map(([upTo, label]): [number, string] => [
  upTo,
  upTo > 20 ? `${upTo - 10}-${upTo}` : label,
]);

export const getRangeOfTen = rangeLabeller(tens, 'More-Than-100');
export const getRangeInHundred = rangeLabeller(steps(100, 20), 'More than 2000');
export const getRangeInFiveHundred = rangeLabeller(steps(500, 4), 'More than 2000');

const SCORE_COOKIES = Object.values(PROPENSITY_KEY);

async function reportScores(
  caller: string,
  cookies: readonly string[],
  report: (cookie: string, score: string) => void,
): Promise<void> {
  try {
    // Reads the device's cookies once for all scores, because this runs before every page-analytics event.
    await refreshCookies();
    for (const cookie of cookies) report(cookie, readCookieNow(cookie) ?? '0');
  } catch (error) {
    logFailure(`Exception in ${caller}:`, error);
  }
}

/** Adds the visitor's propensity scores to the page-analytics events that follow. */
export function propensityScoreSegmentsForGA4(): void {
  void reportScores('propensityScoreSegmentsForGA4', SCORE_COOKIES, (cookie, score) =>
    service('addEventScopeProp')(cookie, score),
  );
}

/** Like `propensityScoreSegmentsForGA4`, for the experiment SDK. Omits the scores that follow an e-mail sign-up. */
export function propensityScoreSegments(): void {
  const cookies = SCORE_COOKIES.filter((cookie) => !/_e(lo|or|la)100$/.test(cookie));
  void reportScores('propensityScoreSegments', cookies, (cookie, score) =>
    service('addAttribute')(
      cookie,
      cookie === PROPENSITY_KEY.CarPropensityScore ? getRangeOfTen(score) : score,
    ),
  );
}

/** Restarts the named timer. Without a name, removes all timers. */
export function setTimer(name?: string): void {
  if (name) (globalThis.timers ??= {})[name] = Date.now();
  else globalThis.timers = {};
}

/** Reports the time since the timer was started, in ms, as an attribute, and the action as an event. */
export function sendTimeEvent(timer: string, attribute: string, action?: string): void {
  const start = globalThis.timers?.[timer];
  if (start && attribute) service('addAttribute')(attribute, Date.now() - start);
  if (action) service('logEvent')({ Action: action });
}
