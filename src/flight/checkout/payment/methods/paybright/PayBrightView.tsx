import { useColors } from '../../../../../common/ui/colors';
import { analyticsEvents } from '../../../../analytics/flightEvents';
import { logEvent } from '../../../../analytics/logEvent';
import { useAppSelector } from '../../../../store/hooks';
import { selectPaymentMethods } from '../../../../store/payment/paymentSelectors';
import { paymentOptionStyles } from '../../page/paymentOptionStyles';
import { LearnMore } from '../LearnMore';
import { payBrightLearnMorePage } from './payBrightPages';

/** Shows what the lender charges for an amount in the portal's currency. */
export function PayBrightView({ amount, isReviewPage }: { amount: number; isReviewPage?: boolean }) {
  const colors = useColors();
  const styles = paymentOptionStyles(colors);
  const setting = useAppSelector(
    (state) => selectPaymentMethods(state).paymentMethodSettings?.PayBrightSetting,
  );
  if (!setting) return null;
  const look = { ground: colors.card, text: colors.textSoft, link: colors.link };
  return (
    <LearnMore
      lender="PayBright"
      makePage={(isExpanded) => payBrightLearnMorePage({ amount, isExpanded, look, setting })}
      style={isReviewPage ? styles.payBrightLearnMoreLinkV2 : styles.payBrightLearnMoreLink}
      opensWindows
      onOpen={() => logEvent(analyticsEvents.paybrightLearnMoreClicked)}
    />
  );
}
