type VisitorPlace = { country?: string; state?: string };

declare global {
  /** The consent service's script calls it with where the visitor is. */
  var jsonFeed: ((place: VisitorPlace) => void) | undefined;
}

const settings = () => globalThis.torvikSetting?.ApplicationSettings;

/** Asks a web page's consent service for the visitor's state. There is no page on the phone, and so no answer. */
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

/** Whether the visitor is to be offered that their data is not sold, as the law of California wants it. */
export async function showCCPA(): Promise<boolean> {
  if (!(await isCCPAEnabled())) return false;
  return new Promise((resolve) => {
    getState(
      (state) => resolve(state === 'CA'),
      () => resolve(false),
    );
  });
}
