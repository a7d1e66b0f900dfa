import { useEffect, useId, useRef, useState } from 'react';
import { View } from 'react-native';
import Svg, { Defs, G, Mask, Path, Rect } from 'react-native-svg';
import { screenHeight, screenWidth } from '../../../common/platformValues';
import { onEscape } from '../../../common/ui/keys';
import { normalizeHeight } from '../../../common/ui/normalize';
import { TapArea } from '../../../common/ui/TapArea';
import { useKitColors } from '../../../kit/theme/look';
import { dispatchTrips } from '../../domain/state/tripsState';
import { useTripsSelector } from '../../shell/store/hooks';
import { type CoachMarkArea, CoachMarkPage } from '../../shell/tours/coachMarkRecords';
import { setActiveCoachMarkId, setCoachMarksShown } from '../../shell/tours/coachMarksActions';
import {
  getCoachMarksDetailsSelector,
  getCoachMarksHighlightedAreaForSeatMapSelector,
  getCoachMarksHighlightedAreaSelector,
  getCoachMarksPageDetailsSelector,
  getCoachMarksPageOffsetSelector,
  getCoachMarksPageUnderScrollSelector,
} from '../../shell/tours/coachMarksSelectors';
import { CoachMarkContent } from './CoachMarkContent';
import { styles as sheet } from './coachMarkStyles';
import { logTourPress } from './logTourPress';

type CoachMarkProps = {
  coachMarkPage: CoachMarkPage;
  activeCoachMarkId: string;
  /** The areas that the steps point at are still being measured. */
  waitForCoachMarkToLoad?: boolean;
  loaderShown?: boolean;
  testID?: string;
};

const ARROW_HEIGHT = 38;
const RADIUS = 8;
/** Time during which a second press on "Next" is ignored, in ms. */
const SETTLE_MS = 500;

type DimLayerProps = { area?: CoachMarkArea; top?: number; hasHole?: boolean };

function DimLayer({ area = {}, top = 0, hasHole = false }: DimLayerProps) {
  const { CoachMarks } = useKitColors();
  const id = `tour${useId().replaceAll(':', '')}`;
  const { left = 0, width, height, path, radius = RADIUS } = area;
  const screen = { width: screenWidth, height: screenHeight };
  return (
    <Svg {...screen} aria-hidden>
      <Defs>
        <Mask id={id} x={0} y={0} {...screen} maskUnits="userSpaceOnUse">
          <Rect {...screen} fill="#FFFFFF" />
          {hasHole &&
            (path ? (
              <G transform={`translate(${left}, ${top})`}>
                <Path d={String(path)} fill="#000000" />
              </G>
            ) : (
              <Rect
                x={left}
                y={top}
                width={width}
                height={height}
                rx={Number(radius)}
                ry={Number(radius)}
                fill="#000000"
              />
            ))}
        </Mask>
      </Defs>
      <Rect {...screen} fill={CoachMarks.Overlay} mask={`url(#${id})`} />
    </Svg>
  );
}

function useStep(page: CoachMarkPage, id: string) {
  const steps = useTripsSelector(getCoachMarksDetailsSelector);
  const seatMapAreas = useTripsSelector(getCoachMarksHighlightedAreaForSeatMapSelector);
  const pageAreas = useTripsSelector(getCoachMarksHighlightedAreaSelector);
  const offset = useTripsSelector(getCoachMarksPageOffsetSelector) || 0;
  const isUnderScroll = useTripsSelector(getCoachMarksPageUnderScrollSelector);
  const place = useTripsSelector(getCoachMarksPageDetailsSelector)?.[page] ?? {};

  const step = steps?.[id];
  const areas = page === CoachMarkPage.SEAT_MAP ? seatMapAreas : pageAreas;
  const area: CoachMarkArea = { ...step?.defaultSettingsForHighlightedArea, ...areas?.[id] };
  const { top = 0, screenToBeScrolled, showAboveHighlightedArea } = area;
  const isTall = (place.height ?? 0) - top > screenHeight;
  const scrolledTop = isTall ? (place.top ?? 0) : top - offset;
  return {
    content: step?.content,
    area,
    top: (screenToBeScrolled && !showAboveHighlightedArea ? scrolledTop : top) + (place.addTop ?? 0),
    isStill: !screenToBeScrolled || isTall || !isUnderScroll,
    pageHeight: place.height,
  };
}

/** One step of a tour. If its content or position is missing, a press anywhere ends the tour. */
export function CoachMark({
  coachMarkPage: page,
  activeCoachMarkId: id,
  waitForCoachMarkToLoad = false,
  loaderShown = false,
  testID = 'ui-coach-mark',
}: CoachMarkProps) {
  const styles = sheet(useKitColors());
  const { content, area, top, isStill, pageHeight } = useStep(page, id);
  const [nextDisabled, setNextDisabled] = useState(false);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(settling.current), []);

  const nextId = content?.nextId;
  const log = (event: Parameters<typeof logTourPress>[1], hasNext = true) =>
    logTourPress(page, event, id, hasNext ? { nextId } : {}, loaderShown && event.includes('OVERLAY'));
  const endTour = (event: Parameters<typeof logTourPress>[1]) => () => {
    log(event);
    dispatchTrips(setCoachMarksShown(false));
  };
  const onNextPress = () => {
    if (nextDisabled) return;
    setNextDisabled(true);
    settling.current = setTimeout(() => setNextDisabled(false), SETTLE_MS);
    if (nextId) {
      log('COACH_MARKS_NEXT_PRESS_ON');
      dispatchTrips(setActiveCoachMarkId(nextId));
    } else {
      log('COACH_MARKS_DONE_PRESS_ON', false);
      dispatchTrips(setCoachMarksShown(false));
    }
  };

  const isMeasured = area.left !== undefined && area.width && area.height;
  if (waitForCoachMarkToLoad || !content?.title || !isMeasured)
    return (
      <View style={styles.overlay} testID={testID}>
        <TapArea
          onPress={endTour('COACH_MARKS_OVERLAY_PRESS_NO_CONTENT')}
          accessibilityRole="button"
          accessibilityLabel={globalThis.iLn.SelfServeResources.CoachMarksSkip}
          style={styles.screen}
          testID="no-content-overlay"
        >
          <DimLayer />
        </TapArea>
      </View>
    );

  const isAnimated = Boolean(content.coachMarkAnimatedContentType);
  const onOverlayPress = endTour('COACH_MARKS_OVERLAY_PRESS_ON');
  const radius = Number(area.radius ?? RADIUS);
  return (
    <View
      {...onEscape(endTour('COACH_MARKS_SKIP_PRESS_ON'))}
      role="dialog"
      aria-label={content.title}
      accessibilityViewIsModal
      style={styles.overlay}
      testID={testID}
    >
      <TapArea onPress={onOverlayPress} accessible={false} tabIndex={-1} style={styles.screen}>
        <DimLayer area={area} top={top} hasHole={isStill && (Boolean(area.path) || !isAnimated)} />
      </TapArea>
      {Boolean(area.background) && (
        <View
          style={[
            styles.patch,
            {
              left: area.left,
              top,
              width: Number(area.width),
              height: area.height,
              borderRadius: radius,
              backgroundColor: String(area.background),
            },
          ]}
        />
      )}
      {isStill && (
        <CoachMarkContent
          coachMarkArrowHeight={normalizeHeight(ARROW_HEIGHT)}
          showAboveHighlightedArea={area.showAboveHighlightedArea}
          content={content}
          top={top}
          highlightedArea={area}
          onNextPress={onNextPress}
          onSkipPress={endTour('COACH_MARKS_SKIP_PRESS_ON')}
          onOverlayPress={onOverlayPress}
          nextDisabled={nextDisabled}
          pageHeight={pageHeight}
          leftPositionForArrow={page === CoachMarkPage.SEAT_MAP ? 16 : 20}
        />
      )}
    </View>
  );
}
