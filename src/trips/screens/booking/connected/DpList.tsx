import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight } from '../../../../common/ui/normalize';
import type { BookingEntry } from '../../../domain/records/confirmationTrip';
import { DpCard, type DpCardProps } from './DpCard';

type DpListProps = Omit<DpCardProps, 'guid' | 'flowType' | 'dpListLayout'> & {
  /** Sorted by when they begin. */
  dpBookings: readonly BookingEntry[];
};

/** Other bookings that belong to the same trip. */
export function DpList({ dpBookings, ...shared }: DpListProps) {
  const [layout, setLayout] = useState({ x: 0, y: 0 });
  return (
    <View onLayout={({ nativeEvent }) => setLayout(nativeEvent.layout)} style={dpListStyles.list}>
      {dpBookings.map(({ flowType, data }) => {
        const guid = data?.transaction?.transactionGUID;
        return <DpCard key={guid} {...shared} guid={guid} flowType={flowType} dpListLayout={layout} />;
      })}
    </View>
  );
}

export const dpListStyles = StyleSheet.create({ list: { gap: normalizeHeight(10) } });
