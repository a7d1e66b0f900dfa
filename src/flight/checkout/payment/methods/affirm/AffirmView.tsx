import { useColors } from '../../../../../common/ui/colors';
import { analyticsEvents } from '../../../../analytics/flightEvents';
import { logEvent } from '../../../../analytics/logEvent';
import { paymentOptionStyles } from '../../page/paymentOptionStyles';
import { LearnMore } from '../LearnMore';
import { AffirmCheckoutHost } from './AffirmCheckoutHost';
import { affirmLearnMorePage } from './affirmPages';

type AffirmViewProps = {
  /** In cents, unrounded. */
  amount: number;
  isReviewPage?: boolean;
};

/** Shows what the lender charges per month for the amount. While mounted, the lender's checkout can be opened. */
export function AffirmView({ amount, isReviewPage = false }: AffirmViewProps) {
  const colors = useColors();
  const styles = paymentOptionStyles(colors);
  const look = { ground: colors.card, text: colors.textSoft, link: colors.link };
  const { affirmLearnMoreLinkPriceDetailClicked, affirmLearnMoreLinkClicked } = analyticsEvents;
  return (
    <>
      <LearnMore
        lender="Affirm"
        makePage={(isExpanded) => affirmLearnMorePage({ amount, isExpanded, isReviewPage, look })}
        style={isReviewPage ? styles.affirmLearnMoreLinkV2 : styles.affirmLearnMoreLink}
        onOpen={() =>
          logEvent(isReviewPage ? affirmLearnMoreLinkPriceDetailClicked : affirmLearnMoreLinkClicked)
        }
      />
      <AffirmCheckoutHost />
    </>
  );
}
