/*
 * Builds one static style sheet from two shared bases, a thin divider and an outlined box, which
 * the variants spread and then adjust. A variant's own values have to follow the spread, because
 * the last one wins. The named colours are read once, when the module loads, and not on each
 * render.
 */
import { StyleSheet } from 'react-native';
import { colors } from '../ui/styles/namedColors';

/**
 * A divider has no content, so its size and background draw it. pipeMulityCity, for example, keeps
 * the width of 1 but is 12 high instead of 14 and has side margins of 6 instead of 8.
 */
const pipe = { width: 1, height: 14, marginHorizontal: 8, backgroundColor: colors.white, opacity: 0.5 };
/**
 * The const assertion keeps 'center' a literal type; widened to string, it would not fit React
 * Native's style types when spread below.
 */
const editBox = {
  minHeight: 44,
  justifyContent: 'center',
  paddingHorizontal: 12,
  borderRadius: 6,
  borderWidth: 1,
  borderColor: colors.white,
} as const;

/** Styles of the frame around the widget over the listing, and of the listing's search summary. */
export const flightWidgetStyles = StyleSheet.create({
  widgetBlock: { paddingHorizontal: 12, paddingVertical: 8 },
  widgetRows: { flexDirection: 'row', alignItems: 'center', minHeight: 24 },
  rootSpaceBetween: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  flex1Wrap: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  cultureShift: { paddingRight: 4 },

  widgetDatesBlock: { width: '48%' },
  dateArrow: { width: 12, height: 12 },
  dateArrow2bg: { paddingHorizontal: 4, justifyContent: 'center' },
  dateArrow2: { color: colors.white, fontSize: 12 },

  pipe,
  pipexsScreen: { ...pipe, marginHorizontal: 4 },
  pipeTraveler: { ...pipe, height: 12 },
  pipeMulityCity: { ...pipe, height: 12, marginHorizontal: 6 },

  editBox,
  editBoxMulti: { ...editBox, alignSelf: 'flex-start' },
  editText: { fontSize: 14, fontWeight: '600', color: colors.white },

  travelerCount: { fontSize: 12, color: colors.white },
  travelerCountMultiCiity: { fontSize: 12, color: colors.white, marginLeft: 4 },
  coach: { fontSize: 12, color: colors.white, maxWidth: 67 },

  bellIcon: { width: 24, height: 24 },
  chatmenuicon: { width: 24, height: 24 },
  sidemenuicon: { width: 24, height: 24 },
  backmenuicon: { width: 24, height: 24 },
  flightSwitch: { width: 16, height: 16, marginHorizontal: 6 },

  widgetClose: {
    position: 'absolute',
    top: 0,
    right: 8,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 1,
  },
  searchButton: { borderRadius: 10, backgroundColor: colors.button1 },
  screenSet: { position: 'absolute', right: 0 },
});
