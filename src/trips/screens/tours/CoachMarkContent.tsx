import { useRef } from 'react';
import { View } from 'react-native';
import { screenHeight } from '../../../common/platformValues';
import { useLiveRegion } from '../../../common/ui/LiveRegion';
import { normalizeHeight } from '../../../common/ui/normalize';
import { useSheetFocus } from '../../../common/ui/sheetFocus';
import { Button } from '../../../kit/controls/Button';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../kit/theme/look';
import type { CoachMarkArea, CoachMarkDetails } from '../../shell/tours/coachMarkRecords';
import { CoachMarkAnimatedContent } from './CoachMarkAnimatedContent';
import { CoachMarkArrow } from './CoachMarkArrow';
import { styles as sheet } from './coachMarkStyles';

type CoachMarkContentProps = {
  coachMarkArrowHeight: number;
  showAboveHighlightedArea?: boolean;
  content: CoachMarkDetails['content'];
  /** Top of the highlighted area, as currently visible on the screen. */
  top: number;
  highlightedArea: CoachMarkArea;
  onNextPress: () => void;
  onSkipPress: () => void;
  onOverlayPress: () => void;
  /** True for a moment after a press on "Next", while further presses are ignored. */
  nextDisabled: boolean;
  pageHeight?: number;
  leftPositionForArrow?: number;
  testID?: string;
};

export function CoachMarkContent({
  showAboveHighlightedArea,
  content,
  top,
  highlightedArea,
  pageHeight = screenHeight,
  leftPositionForArrow = 20,
  testID = 'coach-mark-content',
  ...props
}: CoachMarkContentProps) {
  const styles = sheet(useKitColors());
  const box = useRef<View>(null);
  useSheetFocus(box, true, testID);
  const { CoachMarksSkip, CoachMarksNext, CoachMarksDone } = globalThis.iLn.SelfServeResources;
  const { title, description, rightAligned, arrowType, coachMarkAnimatedContentType } = content;
  const live = useLiveRegion('status', title ?? '');
  const { height = 0, left } = highlightedArea;
  const lift = arrowType === 'DOWNWARD_FROM_LEFT' ? normalizeHeight(20) : 0;
  const place = showAboveHighlightedArea
    ? { bottom: pageHeight - top + normalizeHeight(10) }
    : { top: top + height - lift };
  const arrow = (
    <CoachMarkArrow
      coachMarkArrowHeight={props.coachMarkArrowHeight}
      highlightedArea={highlightedArea}
      leftPositionForArrow={leftPositionForArrow}
      arrowType={arrowType}
      arrowPosition={content.arrowPosition}
    />
  );
  return (
    <Touchable
      opacity={0}
      onPress={props.onOverlayPress}
      // Keyboards and screen readers only need the buttons inside.
      accessible={false}
      accessibilityRole="none"
      tabIndex={-1}
      style={[styles.box, place, rightAligned && { left: 0, width: left }]}
      testID={`${testID}-overlay`}
    >
      {coachMarkAnimatedContentType && (
        <CoachMarkAnimatedContent
          coachMarkAnimatedContentType={coachMarkAnimatedContentType}
          highlightedArea={highlightedArea}
        />
      )}
      <View style={styles.group}>
        {!showAboveHighlightedArea && arrow}
        <View ref={box} style={[styles.body, rightAligned && styles.atEnd, content.contentPosition]}>
          {Boolean(title) && (
            <ResponsiveText style={styles.title} accessibilityRole="header" {...live}>
              {title}
            </ResponsiveText>
          )}
          {Boolean(description) && <ResponsiveText style={styles.text}>{description}</ResponsiveText>}
          <View style={styles.buttons}>
            <Button
              type="OUTLINE"
              haptics
              onPress={props.onSkipPress}
              containerStyle={[styles.button, styles.skip]}
              style={[styles.size, styles.skipLabel]}
              activeContainerStyle={styles.skipPressed}
              testID={`${testID}-skip`}
            >
              {CoachMarksSkip}
            </Button>
            <Button
              type="PRIMARY"
              haptics
              onPress={props.onNextPress}
              // Only looks disabled, so that the button keeps the keyboard focus from step to step.
              containerStyle={[styles.button, props.nextDisabled && styles.waiting]}
              style={styles.size}
              testID={`${testID}-next`}
            >
              {content.nextId ? CoachMarksNext : CoachMarksDone}
            </Button>
          </View>
        </View>
        {showAboveHighlightedArea && arrow}
      </View>
    </Touchable>
  );
}
