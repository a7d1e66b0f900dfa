import type { ComponentType } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { ColorsProvider } from '../../common/ui/colors';
import { RefreshProvider, useRefreshCount } from '../../common/ui/mountedRoots';
import { startMetrics } from '../../common/ui/startMetrics';
import { findBookingColors, updatePortalStyles } from '../../home/findBooking/findBookingSkin';
import { XRWEmailItineraryScreen } from '../../home/findBooking/GuestBookingsScreen';
import { XRWGetUserDetails } from '../../home/findBooking/GuestEmailScreen';
import { XRWMyBookingsScreen } from '../../home/findBooking/MemberBookingsScreen';
import { HomeBoundary } from '../../home/HomeBoundary';
import { chooseStore } from './store';

/** Wraps a screen in the app's store and theme, so that the host can mount it as a separate root. */
function asRoot<Props extends object>(Screen: ComponentType<Props>): ComponentType<Props> {
  return function FindBookingRoot(props: Props) {
    const refreshCount = useRefreshCount();
    updatePortalStyles(globalThis.PORTAL_ID);
    return (
      <SafeAreaProvider initialMetrics={startMetrics}>
        <Provider store={chooseStore()}>
          <RefreshProvider value={refreshCount}>
            <ColorsProvider value={findBookingColors()}>
              <HomeBoundary>
                <Screen {...props} />
              </HomeBoundary>
            </ColorsProvider>
          </RefreshProvider>
        </Provider>
      </SafeAreaProvider>
    );
  };
}

export const GetUserDetails = asRoot(XRWGetUserDetails);
export const EmailItinerary = asRoot(XRWEmailItineraryScreen);
export const MyBookings = asRoot(XRWMyBookingsScreen);
