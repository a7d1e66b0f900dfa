import isPlainObject from 'lodash/isPlainObject';
import { useSyncExternalStore } from 'react';
import type { Reducer, UnknownAction } from 'redux';
import { createListeners } from './listeners';

/**
 * What belongs to a person ends with the person: when he signs out, or somebody else signs in. Each app tells who is
 * signed in. A store names what is personal in it with `resetOnPersonLeft`; everything else listens.
 */

/** Who is signed in, as far as it tells him from others. A service may leave out either name. */
export type Person = { PersonId?: unknown; Email?: unknown };

const names = ['PersonId', 'Email'] as const;
const asText = (name: unknown) => String(name ?? '').toLowerCase();

/** Where both have an id, it decides: he may have another address by now. */
export const isAnotherPerson = (before: Person | null, after: Person): boolean => {
  const told = names.find((name) => asText(before?.[name]) && asText(after[name]));
  return told !== undefined && asText(before?.[told]) !== asText(after[told]);
};

let present: Person | null = null;
let departures = 0;

/** Names whoever is signed in, or nobody: what the device keeps of a person bears it, and is there for him alone. */
export const presentName = (): string => asText(present?.PersonId || present?.Email);

const leaving = createListeners<[present: Person | null]>();
const coming = createListeners<[]>();

/** Call it at each sign-in and sign-out; nobody is signed in when there is no record. */
export function tellWhoIsSignedIn(person: Person | null): void {
  const hasLeft = present !== null && (!person || isAnotherPerson(present, person));
  const hasCome = person !== null && (present === null || hasLeft);
  present = person && { ...(hasLeft ? null : present), ...person };
  if (hasLeft) {
    departures++;
    leaving.raise(present);
  }
  if (hasCome) coming.raise();
}

/** Calls the function whenever somebody has signed in, in whichever app; gives the function that ends it. */
export const onPersonCame = coming.add;

/** Calls the function whenever somebody has left, with whoever is there now; gives the function that ends it. */
export const onPersonLeft = leaving.add;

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
