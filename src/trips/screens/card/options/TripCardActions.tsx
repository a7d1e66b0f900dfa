import { type Ref, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { useIsCrowded } from '../../../../common/ui/useIsCrowded';
import { animateLayout } from '../../../../kit/animateLayout';
import { lineDrawing } from '../../../../kit/controls/controlDrawings';
import { Touchable } from '../../../../kit/controls/Touchable';
import { useKitColors } from '../../../../kit/theme/look';
import { getArrowOffsetValueAncMessage } from '../../../services/ancillaries/nudgeArrow';
import { AncillaryRecommenderMessage, RecommenderArrow } from './AncillaryRecommenderMessage';
import { TripOption, type TripOptionEntry } from './TripOption';

export type OptionRowProps = {
  options: readonly TripOptionEntry[];
  /** Index of the recommended option, or -1 if there is none. */
  recommendedIndex: number;
  message: string;
  /** Props of the row that the tour highlights. */
  rowProps?: ViewProps & { ref?: Ref<View> };
};

/** Number of options side by side. Fewer fit with large text. */
const VISIBLE = 4;
const VISIBLE_LARGE = 2;

const BackArrow = lineDrawing('M15 5L8 12L15 19', '#006EE3');
const NextArrow = lineDrawing('M9 5L16 12L9 19', '#006EE3');

function Arrow({
  isBack = false,
  isDisabled,
  onPress,
}: {
  isBack?: boolean;
  isDisabled: boolean;
  onPress: () => void;
}) {
  const colors = useKitColors();
  const texts = globalThis.iLn.SelfServeResources;
  const Drawing = isBack ? BackArrow : NextArrow;
  return (
    <Touchable
      haptics
      onPress={onPress}
      accessibilityLabel={isBack ? texts.TripOptionsBack : texts.TripOptionsNext}
      aria-disabled={isDisabled}
      hitSlop={{ top: 16, bottom: 16, left: 14, right: 2 }}
      style={[
        styles.arrow,
        isBack ? styles.back : styles.next,
        { backgroundColor: colors.Light, borderColor: colors.ActiveBackground },
        isDisabled && styles.over,
      ]}
      testID={isBack ? 'trip-options-back' : 'trip-options-next'}
    >
      <Drawing width={normalizeWidth(14)} height={normalizeWidth(14)} color={colors.Primary} />
    </Touchable>
  );
}

/** The card's options, up to four at a time. A bubble points at the recommended option while that one is visible. */
export function TripCardActions({ options, recommendedIndex, message, rowProps }: OptionRowProps) {
  const [first, setFirst] = useState(0);
  const isCrowded = useIsCrowded();
  const visible = isCrowded ? VISIBLE_LARGE : VISIBLE;
  const last = Math.max(0, options.length - visible);
  const start = Math.min(first, last);
  const slot = recommendedIndex - start;
  const hasArrows = last > 0;
  const step = (by: number) => () => {
    const next = Math.min(last, Math.max(0, start + by));
    if (next === start) return;
    animateLayout();
    setFirst(next);
  };
  return (
    <View>
      <View {...rowProps} style={[styles.row, hasArrows && styles.wideRow]}>
        {hasArrows && <Arrow isBack isDisabled={start === 0} onPress={step(-1)} />}
        {options.slice(start, start + visible).map((option) => (
          <TripOption key={option.id} option={option} style={styles.tile} />
        ))}
        {hasArrows && <Arrow isDisabled={start === last} onPress={step(1)} />}
      </View>
      {Boolean(message) && recommendedIndex >= 0 && slot >= 0 && slot < visible && (
        <View>
          {!isCrowded && <RecommenderArrow left={getArrowOffsetValueAncMessage(slot, options.length)} />}
          <AncillaryRecommenderMessage message={message} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: normalizeHeight(75) },
  // The arrows reach into the card's margins.
  wideRow: { marginHorizontal: -normalizeWidth(6) },
  tile: { flex: 1 },
  arrow: {
    width: normalizeWidth(28),
    height: normalizeWidth(28),
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: normalizeWidth(14),
  },
  back: { marginRight: -normalizeWidth(10) },
  next: { marginLeft: -normalizeWidth(10) },
  over: { opacity: 0.4 },
});
