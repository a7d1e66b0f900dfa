/*
 * Defines fixed text and layout styles for the room and child-age parts of the traveller form,
 * where the child-age row wraps when its fields do not fit on one line.
 */
import { StyleSheet } from 'react-native';
import { widgetColors } from '../skins/widgetColors';

/**
 * Read once at module load; these styles do not follow a later theme change.
 */
const { themeColor, textTertiary } = widgetColors;

export const travelersStyles = StyleSheet.create({
  subText: { fontSize: 12, color: textTertiary },
  showDetails: { fontSize: 16, color: themeColor },
  rowCenter: { flexDirection: 'row', alignItems: 'center' },
  childAgeHolder: { flexDirection: 'row', flexWrap: 'wrap' },
  addRoomHolder: { minHeight: 44, justifyContent: 'center', alignItems: 'center' },
  addRoomText: { fontSize: 14, fontWeight: '600', color: themeColor },
  removeRoomText: { fontSize: 12, fontWeight: '600', color: themeColor, textAlign: 'right' },
  roomText: { fontSize: 16, fontWeight: '600' },
});
