import { StyleSheet } from 'react-native';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { copyText } from '../../../platform/clipboard';
import type { ShowSnackbar } from './snackbar/withSnackbarWrapper';

export function useCopyNotice(showSnackbar?: ShowSnackbar): (text?: string | number | null) => void {
  const styles = sheet(useKitColors());
  return (text) => {
    void copyText(String(text ?? ''));
    showSnackbar?.({
      text: globalThis.iLn.SelfServeResources.Copied,
      showIcon: false,
      textStyle: styles.text,
      backgroundStyle: styles.bar,
    });
  };
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    text: { fontWeight: '500', color: colors.Text.Secondary },
    bar: {
      marginHorizontal: 10,
      backgroundColor: colors.Background,
      elevation: 100,
      zIndex: 100,
      shadowColor: colors.Shadow,
      shadowOffset: { width: 3, height: 3 },
      shadowOpacity: 0.7,
    },
  }),
);
