import { StyleSheet } from 'react-native';
import { withColon } from '../../../common/text/withColon';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed } from '../../../kit/theme/look';
import { getTheme } from '../../../kit/theme/theme';

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    root: { alignItems: 'center', justifyContent: 'flex-end', minHeight: 44, minWidth: normalizeWidth(132) },
    text: {
      overflow: 'hidden',
      paddingHorizontal: normalizeWidth(20),
      paddingVertical: normalizeHeight(6),
      borderTopLeftRadius: 12,
      borderTopRightRadius: 12,
      backgroundColor: colors.ActiveBackground,
      color: colors.Primary,
      fontSize: 12,
      lineHeight: 16,
      fontWeight: '500',
      textAlign: 'center',
    },
  }),
);

export const viewDetailsButtonStyles = () => sheet(getTheme().Colors);

export const detailsLabel = (about?: string): string => {
  const { ViewDetails } = globalThis.iLn.SelfServeResources;
  return about ? `${withColon(ViewDetails)} ${about}` : ViewDetails;
};

/** `subject` says what the details are about, for screen readers. */
type ViewDetailsButtonProps = { onPress?: () => void; subject?: string; testID?: string };

export function ViewDetailsButton({
  onPress,
  subject,
  testID = 'trip-card-view-details-button',
}: ViewDetailsButtonProps) {
  const styles = viewDetailsButtonStyles();
  return (
    <Touchable
      type="OPACITY"
      haptics
      onPress={onPress}
      accessibilityLabel={detailsLabel(subject)}
      style={styles.root}
      testID={testID}
    >
      <ResponsiveText style={styles.text}>{globalThis.iLn.SelfServeResources.ViewDetails}</ResponsiveText>
    </Touchable>
  );
}
