import { AffirmCheckoutHost } from '../../../payment/methods/affirm/AffirmCheckoutHost';
import { PayBrightWindow } from '../../../payment/methods/paybright/PayBrightWindow';
import type { usePayBrightCheckout } from '../../../payment/methods/paybright/usePayBrightCheckout';
import { PayBrightFailure } from '../../../payment/page/BookNotices';

/** No scrolling is needed, because the notice is already visible. */
const stay = () => {};

type LenderWindowsProps = { payBright: ReturnType<typeof usePayBrightCheckout> };

/**
 * Windows in which the lender of the old price is asked to approve the new one. They open above the price question,
 * where a refusal is shown.
 */
export const LenderWindows = ({ payBright }: LenderWindowsProps) => (
  <>
    <AffirmCheckoutHost showsRefusal />
    <PayBrightFailure scrollTo={stay} />
    <PayBrightWindow checkout={payBright} />
  </>
);
