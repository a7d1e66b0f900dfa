import { useState } from 'react';
import { logFailure } from '../../../../common/safeLog';
import { singleFlight } from '../../../../common/singleFlight';
import { CANADIAN_PORTAL } from '../../../../common/tables/portals';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectPayment, selectUpsell } from '../../../store/payment/paymentSelectors';
import { pricePerPerson } from '../../../ui/fareBrands/features';
import { tellPriceNotLoaded } from '../../price/serverPrice';
import { manageUpsellService } from './changeBrand';
import { isPricedEachWay } from './upgradeRules';

type Change = Parameters<typeof manageUpsellService>;

/** The brands that the fare is sold in, what they cost each traveller, and the way from one to another. */
export function useUpgrades() {
  const dispatch = useAppDispatch();
  const { upsellInfo, isFareUpgraded } = useAppSelector(selectUpsell);
  const party = useAppSelector((state) => selectPayment(state).criteria?.numTravelers);
  const isEachWay = useAppSelector(isPricedEachWay);
  const [change] = useState(() =>
    singleFlight((...values: Change) => {
      const tell = dispatch(tellPriceNotLoaded());
      // The fare stays as it was, and so does what is shown. If it was to be kept, nothing is lost.
      return dispatch(manageUpsellService(...values)).catch((error: unknown) => {
        const isKept = values[0] === 0 && !dispatch((_, getState) => selectUpsell(getState()).isFareUpgraded);
        if (isKept) logFailure('The brand of the fare was not chosen', error);
        else tell(error);
      });
    }),
  );
  return {
    upsellInfo,
    isFareUpgraded,
    isEachWay,
    seated: (party?.Total ?? 0) - (party?.lapInfants ?? 0),
    perPerson: (price: number) => pricePerPerson(price, party, isEachWay),
    /** One change at a time. */
    change: (...values: Change): void => void change(...values),
  };
}

/** "each way per person incl. taxes": what a price beside it stands for. */
export const priceNote = (...parts: (string | false)[]): string =>
  [...parts, globalThis.PORTAL_ID === CANADIAN_PORTAL && globalThis.iLn.PaymentResources.InclTaxes]
    .filter(Boolean)
    .join(' ');
