import isEqual from 'lodash/isEqual';
import { rememberPerson } from '../../../common/person';
import { onNativeEvent } from '../../../platform/nativeEvents';

const wallets = {
  venmo: { module: 'VenmoModule', success: 'venmoSuccess', failure: 'venmoError' },
  applepay: { module: 'ApplePayModule', success: 'applePayResponse', failure: 'applePayError' },
} as const;
type Wallet = keyof typeof wallets;

type Asking = { succeed: (result: unknown) => void; fail: (reason: unknown) => void };
type Waiting = Asking & { isSameTraveller: () => boolean };
type Line = {
  waiting: Waiting[];
  last: { value: unknown; at: number } | null;
  /** Every approval is unique, so an equal one that arrives later is a repetition and must be ignored. */
  lastApproval?: unknown;
  stops: (() => void)[];
};

const lines: Partial<Record<Wallet, Line>> = {};

/** Time in which an equal response is ignored, in ms. A phone may emit each response twice. */
const REPEAT_MS = 5000;

function deliverAnswer(line: Line, kind: keyof Asking, value: unknown): void {
  const { last } = line;
  if (!value || (last && Date.now() - last.at < REPEAT_MS && isEqual(last.value, value))) return;
  if (kind === 'succeed' && !(value as { error?: unknown }).error) {
    if (isEqual(line.lastApproval, value)) return;
    line.lastApproval = value;
  }
  line.last = { value, at: Date.now() };
  // Several requests wait if the wallet was reopened before it responded. A failure may belong to the first one. An
  // approval is for the price shown last, if the first traveller is still signed in.
  const isForLast = kind === 'succeed' && line.waiting[0]?.isSameTraveller();
  const asked = isForLast ? line.waiting.splice(0).pop() : line.waiting.shift();
  if (!line.waiting.length) for (const stop of line.stops.splice(0)) stop();
  asked?.[kind](value);
}

/**
 * Registers callbacks for a wallet that is about to open, wherever the traveller is when it responds. Responses do not
 * name their request, so requests wait in a queue.
 */
export function listenToWallet(wallet: Wallet, asking: Asking): void {
  // Wallet events only arrive when the app runs inside the native home screen.
  if (!globalThis.isHomeReactNative) return;
  const line = (lines[wallet] ??= { waiting: [], last: null, stops: [] });
  if (!line.waiting.length) {
    const { module, success, failure } = wallets[wallet];
    line.stops = [
      onNativeEvent(module, success, (result) => deliverAnswer(line, 'succeed', result)),
      onNativeEvent(module, failure, (reason) => deliverAnswer(line, 'fail', reason)),
    ];
  }
  line.last = null;
  line.waiting.push({ ...asking, isSameTraveller: rememberPerson() });
}
