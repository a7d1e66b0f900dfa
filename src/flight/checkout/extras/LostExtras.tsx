import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { logFailure } from '../../../common/safeLog';
import { parameterizedString } from '../../../common/text/placeholders';
import { NoticeBox } from '../../../common/ui/NoticeBox';
import type { FlightState, FlightThunk } from '../../store';
import { useAppSelector, useAppStore } from '../../store/hooks';
import { selectPriceDetails } from '../../store/payment/paymentSelectors';
import { currentContractName } from '../contractNames';
import { priceState } from '../price/priceState';
import { isCodeShown } from '../price/promo/promoCodeRules';
import { managePromoGiftCode } from '../price/promo/tryPromoCode';
import { type BoughtExtras, selectExtrasAndBrands, titleOf } from './boughtExtras';
import { lostExtrasState } from './lostExtrasState';

/** Applies the promo code of the previous fare to the current one. Tried only once for each fare. */
const reapplyCode =
  (bought: Partial<BoughtExtras>): FlightThunk =>
  (dispatch, getState) => {
    const { code: used } = bought;
    const contract = currentContractName(getState());
    if (!used || used.triedOn === contract) return;
    used.triedOn = contract;
    if (!used.isSameTraveller() || isCodeShown(selectPriceDetails(getState()).flightPrice)) return;
    const { PaymentResources } = globalThis.iLn;
    dispatch(managePromoGiftCode(used.code, PaymentResources, '', false, used.email)).catch((error) =>
      logFailure('Failed to apply the earlier promo code to the new fare', error),
    );
  };

type Before = Pick<BoughtExtras, 'names'> & Partial<BoughtExtras>;

/**
 * Returns the extras of the previous fare that the current one lacks. An extra that was added again and then removed
 * does not count as lost.
 */
function findLost(bought: Before, state: FlightState): readonly string[] {
  const contract = currentContractName(state);
  const included = selectExtrasAndBrands(state);
  const before = bought.lost?.contract === contract ? bought.lost.names : bought.names;
  const names = before.filter((name) => !included.includes(name));
  bought.lost = { contract, names };
  return names;
}

/** Spacing around the notice, for pages that do not provide it. */
export type NoticePlace = { style?: StyleProp<ViewStyle> };

type LostExtrasProps = NoticePlace & {
  isPriceKnown: boolean;
  /** What was bought before. Defaults to the extras of the fare that sold out. */
  before?: Before;
  /** Text of the notice, with `%s` in place of the lost extras. */
  text?: string;
};

/**
 * Once the price is known, applies the promo code of the previous fare to the current one, then lists the extras that
 * were lost with the previous fare.
 */
export function LostExtras({ isPriceKnown, before, text, style }: LostExtrasProps) {
  const { getState, dispatch } = useAppStore();
  const included = useAppSelector(selectExtrasAndBrands);
  const [lostExtras, setLostExtras] = useState<readonly string[]>([]);
  const bought = before ?? lostExtrasState(getState).soldOutExtras;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of `included` must run this again
  useEffect(() => {
    if (!isPriceKnown) return;
    let isMounted = true;
    dispatch(reapplyCode(bought));
    void Promise.resolve(priceState(getState).repricing).then(() => {
      if (isMounted) setLostExtras(findLost(bought, getState()));
    });
    return () => {
      isMounted = false;
    };
  }, [isPriceKnown, getState, dispatch, bought, included]);
  if (!lostExtras.length || bought.isSameTraveller?.() === false) return null;
  const sentence = text ?? globalThis.iLn.PaymentResources.NoLongerIncluded;
  return (
    <NoticeBox kind="info" isAnnounced style={style}>
      {parameterizedString(sentence, lostExtras.map(titleOf).join(', '))}
    </NoticeBox>
  );
}

/** Lists the extras that were lost when the brand of the fare changed, until they are replaced. */
export function LostWithBrand({ style }: NoticePlace) {
  const { getState } = useAppStore();
  const contract = useAppSelector(currentContractName);
  useAppSelector(selectExtrasAndBrands);
  const { lostWithBrand } = lostExtrasState(getState);
  return (
    lostWithBrand.contract === contract && <LostExtras isPriceKnown before={lostWithBrand} style={style} />
  );
}
