import { AffirmView } from './affirm/AffirmView';
import { PayBrightView } from './paybright/PayBrightView';

/** Shows what a lender would charge for an amount in dollars. */
export const PayLater = ({ lender, due }: { lender: 'affirm' | 'paybright'; due: number }) =>
  lender === 'affirm' ? (
    <AffirmView amount={due * 100} isReviewPage />
  ) : (
    <PayBrightView amount={due} isReviewPage />
  );
