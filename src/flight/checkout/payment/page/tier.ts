import type { UserDetails } from '../../../store/session';
import { paymentTexts } from '../../paymentTexts';

/** Members of the two highest tiers pay less for changes. */
export function isGoldOrPlatinum(user: UserDetails | null | undefined): boolean {
  const { PlatinumTier, Gold } = paymentTexts();
  const tier = user?.loyaltyData?.CurrentTierStatus;
  return tier === PlatinumTier || tier === Gold;
}
