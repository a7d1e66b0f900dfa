import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { useKitColors } from '../../../kit/theme/look';
import type { CoachMarkArea, CoachMarkDetails } from '../../shell/tours/coachMarkRecords';

type DrawingProps = { height: number; width: number; path: string; viewBox: string };
// Each arrow is placed beside the centre of its target. Its head is off-centre by the same distance, so that it points
// at the target.

const Drawing = ({ height, width, path, viewBox }: DrawingProps) => (
  <Svg height={height} width={width} viewBox={viewBox} fill="none" aria-hidden>
    <Path
      d={path}
      stroke={useKitColors().Light}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

const Down = ({ height }: { height: number }) => (
  <Drawing
    height={height}
    width={height}
    path="M26 3C27 16 21 27 9 33M16.5 34L8.5 33.5L11 25.5"
    viewBox="0 0 38 38"
  />
);
/** Rendered upside down, below the seat that the tour of the seat map points at. */
const DownAside = ({ height }: { height: number }) => (
  <Drawing
    height={height}
    width={height * 2}
    path="M5 3C4 16 9 28 20 33M11 34L20.5 33.5L17.5 24.5"
    viewBox="0 0 76 38"
  />
);
const ToTheRight = ({ height }: { height: number }) => (
  <Drawing
    height={height}
    width={height}
    path="M6 35C5 20 14 9 32 8M25 2.5L32.5 8L26 14.5"
    viewBox="0 0 38 38"
  />
);

const SWIPE = { left: 'M98 8H3M10 2L3 8L10 15', right: 'M2 8H97M90 2L97 8L90 15' };
const Swipe = ({ to }: { to: keyof typeof SWIPE }) => (
  <Drawing height={normalizeHeight(17)} width={normalizeWidth(100)} path={SWIPE[to]} viewBox="0 0 100 17" />
);
const Finger = () => (
  <Drawing
    height={normalize(60)}
    width={normalize(60)}
    path="M25 34V15A4 4 0 0 1 33 15V30L43 32A5 5 0 0 1 47 38L44 52H27L17 40A4 4 0 0 1 22 34L25 37"
    viewBox="0 0 60 60"
  />
);

type CoachMarkArrowProps = Pick<CoachMarkDetails['content'], 'arrowType' | 'arrowPosition'> & {
  coachMarkArrowHeight: number;
  highlightedArea: CoachMarkArea;
  leftPositionForArrow: number;
};

export function CoachMarkArrow({ coachMarkArrowHeight, highlightedArea, ...props }: CoachMarkArrowProps) {
  const { arrowType, arrowPosition, leftPositionForArrow } = props;
  const { left = 0, width, showAboveHighlightedArea } = highlightedArea;
  if (arrowType === 'SWIPE_LEFT_RIGHT')
    return (
      <View style={styles.swipe}>
        <Swipe to="left" />
        <Finger />
        <Swipe to="right" />
      </View>
    );
  if (arrowType === 'DOWNWARD_FROM_LEFT')
    return (
      <View style={styles.end}>
        <ToTheRight height={coachMarkArrowHeight} />
      </View>
    );
  const isTurned = arrowType === 'UPWARD_ARROW';
  const place = {
    width: Number(width),
    left: isTurned ? left - 50 : left - normalizeWidth(leftPositionForArrow),
  };
  return (
    <View
      style={[
        styles.middle,
        place,
        isTurned && styles.turned,
        !isTurned && !showAboveHighlightedArea && styles.flipped,
        arrowPosition,
      ]}
    >
      {isTurned ? <DownAside height={coachMarkArrowHeight} /> : <Down height={coachMarkArrowHeight} />}
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center' },
  turned: { transform: [{ rotate: '180deg' }] },
  // The text is below the area, so the arrow has to point up.
  flipped: { transform: [{ scaleY: -1 }] },
  end: { width: '100%', alignItems: 'flex-end' },
  swipe: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
