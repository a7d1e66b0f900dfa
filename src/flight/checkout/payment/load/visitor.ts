import { readCookie } from '../../../../common/storage/deviceCookies';
import { addAttribute, quietly } from '../../../analytics/logEvent';
import { saveInSessionStorage } from '../../../config/airStorage';
import { updateProfileSettings } from '../../../config/helpers/portalRules';
import type { FlightThunk } from '../../../store';
import { selectUser } from '../../../store/session';
import { updateLoyaltyPoints } from '../../price/points/pointsEarned';
import type { PaymentResponse } from '../paymentResponse';

/** Reloads the points of the signed-in user. The checkout continues if that fails. */
export const updateUserDetails = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  if (!((selectUser(getState())?.PersonId ?? -1) > -1)) return;
  try {
    updateProfileSettings();
    void saveInSessionStorage('pagerefereshed', false);
    globalThis.sessionToken = (await readCookie('X-SessionToken')) ?? undefined;
    if (globalThis.sessionToken) await dispatch(updateLoyaltyPoints());
  } catch {
    // Keeps the last known points.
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

/**
 * Returns the price range of an amount, such as "100 - 150" for 120. An amount on the boundary belongs to the lower
 * range.
 */
export function priceRange(amount: number): string {
  if (amount > HIGHEST) return 'More-than-3000';
  const above = amount % STEP === 0 ? amount : (Math.floor(amount / STEP) + 1) * STEP;
  return `${above - STEP} - ${above}`;
}
