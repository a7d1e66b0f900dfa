import { changeHost } from './hostState';

type Target = Parameters<NonNullable<typeof globalThis.openAgentApp>>;

export function openTrips(isShown: boolean, page: Target[1] = 'trips', target?: Target[2]): void {
  if (!isShown) {
    changeHost({ tab: 'home' });
    return;
  }
  changeHost({ isFlightOpen: false, tab: 'trips' });
  globalThis.navigateToSelfServe?.(typeof page === 'string' ? page : page.screen, target);
}
