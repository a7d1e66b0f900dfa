import { AffirmCheckoutHost } from '../../../payment/methods/affirm/AffirmCheckoutHost';
import { PayBrightWindow } from '../../../payment/methods/paybright/PayBrightWindow';
import type { usePayBrightCheckout } from '../../../payment/methods/paybright/usePayBrightCheckout';
import { PayBrightFailure } from '../../../payment/page/BookNotices';

/** The notice stands in view already. */
const stay = () => {};

type LenderWindowsProps = { payBright: ReturnType<typeof usePayBrightCheckout> };

/** The lender of the old price is asked for the new one, over the question, which tells of a refusal. */
export const LenderWindows = ({ payBright }: LenderWindowsProps) => (
  <>
    <AffirmCheckoutHost tellsRefusal />
    <PayBrightFailure scrollTo={stay} />
    <PayBrightWindow checkout={payBright} />
  </>
);
