import isPlainObject from 'lodash/isPlainObject';
import isUndefined from 'lodash/isUndefined';
import omitBy from 'lodash/omitBy';
import { useSyncExternalStore } from 'react';
import type { Reducer, UnknownAction } from 'redux';
import { createListeners } from './records/listeners';
import { textHash } from './text/textHash';

/**
 * Clears personal data when a member signs out or another one signs in. Each app reports who is signed in
 * (`setSignedInPerson`). A store names its personal fields with `resetOnPersonLeft`. Everything else listens to
 * `onPersonLeft`.
 */

/** The signed-in member, as far as needed to recognise them. A service may leave out any of the fields. */
export type Person = { PersonId?: unknown; Email?: unknown; Pguid?: unknown };

/**
 * Owner of data stored on this device, as hashes. `session` is the hash of the session token. Data without any of them
 * belongs to a guest.
 */
export type Owner = { session?: string; id?: string; email?: string; guid?: string };

const hashOf = (name: unknown) => {
  const text = String(name ?? '')
    .trim()
    .toLowerCase();
  return text ? textHash(text).toString(36) : undefined;
};
const isGuest = ({ session, id, email, guid }: Owner) => !session && !id && !email && !guid;

const toOwner = (person: Person | null): Owner => ({
  id: hashOf(person?.PersonId),
  email: hashOf(person?.Email),
  // Some hosts write extra characters around the GUID.
  guid: hashOf(String(person?.Pguid ?? '').replace(/[^a-z\d-]/gi, '')),
});

/**
 * Returns the first identifier that both owners have, which decides whether they are the same. The id comes first,
 * since a member may change their e-mail address. The GUID comes last, since it may be left on the device by another
 * member.
 */
const sharedIdentifier = (one: Owner, other: Owner) =>
  (['id', 'email', 'guid'] as const).find((name) => one[name] && other[name]);

function isAnother(one: Owner, other: Owner): boolean {
  const identifier = sharedIdentifier(one, other);
  return identifier !== undefined && one[identifier] !== other[identifier];
}

export const isAnotherPerson = (before: Person | null, after: Person): boolean =>
  isAnother(toOwner(before), toOwner(after));

/**
 * Compares two owners by a common identifier, or by their session if they have none. With identifiers the session must
 * not count, since it may still be that of the previous member.
 */
const isSamePerson = (one: Owner, other: Owner): boolean =>
  sharedIdentifier(one, other)
    ? !isAnother(one, other)
    : one.session !== undefined && one.session === other.session;

let currentPerson: Person | null = null;
let session: string | undefined;
let signOuts = 0;

/** Owner of the data that was restored because the session matched, before any app has reported who is signed in. */
let restoredOwner: Owner | null = null;

/**
 * Remembers the owner of data that was restored before any app reported who is signed in. Does nothing once a member
 * has been reported, since that may be someone else.
 */
export function rememberRestoredOwner(owner: Owner): void {
  if (!currentPerson) restoredOwner = owner;
}

/** Stores the session found on the device. It is known before any app reports whose it is. */
export function recordSession(token: string | null): void {
  session = hashOf(token);
}

/** Returns the current owner, to be stored with data that is kept for the next start of the app. */
export function currentOwner(): Owner {
  const isRestored = !currentPerson && session !== undefined && restoredOwner?.session === session;
  return omitBy({ ...(isRestored ? restoredOwner : toOwner(currentPerson)), session }, isUndefined);
}

/** True if stored data belongs to the current member. Data of a guest stays available after signing in. */
export const isOwn = (owner: Owner | null | undefined): boolean =>
  !owner || isGuest(owner) || isSamePerson(owner, currentOwner());

/** All members since the start of the app, each with all identifiers seen so far. */
const knownOwners: Owner[] = [];

/**
 * Returns a key for the signed-in member that stays the same, whichever identifiers are known at the moment. Empty for
 * a guest. Valid only while the app is running.
 */
export function currentPersonKey(): string {
  const owner = currentOwner();
  if (!currentPerson || isGuest(owner)) return '';
  const found = knownOwners.findIndex((one) => isSamePerson(one, owner));
  const at = found < 0 ? knownOwners.length : found;
  knownOwners[at] = { ...knownOwners[at], ...owner };
  return String(at + 1);
}

/** The member who has left: their `currentPersonKey`, and whether they are signed in again. */
type Left = { name: string; isBack: () => boolean };

const leaving = createListeners<[present: Person | null, left: Left]>();
const coming = createListeners<[]>();
const doubting = createListeners<[]>();

/** Reports who is signed in. Call it at each sign-in and, with null, at each sign-out. */
export function setSignedInPerson(person: Person | null): void {
  const before = currentPerson ? toOwner(currentPerson) : restoredOwner;
  // Null is also reported at the start of the app, before the session has been checked. So a member has left only if
  // one was signed in.
  const hasLeft = person ? before !== null && isAnother(before, toOwner(person)) : currentPerson !== null;
  const hasCome = person !== null && (currentPerson === null || hasLeft);
  const left: Left = { name: currentPersonKey(), isBack: rememberPerson() };
  if (person) restoredOwner = null;
  currentPerson = person && { ...(hasLeft ? null : currentPerson), ...person };
  // The recorded session may be outdated. The current one is unknown until it is read from the device again.
  if (hasCome || hasLeft) session = undefined;
  if (hasLeft) {
    signOuts++;
    leaving.raise(currentPerson, left);
  }
  if (hasCome) coming.raise();
  if (!person && restoredOwner) doubting.raise();
}

/** Calls the function whenever a member has signed in, in any app. Returns the function that removes the listener. */
export const onPersonSignedIn = coming.add;

/**
 * Calls the function whenever a member has left, with the member who is signed in now, if any. Returns the function
 * that removes the listener.
 */
export const onPersonLeft = leaving.add;

/**
 * Calls the function when the app is told that no member is signed in although it has already restored a member's data.
 */
export const onRestoredMemberMissing = doubting.add;

/**
 * Remembers the current member. The returned function is true while they are signed in, and again after they return,
 * for example when only their session had ended.
 */
export function rememberPerson(): () => boolean {
  const name = currentPersonKey();
  const before = signOuts;
  return () => signOuts === before || (name !== '' && currentPersonKey() === name);
}

/**
 * Returns the number of times that a member has left. If it has changed, a response or an open form from before belongs
 * to the previous member.
 */
export const countSignOuts = (): number => signOuts;

/** Like `countSignOuts`, for components. As the `key` of a page, the number resets it when a member leaves. */
export const useSignOutCount = (): number => useSyncExternalStore(onPersonLeft, countSignOuts);

export const PERSON_LEFT = 'PERSON_LEFT';
export const personLeft = (): UnknownAction => ({ type: PERSON_LEFT });

/**
 * What a store's personal fields are reset to: a value, a function of the current value, or the same for nested fields.
 */
export type Personal<State> = {
  readonly [Key in keyof State]?: State[Key] | ((before: State[Key]) => State[Key]) | Personal<State[Key]>;
};

function resetPersonalFields<State>(state: State, personal: Personal<State>): State {
  const changed = Object.entries(personal).map(([key, value]) => {
    const before = state[key as keyof State];
    if (typeof value === 'function') return [key, value(before)];
    return [
      key,
      isPlainObject(value) && isPlainObject(before) ? resetPersonalFields(before, value as object) : value,
    ];
  });
  return { ...state, ...Object.fromEntries(changed) };
}

// The argument types do not matter, since the wrapped reducer keeps those of the original.
type AnyReducer = (state: never, action: never) => object | null;

/**
 * Wraps a reducer so that it resets its personal fields when a member has left, or its whole state if none are named.
 */
export function resetOnPersonLeft<Given extends AnyReducer>(
  originalReducer: Given,
  personal?: Personal<NonNullable<ReturnType<Given>>>,
): Given {
  const reduce = originalReducer as unknown as Reducer<object>;
  const reducer: Reducer<object> = (state, action) => {
    if (action.type !== PERSON_LEFT || !state) return reduce(state, action);
    return personal ? resetPersonalFields(state, personal) : reduce(undefined, action);
  };
  return reducer as unknown as Given;
}
