import { StyleSheet } from 'react-native';
import { LiveRegion } from '../../../common/ui/LiveRegion';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { CrossIcon } from '../details/trip/flightIcons';
import { InfoIconV3 } from './travellerIcons';

export function UnAvailableService({ description, onClose }: { description: string; onClose: () => void }) {
  const colors = useKitColors();
  const styles = getUnAvailableServiceStyles(colors);
  return (
    <LiveRegion role="alert" style={styles.box}>
      <InfoIconV3 />
      <ResponsiveText style={styles.text}>{description}</ResponsiveText>
      <Touchable
        onPress={onClose}
        style={styles.close}
        accessibilityLabel={globalThis.iLn.SelfServeResources.Close}
        testID="unavailable-service-close"
      >
        <CrossIcon stoke={colors.Nudge.LeftBorder} />
      </Touchable>
    </LiveRegion>
  );
}

const getUnAvailableServiceStyles = kitThemed(({ Nudge }) =>
  StyleSheet.create({
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(8),
      paddingLeft: normalizeWidth(10),
      paddingVertical: normalizeHeight(4),
      borderWidth: 1,
      borderLeftWidth: 4,
      borderRadius: 4,
      borderColor: Nudge.Border,
      borderLeftColor: Nudge.LeftBorder,
      backgroundColor: Nudge.Background,
    },
    text: { flex: 1, fontSize: 12, lineHeight: 13.8, fontWeight: '400', color: '#00314C' },
    close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  }),
);
