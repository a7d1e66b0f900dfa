import { stackMap } from '../../../kit/redirection/vocabulary';
import { dispatchTrips } from '../../domain/state/tripsState';
import { resetStore } from '../global/globalActions';
import { goToHostScreen } from '../routing/hostScreens';
import { isMainApp } from './isMainApp';
import { navigationRef } from './navigationRef';
import { StateMap } from './stateMap';

export function openSignIn(): void {
  if (isMainApp()) {
    goToHostScreen(stackMap.SIGN_IN_STACK);
    return;
  }
  dispatchTrips(resetStore());
  if (navigationRef.isReady()) navigationRef.navigate(StateMap.UNAUTH);
}
