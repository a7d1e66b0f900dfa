import isPlainObject from 'lodash/isPlainObject';
import isUndefined from 'lodash/isUndefined';
import omitBy from 'lodash/omitBy';
import { useSyncExternalStore } from 'react';
import type { Reducer, UnknownAction } from 'redux';
import { createListeners } from './listeners';
import { textHash } from './textHash';

/**
 * What belongs to a person ends with the person: when he signs out, or somebody else signs in. Each app tells who is
 * signed in. A store names what is personal in it with `resetOnPersonLeft`; everything else listens.
 */

/** Who is signed in, as far as it tells him from others. A service may leave out any name. */
export type Person = { PersonId?: unknown; Email?: unknown; Pguid?: unknown };

/** Whose something on this device is. Hashes; `session` is the token's. None at all: a guest's. */
export type Owner = { session?: string; id?: string; email?: string; guid?: string };

const hashOf = (name: unknown) => {
  const text = String(name ?? '')
    .trim()
    .toLowerCase();
  return text ? textHash(text).toString(36) : undefined;
};
const isGuest = ({ session, id, email, guid }: Owner) => !session && !id && !email && !guid;

const namesOf = (person: Person | null): Owner => ({
  id: hashOf(person?.PersonId),
  email: hashOf(person?.Email),
  // Hosts write it with marks around it, too.
  guid: hashOf(String(person?.Pguid ?? '').replace(/[^a-z\d-]/gi, '')),
});

/**
 * The first name that both have decides: he may have another address by now. The last one counts only where nothing else is
 * told, as it may have been left on the device by somebody else.
 */
const nameOfBoth = (one: Owner, other: Owner) =>
  (['id', 'email', 'guid'] as const).find((name) => one[name] && other[name]);

function isAnother(one: Owner, other: Owner): boolean {
  const told = nameOfBoth(one, other);
  return told !== undefined && one[told] !== other[told];
}

export const isAnotherPerson = (before: Person | null, after: Person): boolean =>
  isAnother(namesOf(before), namesOf(after));

/** Before there are names, the session says it. It may still be the former person's when somebody else is told to be there. */
const isSamePerson = (one: Owner, other: Owner): boolean =>
  nameOfBoth(one, other)
    ? !isAnother(one, other)
    : one.session !== undefined && one.session === other.session;

let present: Person | null = null;
let session: string | undefined;
let departures = 0;

/** Whose things were brought back because the session is his, before anybody has told who is there. */
let recognised: Owner | null = null;

/** Whoever is told to be there now may be somebody else, for whom they are not. */
export function recognise(owner: Owner): void {
  if (!present) recognised = owner;
}

/** The session that the device holds: it is known before anybody has told whose it is. */
export function noteSession(token: string | null): void {
  session = hashOf(token);
}

/** Written beside what the device keeps for a later start of the app. */
export function presentOwner(): Owner {
  const isRecognised = !present && session !== undefined && recognised?.session === session;
  return omitBy({ ...(isRecognised ? recognised : namesOf(present)), session }, isUndefined);
}

/** Whether it belongs to whoever is there. A guest's things stay with whoever signs in. */
export const isOwn = (owner: Owner | null | undefined): boolean =>
  !owner || isGuest(owner) || isSamePerson(owner, presentOwner());

/** Everybody who was there since the app was started, with all his names so far. */
const known: Owner[] = [];

/** One name for whoever is signed in, whichever of his names is told at the moment. It lasts as long as the app runs. */
export function presentName(): string {
  const owner = presentOwner();
  if (!present || isGuest(owner)) return '';
  const found = known.findIndex((one) => isSamePerson(one, owner));
  const at = found < 0 ? known.length : found;
  known[at] = { ...known[at], ...owner };
  return String(at + 1);
}

/** Who has left: the name that he had here, and whether he is back. */
type Left = { name: string; isBack: () => boolean };

const leaving = createListeners<[present: Person | null, left: Left]>();
const coming = createListeners<[]>();
const doubting = createListeners<[]>();

/** Call it at each sign-in and sign-out; nobody is signed in when there is no record. */
export function tellWhoIsSignedIn(person: Person | null): void {
  const before = present ? namesOf(present) : recognised;
  // That nobody is there is told at a start, too, before the session has been looked for.
  const hasLeft = person ? before !== null && isAnother(before, namesOf(person)) : present !== null;
  const hasCome = person !== null && (present === null || hasLeft);
  const left: Left = { name: presentName(), isBack: notePerson() };
  if (person) recognised = null;
  present = person && { ...(hasLeft ? null : present), ...person };
  // Another session than the one that was noted, until the device has been asked for it.
  if (hasCome || hasLeft) session = undefined;
  if (hasLeft) {
    departures++;
    leaving.raise(present, left);
  }
  if (hasCome) coming.raise();
  if (!person && recognised) doubting.raise();
}

/** Calls the function whenever somebody has signed in, in whichever app; gives the function that ends it. */
export const onPersonCame = coming.add;

/** Calls the function whenever somebody has left, with whoever is there now; gives the function that ends it. */
export const onPersonLeft = leaving.add;

/** Calls the function when the app is told that nobody is signed in, after it has brought back a member's things. */
export const onPersonDoubted = doubting.add;

/** Notes who is there. The function tells whether he still is, or is there again: his session may just have ended. */
export function notePerson(): () => boolean {
  const name = presentName();
  const before = departures;
  return () => departures === before || (name !== '' && presentName() === name);
}

/** Another number once somebody has left: an answer, or an open form, of before is his. */
export const countDepartures = (): number => departures;

/** The same for what is on the screen. As its key, the number makes a page begin anew. */
export const useDepartures = (): number => useSyncExternalStore(onPersonLeft, countDepartures);

/** Sent to a store when somebody has left. */
export const PERSON_LEFT = 'PERSON_LEFT';
export const personLeft = (): UnknownAction => ({ type: PERSON_LEFT });

/** What stands there for the next person: a value, one made from the present value, or the same for its fields. */
export type Personal<State> = {
  readonly [Key in keyof State]?: State[Key] | ((before: State[Key]) => State[Key]) | Personal<State[Key]>;
};

function layOver<State>(state: State, personal: Personal<State>): State {
  const changed = Object.entries(personal).map(([key, value]) => {
    const before = state[key as keyof State];
    if (typeof value === 'function') return [key, value(before)];
    return [key, isPlainObject(value) && isPlainObject(before) ? layOver(before, value as object) : value];
  });
  return { ...state, ...Object.fromEntries(changed) };
}

// Its arguments do not matter here: the reducer that is given comes back with the same ones.
type AnyReducer = (state: never, action: never) => object | null;

/** A reducer that gives up what is personal when somebody has left: the named fields, or else its whole state. */
export function resetOnPersonLeft<Given extends AnyReducer>(
  given: Given,
  personal?: Personal<NonNullable<ReturnType<Given>>>,
): Given {
  const reduce = given as unknown as Reducer<object>;
  const reducer: Reducer<object> = (state, action) => {
    if (action.type !== PERSON_LEFT || !state) return reduce(state, action);
    return personal ? layOver(state, personal) : reduce(undefined, action);
  };
  return reducer as unknown as Given;
}
