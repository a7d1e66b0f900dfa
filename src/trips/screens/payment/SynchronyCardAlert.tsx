import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { lineDrawing } from '../../../kit/controls/controlDrawings';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import type { CardTexts } from './cardTexts';

const Alert = lineDrawing('M12 2.5A9.5 9.5 0 1 0 12 21.5A9.5 9.5 0 1 0 12 2.5M12 7V13M12 16.5V17', '#00A5FF');
export const BlueAlertIcon = ({ height = 22, width = 22 }: { height?: number; width?: number }) => (
  <Alert height={normalizeHeight(height)} width={normalizeWidth(width)} />
);

type SynchronyCardAlertProps = { onBrowserLinkClick: () => void; resources: Partial<CardTexts> };

/** Warns that the agency's own card will soon no longer be accepted. */
export const SynchronyCardAlert = ({ onBrowserLinkClick, resources }: SynchronyCardAlertProps) => (
  <>
    <View style={styles.box}>
      <BlueAlertIcon height={24} width={18} />
      <ResponsiveText style={styles.text}>
        {resources.CreditCardNoLongerSupported}{' '}
        <ResponsiveText
          style={[styles.text, styles.link]}
          onPress={onBrowserLinkClick}
          accessibilityRole="link"
        >
          {resources.ClickHere}
        </ResponsiveText>
      </ResponsiveText>
    </View>
    <View style={styles.spacer} />
  </>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: normalizeWidth(8),
    padding: 10,
    borderWidth: 1,
    borderLeftWidth: 6,
    borderColor: '#00A5FF',
    borderRadius: 5,
    backgroundColor: '#FFFFFF',
  },
  text: { flexShrink: 1, maxWidth: '95%', fontSize: 14, fontWeight: '400', color: '#005380' },
  link: { textDecorationLine: 'underline' },
  spacer: { height: normalizeHeight(16) },
});
