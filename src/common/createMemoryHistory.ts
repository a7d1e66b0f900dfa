import { createListeners } from './listeners';

export type HistoryLocation = { readonly pathname: string; readonly search: string; readonly hash: string };
export type HistoryTarget =
  string | { pathname?: string | null; search?: string | null; hash?: string | null };
export type MemoryHistory = {
  readonly location: HistoryLocation;
  push(target: HistoryTarget): void;
  replace(target: HistoryTarget): void;
  goBack(): void;
  /** Takes earlier entries out, so that no step back leads there. The current one stays. */
  forget(isLeftBehind: (location: HistoryLocation) => boolean): void;
  /** Calls the listener with the new location after each change; returns the function that removes it. */
  listen(listener: (location: HistoryLocation) => void): () => void;
};

const withMark = (mark: '?' | '#', text?: string | null) =>
  !text || text.startsWith(mark) ? text || '' : mark + text;

/** A web view's location holds the whole address of its page in place of a query. */
const isWholeAddress = (text?: string | null): text is string => /^\w+:\/\//.test(text ?? '');

function splitPath(path: string): Exclude<HistoryTarget, string> {
  const [, pathname, search, hash] = /^([^?#]*)([^#]*)(.*)$/s.exec(path)!;
  return { pathname, search, hash };
}

/** The app's address bar: a list of locations, of which one is current. It starts at "/". */
export function createMemoryHistory(): MemoryHistory {
  const listeners = createListeners<[location: HistoryLocation]>();
  let entries: HistoryLocation[] = [{ pathname: '/', search: '', hash: '' }];
  const current = () => entries.at(-1)!;

  function resolve(target: HistoryTarget): HistoryLocation {
    const { pathname, search, hash } = typeof target === 'string' ? splitPath(target) : target;
    return {
      pathname: pathname || current().pathname,
      search: isWholeAddress(search) ? search : withMark('?', search),
      hash: withMark('#', hash),
    };
  }

  function change(next: HistoryLocation[]): void {
    entries = next;
    listeners.raise(current());
  }

  return {
    get location() {
      return current();
    },
    push: (target) => change([...entries, resolve(target)]),
    replace: (target) => change([...entries.slice(0, -1), resolve(target)]),
    // The first entry stays, and its listeners hear of the step all the same.
    goBack: () => change(entries.length > 1 ? entries.slice(0, -1) : entries),
    forget(isLeftBehind): void {
      entries = [...entries.slice(0, -1).filter((entry) => !isLeftBehind(entry)), current()];
    },
    listen: listeners.add,
  };
}

/**
 * A history of its own for one sub-app, which a host may exchange for another. `default` stays the first one
 * whatever is set later.
 */
export function createHistoryFacade() {
  const first = createMemoryHistory();
  let history = first;
  return {
    default: first,
    getHistory: () => history,
    setHistory(next: MemoryHistory): void {
      history = next;
    },
    pushHistory: (target: HistoryTarget) => history.push(target),
    /** Marks the current location, so that the next step back closes an overlay and not the page. */
    addHistoryHashEntry(suffix: string): void {
      const { search, hash } = history.location;
      history.push({ search, hash: hash + suffix });
    },
  };
}
