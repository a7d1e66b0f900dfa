import { createListeners } from '../records/listeners';

export type HistoryLocation = { readonly pathname: string; readonly search: string; readonly hash: string };
export type HistoryTarget =
  string | { pathname?: string | null; search?: string | null; hash?: string | null };
export type MemoryHistory = {
  readonly location: HistoryLocation;
  push(target: HistoryTarget): void;
  replace(target: HistoryTarget): void;
  goBack(): void;
  /** Removes earlier entries, so that going back skips them. The current one stays. */
  removeEntries(shouldForget: (location: HistoryLocation) => boolean): void;
  listen(listener: (location: HistoryLocation) => void): () => void;
};

const withMark = (mark: '?' | '#', text?: string | null) =>
  !text || text.startsWith(mark) ? text || '' : mark + text;

/** True for a complete URL. The location of a web view contains one instead of a query. */
const isWholeAddress = (text?: string | null): text is string => /^\w+:\/\//.test(text ?? '');

function splitPath(path: string): Exclude<HistoryTarget, string> {
  const [, pathname, search, hash] = /^([^?#]*)([^#]*)(.*)$/s.exec(path)!;
  return { pathname, search, hash };
}

/** Creates a history for the app's locations, which takes the place of a browser's address bar. It starts at "/". */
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
    // The first entry cannot be removed, but the listeners are still notified.
    goBack: () => change(entries.length > 1 ? entries.slice(0, -1) : entries),
    removeEntries(shouldForget): void {
      entries = [...entries.slice(0, -1).filter((entry) => !shouldForget(entry)), current()];
    },
    listen: listeners.add,
  };
}

/**
 * Creates the history of a sub-app. A host may replace it with `setHistory`, but `default` always remains the first
 * one.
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
    /** Adds an entry for an overlay on the current page, so that going back closes the overlay and not the page. */
    addHistoryHashEntry(suffix: string): void {
      const { search, hash } = history.location;
      history.push({ search, hash: hash + suffix });
    },
  };
}
