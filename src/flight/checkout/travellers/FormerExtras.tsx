import { useAppSelector, useAppStore } from '../../store/hooks';
import { selectPayment } from '../../store/payment/paymentSelectors';
import { perStore } from '../../store/perStore';
import { presentContract } from '../contractNames';
import { LostExtras } from '../extras/LostExtras';
import { isVerified } from '../steps';

/** What was bought for a party that has changed since, by the contract that the present one has got. */
export const extrasOfFormerParty = perStore(() => ({ contract: '', extras: [] as string[] }));

/** Tells what is no longer in the price since another party travels. */
export function FormerExtras() {
  const { getState } = useAppStore();
  const contract = useAppSelector(presentContract);
  const isReady = useAppSelector((state) => isVerified(selectPayment(state).verificationStatus));
  const former = extrasOfFormerParty(getState);
  if (former.contract !== contract) return null;
  const { PartyExtrasGone } = globalThis.iLn.TravelerResources;
  return <LostExtras isPriceKnown={isReady} before={former.extras} text={PartyExtrasGone} />;
}
