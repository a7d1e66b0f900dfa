import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { actionText, themed, useColors } from '../../common/ui/colors';
import { PressArea } from '../../common/ui/PressArea';
import { Spinner } from '../../flight/ui/spinner';
import { myTripsSpinner } from '../../flight/webcommon/findBooking/http';

/** Layout shared by all pages for finding bookings. */
export function Frame({ children }: { children: ReactNode }) {
  const styles = sheet(useColors());
  return (
    <SafeAreaView style={styles.page}>
      {children}
      <Spinner registry={myTripsSpinner} />
    </SafeAreaView>
  );
}

type ButtonProps = { label: string; onPress: () => void; isBusy?: boolean; isPlain?: boolean };

/** Primary button of a page, or a secondary one with `isPlain`. Can still be pressed while busy. */
export function PageButton({ label, onPress, isBusy = false, isPlain = false }: ButtonProps) {
  const colors = useColors();
  const styles = sheet(colors);
  return (
    <PressArea
      onPress={onPress}
      accessibilityLabel={label}
      aria-busy={isBusy || undefined}
      style={[styles.button, isPlain && styles.plain]}
    >
      {isBusy ? (
        <ActivityIndicator color={colors.onAction} />
      ) : (
        <Text style={isPlain ? styles.plainLabel : styles.label}>{label}</Text>
      )}
    </PressArea>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.page },
    button: {
      minHeight: 50,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 16,
      paddingVertical: 10,
      borderRadius: 4,
      backgroundColor: colors.action,
    },
    plain: { borderWidth: 1, borderColor: colors.link, backgroundColor: colors.card },
    label: { ...actionText, color: colors.onAction },
    plainLabel: { fontSize: 16, fontWeight: 'bold', textAlign: 'center', color: colors.link },
  }),
);
