import { StyleSheet } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { kitThemed } from '../../../kit/theme/look';
import type { Palette } from '../../../kit/theme/palette';

/** Looks of the cart: a dark strip, or the newer light one with rounded corners. */
export type CartLook = 'dark' | 'light';

const shared = {
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(10) },
  /** In a narrow window, the button wraps below a long amount. */
  long: { flexWrap: 'wrap', justifyContent: 'flex-end' },
  icons: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(6) },
  arrow: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  sums: { alignItems: 'flex-end' },
  note: { fontSize: 11 },
  more: { fontSize: 14, fontWeight: '600' },
  title: { fontSize: 14, fontWeight: '700' },
  sum: { fontSize: 18, fontWeight: '700' },
  button: { minHeight: 44, height: normalizeHeight(50) },
} as const;

const lightLook = ({ Light, Shadow, Text }: Palette) =>
  StyleSheet.create({
    ...shared,
    bar: {
      ...shared.bar,
      zIndex: 10,
      elevation: 10,
      borderTopLeftRadius: 16,
      borderTopRightRadius: 16,
      backgroundColor: Light,
      shadowColor: Shadow,
      shadowOffset: { width: 0, height: -2 },
      shadowOpacity: 0.5,
      shadowRadius: 6,
    },
    body: {
      paddingHorizontal: normalizeWidth(16),
      paddingVertical: normalizeHeight(8),
      gap: normalizeHeight(4),
    },
    title: { ...shared.title, flex: 8, color: Text.Primary },
    icons: { ...shared.icons, flex: 5, justifyContent: 'flex-end' },
    more: { ...shared.more, color: Text.Primary },
    sum: { ...shared.sum, color: Text.Primary },
    note: { ...shared.note, color: Text.Tertiary },
    checkout: { flex: 1 },
  });

const darkLook = ({ DarkBackground1, DarkBackground2, Text }: Palette) =>
  StyleSheet.create({
    ...shared,
    bar: { ...shared.bar, zIndex: 100, backgroundColor: DarkBackground2 },
    body: {
      paddingHorizontal: normalizeWidth(16),
      paddingVertical: normalizeHeight(8),
      gap: normalizeHeight(2),
    },
    title: { ...shared.title, color: Text.Light },
    icons: { ...shared.icons, flexShrink: 1, minWidth: 44, gap: normalizeWidth(3) },
    more: { ...shared.more, color: Text.Light },
    arrow: { ...shared.arrow, borderRadius: 6, backgroundColor: DarkBackground1 },
    sums: { ...shared.sums, flex: 1 },
    sum: { ...shared.sum, color: Text.Light },
    note: { ...shared.note, color: Text.Light, textAlign: 'right' },
    checkout: { minWidth: normalize(100) },
  });

/**
 * Returns the minimum width of an amount in the dark strip, so that nothing overlaps it. Each digit is 10 units wide.
 */
export const amountWidth = (amount: string) => ({ minWidth: normalizeWidth(10 * amount.length) });

export const cartStyles = { light: kitThemed(lightLook), dark: kitThemed(darkLook) };
