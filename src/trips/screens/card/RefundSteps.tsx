import { StyleSheet, View } from 'react-native';
import { readDate } from '../../../common/time/dates';
import { Mark } from '../../../common/ui/Mark';
import { normalize, normalizeHeight } from '../../../common/ui/normalize';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import type { RefundRecord, TripListItem } from '../../domain/records/tripListItem';
import { getModifiedDateTime, TimeFormat } from '../../services/frame/tripDates';
import { Id } from '../../shell/elementIds';

type Alignment = 'left' | 'center' | 'right';
type RefundTaskProps = { title: string; date?: string; processedStatus: boolean; alignment: Alignment };

const places = { left: 'flex-start', center: 'center', right: 'flex-end' } as const;

export function RefundTask({ title, date, processedStatus, alignment }: RefundTaskProps) {
  const textAlign = alignment;
  return (
    <View style={[styles.task, { alignItems: places[alignment] }]} accessible>
      <View style={[styles.circle, processedStatus && styles.doneCircle]}>
        {processedStatus && <Mark name="tick" size={normalize(12)} color="#008A04" weight={3} />}
      </View>
      <ResponsiveText style={[styles.title, { textAlign }]}>{title}</ResponsiveText>
      <ResponsiveText style={[styles.date, { textAlign }]}>
        {date ? getModifiedDateTime(readDate(date), TimeFormat.DATE_FORMAT) : ''}
      </ResponsiveText>
    </View>
  );
}

/**
 * The record has both a date and the flag `IsProcessNotInitiate` for the start of the refund. The tick of that step
 * depends on the flag alone. The line follows the date, unless the flag is true.
 */
function progressOf({ IsProcessNotInitiate, ProcessedStatus, RefundInitiateDate }: RefundRecord) {
  const isProcessed = ProcessedStatus === 'Processed';
  const reached = (isProcessed && '100%') || (RefundInitiateDate && '50%') || '0%';
  return {
    line: IsProcessNotInitiate ? '0%' : reached,
    isInitiated: IsProcessNotInitiate === false,
    isProcessed,
  } as const;
}

type RefundDetailsProps = { trip?: TripListItem; isCancelled?: boolean };

export function RefundDetails({ trip = {}, isCancelled = false }: RefundDetailsProps) {
  if (!isCancelled) return null;
  const texts = globalThis.iLn.SelfServeResources;
  const refund: RefundRecord = trip.CanceledTripRefundDetails?.[0] ?? {
    CanceledDate: trip.ModifiedDateTime,
  };
  const { line, isInitiated, isProcessed } = progressOf(refund);
  return (
    <View style={styles.root}>
      <View style={styles.track}>
        <View style={[styles.progress, { width: line }]} testID="refund-progress" />
      </View>
      <RefundTask
        key={Id.BOOKING_CANCELLED_TASK}
        title={texts.RefundTimelineBookingCancelled}
        date={refund.CanceledDate}
        processedStatus
        alignment="left"
      />
      <RefundTask
        key={Id.REFUND_REINITIATED_TASK}
        title={texts.RefundTimelineRefundInitiated}
        date={refund.RefundInitiateDate}
        processedStatus={isInitiated}
        alignment="center"
      />
      <RefundTask
        key={Id.REFUND_PROCESSED_TASK}
        title={texts.RefundTimelineRefundProcessed}
        date={refund.RefundProcessedDate}
        processedStatus={isProcessed}
        alignment="right"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flexDirection: 'row', justifyContent: 'space-between', width: '100%' },
  track: {
    position: 'absolute',
    top: normalizeHeight(9),
    left: 0,
    right: 0,
    height: normalizeHeight(2),
    backgroundColor: '#cacfddd9',
  },
  progress: { height: '100%', backgroundColor: '#C8E8C9' },
  task: { flex: 1, gap: normalizeHeight(4) },
  circle: {
    width: normalize(20),
    height: normalize(20),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalize(10),
    borderWidth: 2,
    borderColor: '#CACFDD',
    backgroundColor: '#FFFFFF',
  },
  doneCircle: { borderWidth: 1, borderColor: '#C8E8C9', backgroundColor: '#DBF1DC' },
  title: { maxWidth: '100%', fontSize: 11, lineHeight: 14, color: '#090909' },
  date: { fontSize: 10, lineHeight: 14, color: '#647787' },
});
