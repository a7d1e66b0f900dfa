import { StyleSheet, View } from 'react-native';
import { normalizeHeight } from '../../../../common/ui/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { tripCardStyles } from '../tripCardStyles';

/** Arrow on top of the bubble. `left` is in points, or a percentage of the width. */
export const RecommenderArrow = ({ left }: { left: number | '50%' }) => (
  <View style={styles.point}>
    <View
      style={[tripCardStyles().arrow, { left }, left === '50%' && { marginLeft: -normalizeHeight(10) }]}
    />
  </View>
);

export function AncillaryRecommenderMessage({ message }: { message: string }) {
  const looks = tripCardStyles();
  return (
    <View style={looks.ancillaryRecommendationAlertContainer} testID="ancillary-recommender-message">
      <ResponsiveText style={looks.ancillaryRecommendationText}>{message}</ResponsiveText>
    </View>
  );
}

const styles = StyleSheet.create({
  // Covers the bubble's border, and hides the half of the square that would cover the text.
  point: { width: '100%', height: normalizeHeight(15) + 1, marginBottom: -1, overflow: 'hidden', zIndex: 1 },
});
