import { presentName } from '../../../common/person';
import { logFailure } from '../../../common/safeLog';
import { textHash } from '../../../common/textHash';
import { mayStillRun } from '../../../common/unansweredPurchase';
import { getDataFromLocalStorage, saveInLocalStorage } from '../../config/airStorage';

/** The bookings that may still run, for the next start of the app. It names flights, and neither a person nor a card. */
const KEY = 'sentBookings';

export type KeptBooking = {
  locatorkey?: string | null;
  cid?: number | string | null;
  flights: string;
  sentAt: number;
};
type Kept = KeptBooking & { owner: number };
type AllKept = Record<string, Kept>;

/** Whoever books without signing in has no name. */
const owner = () => textHash(presentName());

async function readAll(): Promise<AllKept> {
  const stored = await getDataFromLocalStorage<AllKept>(KEY).catch(() => null);
  return Object.fromEntries(Object.entries(stored ?? {}).filter(([, kept]) => mayStillRun(kept.sentAt)));
}

let lastChange: Promise<void> = Promise.resolve();

/** One change after the other, since each is made to what the one before it left. */
function change(edit: (kept: AllKept) => AllKept | null): void {
  lastChange = lastChange
    .then(async () => {
      const kept = edit(await readAll());
      if (kept) await saveInLocalStorage(KEY, kept);
    })
    .catch((error) => logFailure('The device did not keep the booking', error));
}

/** Keeps a booking until it is called without one. */
export function keepBooking(contract: string, booking: KeptBooking | null): void {
  change(({ [contract]: before, ...others }) => {
    if (Boolean(before) === Boolean(booking)) return null;
    return booking ? { ...others, [contract]: { ...booking, owner: owner() } } : others;
  });
}

export const forgetKeptBookings = (): void => change(() => ({}));

/** What is kept for whoever is there now, by contract. */
export async function readKeptBookings(): Promise<[contract: string, booking: KeptBooking][]> {
  await lastChange;
  const isOwn = ([, kept]: [string, Kept]) => kept.owner === textHash('') || kept.owner === owner();
  return Object.entries(await readAll())
    .filter(isOwn)
    .map(([contract, { owner: _owner, ...booking }]) => [contract, booking]);
}
