import isEqual from 'lodash/isEqual';
import { rememberPerson } from '../../../common/person';
import { onNativeEvent } from '../../../platform/nativeEvents';

const wallets = {
  venmo: { module: 'VenmoModule', success: 'venmoSuccess', failure: 'venmoError' },
  applepay: { module: 'ApplePayModule', success: 'applePayResponse', failure: 'applePayError' },
} as const;
type Wallet = keyof typeof wallets;

type WalletCallbacks = { succeed: (result: unknown) => void; fail: (reason: unknown) => void };
type PendingRequest = WalletCallbacks & { isSameTraveller: () => boolean };
type WalletQueue = {
  waiting: PendingRequest[];
  last: { value: unknown; at: number } | null;
  /** Every approval is unique, so an equal one that arrives later is a repetition and must be ignored. */
  lastApproval?: unknown;
  stops: (() => void)[];
};

const queues: Partial<Record<Wallet, WalletQueue>> = {};

/** Time in which an equal response is ignored, in ms. A phone may emit each response twice. */
const REPEAT_MS = 5000;

function deliverAnswer(queue: WalletQueue, kind: keyof WalletCallbacks, value: unknown): void {
  const { last } = queue;
  // Only approvals need a value: a phone may report a closed wallet without a reason.
  if (kind === 'succeed' && !value) return;
  if (last && Date.now() - last.at < REPEAT_MS && isEqual(last.value, value)) return;
  if (kind === 'succeed' && !(value as { error?: unknown }).error) {
    if (isEqual(queue.lastApproval, value)) return;
    queue.lastApproval = value;
  }
  queue.last = { value, at: Date.now() };
  // Several requests wait if the wallet was reopened before it responded. A failure may belong to the first request. An
  // approval is for the price shown last, so it goes to the last request and the others are dropped, unless another
  // traveller has signed in since.
  const isForLast = kind === 'succeed' && queue.waiting[0]?.isSameTraveller();
  const request = isForLast ? queue.waiting.splice(0).pop() : queue.waiting.shift();
  if (!queue.waiting.length) for (const stop of queue.stops.splice(0)) stop();
  request?.[kind](value || null);
}

/**
 * Registers callbacks for a wallet that is about to open. They are called wherever the traveller is by then. Responses
 * do not name their request, so requests wait in a queue.
 */
export function listenToWallet(wallet: Wallet, callbacks: WalletCallbacks): void {
  // Wallet events only arrive when the app runs inside the native home screen.
  if (!globalThis.isHomeReactNative) return;
  const queue = (queues[wallet] ??= { waiting: [], last: null, stops: [] });
  if (!queue.waiting.length) {
    const { module, success, failure } = wallets[wallet];
    queue.stops = [
      onNativeEvent(module, success, (result) => deliverAnswer(queue, 'succeed', result)),
      onNativeEvent(module, failure, (reason) => deliverAnswer(queue, 'fail', reason)),
    ];
  }
  queue.last = null;
  queue.waiting.push({ ...callbacks, isSameTraveller: rememberPerson() });
}
