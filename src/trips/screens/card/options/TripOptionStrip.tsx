import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isIOS } from '../../../../common/platformValues';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { animateLayout } from '../../../../kit/animateLayout';
import { AncillaryRecommenderMessage, RecommenderArrow } from './AncillaryRecommenderMessage';
import type { OptionRowProps } from './TripCardActions';
import { TripOption } from './TripOption';

/** Scroll offsets between which each of the first options is visible, in design units. */
const inSight = [
  [-307, 20],
  [-207, 90],
  [-107, 167],
  [-30, 240],
] as const;

function isInSight(index: number, offset: number): boolean {
  const [from, to] = inSight[index] ?? [];
  return from !== undefined && offset >= normalizeWidth(from) && offset <= normalizeWidth(to);
}

/**
 * The card's options as a strip that scrolls sideways. The bubble disappears together with the option that it
 * recommends.
 */
export function TripCardActionsV2({ options, recommendedIndex, message, rowProps }: OptionRowProps) {
  const strip = useRef<ScrollView>(null);
  const hasRecommendation = recommendedIndex >= 0 && Boolean(message.trim());
  const [isShown, setShown] = useState(hasRecommendation);
  const show = (isNow: boolean) => {
    if (isNow === isShown) return;
    animateLayout();
    setShown(isNow);
  };
  // A recommendation that arrives late is shown at once.
  useEffect(() => {
    if (hasRecommendation) setShown(true);
  }, [hasRecommendation]);
  // Shows on iPhones that there are more options to the side.
  useEffect(() => {
    if (!isIOS) return;
    const timer = setTimeout(() => strip.current?.flashScrollIndicators(), 500);
    return () => clearTimeout(timer);
  }, []);

  const scrolls = options.length > 4;
  const hasBubble = isShown && hasRecommendation;
  return (
    <View testID="trip-card-actions-v2-root">
      <View {...rowProps} style={styles.above}>
        <ScrollView
          ref={strip}
          horizontal
          scrollEnabled={scrolls}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => show(isInSight(recommendedIndex, nativeEvent.contentOffset.x))}
          contentContainerStyle={[styles.strip, !scrolls && styles.wholeStrip]}
          testID="trip-card-actions-v2-scroll"
        >
          {options.map((option, index) => (
            <View key={option.id} style={scrolls ? styles.place : styles.widePlace}>
              <TripOption option={option} isNewer style={styles.tile} />
              {hasBubble && index === recommendedIndex && (
                <View style={styles.arrow}>
                  <RecommenderArrow left="50%" />
                </View>
              )}
            </View>
          ))}
        </ScrollView>
      </View>
      {hasBubble && (
        <View style={styles.bubble}>
          <AncillaryRecommenderMessage message={message} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  above: { zIndex: 1 },
  strip: { gap: normalizeWidth(8), paddingBottom: normalizeHeight(20) },
  wholeStrip: { width: '100%', justifyContent: 'space-evenly' },
  place: { width: normalizeWidth(62) },
  widePlace: { flex: 1 },
  tile: { flex: 1, width: '100%', minHeight: normalizeHeight(75) },
  arrow: { position: 'absolute', top: '100%', marginTop: normalizeHeight(5), width: '100%' },
  // The arrow covers the upper border.
  bubble: { marginTop: -1 },
});
