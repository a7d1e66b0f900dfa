/*
 * Collects the state and the actions behind an add-on card. It derives the booking's guid and flow
 * type from the trip, uses them to read the content, and adds the loading, cart and collapsed
 * state. The returned model is passed down to the card's parts, which call its handlers instead of
 * logging or opening pages themselves.
 */
import { useEffect, useState } from 'react';
import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { animateLayout } from '../../../../kit/animateLayout';
import { openInAppBrowser } from '../../../../kit/links/openInAppBrowser';
import { getFlowType } from '../../../domain/booking/getBooking';
import { getTransactionGuidFromTrip } from '../../../domain/booking/transactionGuid';
import { getDollarAndCents } from '../../../domain/prices/priceDisplay';
import { getConfirmationLoaderSelector } from '../../../domain/state/tripsSelectors';
import { CartItemType } from '../../../domain/vocabulary/additionalServices';
import { AncillaryId } from '../../../domain/vocabulary/ancillaryNames';
import { getAncillariesLoaderSelector } from '../../../services/ancillaries/ancillarySelectors';
import { getTransactionIdFromTrip } from '../../../services/openBooking/bookingFields';
import { useTripsSelector } from '../../../shell/store/hooks';
import { useInCart } from '../useInCart';
import type { AncillaryCardProps } from './ancillaryCardProps';
import { type CardContent, getBundleData } from './bundleContent';

/**
 * `logEvent` takes two sets of values, and both get the same ones here.
 */
const log = (event: string, values: Record<string, unknown>) => logEvent(event, values, values);

type ReadContent = (
  kind?: string,
  flowType?: number | null,
  isPurchased?: boolean,
) => CardContent | undefined;

/** State and actions that both versions of the card share. The versions differ in their texts. */
export function useAncillaryCard(props: AncillaryCardProps, readContent: ReadContent) {
  const { ancillary = {}, purchased = false, collapseEnabled = true, showPurchasedTick = false } = props;
  const { id, name } = ancillary;
  const guid = getTransactionGuidFromTrip(props.trip) ?? '';
  const flowType = getFlowType(props.confirmationTrip, guid);
  const kind = AncillaryId[id ?? ''];
  // Bundles are found by name, add-ons by the kind that belongs to their id. If the reader finds
  // nothing, an empty object lets the card render without texts.
  const content = (props.isBundle ? getBundleData(name) : readContent(kind, flowType, purchased)) ?? {};

  const isBookingLoading = useTripsSelector(getConfirmationLoaderSelector);
  const isOfferLoading = useTripsSelector(getAncillariesLoaderSelector);
  const isInCart = useInCart(getTransactionIdFromTrip(props.trip), CartItemType.ANCILLARY_ADD_ONS, { id });

  // Offers start expanded; bought items start collapsed unless `initialUnCollapsed` is set. Only
  // the first render counts, so a purchase made later does not collapse the card by itself.
  const [isCollapsed, setCollapsed] = useState(purchased && !props.initialUnCollapsed);
  // Runs after the first render and whenever the flag changes, so the tick also overrides
  // `initialUnCollapsed`. Clearing the flag does not expand the card again.
  useEffect(() => {
    if (showPurchasedTick) setCollapsed(true);
  }, [showPurchasedTick]);

  const event = { guid, serviceTypeCode: id };
  const { learnMore = '', planSummaryUrl = '' } = content;
  // `isOpen` is true for a card that cannot be collapsed, whatever `isCollapsed` says.
  return {
    guid,
    flowType,
    kind,
    content,
    price: getDollarAndCents(ancillary.cost),
    isLoading: Boolean(isBookingLoading || isOfferLoading),
    isInCart,
    isCollapsed,
    isOpen: !collapseEnabled || !isCollapsed,
    onToggleCollapse: () => {
      animateLayout();
      setCollapsed(!isCollapsed);
    },
    // Passes on the id alone, without cost or name.
    onAddNow: () => props.onAddNow?.({ id }),
    onViewDetails: () =>
      props.onShowAddonsDetailsModal?.({ points: content.points, id, name, title: content.title }),
    onLearnMore: () => {
      log(EventNames.LEARN_MORE_CTA_PRESS, { learnMore, ...event });
      void openInAppBrowser(learnMore);
    },
    onPlanSummary: () => {
      // Shares its event name with `onLearnMore`; the `planSummaryUrl` value tells the two apart.
      log(EventNames.LEARN_MORE_CTA_PRESS, { planSummaryUrl, ...event, flowType });
      void openInAppBrowser(planSummaryUrl);
    },
    // `isShown` is the state after the press, not the one before it.
    logMore: (isShown: boolean, sourceOfOpening: string) =>
      log(isShown ? EventNames.SHOW_MORE_CTA_PRESSED : EventNames.HIDE_CTA_PRESSED, {
        ...event,
        sourceOfOpening,
      }),
  };
}

/**
 * Derived from the hook, so the parts' types follow whatever it returns.
 */
export type AncillaryCardModel = ReturnType<typeof useAncillaryCard>;
