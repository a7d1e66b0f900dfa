import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { parameterizedString } from '../../../common/placeholders';
import { logFailure } from '../../../common/safeLog';
import { NoticeBox } from '../../../common/ui/NoticeBox';
import type { FlightState, FlightThunk } from '../../store';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { selectPriceDetails } from '../../store/payment/paymentSelectors';
import { presentContract } from '../contractNames';
import { priceState } from '../price/priceState';
import { isCodeShown } from '../price/promo/promoCodeRules';
import { managePromoGiftCode } from '../price/promo/tryPromoCode';
import { type Bought, selectIncluded, titleOf } from './boughtExtras';
import { goneExtras } from './goneExtras';

/** The code that lowered the price before is tried on the present fare, once for each. */
const carryCode =
  (bought: Partial<Bought>): FlightThunk =>
  (dispatch, getState) => {
    const { code: used } = bought;
    const contract = presentContract(getState());
    if (!used || used.triedOn === contract) return;
    used.triedOn = contract;
    if (!used.isHere() || isCodeShown(selectPriceDetails(getState()).flightPrice)) return;
    const { PaymentResources } = globalThis.iLn;
    dispatch(managePromoGiftCode(used.code, PaymentResources, '', false, used.email)).catch((error) =>
      logFailure('The code was not carried over', error),
    );
  };

type Before = Pick<Bought, 'names'> & Partial<Bought>;

/** What the present fare came without. What was chosen again since then is no loss when it is taken out. */
function findLost(bought: Before, state: FlightState): readonly string[] {
  const contract = presentContract(state);
  const included = selectIncluded(state);
  const before = bought.lost?.contract === contract ? bought.lost.names : bought.names;
  const names = before.filter((name) => !included.includes(name));
  bought.lost = { contract, names };
  return names;
}

/** Room around the notice, on a page that gives it none. */
export type NoticePlace = { style?: StyleProp<ViewStyle> };

type LostExtrasProps = NoticePlace & {
  isPriceKnown: boolean;
  /** What was bought; with the fare that was sold out, unless told. */
  before?: Before;
  /** What is said of it, with `%s` where it is named. */
  text?: string;
};

/** Carries over what can be, and tells what went with a former fare once the price of the present one is complete. */
export function LostExtras({ isPriceKnown, before, text, style }: LostExtrasProps) {
  const { getState, dispatch } = useAppStore();
  const included = useAppSelector(selectIncluded);
  const [lost, setLost] = useState<readonly string[]>([]);
  const bought = before ?? goneExtras(getState).extrasBefore;
  // biome-ignore lint/correctness/useExhaustiveDependencies: with each change of what is included
  useEffect(() => {
    if (!isPriceKnown) return;
    let isHere = true;
    dispatch(carryCode(bought));
    void Promise.resolve(priceState(getState).repriced).then(() => {
      if (isHere) setLost(findLost(bought, getState()));
    });
    return () => {
      isHere = false;
    };
  }, [isPriceKnown, getState, dispatch, bought, included]);
  if (!lost.length || bought.isHere?.() === false) return null;
  const sentence = text ?? globalThis.iLn.PaymentResources.NoLongerIncluded;
  return (
    <NoticeBox kind="info" isNews style={style}>
      {parameterizedString(sentence, lost.map(titleOf).join(', '))}
    </NoticeBox>
  );
}

/** What went with a better brand, or with the way back from it, until there is something in its place. */
export function LostWithBrand({ style }: NoticePlace) {
  const { getState } = useAppStore();
  const contract = useAppSelector(presentContract);
  useAppSelector(selectIncluded);
  const { lostWithBrand } = goneExtras(getState);
  return (
    lostWithBrand.contract === contract && <LostExtras isPriceKnown before={lostWithBrand} style={style} />
  );
}
