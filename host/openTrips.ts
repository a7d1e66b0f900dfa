import { changeHost, hostState } from './hostState';

type Target = Parameters<NonNullable<typeof globalThis.openAgentApp>>;

const isInFront = () => hostState().tab === 'trips' && !hostState().isFlightOpen;

/** Brings the Trips app to the front, and there what was asked for, once the app can be told. */
export function openTrips(isShown: boolean, page?: Target[1], target?: Target[2]): void {
  if (!isShown) {
    changeHost({ tab: 'home' });
    return;
  }
  // That of an earlier visit would lead nowhere.
  if (!isInFront()) globalThis.navigateToSelfServe = undefined;
  changeHost({ isFlightOpen: false, tab: 'trips' });
  const screen = typeof page === 'string' ? page : page?.screen;
  const tell = () => {
    if (globalThis.navigateToSelfServe) globalThis.navigateToSelfServe(screen, target);
    else if (isInFront()) setTimeout(tell, 50);
  };
  if (screen) tell();
}
