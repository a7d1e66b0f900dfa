import { changeHost } from './hostState';

type Target = Parameters<NonNullable<typeof globalThis.openAgentApp>>;

/** Brings the Trips app to the front, and there what was asked for. */
export function openTrips(isShown: boolean, page: Target[1] = 'trips', target?: Target[2]): void {
  if (!isShown) {
    changeHost({ tab: 'home' });
    return;
  }
  changeHost({ isFlightOpen: false, tab: 'trips' });
  globalThis.navigateToSelfServe?.(typeof page === 'string' ? page : page.screen, target);
}
