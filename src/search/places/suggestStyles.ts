import { StyleSheet } from 'react-native';
import { themed } from '../../common/ui/colors';

const LIST = { position: 'absolute', left: 5, right: 5, bottom: 0 } as const;
const BOX_MARGIN = 5;
const LINE = {
  position: 'absolute',
  left: BOX_MARGIN + 15,
  width: 2,
  backgroundColor: '#ff4600',
  zIndex: 1,
  elevation: 3,
} as const;

export const suggestStyles = StyleSheet.create({
  suggestInput: {
    borderWidth: 1,
    borderRadius: 5,
    minHeight: 40,
    fontSize: 16,
    borderColor: '#d6d6d6',
    marginHorizontal: BOX_MARGIN,
  },
  suggestInputFocused: {
    borderWidth: 1,
    borderRadius: 5,
    minHeight: 40,
    fontSize: 16,
    borderColor: '#118acb',
    marginHorizontal: BOX_MARGIN,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.25)',
    elevation: 3,
    // Hides the outline that a browser adds to a focused input.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  suggestInputPaded: { paddingHorizontal: 30 },
  suggestInputUnPaded: { paddingLeft: 15, paddingRight: 30 },
  /** Makes the touch area taller than the visible box. */
  pressArea: { minHeight: 44, justifyContent: 'center' },
  autoSuggest: { paddingBottom: 15 },
  // The lists reach down to the end of the screen's body, so the last row can always be scrolled to.
  suggessionFrom: { ...LIST, top: 105 },
  suggessionTo: { ...LIST, top: 50 },
  suggessionSingle: { ...LIST, top: 50 },
  suggestItem: { overflow: 'hidden' },
  suggestItemHolder: { flexDirection: 'row', alignItems: 'center', paddingVertical: 5, minHeight: 44 },
  suggestItemIcon: { marginTop: 3 },
  suggestItemChild: { paddingLeft: 15 },
  suggestItemText: { flex: 1, fontSize: 14, paddingLeft: 10, paddingTop: 3, marginRight: 20 },
  suggestItemHeader: { fontSize: 16, fontWeight: 'bold', paddingVertical: 5, marginTop: 6 },
  noResult: { fontSize: 14, lineHeight: 20, paddingVertical: 12 },
  listContent: { paddingTop: 6 },
  headerTextHighlight: {},
  iconRadio: { position: 'absolute', left: BOX_MARGIN + 8, top: 14, zIndex: 1, elevation: 4 },
  iconStyleFrom: { ...LINE, top: 30, height: 30 },
  iconStyleTo: { ...LINE, top: -9, height: 25 },
  selectedLocationText: { fontSize: 16 },
  styleToHide: { height: 0, padding: 0, opacity: 0 },
  busy: { position: 'absolute', right: 14, top: 12 },
  retry: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start', paddingRight: 20 },
  retryText: { fontSize: 16, fontWeight: 'bold' },
});

export const suggestTextStyles = themed(({ text, textSoft, link }) =>
  StyleSheet.create({
    chosen: { color: text },
    placeholder: { color: textSoft },
    notice: { ...suggestStyles.noResult, color: textSoft },
    retry: { ...suggestStyles.retryText, color: link },
    header: { ...suggestStyles.suggestItemHeader, color: textSoft },
    row: { ...suggestStyles.suggestItemText, color: textSoft },
  }),
);
