import { StyleSheet } from 'react-native';
import { themed } from '../ui/colors';

/** Styles of the fields in the checkout's forms, including fields that a form renders itself. */
export const formFieldStyles = themed((colors) => {
  const box = {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    borderWidth: 1,
    borderColor: colors.controlBorder,
    backgroundColor: colors.card,
  } as const;
  return StyleSheet.create({
    /** For labels inside the boxes. */
    inputWrapper: { ...box, borderRadius: 3 },
    /** For labels above the boxes. */
    inputWrapperV2: { ...box, borderRadius: 8 },
    wrong: { borderColor: colors.error },
    focused: { outlineStyle: 'solid', outlineWidth: 2, outlineColor: colors.link },
    disabled: { opacity: 0.5 },
    text: {
      flex: 1,
      minWidth: 0,
      minHeight: 48,
      paddingHorizontal: 10,
      fontSize: 16,
      color: colors.text,
      // No outline, since the box around the input shows the focus.
      outlineStyle: 'solid',
      outlineWidth: 0,
    },
    besideSign: { paddingRight: 4 },
    upToSign: { paddingRight: 0 },
    placeholder: { color: colors.textFaint },
    label: { fontSize: 14, color: colors.text, marginBottom: 6 },
    /** Label in the top left corner of a box. */
    dropDownLabel: { fontSize: 12, color: colors.textSoft },
    chosen: { fontSize: 16, color: colors.text },
    selectText: { flex: 1, paddingHorizontal: 10, paddingVertical: 6 },
    errorText: { fontSize: 12, lineHeight: 16, paddingTop: 5, color: colors.error },
    note: { fontSize: 12, lineHeight: 16, paddingTop: 5, color: colors.textSoft },
    icon: { marginRight: 12 },
    leading: { marginLeft: 10 },
  });
});
