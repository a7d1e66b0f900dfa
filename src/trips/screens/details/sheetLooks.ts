import { Dimensions, StyleSheet, type ViewStyle } from 'react-native';
import { normalizeHeight } from '../../../common/normalize';
import { isIOS, screenHeight, screenWidth } from '../../../common/platformValues';
import { modalSettings } from '../../../kit/sheets/modalSettings';
import { statusBarHeight } from '../../../platform/deviceInfo';

/** How high the details sheet stands: 9 tenths of the screen, all of it, or as its content; `offer` has a flat head. */
export type SheetLook = 'standard' | 'full' | 'fitted' | 'offer';

const { HEIGHT, TRANSLATE_Y } = modalSettings;
const fitted: ViewStyle = { height: 'auto', minHeight: normalizeHeight(328), maxHeight: HEIGHT };

/** A sheet that bounces reaches below the screen by that much. */
const wholeHeight = () =>
  (isIOS ? screenHeight - statusBarHeight() : Dimensions.get('window').height) + normalizeHeight(TRANSLATE_Y);

export function sheetStyle(look: SheetLook): ViewStyle {
  if (look === 'standard') return { height: HEIGHT };
  return look === 'full' ? { height: wholeHeight() } : fitted;
}

export const tripDetailsStyles = StyleSheet.create({
  body: { flexGrow: 1, flexShrink: 1, minHeight: 0 },
  pinbar: {
    width: '100%',
    flexGrow: 0,
    paddingHorizontal: 8,
    paddingVertical: normalizeHeight(8),
  },
  tabs: { minWidth: '100%' },
  // Each as wide as its words need, and a share of what is left
  tab: { flex: 0, flexGrow: 1, flexBasis: 'auto' },
  offerHeader: { paddingBottom: 0 },
  cart: { paddingBottom: normalizeHeight(TRANSLATE_Y) },
  wideCart: { width: screenWidth },
  loader: { minHeight: normalizeHeight(200), flexGrow: 1 },
});
