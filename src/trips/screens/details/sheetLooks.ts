import { Dimensions, StyleSheet, type ViewStyle } from 'react-native';
import { isIOS, screenHeight, screenWidth } from '../../../common/platformValues';
import { normalizeHeight } from '../../../common/ui/normalize';
import { modalSettings } from '../../../kit/sheets/modalSettings';
import { statusBarHeight } from '../../../platform/deviceInfo';

/**
 * Height of the details sheet: 90 % of the screen, the whole screen, or as high as its content. `offer` is like
 * `fitted`, with a flat header.
 */
export type SheetLook = 'standard' | 'full' | 'fitted' | 'offer';

const { HEIGHT, TRANSLATE_Y } = modalSettings;
const fitted: ViewStyle = { height: 'auto', minHeight: normalizeHeight(328), maxHeight: HEIGHT };

/** Includes `TRANSLATE_Y`, because a sheet that bounces extends below the screen by that much. */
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
  // Each tab is as wide as its text, plus a share of the remaining space.
  tab: { flex: 0, flexGrow: 1, flexBasis: 'auto' },
  offerHeader: { paddingBottom: 0 },
  cart: { paddingBottom: normalizeHeight(TRANSLATE_Y) },
  wideCart: { width: screenWidth },
  loader: { minHeight: normalizeHeight(200), flexGrow: 1 },
});
