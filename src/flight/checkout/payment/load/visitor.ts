import { readCookie } from '../../../../common/deviceCookies';
import { addAttribute, quietly } from '../../../analytics/logEvent';
import { saveInSessionStorage } from '../../../config/airStorage';
import { updateProfileSettings } from '../../../config/helpers/portalRules';
import type { FlightThunk } from '../../../store';
import { selectUser } from '../../../store/session';
import { updateLoyaltyPoints } from '../../price/points/pointsEarned';
import type { PaymentResponse } from '../paymentAnswer';

/** Reads the signed-in user's points anew; the checkout goes on without them. */
export const updateUserDetails = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  if (!((selectUser(getState())?.PersonId ?? -1) > -1)) return;
  try {
    updateProfileSettings();
    void saveInSessionStorage('pagerefereshed', false);
    globalThis.sessionToken = (await readCookie('X-SessionToken')) ?? undefined;
    if (globalThis.sessionToken) await dispatch(updateLoyaltyPoints());
  } catch {
    // The points known before stay.
  }
};

export const trackingEvent = ({ Airlines, ContractDetail }: PaymentResponse): void =>
  quietly(() => {
    addAttribute('airline', Airlines);
    const trips = ContractDetail!.trips.map(({ isNearByDestination, stops }) => ({
      isNearByDestination,
      stops,
    }));
    addAttribute('trip_details', trips);
  });

const STEP = 50;
const HIGHEST = 3000;

/** 120 gives "100 - 150"; an amount on the border belongs to the range below it. */
export function priceRange(amount: number): string {
  if (amount > HIGHEST) return 'More-than-3000';
  const above = amount % STEP === 0 ? amount : (Math.floor(amount / STEP) + 1) * STEP;
  return `${above - STEP} - ${above}`;
}
