import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, Text, View } from 'react-native';
import { AmenityBoxes, ColumnTitles } from '../../../../common/seats/CabinParts';
import {
  CABIN_SIZE,
  cabinColumns,
  firstOpenRow,
  isExitRow,
  isWideCabin,
} from '../../../../common/seats/cabin';
import type { SeatPress } from '../../../../common/seats/SeatCell';
import { AccessibleSign } from '../../../../common/seats/SeatIcon';
import { themed, useColors } from '../../../../common/ui/colors';
import type { Rectangle } from '../../../../common/ui/Popover';
import { PressArea } from '../../../../common/ui/PressArea';
import { measureAndScroll, scrollToPosition } from '../../../../common/ui/scrolling';
import { useAppSelector } from '../../../store/hooks';
import type { SeatMapData } from '../../../store/payment/seatMapData';
import type { Seat, SeatMap, SeatRow } from '../../../store/payment/seatRecords';
import { selectCurrency } from '../../../store/session';
import { useSkin } from '../../../ui/skins/airSkin';
import type { SeatPage } from '../screen/useSeatPage';
import { columnType } from '../seatForPassenger';
import { SeatRows } from './SeatRows';
import { SeatSelectModal } from './SeatSelectModal';

/** Delay before the seats are rendered, in ms. There are hundreds, so the rest of the page is shown first. */
const SEATS_AFTER_MS = 100;
const SCROLL_AFTER_MS = 300;
/** Number of rows visible without scrolling. */
const FIRST_ROWS = 5;

type CabinMapProps = Pick<SeatMapData, 'passengers' | 'selectedSeats' | 'currSegment'> &
  Pick<SeatMapData, 'HandicappedAccessibleSeatsExist'> &
  Pick<
    SeatPage,
    'modalInfo' | 'onSeatClick' | 'assignSeatToPassenger' | 'assignSitTogether' | 'closeModal'
  > & {
    seatmap: SeatMap;
    /** Rendered below the cabin, and scrolls with it. */
    children?: ReactNode;
  };

/**
 * Returns the row to scroll to: that of the first chosen seat, otherwise the first with a free seat, unless it is
 * visible without scrolling.
 */
function rowToShow({ seatmap, selectedSeats }: CabinMapProps): number | undefined {
  if (selectedSeats?.length) return Math.min(...selectedSeats.map(({ RowNumber }) => Number(RowNumber)));
  const first = firstOpenRow(seatmap);
  return first > FIRST_ROWS ? seatmap.SeatRows[first]?.RowIndex : undefined;
}

function AccessibilityButton({ isOn, onPress }: { isOn: boolean; onPress: () => void }) {
  const colors = useColors();
  const styles = mapStyles(colors);
  const color = isOn ? colors.onAccent : colors.link;
  return (
    <PressArea
      role="switch"
      aria-checked={isOn}
      accessibilityLabel={globalThis.iLn.PaymentResources.AccessibleSwitch}
      style={[styles.accessible, isOn && styles.accessibleOn]}
      onPress={onPress}
    >
      <AccessibleSign color={color} />
      <Text style={[styles.accessibleText, { color }]}>
        {globalThis.iLn.PaymentResources.HandicapAccessible}
      </Text>
    </PressArea>
  );
}

export function CabinMap(props: CabinMapProps) {
  const { seatmap, passengers, selectedSeats, currSegment, modalInfo, onSeatClick } = props;
  const styles = mapStyles(useColors());
  const { seatmapBg, blackWhite } = useSkin();
  const currency = useAppSelector(selectCurrency);
  const [showSeats, setShowSeats] = useState(false);
  const [showHandicapSeats, setShowHandicapSeats] = useState(false);
  const [anchor, setAnchor] = useState<Rectangle>();
  const scroll = useRef<ScrollView>(null);
  const target = useRef<View>(null);
  const targetRow = rowToShow(props);

  useEffect(() => {
    const timer = setTimeout(() => setShowSeats(true), SEATS_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only when another flight is shown
  useEffect(() => {
    const scrollAndFocus = () => {
      if (target.current) measureAndScroll(target, scroll, -CABIN_SIZE.row);
      else scrollToPosition(scroll, 0);
    };
    const timer = setTimeout(scrollAndFocus, SCROLL_AFTER_MS);
    return () => clearTimeout(timer);
  }, [currSegment]);

  const onPress = useCallback<SeatPress<Seat, SeatRow>>(
    (seat, row, view) => {
      setAnchor(undefined);
      view?.measureInWindow((x, y, width, height) => setAnchor({ x, y, width, height }));
      onSeatClick(seat, row, columnType(seatmap, seat.ColumnName), false, false, isExitRow(row));
    },
    [onSeatClick, seatmap],
  );

  if (!showSeats) return <ActivityIndicator style={[styles.map, seatmapBg]} size="large" />;

  const columns = cabinColumns(seatmap);
  const hasAccessible = props.HandicappedAccessibleSeatsExist && seatmap.RowsCount > 0;
  const amenities = <AmenityBoxes size={CABIN_SIZE} backgroundColor={seatmapBg.backgroundColor} />;
  const cabin = (
    <View style={[styles.cabin, blackWhite]}>
      {amenities}
      <SeatRows
        {...{ seatmap, passengers, selectedSeats, modalInfo, currency, targetRow, onPress }}
        isAccessibleShown={showHandicapSeats}
        targetRef={target}
      />
      {amenities}
    </View>
  );
  const titles = <ColumnTitles columns={columns} size={CABIN_SIZE} />;
  return (
    <View style={[styles.map, seatmapBg]}>
      <ScrollView ref={scroll} showsVerticalScrollIndicator={false} overScrollMode="never">
        {hasAccessible && (
          <AccessibilityButton
            isOn={showHandicapSeats}
            onPress={() => setShowHandicapSeats((isShown) => !isShown)}
          />
        )}
        {isWideCabin(seatmap) ? (
          <ScrollView horizontal showsHorizontalScrollIndicator={false} overScrollMode="never">
            <View>
              {titles}
              {cabin}
            </View>
          </ScrollView>
        ) : (
          <>
            {titles}
            {cabin}
          </>
        )}
        {props.children}
      </ScrollView>
      {modalInfo?.type === 'paidSeat' && (
        <SeatSelectModal
          modalInfo={modalInfo}
          from={anchor}
          closeModal={props.closeModal}
          assignSeatToPassenger={props.assignSeatToPassenger}
          assignSitTogether={props.assignSitTogether}
        />
      )}
    </View>
  );
}

const mapStyles = themed((colors) =>
  StyleSheet.create({
    map: { flex: 1 },
    cabin: { paddingBottom: 24 },
    accessible: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      minHeight: 44,
      marginHorizontal: 20,
      marginTop: 8,
      borderWidth: 1,
      borderColor: colors.link,
      backgroundColor: colors.card,
    },
    accessibleOn: { backgroundColor: colors.accent },
    accessibleText: { fontSize: 14, fontWeight: 'bold' },
  }),
);
