import isEqual from 'lodash/isEqual';
import { notePerson } from '../../../common/person';
import { onNativeEvent } from '../../../platform/nativeEvents';

/** How the phone's wallets answer. */
const wallets = {
  venmo: { module: 'VenmoModule', success: 'venmoSuccess', failure: 'venmoError' },
  applepay: { module: 'ApplePayModule', success: 'applePayResponse', failure: 'applePayError' },
} as const;
type Wallet = keyof typeof wallets;

type Asking = { succeed: (result: unknown) => void; fail: (reason: unknown) => void };
type Waiting = Asking & { isHere: () => boolean };
type Line = { waiting: Waiting[]; last: { value: unknown; at: number } | null; stops: (() => void)[] };

const lines: Partial<Record<Wallet, Line>> = {};

/** A phone may tell an answer twice. */
const REPEAT_MS = 5000;

function answerFirst(line: Line, kind: keyof Asking, value: unknown): void {
  const { last } = line;
  if (!value || (last && Date.now() - last.at < REPEAT_MS && isEqual(last.value, value))) return;
  line.last = { value, at: Date.now() };
  const first = line.waiting.shift();
  if (!line.waiting.length) for (const stop of line.stops.splice(0)) stop();
  first?.[kind](value);
}

/**
 * Hears what becomes of a wallet that is about to open, wherever the traveller goes meanwhile. A wallet does not name what
 * it answers: its answers come in the order in which it was opened. Whoever opens it again has come back from it, and was
 * not always told of that.
 */
export function hearWallet(wallet: Wallet, asking: Asking): void {
  // Elsewhere nobody tells.
  if (!globalThis.isHomeReactNative) return;
  const line = (lines[wallet] ??= { waiting: [], last: null, stops: [] });
  line.waiting = line.waiting.filter(({ isHere }) => !isHere());
  if (!line.stops.length) {
    const { module, success, failure } = wallets[wallet];
    line.stops = [
      onNativeEvent(module, success, (result) => answerFirst(line, 'succeed', result)),
      onNativeEvent(module, failure, (reason) => answerFirst(line, 'fail', reason)),
    ];
  }
  line.last = null;
  line.waiting.push({ ...asking, isHere: notePerson() });
}
