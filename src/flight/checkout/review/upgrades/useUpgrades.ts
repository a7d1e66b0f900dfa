import { useState } from 'react';
import { ignoreWhileRunning } from '../../../../common/async/ignoreWhileRunning';
import { logFailure } from '../../../../common/safeLog';
import { CANADIAN_PORTAL } from '../../../../common/tables/portals';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectPayment, selectUpsell } from '../../../store/payment/paymentSelectors';
import { pricePerPerson } from '../../../ui/fareBrands/features';
import { createPriceErrorHandler } from '../../price/serverPrice';
import { manageUpsellService } from './changeBrand';
import { isPricedEachWay } from './upgradeRules';

type Change = Parameters<typeof manageUpsellService>;

export function useUpgrades() {
  const dispatch = useAppDispatch();
  const { upsellInfo, isFareUpgraded } = useAppSelector(selectUpsell);
  const party = useAppSelector((state) => selectPayment(state).criteria?.numTravelers);
  const isEachWay = useAppSelector(isPricedEachWay);
  const [change] = useState(() =>
    ignoreWhileRunning((...values: Change) => {
      const handlePriceError = dispatch(createPriceErrorHandler());
      // After a failure, the fare and the page stay as they were. There is no need to tell a traveller who chose to
      // keep the fare.
      return dispatch(manageUpsellService(...values)).catch((error: unknown) => {
        const isKept = values[0] === 0 && !dispatch((_, getState) => selectUpsell(getState()).isFareUpgraded);
        if (isKept) logFailure('The request to keep the original fare brand failed', error);
        else handlePriceError(error);
      });
    }),
  );
  return {
    upsellInfo,
    isFareUpgraded,
    isEachWay,
    seated: (party?.Total ?? 0) - (party?.lapInfants ?? 0),
    perPerson: (price: number) => pricePerPerson(price, party, isEachWay),
    /** Ignored while another change is running. */
    change: (...values: Change): void => void change(...values),
  };
}

/** Returns what a price stands for, such as "each way per person incl. taxes". */
export const priceNote = (...parts: (string | false)[]): string =>
  [...parts, globalThis.PORTAL_ID === CANADIAN_PORTAL && globalThis.iLn.PaymentResources.InclTaxes]
    .filter(Boolean)
    .join(' ');
