import { AffirmView } from './affirm/AffirmView';
import { PayBrightView } from './paybright/PayBrightView';

/** What a lender would ask for an amount of dollars. */
export const PayLater = ({ lender, due }: { lender: 'affirm' | 'paybright'; due: number }) =>
  lender === 'affirm' ? (
    <AffirmView amount={due * 100} isReviewPage />
  ) : (
    <PayBrightView amount={due} isReviewPage />
  );
