import { type Ref, useMemo } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { screenWidth } from '../../../common/platformValues';
import { ColumnTitles } from '../../../common/seats/CabinParts';
import { cabinColumns, seatNumber } from '../../../common/seats/cabin';
import type { SeatPress } from '../../../common/seats/SeatCell';
import { SeatGrid } from '../../../common/seats/SeatGrid';
import { ColorsProvider } from '../../../common/ui/colors';
import { normalizeHeight } from '../../../common/ui/normalize';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../kit/theme/look';
import { getPriceDisplay } from '../../domain/prices/priceDisplay';
import type { Seat, SeatMap, SeatRow } from '../../domain/records/seatMapResponse';
import { getTotalCostForPaxSeat } from '../../domain/seats/seatPrices';
import { CabinAmenities } from './CabinAmenities';
import { cabinSize, withoutAbsentSeats } from './cabinLayout';
import { SeatMapTooltip } from './SeatMapTooltip';
import { seatColors } from './seatColors';
import { getInitials } from './seatDrawing';
import type { SeatMapMarks } from './seatMapMarks';
import { type SeatView, seatHolders, seatStates } from './seatsOnMap';
import type { TooltipPlace } from './tooltipPlace';

export type SeatTooltip = {
  segmentId?: number;
  paxId?: number;
  seatNumber?: string;
  tooltipPosition?: TooltipPlace;
};

type SegmentSeatMapProps = SeatView & {
  seatMap: SeatMap;
  seatMapTooltip?: SeatTooltip;
  onSeatPress: SeatPress<Seat, SeatRow>;
  onOutsidePress: () => void;
  /** True while the tour is running, because only the tour may scroll the map then. */
  scrollDisabled: boolean;
  rowsRef: Ref<ScrollView>;
  columnsRef: Ref<ScrollView>;
  onScrollEnd: () => void;
  /** Seat at which the tour starts. */
  markedSeat: string;
  tourMarks: SeatMapMarks;
};

/** The column letters stay visible while the rows scroll up and down. */
export function SegmentSeatMap(props: SegmentSeatMapProps) {
  const {
    seatMap,
    seatMapTooltip: tooltip,
    activeSegmentId,
    activePaxId,
    onOutsidePress,
    markedSeat,
    tourMarks,
  } = props;
  const palette = useKitColors();
  const size = cabinSize();
  const cabin = withoutAbsentSeats(seatMap);
  const columns = cabinColumns(cabin);
  const seatPlace = useMemo(
    () => [
      styles.seat,
      { left: (size.seat - styles.seat.width) / 2, top: (size.row - styles.seat.height) / 2 },
    ],
    [size],
  );
  const { paxSeats, bookedPaxSeats } = seatHolders(props);
  const holderOf = (number: string) => bookedPaxSeats.get(number) ?? paxSeats.get(number);
  const initialsOf = (paxId?: number) => {
    const passenger = props.passengers.find(({ PaxId }) => PaxId === paxId);
    return getInitials([passenger?.FirstName, passenger?.LastName].filter(Boolean).join(' '));
  };
  const openSeat = tooltip?.segmentId === activeSegmentId ? tooltip.seatNumber : undefined;
  const priceOf = (number: string) => {
    const [seat] = cabin.SeatRows.flatMap((row) =>
      (row.Seats ?? []).filter((one) => seatNumber(row, one) === number),
    );
    return getPriceDisplay(getTotalCostForPaxSeat(seat, tooltip?.paxId ?? activePaxId));
  };

  return (
    <ColorsProvider value={seatColors(palette)}>
      <ScrollView
        ref={props.columnsRef}
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEnabled={!props.scrollDisabled}
        style={styles.map}
        contentContainerStyle={styles.columns}
        testID="seat-map-columns"
      >
        <View style={styles.cabin}>
          <Pressable accessible={false} tabIndex={-1} onPress={onOutsidePress}>
            <View {...tourMarks.on('VIEW_ALL_SEATS')}>
              <ColumnTitles columns={columns} size={size} />
            </View>
          </Pressable>
          <ScrollView
            ref={props.rowsRef}
            scrollEnabled={!props.scrollDisabled}
            onMomentumScrollEnd={props.onScrollEnd}
            style={styles.rows}
            testID="seat-map-rows"
          >
            <Pressable accessible={false} tabIndex={-1} onPress={onOutsidePress}>
              <CabinAmenities columns={columns} isFront />
              <SeatGrid<Seat, SeatRow>
                cabin={cabin}
                size={size}
                getSeatState={seatStates(props)}
                onPress={props.onSeatPress}
                exitText={globalThis.iLn.SelfServeResources.FlightExit}
                wrapSeat={(cell, number) => (
                  <>
                    {cell}
                    {holderOf(number) !== undefined && (
                      <View style={[seatPlace, styles.held]} aria-hidden>
                        <ResponsiveText style={styles.initials}>
                          {initialsOf(holderOf(number))}
                        </ResponsiveText>
                      </View>
                    )}
                    {number === markedSeat && <View {...tourMarks.on('SELECT_SEAT')} style={seatPlace} />}
                    {number === openSeat && (
                      <View style={seatPlace}>
                        <SeatMapTooltip
                          seatNumber={number}
                          price={priceOf(number)}
                          tooltipPosition={tooltip?.tooltipPosition}
                          onOutsidePress={onOutsidePress}
                        />
                      </View>
                    )}
                  </>
                )}
              />
              <CabinAmenities columns={columns} />
              <View style={styles.end} />
            </Pressable>
          </ScrollView>
        </View>
      </ScrollView>
    </ColorsProvider>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1 },
  columns: { flexGrow: 1, height: '100%' },
  cabin: { flexGrow: 1, minWidth: screenWidth },
  rows: { flex: 1 },
  // Same size as the drawing of a seat.
  seat: { position: 'absolute', width: 35, height: 34, alignItems: 'center', pointerEvents: 'box-none' },
  held: {
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: 4,
    borderColor: '#37D300',
    pointerEvents: 'none',
  },
  // Repeats `pointerEvents`, because in a browser a text does not inherit it from its parent.
  initials: { fontSize: 13, fontWeight: 'bold', color: '#FFFFFF', pointerEvents: 'none' },
  end: { height: normalizeHeight(20) },
});
