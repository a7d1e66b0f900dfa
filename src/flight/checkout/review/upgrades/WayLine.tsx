import { StyleSheet, Text, View } from 'react-native';
import { AirlineLogo } from '../../../../common/ui/AirlineLogo';
import { themed, useColors } from '../../../../common/ui/colors';
import { Drawing } from '../../../ui/fareDrawings';

type WayLineProps = { logo: string; title?: string; airline: string; from: string; to: string };

export function WayLine({ logo, title, airline, from, to }: WayLineProps) {
  const colors = useColors();
  const styles = sheet(colors);
  return (
    <View style={styles.line}>
      <View style={styles.logo}>
        <AirlineLogo code={logo} style={styles.picture} />
      </View>
      {title !== undefined && <Text style={[styles.text, styles.bold]}>{title}</Text>}
      <Text style={styles.text}>{airline}</Text>
      <View style={styles.way}>
        <Text style={[styles.text, styles.bold]}>{from}</Text>
        <Drawing name="arrow" color={colors.textSoft} size={14} />
        <Text style={[styles.text, styles.bold]}>{to}</Text>
      </View>
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 4 },
    logo: {
      padding: 2,
      borderWidth: 1,
      borderRadius: 2,
      borderColor: colors.border,
      backgroundColor: 'white',
    },
    picture: { width: 28, height: 17 },
    way: { flexDirection: 'row', alignItems: 'center', gap: 4 },
    text: { fontSize: 13, lineHeight: 18, color: colors.text },
    bold: { fontWeight: 'bold' },
  }),
);
