import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useIsSnapshot } from '../../../../common/ui/snapshotPage';
import { useAppSelector } from '../../../store/hooks';
import { selectPriceDetails } from '../../../store/payment/paymentSelectors';
import { CheckoutBlock } from '../../CheckoutBlock';
import { RedeemSuccessPop } from '../points/Congratulation';
import { appliedCodeAmount, selectIsCodeSaving } from './AppliedCode';
import { PromoCode } from './PromoCode';
import { acceptsPromoCodes, isCodeShown } from './promoCodeRules';
import { AlternateCoupon } from './RefusedCode';
import { usePromoHost } from './usePromoHost';

type PromoCodeWrapperProps = { onSignIn: () => void; handleScrollToPromoRef: () => void };

const MARK_SHOWN_AFTER_MS = 1000;

/** Congratulates the traveller once, after a code entered in the field has lowered the price. */
function useCongratulation() {
  const [isEnabled, setEnabled] = useState(false);
  const [isRaised, setRaised] = useState(false);
  const isSnapshot = useIsSnapshot();
  const isSaving = useAppSelector(selectIsCodeSaving);
  const { totalPrice, totalPriceWithDisount } = useAppSelector(selectPriceDetails);
  const lastTotals = useRef<unknown>(`${totalPrice} ${totalPriceWithDisount}`);
  useEffect(() => {
    const totals = `${totalPrice} ${totalPriceWithDisount}`;
    if (lastTotals.current === totals || isSnapshot) return;
    lastTotals.current = totals;
    if (!isSaving || globalThis.redeemPopShown) return;
    setRaised(true);
    setTimeout(() => {
      globalThis.redeemPopShown = true;
    }, MARK_SHOWN_AFTER_MS);
  }, [totalPrice, totalPriceWithDisount, isSaving, isSnapshot]);
  return {
    setEnabled,
    isShown: isRaised && isEnabled && isSaving,
    close: () => {
      setRaised(false);
      setEnabled(false);
    },
  };
}

/** Promo code field in a block of its own, above a price panel that shows only the applied code. */
export function PromoCodeWrapper(props: PromoCodeWrapperProps) {
  const host = usePromoHost();
  const { flightPrice } = useAppSelector(selectPriceDetails);
  const congratulation = useCongratulation();
  return (
    <>
      {host.showAlternateCode && <AlternateCoupon host={host} {...props} />}
      {acceptsPromoCodes() && !isCodeShown(flightPrice) && (
        <CheckoutBlock
          title={globalThis.iLn.PaymentResources.PromoCodeField}
          style={styles.content}
          testID="promo-block"
        >
          <PromoCode host={host} isRevampSection enableSuccessPopup={congratulation.setEnabled} />
        </CheckoutBlock>
      )}
      {congratulation.isShown && (
        <RedeemSuccessPop
          serviceType="promoApply"
          amount={appliedCodeAmount(flightPrice)}
          onClose={congratulation.close}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 12 } });
