/*
 * Defines the styles of search buttons, tabs, paired inputs and cabin-class buttons. Most heights
 * are minimums, so that boxes can grow with large or wrapped text. Unselected tabs already have a
 * transparent border of 4 points, so selecting one changes the colour of that border and does not
 * shift the label. In the same way, the active class button hides its border by colour and keeps
 * its width. Two class buttons take at least 47% each, which leaves up to 6% of the row for the
 * space around them.
 */
import { actionText } from '../../common/ui/colors';
import { lazyStyles } from '../../common/ui/lazyStyles';
import { widgetColors } from '../skins/widgetColors';

/**
 * These values are read once, when the module loads, so the styles keep the colours of that
 * moment. Where a style spreads actionText, its own `color` comes after the spread and therefore
 * wins over a colour from there.
 */
const { button, themeColor, white, glisteningGrey } = widgetColors;

/** Styles of the search forms and of the product tabs. */
export const searchWidgetStyles = lazyStyles({
  searchButtonContainer: {
    width: '100%',
    minHeight: 50,
    paddingVertical: 8,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: button,
  },
  searchButtonTextStyles: { ...actionText, color: white },
  searchButtonSecContainer: {
    minHeight: 44,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: themeColor,
    alignItems: 'center',
    justifyContent: 'center',
  },
  searchButtonSecTextStyles: { fontSize: 16, color: themeColor },
  addButtonContainer: {
    width: '100%',
    minHeight: 50,
    paddingVertical: 8,
    borderRadius: 10,
    borderWidth: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  widgetButtonsContainer: { marginTop: 12 },
  marginView: { marginHorizontal: 12 },
  searchWidgetBackgroundV3: { backgroundColor: 'transparent' },
  collapsibleContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    borderRadius: 10,
    paddingHorizontal: 14,
  },

  tabContainerView: { flexDirection: 'row', minHeight: 60 },
  tabStyle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 4,
    borderBottomColor: 'transparent',
  },
  selectedTabStyle: { minHeight: 60, borderBottomColor: white },
  tabTextStyles: { fontSize: 12, color: white },
  tripTypeTabStyle: { minHeight: 40, borderRadius: 5, alignItems: 'center', justifyContent: 'center' },

  datePickerContainer: { flexDirection: 'row', width: '100%' },
  searchInputLeft: { width: '50%', borderRightWidth: 0.5, borderRightColor: glisteningGrey },
  searchInputRight: { width: '50%' },
  separatorLineStyle: { width: 2, height: 15, backgroundColor: themeColor },
  addRemoveViewStyle: { flexDirection: 'row', alignItems: 'center' },
  sameDropOffContainer: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  sameDropOffText: { fontSize: 14, color: white },

  paxClassOuterContainer: { paddingHorizontal: 12, paddingTop: 14, paddingBottom: 6 },
  paxClassContainer: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around' },
  PaxClassBtnStyle: {
    // Two buttons per row, or one if large text needs the full width.
    minWidth: '47%',
    maxWidth: '100%',
    minHeight: 44,
    marginBottom: 10,
    paddingHorizontal: 6,
    borderRadius: 8,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  PaxClassBtnStyleActive: { borderColor: 'transparent' },
  PaxClassLabelStyle: { fontSize: 14, fontWeight: '600', textAlign: 'center' },
  PaxClassLabelStyleActive: { color: white },
});
