import { memo, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { normalizeHeight } from '../../../common/ui/normalize';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { Loader } from '../../../kit/pictures/LoadingScreen';
import { modalSettings } from '../../../kit/sheets/modalSettings';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { getBooking } from '../../domain/booking/getBooking';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import { flownFlights } from '../../domain/offers/flownFlights';
import { getFirstPurchasableSeat } from '../../domain/seats/readSeatMap';
import { checkForAllSeatsPurchasedForSegment } from '../../domain/seats/unseatedTravellers';
import {
  getActivePaxIdSelector,
  getActiveSeatSegmentIdSelector,
  getBookSeatLoaderSelector,
  getSeatMapTooltipPayloadSelector,
  getSeatMapTooltipVisibleSelector,
  getSelectedSeatsSelector,
  hasSeatInCart,
} from '../../services/seatMap/seatMapSelectors';
import { tripsScreens } from '../../shell/app/screenTable';
import { useTripsSelector } from '../../shell/store/hooks';
import type { TabProps } from '../details/detailsRecords';
import { SegmentBar } from '../kit/SegmentBar';
import { CART_HEIGHT } from '../kit/useCartSlide';
import { HeldSeatsOrNotice } from './HeldSeatsOrNotice';
import { LOW_WINDOW, SeatMapLegends } from './SeatMapLegends';
import { SeatPriceFooter } from './SeatPriceFooter';
import { type SeatTooltip, SegmentSeatMap } from './SegmentSeatMap';
import { legendsOf } from './seatMapCodes';
import { createSeatMapHandlers } from './seatMapHandlers';
import { segmentView } from './segmentView';
import { seatPress } from './tooltipPlace';
import { usePaxScroll } from './usePaxScroll';
import { useSeatMapMarks } from './useSeatMapMarks';

type SeatMapProps = Pick<
  TabProps,
  | 'trip'
  | 'tripDetails'
  | 'confirmationLoader'
  | 'seatMapResponse'
  | 'seatMapLoader'
  | 'handleCartForSeatmap'
  | 'testID'
> &
  Partial<Pick<TabProps, 'setCanCoachmarksBeShown'>> & { showSitTogetherModal?: boolean };

const noSeats: never[] = [];

function SeatMapScreen(props: SeatMapProps) {
  const { seatMapResponse, tripDetails, trip } = props;
  const guid = getTransactionGuidFromTrip(trip);
  const styles = sheet(useKitColors());
  const selectedSeats = useTripsSelector(getSelectedSeatsSelector) ?? noSeats;
  const isSeatInCart = useTripsSelector(hasSeatInCart);
  const bookSeatLoader = useTripsSelector(getBookSeatLoaderSelector) ?? false;
  const activePaxId = useTripsSelector(getActivePaxIdSelector) ?? 0;
  const activeSegmentId = useTripsSelector(getActiveSeatSegmentIdSelector) ?? 0;
  const isTooltipShown = useTripsSelector(getSeatMapTooltipVisibleSelector);
  const tooltip = useTripsSelector(getSeatMapTooltipPayloadSelector) as SeatTooltip | undefined;
  const [showHandicapSeats, setShowHandicapSeats] = useState(false);
  const { width, height } = useWindowDimensions();
  // On a phone in landscape orientation, there is no room for the map above the footer, so the two are side by side.
  const isLandscape = width > height && height < LOW_WINDOW;

  const toggleHandicapedSeats = useCallback(() => {
    logEvent(EventNames.SEATMAP_HANDICAPPED_SEAT_TOGGLED, { guid }, { guid, showHandicapSeats });
    setShowHandicapSeats(!showHandicapSeats);
  }, [guid, showHandicapSeats]);

  const view = useMemo(
    () => segmentView(seatMapResponse, activeSegmentId, tripDetails),
    [seatMapResponse, activeSegmentId, tripDetails],
  );
  const { passengers, bookedSeats, seatMap, isLastSegment, isSeatMapAvailableForSegment } = view;
  const tour = useSeatMapMarks(view, props.showSitTogetherModal, props.setCanCoachmarksBeShown);
  const paxScroll = usePaxScroll(view.seated);

  const latestProps = useRef(props);
  latestProps.current = props;
  const [handlers] = useState(() =>
    createSeatMapHandlers({ inputs: () => latestProps.current, showPassenger: paxScroll.showPassenger }),
  );
  const [onSeatPress] = useState(() =>
    seatPress(handlers, () => getTransactionGuidFromTrip(latestProps.current.trip)),
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: logged once, when the screen opens
  useEffect(() => logEvent(EventNames.SEATMAP_INIT, { guid }), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when another flight becomes active
  useEffect(() => handlers.startSegment(), [activeSegmentId]);

  if (props.seatMapLoader || props.confirmationLoader)
    return <Loader backgroundColor={styles.screen.backgroundColor} testID="seat-map-loader" />;

  const selectionDisabled = view.allSeatsPurchasedForSegment || bookSeatLoader;
  const CoachMarkWrapper = tripsScreens().CoachMarkWrapper();
  const Foot = isLandscape ? ScrollView : View;
  const flights = (
    <View style={styles.bar}>
      <SegmentBar
        tabs={view.tabs}
        activeId={activeSegmentId}
        isDone={(id) => checkForAllSeatsPurchasedForSegment(seatMapResponse, id, selectedSeats)}
        onPress={(id) => {
          handlers.hideTooltip();
          handlers.onSegmentChange(id, { segmentChangedFrom: 'tabbar' });
        }}
      />
    </View>
  );
  return (
    <CoachMarkWrapper>
      <View
        ref={tour.root}
        onLayout={tour.onSeatMapLayout}
        collapsable={false}
        style={styles.screen}
        testID={props.testID}
      >
        <View style={isLandscape ? styles.sideBySide : styles.map}>
          <View style={styles.map}>
            {!isLandscape && flights}
            {isSeatMapAvailableForSegment ? (
              <>
                <SeatMapLegends
                  // Rotating the phone mounts the legend again, which collapses it if there is no room.
                  key={String(isLandscape)}
                  seatMapLegends={legendsOf(view.segment)}
                  showHandicapSeats={showHandicapSeats}
                  onToggleHandicapedSeats={toggleHandicapedSeats}
                />
                <SegmentSeatMap
                  key={activeSegmentId}
                  {...{ activeSegmentId, activePaxId, passengers, selectedSeats, bookedSeats, seatMap }}
                  {...{ selectionDisabled, showHandicapSeats, onSeatPress }}
                  seatMapTooltip={isTooltipShown ? tooltip : undefined}
                  onOutsidePress={handlers.hideTooltip}
                  scrollDisabled={tour.scrollDisabled}
                  rowsRef={tour.rows}
                  columnsRef={tour.columns}
                  onScrollEnd={tour.onScrollEnd}
                  markedSeat={getFirstPurchasableSeat(seatMap)}
                  tourMarks={tour.marks}
                />
              </>
            ) : (
              <HeldSeatsOrNotice
                isEveryoneSeated={view.allSeatsPurchasedForSegment}
                isLastSegment={isLastSegment}
                hasDeparted={flownFlights(tripDetails).ids.includes(activeSegmentId)}
                route={view.tabs.find(({ id }) => id === activeSegmentId)?.title}
                paxDetails={getBooking(tripDetails, guid).passengerInfo?.passengerDetails}
                {...{ activeSegmentId, tripDetails }}
              />
            )}
          </View>
          <Foot style={isLandscape && styles.side}>
            {isLandscape && flights}
            <SeatPriceFooter
              segmentID={activeSegmentId}
              guid={guid}
              passengers={view.seated}
              {...{
                activePaxId,
                bookSeatLoader,
                selectionDisabled,
                selectedSeats,
                bookedSeats,
                paxScroll,
                handlers,
              }}
              {...{ isLastSegment, isSeatMapAvailableForSegment }}
              tourMarks={tour.marks}
              scrollDisabled={tour.scrollDisabled}
              isJetBlueAirline={view.isJetBlueAirline}
            />
          </Foot>
        </View>
        {isSeatInCart && <View style={styles.cartRoom} />}
      </View>
    </CoachMarkWrapper>
  );
}

const watched = [
  'seatMapLoader',
  'confirmationLoader',
  'seatMapResponse',
  'tripDetails',
  'showSitTogetherModal',
] as const satisfies (keyof SeatMapProps)[];

/** The details sheet re-renders often. The seat map only follows if one of the `watched` props has changed. */
export const SeatMap = memo(SeatMapScreen, (before, after) =>
  watched.every((name) => before[name] === after[name]),
);

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    // The sheet extends below the window by `TRANSLATE_Y`.
    screen: { flex: 1, paddingBottom: modalSettings.TRANSLATE_Y, backgroundColor: colors.Light },
    bar: { paddingVertical: normalizeHeight(8) },
    map: { flex: 1 },
    sideBySide: { flex: 1, flexDirection: 'row' },
    side: { flexGrow: 0, flexBasis: '42%' },
    // The cart's bar covers the bottom of the sheet.
    cartRoom: { height: CART_HEIGHT - modalSettings.TRANSLATE_Y },
  }),
);
