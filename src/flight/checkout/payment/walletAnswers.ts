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
type Line = {
  waiting: Waiting[];
  last: { value: unknown; at: number } | null;
  /** No two approvals are alike: one that is told again, however late, has been used. */
  lastApproval?: unknown;
  stops: (() => void)[];
};

const lines: Partial<Record<Wallet, Line>> = {};

/** A phone may tell an answer twice. */
const REPEAT_MS = 5000;

function passOn(line: Line, kind: keyof Asking, value: unknown): void {
  const { last } = line;
  if (!value || (last && Date.now() - last.at < REPEAT_MS && isEqual(last.value, value))) return;
  if (kind === 'succeed' && !(value as { error?: unknown }).error) {
    if (isEqual(line.lastApproval, value)) return;
    line.lastApproval = value;
  }
  line.last = { value, at: Date.now() };
  // The wallet was opened again without an answer to the first time. A failure may still be that of the first time; an
  // approval is for the sum that was shown last.
  const isForLast = kind === 'succeed' && line.waiting[0]?.isHere();
  const asked = isForLast ? line.waiting.splice(0).pop() : line.waiting.shift();
  if (!line.waiting.length) for (const stop of line.stops.splice(0)) stop();
  asked?.[kind](value);
}

/**
 * Hears what becomes of a wallet that is about to open, wherever the traveller goes meanwhile. A wallet does not name what
 * it answers.
 */
export function hearWallet(wallet: Wallet, asking: Asking): void {
  // Elsewhere nobody tells.
  if (!globalThis.isHomeReactNative) return;
  const line = (lines[wallet] ??= { waiting: [], last: null, stops: [] });
  if (!line.waiting.length) {
    const { module, success, failure } = wallets[wallet];
    line.stops = [
      onNativeEvent(module, success, (result) => passOn(line, 'succeed', result)),
      onNativeEvent(module, failure, (reason) => passOn(line, 'fail', reason)),
    ];
  }
  line.last = null;
  line.waiting.push({ ...asking, isHere: notePerson() });
}
