/*
 * Runs the guided tour over the results page. The times from the settings decide whether there is
 * a tour, whether a loader comes first and how long each card stays. A hook holds the current step
 * and moves it on by timer or button press, and the component draws dark areas around the
 * explained part with that step's card. Skipping, the back button and the end of the last step
 * lead to the same fade-out, after which the parent is told to remove the tour.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated, StatusBar, StyleSheet, View } from 'react-native';
import { watchBackButton } from '../../../../platform/backButton';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { listingActionTypes } from '../../../store/listing/listingActionTypes';
import { selectCriteria } from '../../../store/listing/listingSelectors';
import { animateTo, FADE_MS } from './animations';
import { CoachmarkLoader } from './CoachmarkLoader';
import { FareAlertCoachmark } from './FareAlertCoachmark';
import { FilterCoachmark, FilterPlaceholder } from './FilterCoachmark';
import { SearchCoachmark } from './SearchCoachmark';
import { tourTimes } from './tourTimes';

export type HeaderPlace = { x: number; y: number; height: number; width: number };

type TourProps = {
  upDim: HeaderPlace;
  setShowCoachmark(isShown: boolean): void;
  listingNewHeader?: boolean;
};

const START_AFTER_MS = 200;
const STEP_AFTER_MS = 200;
const LAST = 2;
/**
 * For this trip type the first cards are placed below the whole header and not over its lower
 * half.
 */
const OPEN_JAW = 3;
/**
 * Has to match the height of the strip that FilterPlaceholder draws.
 */
const PLACEHOLDER = 100;

/**
 * Returns a function that starts a timer. All timers end when the component unmounts, so a closed tour has no later
 * effects.
 */
function useTimers() {
  // One set for the component's whole life. Timers that have already fired stay in it, which does
  // no harm, as clearing them has no effect.
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>()).current;
  useEffect(() => () => timers.forEach(clearTimeout), [timers]);
  return useCallback(
    (act: () => void, time: number) => {
      const timer = setTimeout(act, time);
      timers.add(timer);
      return () => clearTimeout(timer);
    },
    [timers],
  );
}

function useTour({ setShowCoachmark, listingNewHeader }: TourProps) {
  const dispatch = useAppDispatch();
  // Passing the function itself makes React call it only for the first render, so a later change
  // of the settings does not disturb a running tour.
  const [times] = useState(tourTimes);
  const [showLoader, setShowLoader] = useState(Boolean(times?.loader));
  const [step, setStep] = useState(0);
  const opacity = useRef(new Animated.Value(1)).current;
  const after = useTimers();
  const cancelStep = useRef<() => void>(undefined);
  const end = useRef(setShowCoachmark);
  // Keeps the parent's latest callback within reach without making it a dependency, so an inline
  // function does not restart the effects.
  end.current = setShowCoachmark;

  const setHeaderInTour = useCallback(
    (payload: boolean) => {
      dispatch({ type: listingActionTypes.SHOW_LISTING_COACHMARK_NATIVE, payload });
    },
    [dispatch],
  );
  useEffect(() => {
    // Without times there is nothing to show, so the parent is told at once and no event is
    // logged.
    if (!times) {
      end.current(false);
      return;
    }
    if (listingNewHeader) StatusBar.setBarStyle('light-content');
    after(() => {
      setHeaderInTour(true);
      logEvent(analyticsEvents.listing_cm_visible);
    }, START_AFTER_MS);
    return () => setHeaderInTour(false);
  }, [times, listingNewHeader, after, setHeaderInTour]);

  const endTour = useCallback(() => {
    setHeaderInTour(false);
    // The parent hears of the end only when the fade has run to its end. A fade that is
    // interrupted, for example by unmounting, reports nothing.
    animateTo(opacity, 0, FADE_MS).start(({ finished }) => finished && end.current(false));
  }, [opacity, setHeaderInTour]);
  // The first press of the back button closes the tour, not the results page below it.
  useEffect(() => watchBackButton(endTour), [endTour]);
  // Cancels the pending automatic step first, so a press and the timer cannot both move the tour
  // on. Two quick presses both set the same step + 1 and skip no card. After the last card the
  // number still becomes 3, which has no card and no time, while the overlay keeps its place
  // during the fade.
  const showNextStep = useCallback(() => {
    cancelStep.current?.();
    if (step === LAST) endTour();
    after(() => setStep(step + 1), STEP_AFTER_MS);
  }, [step, endTour, after]);

  // Starts the automatic change to the next card, but only once the loader is gone. A step without
  // a time stays until a button is pressed. The cleanup stops the timer when the step changes.
  useEffect(() => {
    const time = times?.steps[step];
    if (showLoader || time === undefined) return;
    cancelStep.current = after(showNextStep, time);
    return cancelStep.current;
  }, [times, showLoader, step, after, showNextStep]);

  // The timer calls showNextStep directly, so only a real press on the last card is logged.
  const nextClicked = (index: number) => {
    if (index === LAST) logEvent(analyticsEvents.listing_cm_show_res_clicked);
    showNextStep();
  };
  const skipClicked = (index: number) => {
    cancelStep.current?.();
    const skipped = analyticsEvents.listing_cm_skip_clicked;
    // Builds a new event with the step's number added, such as "_1", and leaves the shared event
    // object as it is.
    logEvent({ ...skipped, Action: `${skipped.Action}_${index}` });
    endTour();
  };
  return { times, showLoader, setShowLoader, step, opacity, nextClicked, skipClicked };
}

/** Returns the top of the dark overlay below the header. The card of the current step is placed there. */
function lowerEdge(step: number, { y, height }: HeaderPlace, underHeader: boolean): number {
  // For a header at y 50 with height 90, the last step gives 240, leaving room for the strip.
  // Earlier steps give 140 below the header, or 83 over its lower half. A result of 0 or NaN
  // becomes 200.
  if (step >= LAST) return y + height + PLACEHOLDER;
  return (underHeader ? y + height : y + height / 2 - 12) || 200;
}

/** Tour of the results page: the search, the fare alert and the filters. */
export function ListingCoachmark(props: TourProps) {
  const { upDim, listingNewHeader } = props;
  const criteria = useAppSelector(selectCriteria);
  const tour = useTour(props);
  const { times, step, nextClicked, skipClicked } = tour;
  // Comes after the hooks, which have to run in the same order on each render.
  if (!times) return null;
  if (tour.showLoader) return <CoachmarkLoader duration={times.loader} setShowLoader={tour.setShowLoader} />;

  // The header stays uncovered from its top edge down to the overlay in the first steps. In the
  // last step the upper dark area covers it too, and the strip of filters is left bright.
  const headerEnd = upDim.y + upDim.height;
  const top = lowerEdge(step, upDim, Boolean(listingNewHeader) || criteria?.tripType === OPEN_JAW);
  return (
    <Animated.View style={[styles.layer, { opacity: tour.opacity }]} accessibilityViewIsModal>
      <View style={[styles.dim, { top: 0, height: step >= LAST ? headerEnd : upDim.y }]} />
      {step === LAST && <FilterPlaceholder top={headerEnd} />}
      <View style={[styles.dim, { top, bottom: -40 }]}>
        {step === 0 && <SearchCoachmark {...{ nextClicked, skipClicked, criteria }} />}
        {step === 1 && <FareAlertCoachmark {...{ nextClicked, skipClicked, listingNewHeader }} />}
        {step === LAST && <FilterCoachmark nextClicked={nextClicked} />}
      </View>
    </Animated.View>
  );
}

export default ListingCoachmark;

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 50, elevation: 50, backgroundColor: 'rgba(0, 0, 0, 0.1)' },
  dim: { position: 'absolute', left: 0, right: 0, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
