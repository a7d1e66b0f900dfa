import { Sheet } from '../../../../../common/ui/Sheet';
import { useAppSelector } from '../../../../store/hooks';
import { selectPaymentMethods } from '../../../../store/payment/paymentSelectors';
import { PayBrightWebView } from './PayBrightWebView';
import type { usePayBrightCheckout } from './usePayBrightCheckout';

type PayBrightWindowProps = { checkout: ReturnType<typeof usePayBrightCheckout> };

/** Full-screen window with the lender's own site, open while the traveller applies for a loan. */
export function PayBrightWindow({ checkout }: PayBrightWindowProps) {
  const { fields, close, onNavigationStateChange } = checkout;
  const address = useAppSelector(
    (state) => selectPaymentMethods(state).paymentMethodSettings?.PayBrightSetting?.PayBrightAuthUrl,
  );
  if (!fields || !address) return null;
  return (
    <Sheet place="screen" title="PayBright" onRequestClose={close} testID="paybright-checkout">
      <PayBrightWebView {...{ fields, onNavigationStateChange, address }} />
    </Sheet>
  );
}
