import type { Personal } from '../../../common/person';
import type { TripsState } from '../../domain/state/tripsState';
import { personalBoardingPass } from '../../services/boardingPass/boardingPassReducer';

/**
 * Values to which slices reset their personal fields when a traveller leaves. Other fields of these slices are kept.
 * Slices that are not listed here are reset completely. The signed-in user is updated separately.
 */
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
  // The loaders are kept, so that the next traveller waits for the response: two purchases must never run at the same
  // time.
  PurchaseReducer: { purchaseResult: undefined, purchaseError: undefined, refusals: [] },
  LoungeAccessReducer: { selectedLoungeAccess: [], purchaseError: undefined, purchaseResult: undefined },
  BoardingPassReducer: personalBoardingPass,
  UserReducer: { loyalty: undefined, userLoader: false },
};
