import type { ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { Skeleton } from '../../../../common/ui/Skeleton';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { Button } from '../../../../kit/controls/Button';
import { Touchable } from '../../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { TickIcon } from '../../card/cardIcons';

export function CardSkeleton({ testID = 'card-skeleton' }: { testID?: string }) {
  const styles = recommendationCardStyles(useKitColors());
  return (
    <View style={styles.skeleton} testID={testID}>
      <Skeleton width="100%" height={normalizeHeight(89)} />
      <Skeleton width="100%" height={normalizeHeight(30)} />
      <Skeleton width="100%" height={normalizeHeight(30)} />
      <Skeleton width="60%" height={normalizeHeight(38)} />
    </View>
  );
}

type RecommendationCardProps = {
  picture: ReactNode;
  children: ReactNode;
  /** Two elements for the left and right end of the row above the button. */
  footer: ReactNode;
  button: string;
  /** Name of the offer, for screen readers, since the buttons of all cards have the same text. */
  name?: string;
  /** Called for a press anywhere on the card. */
  onPress: () => void;
  maxHeight?: number;
  onLayout?: (event: LayoutChangeEvent) => void;
  /** Test ids of the whole card and of its content. */
  testIDs: [touchable: string, root: string];
};

export function RecommendationCard({
  picture,
  footer,
  button,
  name,
  testIDs,
  ...props
}: RecommendationCardProps) {
  const isCrowded = useIsCrowded();
  const styles = recommendationCardStyles(useKitColors());
  return (
    <Touchable
      type="OPACITY"
      haptics
      onPress={() => props.onPress()}
      // Keyboards and screen readers use the button inside, which says what it does.
      accessible={false}
      accessibilityRole="none"
      tabIndex={-1}
      style={styles.frame}
      testID={testIDs[0]}
    >
      <View
        onLayout={props.onLayout}
        style={[styles.card, Boolean(props.maxHeight) && { minHeight: props.maxHeight }]}
        testID={testIDs[1]}
      >
        {picture}
        <View style={styles.body}>{props.children}</View>
        <View style={styles.space} />
        <View style={[styles.footer, isCrowded && styles.wrapped]}>{footer}</View>
        <View style={styles.button}>
          <Button
            type="PRIMARY"
            block
            haptics
            onPress={() => props.onPress()}
            accessibilityLabel={name ? `${button}, ${name}` : button}
          >
            {button}
          </Button>
        </View>
      </View>
    </Touchable>
  );
}

export function Feature({ text, isLimited }: { text?: string; isLimited?: boolean }) {
  const styles = recommendationCardStyles(useKitColors());
  return (
    <View style={styles.feature}>
      {!isLimited && <TickIcon />}
      <ResponsiveText style={[styles.featureText, isLimited && styles.limited]}>{text}</ResponsiveText>
    </View>
  );
}

export const recommendationCardStyles = kitThemed((colors) =>
  StyleSheet.create({
    skeleton: {
      width: normalizeWidth(154),
      height: normalizeHeight(216),
      alignItems: 'flex-end',
      gap: normalizeHeight(6),
      borderRadius: 8,
      overflow: 'hidden',
      backgroundColor: colors.Light,
    },
    frame: { width: normalizeWidth(258), flexGrow: 1 },
    card: {
      flexGrow: 1,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: colors.Border,
      backgroundColor: colors.Light,
      overflow: 'hidden',
    },
    body: { paddingHorizontal: normalizeWidth(12) },
    space: { flexGrow: 1 },
    footer: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      alignItems: 'flex-end',
      gap: normalizeWidth(8),
      marginTop: normalizeHeight(12),
      paddingHorizontal: normalizeWidth(12),
    },
    wrapped: { flexWrap: 'wrap' },
    button: { marginTop: normalizeHeight(8), padding: normalizeWidth(12), paddingTop: 0 },
    name: { fontSize: 16, lineHeight: 21, fontWeight: '700', color: colors.Text.Primary },
    text: { fontSize: 12, lineHeight: 17, color: colors.Text.Secondary },
    strong: { fontWeight: '700', color: colors.Text.Primary },
    feature: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(6) },
    featureText: { flex: 1, fontSize: 12, lineHeight: 17, color: colors.Success },
    limited: { color: colors.Text.TertiaryHeading },
  }),
);
