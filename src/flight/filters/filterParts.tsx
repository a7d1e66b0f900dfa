import { StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../common/ui/colors';

export const Heading = ({ children }: { children: string }) => (
  <Text role="heading" style={sheet(useColors()).heading}>
    {children}
  </Text>
);

export function RangeHead({ label, value }: { label: string; value: string }) {
  const styles = sheet(useColors());
  return (
    <View style={styles.range}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

export const WayDivider = () => <View style={sheet(useColors()).line} />;

const sheet = themed((colors) =>
  StyleSheet.create({
    heading: { fontSize: 18, fontWeight: 'bold', color: colors.text, marginVertical: 12 },
    range: { alignItems: 'center', gap: 6, marginTop: 12 },
    label: { fontSize: 15, color: colors.text, textAlign: 'center' },
    value: { fontSize: 20, color: colors.link, textAlign: 'center' },
    line: { height: 2, marginVertical: 12, backgroundColor: colors.border },
  }),
);
