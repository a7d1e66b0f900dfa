import type { Personal } from '../../../common/person';
import type { TripsState } from '../../domain/state/tripsState';
import { personalBoardingPass } from '../../services/boardingPass/boardingPassReducer';

/** What a slice keeps when somebody has left; of all others nothing stays. The user's own record follows the sign-in. */
export const personalState: {
  readonly [Slice in keyof TripsState]?: Personal<NonNullable<TripsState[Slice]>>;
} = {
  GlobalReducer: {
    vqUserId: null,
    profileUserId: null,
    emailItineraryModalVisible: false,
    chatTid: undefined,
    snackbar: null,
    redirectToScreen: undefined,
    redirectAction: undefined,
    redirectPayload: undefined,
  },
  RoutingReducer: {},
  KeptChoicesReducer: {},
  // Who comes next waits until it is answered: two purchases never run side by side.
  PurchaseReducer: { purchaseResult: undefined, purchaseError: undefined, refusals: [] },
  LoungeAccessReducer: { selectedLoungeAccess: [], purchaseError: undefined, purchaseResult: undefined },
  BoardingPassReducer: personalBoardingPass,
  UserReducer: { loyalty: undefined, userLoader: false },
};
