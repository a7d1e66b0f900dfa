import { useEffect, useRef } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import Svg, { Rect } from 'react-native-svg';
import { screenWidth } from '../../../common/platformValues';
import { normalizeWidth } from '../../../common/ui/normalize';
import { CDN_URL } from '../../../kit/addresses/pictureAddresses';
import { AnimationFile } from '../../../platform/AnimationFile';
import type { CoachMarkArea, CoachMarkDetails } from '../../shell/tours/coachMarkRecords';

const PASS_MS = 1800;
const COLUMNS = 14;

/** Drawing of a wide cabin that moves from side to side. */
function Cabin() {
  const shift = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const move = (toValue: number) =>
      Animated.timing(shift, { toValue, duration: PASS_MS, useNativeDriver: Platform.OS !== 'web' });
    const run = Animated.loop(Animated.sequence([move(1), move(0)]));
    run.start();
    return () => run.stop();
  }, [shift]);
  const translateX = shift.interpolate({ inputRange: [0, 1], outputRange: [0, -140] });
  return (
    <View style={styles.window} aria-hidden>
      <Animated.View style={{ transform: [{ translateX }] }}>
        <Svg width={470} height={130} viewBox="0 0 470 130">
          {Array.from({ length: COLUMNS * 3 }, (_, seat) => {
            const column = seat % COLUMNS;
            const isTaken = (seat * 7) % 5 === 0;
            return (
              <Rect
                // biome-ignore lint/suspicious/noArrayIndexKey: the drawn seats never change their order
                key={seat}
                x={12 + column * 32 + (column > 6 ? 10 : 0)}
                y={10 + Math.floor(seat / COLUMNS) * 40}
                width={26}
                height={30}
                rx={5}
                fill={isTaken ? '#D9D9D9' : '#A4C3FF'}
              />
            );
          })}
        </Svg>
      </Animated.View>
    </View>
  );
}

type CoachMarkAnimatedContentProps = Pick<CoachMarkDetails['content'], 'coachMarkAnimatedContentType'> & {
  highlightedArea: CoachMarkArea;
};

/** Animated picture, shown instead of the area that a step explains. */
export function CoachMarkAnimatedContent({
  coachMarkAnimatedContentType,
  highlightedArea,
}: CoachMarkAnimatedContentProps) {
  return (
    <View style={[styles.box, { marginTop: -(highlightedArea.height ?? 0) }]}>
      {coachMarkAnimatedContentType === 'VIEW_ALL_SEATS' && (
        <View style={styles.picture}>
          <AnimationFile uri={CDN_URL.seatmap.seatColumns} style={StyleSheet.absoluteFill}>
            <Cabin />
          </AnimationFile>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: screenWidth - normalizeWidth(30), aspectRatio: 1.96 },
  picture: { flex: 1, borderRadius: 8, overflow: 'hidden', backgroundColor: '#FFFFFF' },
  window: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
});
