/*
 * Defines the styles of full-screen modals, from header and content to footer, and of the error
 * popup over a dimmed backdrop. The content takes the height that header and footer leave, and its
 * minimum height of 0 lets it shrink below the size of what it contains.
 */
import { StyleSheet } from 'react-native';
import { actionText } from '../../common/ui/colors';
import { widgetColors } from '../skins/widgetColors';

const { button, themeColor, white, glisteningGrey } = widgetColors;
/**
 * Serves as both fill and border of the secondary footer button, so that its border does not stand
 * out, and as the fill of the disabled clear button.
 */
const DISABLED = '#d8d9df';

/** Only a minimum height, so that a long label can wrap. */
const button44 = { minHeight: 44, paddingVertical: 4, paddingHorizontal: 4 } as const;

/**
 * The header's right padding keeps the title clear of the close button, which is positioned
 * absolutely and takes no space in the row: 4 points of offset and 44 of width make 48, and the
 * padding of 52 leaves 4 more. Vertically, 4 + 44 + 4 gives the header's minimum height of 52. Two
 * footer buttons of at least 45% fit side by side; with longer labels they wrap, and rowGap
 * separates the rows.
 */
export const widgetModalStyles = StyleSheet.create({
  modalFluid: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, margin: 0, borderRadius: 0 },
  modalView: { width: '100%', flex: 1, zIndex: 2, justifyContent: 'space-between' },
  modalContent: { flex: 1, minHeight: 0 },
  modalCalView: { flex: 1, width: '100%' },

  modalHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingLeft: 16,
    paddingRight: 52,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  modalTitle: { fontSize: 16, fontWeight: 'bold' },
  modalCloseButton: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 1,
  },

  modalFooter: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 8,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    minHeight: 70,
    paddingVertical: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: glisteningGrey,
  },
  modalFooterBtn: {
    minWidth: '45%',
    minHeight: 44,
    borderRadius: 8,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  modalFooterBtnPrimary: { backgroundColor: button, borderColor: button },
  modalFooterBtnSecondary: { backgroundColor: DISABLED, borderColor: DISABLED },
  modalFooterBtnSecondaryEnabled: { borderColor: themeColor },
  modalFooterBtnText: { fontSize: 16, fontWeight: 'bold' },
  modalFooterBtnTextWhite: { color: white },
  modalFooterBtnTextBlue: { color: themeColor },

  renderCompleteFooterContainer: { width: '100%' },
  confirmButtonContainer: {
    minWidth: '45%',
    maxWidth: '100%',
    ...button44,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: button,
  },
  confirmButtonText: { ...actionText, color: white },
  clearButtonContainer: {
    minWidth: '45%',
    maxWidth: '100%',
    ...button44,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: themeColor,
    alignItems: 'center',
    justifyContent: 'center',
  },
  clearButtonText: { ...actionText, color: themeColor },
  clearButtonDisabledContainer: { backgroundColor: DISABLED, borderColor: 'transparent' },
  clearButtonDisabledText: { color: white },

  backDrop: {
    flex: 1,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  errorPopContainer: { width: '90%', maxHeight: '80%', borderRadius: 12, padding: 20 },
  okayButton: { minHeight: 44, borderRadius: 8, justifyContent: 'center', backgroundColor: button },
  okText: { ...actionText, color: white },
  errorText: { fontSize: 12, lineHeight: 17 },
});
