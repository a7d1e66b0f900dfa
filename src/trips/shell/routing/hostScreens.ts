import { stackMap } from '../../../kit/redirection/vocabulary';

/** Maps tabs of the host to the host's screens. The Trips app shows these tabs, but not their content. */
export const appTabSwitchMap: Readonly<Record<string, string | undefined>> = {
  [stackMap.SEARCH_STACK]: 'homeScreen',
  [stackMap.BOOK_NOW_STACK]: 'homeScreen',
  [stackMap.REWARDS_STACK]: 'rewards',
  [stackMap.DEALS_STACK]: 'deals',
  [stackMap.KESTROVA_WALLET_STACK]: 'kestrovaWallet',
  [stackMap.SIGN_IN_STACK]: 'signin',
  [stackMap.NOTIFICATION_STACK]: 'notification',
  [stackMap.PROFILE_STACK]: 'profileTab',
};

export function goToHostScreen(stack: string): void {
  const screen = appTabSwitchMap[stack];
  if (screen) globalThis.navigateToScreen?.(screen);
}
