/*
 * Defines the styles of the counter rows for travellers and guests, and of the buttons and inputs
 * around them. The count has a minimum width of 45, so the plus and minus controls stay in place
 * when it goes from 9 to 10. The disabled box style sets just the opacity, so it has to be
 * combined with the normal box style, which gives the size and border.
 */
import { StyleSheet } from 'react-native';
import { actionText } from '../../common/ui/colors';
import { widgetColors } from '../skins/widgetColors';

/**
 * Several names also occur in searchWidgetStyles with other values, so the two sets are not
 * interchangeable: searchButtonContainer is at least 46 high here and 50 there.
 */
const { button, themeColor, textTertiary, glisteningGrey, white } = widgetColors;

/** Styles of the rows that count travellers and hotel guests. */
export const widgetFormStyles = StyleSheet.create({
  // Less padding on the right, because the press area of the last control extends 10 points beyond its box.
  paxContainer: { paddingLeft: 16, paddingRight: 6, paddingVertical: 6 },
  plusMinusContainer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  plusMinusBtnStyle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  plusMinusBtnBox: {
    width: 24,
    height: 24,
    borderRadius: 4,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  plusMinusBtnBoxDisabled: { opacity: 0.6 },
  plusMinusBtnText: { fontSize: 18, lineHeight: 22, color: themeColor },
  plusMinusBtnTextDisabled: { fontSize: 18, color: '#9b9b9b' },
  plusMinusLabelStyle: { fontSize: 14 },
  plusMinusTxtStyle: { fontSize: 14 },
  travelerCountText: { fontSize: 14, fontWeight: 'bold', textAlign: 'center', minWidth: 45 },
  infoText: { fontSize: 11, lineHeight: 18, padding: 8, borderRadius: 4, marginBottom: 4 },
  subText: { fontSize: 12, color: textTertiary },
  roomHolderStyle: {
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: glisteningGrey,
  },

  searchButtonContainer: {
    width: '100%',
    minHeight: 46,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: button,
  },
  searchButtonTextStyles: { ...actionText, color: white },
  searchInputLeft: { width: '50%' },
  searchInputRight: { width: '50%' },
  marginView: { marginHorizontal: 12 },
  widgetButtonsContainer: { marginTop: 12 },
  sameDropOffText: { fontSize: 14, color: white },
});
