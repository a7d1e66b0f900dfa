import { StyleSheet } from 'react-native';
import { normalize } from '../../../../common/ui/normalize';
import { Touchable } from '../../../../kit/controls/Touchable';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { detailsLabel } from '../../card/ViewDetailsButton';
import { DownIcon, UpIcon } from '../../kit/arrows';

type ViewPaxDetailsButtonProps = {
  open: boolean;
  /** What the button shows, so that screen readers can tell several buttons apart. */
  subject?: string;
  background?: boolean;
  onPress?: () => void;
  testID?: string;
};

/** Arrow button that expands or collapses something. */
export function ViewPaxDetailsButton({
  open,
  subject,
  background = true,
  onPress,
  testID = 'view-pax-details-button',
}: ViewPaxDetailsButtonProps) {
  const styles = viewPaxDetailsButtonStyles(useKitColors());
  const Arrow = open ? UpIcon : DownIcon;
  return (
    <Touchable
      haptics
      onPress={() => onPress?.()}
      hitSlop={6}
      accessibilityLabel={detailsLabel(subject)}
      aria-expanded={open}
      style={[styles.button, background && styles.ground]}
      testID={testID}
    >
      <Arrow />
    </Touchable>
  );
}

export const viewPaxDetailsButtonStyles = kitThemed((colors) =>
  StyleSheet.create({
    button: { padding: normalize(10), borderRadius: 8, overflow: 'hidden' },
    ground: { backgroundColor: colors.PrimaryBackground },
  }),
);
