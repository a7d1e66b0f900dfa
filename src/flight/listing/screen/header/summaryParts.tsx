/*
 * Small pieces of the search summary that both headers use, so that the traveller count, the edit
 * box and the days look the same in each.
 */
import { StyleSheet, Text, View } from 'react-native';
import { writeDate } from '../../../../common/time/moments';
import { Drawing } from '../headerDrawings';
import type { ListedSearch } from './listedSearch';

export function Travellers({ count }: { count?: number }) {
  return (
    <View style={styles.travellers}>
      <Text style={styles.text}>{count}</Text>
      <Drawing name="traveller" size={16} />
    </View>
  );
}

export const EditBox = () => (
  <View style={styles.edit}>
    <Text style={styles.editText}>{globalThis.iLn.ListingResources.Edit}</Text>
  </View>
);

/**
 * Missing dates are dropped, so a single date has no dash. Only the first and last flights count:
 * departures on May 1, 5 and 9 show the 1st and the 9th.
 */
export const flightDays = ({ departDate, returnDate }: ListedSearch): string =>
  [departDate, returnDate]
    .filter((date) => date !== undefined)
    .map((date) => writeDate(date, 'ddd, MMM DD'))
    .join(' - ');

const styles = StyleSheet.create({
  travellers: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingLeft: 8,
    borderLeftWidth: 1,
    borderLeftColor: '#ffffff66',
  },
  text: { color: 'white', fontSize: 14, fontWeight: 'bold' },
  edit: {
    borderWidth: 1,
    borderColor: '#ffffff99',
    borderRadius: 4,
    paddingHorizontal: 8,
    paddingVertical: 3,
  },
  editText: { color: 'white', fontSize: 12 },
});
