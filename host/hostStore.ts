import type { HostStoreState } from '../src/platform/hostGlobals';
import { experiments } from './address';
import { hostState } from './hostState';

/** The host's own store, as far as the Trips app reads it. */
export const hostStore = {
  getState(): HostStoreState {
    const { user, sessionToken } = hostState();
    return {
      globalSettingsReducer: {
        sessionToken,
        personGuid: user?.PersonGuid,
        selectedCurrency: globalThis.appSettings.selectedCurrency,
        kestrovaWalletEnabled: experiments.kestrovaWallet === 'on',
        homeScreenUpdate: experiments.homeScreenUpdate,
      },
      homeScreenReducer: {
        notifications: { data: user ? [{ markAsRead: 'false' }, { markAsRead: 'true' }] : [] },
      },
    };
  },
};
