import isEmpty from 'lodash/isEmpty';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Skeleton } from '../../../common/ui/Skeleton';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { animateLayout } from '../../../kit/animateLayout';
import { Button } from '../../../kit/controls/Button';
import { isKQApp } from '../../../kit/kitValues';
import { routeText } from '../../domain/booking/flightSegments';
import { getBooking } from '../../domain/booking/getBooking';
import { getFlights } from '../../domain/booking/tripFlights';
import { flownFlights } from '../../domain/offers/flownFlights';
import {
  checkCCDForBookedSeats,
  getSegmentSeatDetails,
  getTotalPurchaseableSeats,
  hasAllSeatsPurchasedForTrip,
} from '../../domain/seats/boughtSeats';
import { getIsSeatMapAvailable, getSeatMapDataForSegment } from '../../domain/seats/readSeatMap';
import { checkForAllSeatsPurchasedForSegment } from '../../domain/seats/unseatedTravellers';
import {
  getPurchasesAndRecommendatiosAllowed,
  getSeatPurchaseEnabledSelector,
} from '../../domain/state/tripsSelectors';
import { dispatchTrips } from '../../domain/state/tripsState';
import { ChatbotFlowType } from '../../domain/vocabulary/chat';
import { setActiveSegment } from '../../services/seatMap/seatMapActions';
import { callSeatMap } from '../../services/seatMap/seatMapCalls';
import {
  getActiveSeatSegmentIdSelector,
  getSeatMapErrorSelector,
} from '../../services/seatMap/seatMapSelectors';
import { getModalItem, getModalListSelector, setModalItem } from '../../shell/modals/modalCalls';
import { useTripsSelector } from '../../shell/store/hooks';
import type { TabProps } from '../details/detailsRecords';
import { ModalScrollViewWrapper } from '../kit/ModalScrollViewWrapper';
import { SegmentBar } from '../kit/SegmentBar';
import { SeatDetails } from './SeatDetails';
import { SeatMapFallback } from './SeatMapFallback';
import { useNextFlight } from './useNextFlight';

type SeatTabViewProps = Pick<
  TabProps,
  | 'guid'
  | 'tripDetails'
  | 'tripType'
  | 'changeTabList'
  | 'seatMapResponse'
  | 'seatMapLoader'
  | 'testID'
  | 'showCartInModal'
  | 'showCart'
  | 'onOpenChatbot'
>;

function useSeatOffer(
  { guid, tripDetails, seatMapResponse, seatMapLoader }: SeatTabViewProps,
  segmentId: number,
) {
  const isAllowed = useTripsSelector(getPurchasesAndRecommendatiosAllowed);
  const isEnabled = useTripsSelector(getSeatPurchaseEnabledSelector);
  const isBlocked = !isAllowed || !isEnabled;
  const isSeatMapAvailable = getIsSeatMapAvailable(seatMapResponse);
  const allPurchased = hasAllSeatsPurchasedForTrip(tripDetails, seatMapResponse, guid);
  const hasMap = isSeatMapAvailable && !isEmpty(getSeatMapDataForSegment(segmentId, seatMapResponse).SeatMap);
  return {
    isSeatMapAvailable,
    allPurchased,
    isDeclined: checkCCDForBookedSeats(tripDetails, guid),
    isSelectDisabled: isBlocked || allPurchased || !isSeatMapAvailable,
    isUnavailable:
      isBlocked ||
      (!seatMapLoader &&
        getTotalPurchaseableSeats(tripDetails, guid, seatMapResponse) > 0 &&
        !allPurchased &&
        !hasMap),
  };
}

/** Tab with the seats of the passengers, flight by flight, and a button that opens the seat map. */
export function SeatTabView(props: SeatTabViewProps) {
  const { guid = '', tripDetails, seatMapResponse } = props;
  const texts = globalThis.iLn.SelfServeResources;
  const activeId = useTripsSelector(getActiveSeatSegmentIdSelector) ?? 0;
  const source = useTripsSelector(
    (state) => getModalItem('TRIP_DETAILS', getModalListSelector(state)).modalPayload?.source,
  );
  useNextFlight(tripDetails);
  const offer = useSeatOffer(props, activeId);
  const flights = getFlights(tripDetails).map(({ orderID = 0, sourceCity, destinationCity }) => ({
    id: orderID,
    title: routeText(sourceCity, destinationCity),
  }));
  const route = flights.find(({ id }) => id === activeId)?.title ?? '';

  const onSegmentChange = (segment: number) => {
    logEvent(EventNames.SEGMENT_CHANGE_TAB_PRESS, { segment, guid });
    dispatchTrips(setActiveSegment(segment));
    animateLayout();
  };
  const onSelectSeat = () => {
    logEvent(EventNames.SELECT_SEAT_BUTTON_PRESS, { guid });
    props.changeTabList?.('SEAT_MAP', 'SEAT_MAP', true, { source });
  };
  // The pending sheet reopens in the same place when the chat is minimised.
  const onChatNowPress = () => {
    logEvent(EventNames.CHAT_NOW_BUTTON_PRESS, { guid });
    setModalItem('TRIP_DETAILS', 'PENDING');
    props.onOpenChatbot?.(
      guid,
      offer.isDeclined ? ChatbotFlowType.SEAT_FLOW : ChatbotFlowType.CONNECT_TO_AGENT,
    );
  };

  const error = useTripsSelector(getSeatMapErrorSelector);
  const isAllSet = offer.allPurchased && !isKQApp();
  const hasDeparted = flownFlights(tripDetails).ids.includes(activeId);
  const hasAction = props.tripType === 'UPCOMING' && !isAllSet && !hasDeparted;
  const hasFailed = hasAction && Boolean(error) && !seatMapResponse;
  const chat = { buttonText: texts.ChatNow, onPress: onChatNowPress };
  return (
    <View style={styles.tab} testID={props.testID}>
      {flights.length > 0 && (
        <SegmentBar
          tabs={flights}
          activeId={activeId}
          isDone={(id) => checkForAllSeatsPurchasedForSegment(seatMapResponse, id)}
          onPress={onSegmentChange}
        />
      )}
      <ModalScrollViewWrapper
        contentContainerStyle={styles.content}
        showCartInModal={props.showCartInModal}
        showCart={props.showCart}
      >
        <SeatDetails
          seatDetails={getSegmentSeatDetails(
            getBooking(tripDetails, guid).passengerInfo?.passengerDetails,
            activeId,
            tripDetails,
          )}
        />
        {hasDeparted && <SeatMapFallback text={texts.FlightHasLeft} />}
        {isAllSet && !hasDeparted && <SeatMapFallback text={texts.AllSeatsPurchasedFallbackText} />}
        {hasAction && props.seatMapLoader && <Skeleton style={styles.skeleton} />}
        {hasFailed && !props.seatMapLoader && (
          <>
            <SeatMapFallback
              text={texts.SeatMapNotLoaded}
              buttonText={texts.DefaultFallbackReload}
              onPress={() => callSeatMap(guid, tripDetails ?? undefined)}
            />
            <Button type="CLEAR" block haptics onPress={onChatNowPress}>
              {texts.ChatNow}
            </Button>
          </>
        )}
        {hasAction && !props.seatMapLoader && !hasFailed && !offer.isUnavailable && (
          <Button type="PRIMARY" block haptics disabled={offer.isSelectDisabled} onPress={onSelectSeat}>
            {texts.SelectSeat}
          </Button>
        )}
        {offer.isUnavailable && !hasDeparted && !hasFailed && !offer.isDeclined && (
          <SeatMapFallback
            text={
              offer.isSeatMapAvailable
                ? texts.FallbackForSeatMapNotAvailableOnSegmentOutside.replace('{{OnD}}', () => route)
                : texts.FallbackForSeatMapNotAvailable
            }
            {...chat}
          />
        )}
        {offer.isDeclined && (
          <SeatMapFallback isCCD header={texts.SeatPaymentDeclined} text={texts.ChatAssistance} {...chat} />
        )}
      </ModalScrollViewWrapper>
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, paddingTop: normalizeHeight(8) },
  content: { gap: normalizeHeight(16), padding: normalizeWidth(16) },
  skeleton: { height: normalizeHeight(46), borderRadius: 8 },
});
