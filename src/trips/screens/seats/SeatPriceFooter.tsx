import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { withColon } from '../../../common/text/withColon';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { animateLayout } from '../../../kit/animateLayout';
import { Button } from '../../../kit/controls/Button';
import { Touchable } from '../../../kit/controls/Touchable';
import { InfoIconV2, type TooltipState } from '../../../kit/sheets/InfoIcon';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { getPriceDisplay, sumAsShown } from '../../domain/prices/priceDisplay';
import type { SeatMapPassenger } from '../../domain/records/seatMapResponse';
import type { SeatOfSegment } from '../../domain/seats/readSeatMap';
import { sortByFlight } from '../../domain/seats/seatCart';
import {
  getESATotalForSelectedSeats,
  getTotalCostForSelectedSeats,
  priceOfChosenSeat,
} from '../../domain/seats/seatPrices';
import type { SelectedSeat } from '../../domain/seats/selectedSeats';
import { DownIcon } from '../kit/arrows';
import { SeatPax } from './SeatPax';
import type { SeatMapHandlers } from './seatMapHandlers';
import type { SeatMapMarks } from './seatMapMarks';
import { LIST_EDGE, type PaxScroll } from './usePaxScroll';

type SeatPriceFooterProps = {
  segmentID: number;
  guid: string;
  isLastSegment: boolean;
  isSeatMapAvailableForSegment: boolean;
  bookSeatLoader: boolean;
  /** All passengers have already bought a seat on the flight, or seats are being bought. */
  selectionDisabled: boolean;
  activePaxId: number;
  /** Passengers who still need a seat come first. */
  passengers: SeatMapPassenger[];
  selectedSeats: readonly SelectedSeat[];
  bookedSeats: readonly SeatOfSegment[];
  paxScroll: PaxScroll;
  handlers: SeatMapHandlers;
  tourMarks: SeatMapMarks;
  scrollDisabled: boolean;
  isJetBlueAirline: boolean;
};

function PriceBreakup({ label, amount }: { label: string; amount: number }) {
  const styles = sheet(useKitColors());
  return (
    <View style={styles.row}>
      <ResponsiveText style={styles.note}>{`${withColon(label)} `}</ResponsiveText>
      <ResponsiveText style={styles.note}>{getPriceDisplay(amount)}</ResponsiveText>
    </View>
  );
}

function ESAFeeNote({ isJetBlueAirline }: { isJetBlueAirline: boolean }) {
  const styles = sheet(useKitColors());
  const { SelectSeatFaster, SeatImportantNote, JetblueDisclaimer } = globalThis.iLn.PaymentResources;
  const [tooltip, setTooltip] = useState<TooltipState>();
  return (
    <View style={styles.fee}>
      <ResponsiveText style={styles.note}>
        {globalThis.iLn.SelfServeResources.SeatPriceFooterESAFeeApplies}
      </ResponsiveText>
      <InfoIconV2
        height={14}
        width={14}
        showAbove
        tooltipPosition="ABOVE"
        showTooltip={tooltip}
        setShowTooltip={setTooltip}
        onPress={({ nativeEvent: { locationX, locationY, pageX, pageY } }) =>
          setTooltip({ visible: true, payload: { locationX, locationY, pageX, pageY } })
        }
        tooltipContent={
          isJetBlueAirline
            ? `${SelectSeatFaster}\n${SeatImportantNote} ${JetblueDisclaimer}`
            : SelectSeatFaster
        }
      />
    </View>
  );
}

export function SeatPriceFooter({
  segmentID,
  guid,
  passengers,
  handlers,
  tourMarks,
  ...props
}: SeatPriceFooterProps) {
  const colors = useKitColors();
  const styles = sheet(colors);
  const texts = globalThis.iLn.SelfServeResources;
  const [isOpen, setOpen] = useState(false);
  const { isLastSegment, selectedSeats, bookedSeats, activePaxId, bookSeatLoader } = props;
  const { list, props: listProps } = props.paxScroll;

  const seatOf = <Seat extends { PaxId?: number; SegmentID?: number }>(
    seats: readonly Seat[],
    paxId?: number,
  ) => seats.find((seat) => seat.PaxId === paxId && seat.SegmentID === segmentID);
  const toggle = () => {
    animateLayout();
    logEvent(EventNames.PRICE_BREAKUP_PRESS, { guid });
    setOpen(!isOpen);
  };
  const priceOfSeats = sumAsShown(
    getTotalCostForSelectedSeats(selectedSeats),
    selectedSeats.map(priceOfChosenSeat),
  );
  const fee = getESATotalForSelectedSeats(sortByFlight(selectedSeats));
  const totalCost = sumAsShown(priceOfSeats + fee, [priceOfSeats, fee]);
  const confirmOrContinue = () => {
    handlers.hideTooltip();
    if (isLastSegment) handlers.onConfirmSeats();
    else handlers.onSegmentChange(segmentID + 1, { segmentChangedFrom: 'footer' });
  };

  return (
    <View>
      {props.isSeatMapAvailableForSegment && (
        <View {...tourMarks.on('SEAT_PASSENGER_BLOCK')} style={styles.passengers}>
          <FlatList
            ref={list}
            horizontal
            data={passengers}
            keyExtractor={({ PaxId }) => `pax-${PaxId}`}
            renderItem={({ item, index }) => (
              <SeatPax
                passenger={item}
                isActive={item.PaxId === activePaxId}
                selectedSeat={seatOf(selectedSeats, item.PaxId)}
                bookedSeat={seatOf(bookedSeats, item.PaxId)}
                guid={guid}
                onSeatPaxPress={handlers.onPaxChange}
                removeSelectedSeat={handlers.removeSelectedSeat}
                singlePax={passengers.length === 1}
                isLastPax={index === passengers.length - 1}
                testID={`seat-pax-${item.PaxId}`}
              />
            )}
            ItemSeparatorComponent={PaxGap}
            showsHorizontalScrollIndicator={false}
            scrollEnabled={!props.scrollDisabled}
            contentContainerStyle={styles.list}
            {...listProps}
          />
        </View>
      )}
      <View style={styles.panel}>
        <View style={styles.row}>
          <View style={styles.title}>
            <ResponsiveText style={styles.heading}>{withColon(texts.TotalSeatPrice)}</ResponsiveText>
            <ResponsiveText style={styles.note}>{texts.SeatPriceFooterESA}</ResponsiveText>
            <ESAFeeNote isJetBlueAirline={props.isJetBlueAirline} />
          </View>
          <Touchable
            onPress={toggle}
            style={styles.total}
            aria-expanded={isOpen}
            accessibilityHint={isOpen ? texts.HidePriceBreakup : texts.ShowPriceBreakup}
            testID="toggle-seatmap-price-breakup"
          >
            <ResponsiveText style={styles.price}>{getPriceDisplay(totalCost)}</ResponsiveText>
            <View style={isOpen && styles.turned}>
              <DownIcon />
            </View>
          </Touchable>
        </View>
        {isOpen && (
          <View style={styles.breakup}>
            <PriceBreakup label={texts.PriceOfSeats} amount={priceOfSeats} />
            <PriceBreakup label={texts.NonRefundableESAText} amount={fee} />
          </View>
        )}
        <View {...tourMarks.on('ADD_SEAT_TO_CART')} style={styles.buttons}>
          <Button
            type="PRIMARY"
            haptics
            disabled={props.selectionDisabled || !selectedSeats.length}
            onPress={handlers.onClearSeatSelections}
            containerStyle={[styles.clear, styles.clearWidth]}
            style={{ color: colors.Text.SecondaryHeading }}
            activeContainerStyle={{ backgroundColor: colors.Button.Primary }}
            activeStyle={{ color: colors.Button.PrimaryButtonText }}
            testID="clear-all-seats-button"
          >
            {texts.ClearAll}
          </Button>
          <Button
            type="PRIMARY"
            haptics
            loader={bookSeatLoader}
            disabled={bookSeatLoader || (isLastSegment && !selectedSeats.length)}
            onPress={confirmOrContinue}
            containerStyle={styles.goOn}
            testID="confirm-seats-button"
          >
            {isLastSegment ? texts.AddToCart : texts.NextFlight}
          </Button>
        </View>
      </View>
    </View>
  );
}

const PaxGap = () => <View style={{ width: normalizeWidth(10) }} />;

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    passengers: { paddingVertical: normalizeHeight(6) },
    list: { paddingLeft: LIST_EDGE },
    panel: {
      gap: normalizeHeight(8),
      paddingHorizontal: normalizeWidth(16),
      paddingTop: normalizeHeight(10),
      paddingBottom: normalizeHeight(12),
      borderTopLeftRadius: 12,
      borderTopRightRadius: 12,
      backgroundColor: colors.Light,
      boxShadow: '0 -2px 8px #0000001F',
    },
    row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start' },
    title: { flexShrink: 1 },
    heading: { fontSize: 14, lineHeight: 18, fontWeight: 'bold', color: colors.Text.SecondaryHeading },
    note: { fontSize: 12, lineHeight: 16, color: colors.Text.TertiaryHeading },
    fee: { flexDirection: 'row', alignItems: 'center' },
    total: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingLeft: 12 },
    price: { fontSize: 18, lineHeight: 24, fontWeight: 'bold', color: colors.Text.SecondaryHeading },
    turned: { transform: [{ rotate: '180deg' }] },
    breakup: { gap: 4 },
    buttons: { flexDirection: 'row', gap: normalizeWidth(8) },
    clear: { backgroundColor: colors.Light, borderWidth: 1, borderColor: colors.Button.Primary },
    clearWidth: { minHeight: 44, justifyContent: 'center', flexBasis: 0, flexGrow: 143 },
    goOn: { minHeight: 44, justifyContent: 'center', flexBasis: 0, flexGrow: 180 },
  }),
);
