/*
 * Shows the bags of one flight segment at a time, with a strip for changing the segment. The
 * active segment is passed to `useSegmentBags`, whose loading and error results replace the whole
 * tab. Otherwise its two lists decide the layout: a fallback if both are empty, or else the
 * included bags together with the section for buying more. Taps in the tab are logged here and
 * then change the segment or go on to the parent's callbacks.
 */
import { type RefObject, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { FallbackCard } from '../../../kit/pictures/FallbackCard';
import { Loader } from '../../../kit/pictures/LoadingScreen';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { nextFlight } from '../../domain/offers/flownFlights';
import { ChatbotFlowType } from '../../domain/vocabulary/chat';
import { callBaggage } from '../../services/baggage/baggageCalls';
import { setModalItem } from '../../shell/modals/modalCalls';
import { bookingOfRequest } from '../cart/cartRequest';
import type { TabProps } from '../details/detailsRecords';
import { ModalScrollViewWrapper } from '../kit/ModalScrollViewWrapper';
import { SegmentStrip } from '../kit/SegmentBar';
import { BaggageDisclaimer } from './BaggageDisclaimer';
import { BaggageInformation } from './BaggageInformation';
import { AirlineInformation, BaggageFallback, BaggageInfoHeader } from './FlightBagsHead';
import { PurchaseBaggageSection } from './PurchaseBaggageSection';
import { useSegmentBags } from './useSegmentBags';

type BagTabViewV3Props = Pick<
  TabProps,
  | 'guid'
  | 'tripDetails'
  | 'trip'
  | 'testID'
  | 'showCartInModal'
  | 'showCart'
  | 'showDisclaimer'
  | 'onBaggagePolicy'
  | 'onAddBaggage'
  | 'onOpenChatbot'
>;

export function BagTabViewV3({ guid, tripDetails, trip, ...props }: BagTabViewV3Props) {
  const colors = useKitColors();
  const styles = sheet(colors);
  // The function form picks the starting segment once, on mount, so that a later update of
  // `tripDetails` does not move the user away from the segment they have chosen.
  const [activeSegment, setActiveSegment] = useState(() => nextFlight(tripDetails));
  // A ref within a ref: the scroll wrapper hands over its own ref object, so the scroll view
  // itself is at `scroll.current?.current`.
  const scroll = useRef<RefObject<ScrollView | null>>(undefined);
  // Kept in a ref and not in state, so that a newly measured position does not cause another
  // render.
  const sectionTop = useRef(0);
  const bags = useSegmentBags(tripDetails, guid, activeSegment);
  const { baggage, tabs, includedBaggageList } = bags;

  // The early returns have to stay below all the hooks, because React needs the same hooks in the
  // same order on each render.
  if (bags.loader) return <Loader backgroundColor={colors.Light} />;
  // Tested after the loader, so an error that is still set does not show while bags are loading.
  if (bags.error)
    return (
      <View style={styles.errorPlace}>
        <FallbackCard
          description={globalThis.iLn.SelfServeResources.BaggageTabFallbackText}
          onPress={() => callBaggage(guid, bookingOfRequest(tripDetails, guid).enableBaggageFeePerBaggage)}
        />
      </View>
    );

  // The two lists give four cases. With neither, the fallback is shown; with just one of them, the
  // purchase section sits in the same block as the included bags; with both, it moves to a card of
  // its own below. For example, two included bags and an empty `baggageList` make `hasAllowance`
  // true and `hasOwnCard` false, so the section stays in the block.
  const hasAllowance = includedBaggageList.length > 0;
  const hasPassengers = bags.baggageList.length > 0;
  const fromFallback = !hasAllowance && !hasPassengers;

  const onSegmentChange = (id: number) => {
    logEvent(EventNames.BAGGAGE_SEGMENT_CHANGE_PRESS, { guid, id }, { guid, id });
    setActiveSegment(id);
  };
  // Shared by the header and the fallback, so `fromFallback` in the event tells which of the two
  // was pressed.
  const onViewBaggagePolicy = () => {
    logEvent(EventNames.VIEW_BAGGAGE_POLICY_CTA_PRESS, { guid }, { guid, fromFallback });
    props.onBaggagePolicy?.(baggage.flight.airlineCode, trip?.IsDomestic);
  };
  const onNotIncludedAddNowPress = () => {
    logEvent(EventNames.BAGGAGE_NOT_INCLUDED_ADD_NOW_PRESS, { guid }, { guid, activeSegment });
    scroll.current?.current?.scrollTo({ x: 0, y: sectionTop.current, animated: true });
  };
  // The sheet is set to `PENDING` instead of closed, so that it comes back when the chat is minimised.
  const onChatNowPress = () => {
    logEvent(EventNames.BAGGAGE_CHAT_NOW_PRESS_FOR_CCD);
    setModalItem('TRIP_DETAILS', 'PENDING');
    props.onOpenChatbot?.(guid, ChatbotFlowType.BAGGAGE_FLOW);
  };

  const hasOwnCard = hasPassengers && hasAllowance;
  // Built once here because it can appear in either of two places below, but not in both:
  // `hasOwnCard` chooses the place and also the container style.
  const section = (
    <PurchaseBaggageSection
      bags={bags}
      offer={{
        trip,
        tripDetails,
        baggageSegment: baggage.baggageSegment,
        segment: activeSegment,
        onAddBaggage: props.onAddBaggage,
      }}
      guid={guid}
      showDisclaimer={props.showDisclaimer}
      onChatNowPress={onChatNowPress}
      setScrollPosition={(y) => {
        sectionTop.current = y;
      }}
      containerStyle={hasOwnCard && styles.card}
      avoidFullWidth={hasPassengers}
    />
  );

  // The block with the bags needs an active segment that has a tab. With two tabs, segments 0 and
  // 1 pass and 2 does not; with no tabs, `|| 1` still lets segment 0 through. The airline's line
  // and a purchase section in its own card are outside this check.
  return (
    <View style={styles.tab} testID="baggage-info-v3-root">
      <SegmentStrip tabs={tabs} activeId={activeSegment} onPress={onSegmentChange} />
      <ModalScrollViewWrapper
        testID={props.testID}
        showCartInModal={props.showCartInModal}
        showCart={props.showCart}
        setRef={(ref) => {
          scroll.current = ref;
        }}
        contentContainerStyle={styles.content}
      >
        <View style={styles.info}>
          <AirlineInformation flight={baggage.flight} />
          {activeSegment < (tabs.length || 1) && (
            <View style={styles.segment}>
              {hasAllowance && (
                <BaggageInfoHeader flight={baggage.flight} onViewBaggagePolicy={onViewBaggagePolicy} />
              )}
              {fromFallback ? (
                <>
                  <BaggageFallback flight={baggage.flight} onViewBaggagePolicy={onViewBaggagePolicy} />
                  {props.showDisclaimer && <BaggageDisclaimer tripDetails={tripDetails} guid={guid} />}
                </>
              ) : (
                <>
                  <BaggageInformation
                    includedBaggageList={includedBaggageList}
                    showAddNowButton={false}
                    onNotIncludedAddNowPress={onNotIncludedAddNowPress}
                    showPurchasedBaggageWarning={bags.showPurchasedBaggageWarning}
                  />
                  {!hasOwnCard && section}
                </>
              )}
            </View>
          )}
        </View>
        {hasOwnCard && section}
      </ModalScrollViewWrapper>
    </View>
  );
}

/**
 * Only the bottom corners of `info` are rounded, and `overflow: 'hidden'` clips its children to
 * them. `card` brings its own background and margin because it stands outside that block.
 */
const sheet = kitThemed(({ Background, Light }) =>
  StyleSheet.create({
    tab: { flex: 1, backgroundColor: Background },
    content: { paddingHorizontal: normalizeWidth(10), paddingBottom: normalizeHeight(40) },
    info: {
      borderBottomLeftRadius: 8,
      borderBottomRightRadius: 8,
      backgroundColor: Light,
      overflow: 'hidden',
    },
    segment: {
      gap: normalizeHeight(20),
      paddingHorizontal: normalizeWidth(14),
      paddingTop: normalizeHeight(16),
      paddingBottom: normalizeHeight(14),
    },
    card: {
      marginVertical: normalizeHeight(16),
      paddingHorizontal: normalizeWidth(12),
      paddingVertical: normalizeHeight(14),
      borderRadius: 8,
      backgroundColor: Light,
    },
    errorPlace: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: normalizeWidth(24) },
  }),
);
