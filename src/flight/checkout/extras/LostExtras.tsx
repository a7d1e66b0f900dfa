import { useEffect, useState } from 'react';
import { parameterizedString } from '../../../common/placeholders';
import { logFailure } from '../../../common/safeLog';
import { NoticeBox } from '../../../common/ui/NoticeBox';
import type { FlightThunk } from '../../store';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { selectPriceDetails } from '../../store/payment/paymentSelectors';
import { bookingLife } from '../bookingLife';
import { isCodeShown } from '../price/promo/promoCodeRules';
import { managePromoGiftCode } from '../price/promo/tryPromoCode';
import { type Bought, selectExtras } from './boughtExtras';

/** The code that lowered the price before is tried on the present fare, once. */
const carryCode =
  (bought: Partial<Bought>): FlightThunk =>
  (dispatch, getState) => {
    const { code: used } = bought;
    if (!used) return;
    bought.code = null;
    if (!used.isHere() || isCodeShown(selectPriceDetails(getState()).flightPrice)) return;
    const { PaymentResources } = globalThis.iLn;
    dispatch(managePromoGiftCode(used.code, PaymentResources, '', false, used.email)).catch((error) =>
      logFailure('The code was not carried over', error),
    );
  };

type LostExtrasProps = {
  isPriceKnown: boolean;
  /** What was bought; with the fare that was sold out, unless told. */
  before?: Pick<Bought, 'names'> & Partial<Bought>;
  /** What is said of it, with `%s` where it is named. */
  text?: string;
};

/** Carries over what can be, and tells what went with a former fare once the price of the present one is complete. */
export function LostExtras({ isPriceKnown, before, text }: LostExtrasProps) {
  const { getState, dispatch } = useAppStore();
  const extras = useAppSelector(selectExtras);
  const [isComplete, setComplete] = useState(false);
  const bought = before ?? bookingLife(getState).extrasBefore;
  useEffect(() => {
    if (!isPriceKnown) return;
    dispatch(carryCode(bought));
    void Promise.resolve(bookingLife(getState).repriced).then(() => setComplete(true));
  }, [isPriceKnown, getState, dispatch, bought]);
  const lost = bought.names.filter((extra) => !extras.includes(extra));
  if (!isComplete || !lost.length) return null;
  const sentence = text ?? globalThis.iLn.PaymentResources.NoLongerIncluded;
  return <NoticeBox kind="info">{parameterizedString(sentence, lost.join(', '))}</NoticeBox>;
}
