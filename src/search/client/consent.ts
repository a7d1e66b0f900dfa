type VisitorPlace = { country?: string; state?: string };

declare global {
  /** Called by the consent service's script with the visitor's location. */
  var jsonFeed: ((place: VisitorPlace) => void) | undefined;
}

const settings = () => globalThis.torvikSetting?.ApplicationSettings;

/** Requests the visitor's state, such as "CA", from the consent service. On the phone, `onFailure` is always called. */
export function getState(callback: (state?: string) => void, onFailure?: () => void): void {
  const address = settings()?.ConsentPlaceScript;
  if (!address || typeof document === 'undefined') {
    onFailure?.();
    return;
  }
  globalThis.jsonFeed = ({ state }) => callback(state);
  const script = document.createElement('script');
  script.src = address;
  script.onerror = () => onFailure?.();
  document.head.appendChild(script);
}

export const isCCPAEnabled = async (): Promise<boolean> => Boolean(settings()?.ShowDoNotSell);

/**
 * Resolves to true if the visitor must be offered to opt out of the sale of their data, as Californian law requires.
 */
export async function showCCPA(): Promise<boolean> {
  if (!(await isCCPAEnabled())) return false;
  return new Promise((resolve) => {
    getState(
      (state) => resolve(state === 'CA'),
      () => resolve(false),
    );
  });
}
