import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { needsSeat } from '../../../common/seats/needsSeat';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { InfoIconV2, type TooltipState } from '../../../kit/sheets/InfoIcon';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { capitalizeEachWord } from '../../../kit/text/textUtils';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import type { SegmentSeatDetail } from '../../domain/seats/boughtSeats';
import { writeName } from '../kit/nameParts';
import { getSeatStatus, getSeatStatusMessage, getSeatStatusTitle, seatStep } from './bookedSeatStatus';
import { PaidSeatType } from './seatMapCodes';

/** The services send a code, the airline's own term, or nothing. */
const typeOf = (type?: string | null) =>
  PaidSeatType[type?.toUpperCase() ?? ''] ?? capitalizeEachWord(type ?? '');

export function PaxSeatDetails({ paxSeatDetails: seat }: { paxSeatDetails: SegmentSeatDetail }) {
  const colors = useKitColors();
  const styles = sheet(colors);
  const { SeatFieldsPlaceholder, SeatNotApplicable } = globalThis.iLn.SelfServeResources;
  const [tooltip, setTooltip] = useState<TooltipState>({ visible: false });
  const { firstName, middleName, lastName, seatStatus } = seat;
  const fact = (value?: string) =>
    needsSeat(seat.paxType) ? value || SeatFieldsPlaceholder : SeatNotApplicable;

  const status = getSeatStatus(seatStatus);
  const statusColors = {
    Confirmed: colors.Text.Success,
    AirportAssignment: colors.Text.Secondary,
    Pending: colors.Text.Warning2,
  };
  const step = seatStep(seatStatus);
  return (
    <View style={styles.row}>
      <ResponsiveText style={[styles.text, styles.name]}>
        {writeName(firstName, middleName, lastName) || SeatFieldsPlaceholder}
      </ResponsiveText>
      <ResponsiveText style={[styles.text, styles.fact]}>{fact(typeOf(seat.seatType))}</ResponsiveText>
      <ResponsiveText style={[styles.text, styles.fact]}>{fact(seat.seatNumber)}</ResponsiveText>
      <View style={styles.status}>
        <ResponsiveText style={[styles.text, styles.right, step && { color: statusColors[step] }]}>
          {status || SeatFieldsPlaceholder}
        </ResponsiveText>
        {status && (
          <InfoIconV2
            showTooltip={tooltip}
            setShowTooltip={setTooltip}
            tooltipTitle={getSeatStatusTitle(seatStatus)}
            tooltipContent={getSeatStatusMessage(seatStatus)}
            onPress={({ nativeEvent: { locationX, locationY, pageX, pageY } }) =>
              setTooltip({ visible: true, payload: { locationX, locationY, pageX, pageY } })
            }
          />
        )}
      </View>
    </View>
  );
}

type SeatDetailsProps = { seatDetails: readonly SegmentSeatDetail[]; highlighted?: boolean };

export function SeatDetails({ seatDetails, highlighted = false }: SeatDetailsProps) {
  const styles = sheet(useKitColors());
  const { FullName, SeatType, SeatNumber, SeatStatus } = globalThis.iLn.SelfServeResources;
  const head = [styles.text, styles.head];
  return (
    <View style={[styles.table, highlighted && styles.highlighted]} testID="seat-details">
      <View style={[styles.row, styles.headRow, highlighted && styles.highlighted]}>
        <ResponsiveText style={[head, styles.name]}>{FullName}</ResponsiveText>
        <ResponsiveText style={[head, styles.fact]}>{SeatType}</ResponsiveText>
        <ResponsiveText style={[head, styles.fact]}>{SeatNumber}</ResponsiveText>
        <ResponsiveText style={[head, styles.status, styles.right]}>{SeatStatus}</ResponsiveText>
      </View>
      {seatDetails.map((seat, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the passengers of a booking keep their order
        <PaxSeatDetails key={index} paxSeatDetails={seat} />
      ))}
    </View>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    table: {
      borderWidth: 1,
      borderColor: colors.GrayBorder3,
      borderRadius: 8,
      overflow: 'hidden',
      backgroundColor: colors.Light,
    },
    highlighted: { backgroundColor: colors.WarningBackground2 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      columnGap: normalizeWidth(6),
      minHeight: 44,
      paddingVertical: normalizeHeight(8),
      paddingHorizontal: normalizeWidth(10),
    },
    headRow: { minHeight: 0, backgroundColor: colors.Gray5 },
    text: { fontSize: 12, lineHeight: 16, color: colors.Text.SecondaryHeading },
    head: { fontWeight: 'bold' },
    name: { flex: 1 },
    fact: { flex: 1, textAlign: 'right' },
    status: { flex: 1.3, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
    right: { flexShrink: 1, textAlign: 'right' },
  }),
);
