import type { HostStoreState } from '../src/platform/hostGlobals';
import { experiments } from './address';
import { hostState } from './hostState';

/** The part of the host's store that the Trips app reads. */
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
