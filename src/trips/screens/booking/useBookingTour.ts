import isEqual from 'lodash/isEqual';
import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react';
import type { ScrollView, View } from 'react-native';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { useTripsSelector } from '../../shell/store/hooks';
import { getBookingDetailsCoachMarkDetails, withoutSteps } from '../../shell/tours/bookingDetailsTour';
import { CoachMarkPage } from '../../shell/tours/coachMarkRecords';
import {
  setCoachMarkPageOffset,
  setCoachMarkPageUnderScroll,
  setCoachMarksDetails,
  setShareIconOriginalTop,
} from '../../shell/tours/coachMarksActions';
import {
  getActiveCoachMarkIdSelector,
  getCoachMarksPageSelector,
  getCoachMarksShownSelector,
} from '../../shell/tours/coachMarksSelectors';
import { updateCoachMarkPageDetails, updateCoachMarkPositionsForPage } from '../../shell/tours/markAreas';
import type { BookingPage } from './page/useBookingPage';
import type { TourMarks } from './tourMarks';

const PAGE = CoachMarkPage.BOOKING_DETAILS;
/** Time that a page needs to come to rest after scrolling, before it can be measured. */
const REST_AFTER_MS = 100;

const stepsOf = (page: BookingPage, { coachMarkRefs }: TourMarks) =>
  withoutSteps(
    getBookingDetailsCoachMarkDetails({
      showAddonsRecommendations: page.showAddOns,
      showHotelRecommendations: page.showHotel,
      showCarRecommendations: page.showCar,
      airportTaxiEnabled: page.showAirportTaxi,
      recommendedAncillaries: page.recommendedAncillaries,
      seatsPurchasable: Boolean(page.seatMapResponse?.IsSeatMapAvailable) && !page.seatPurchased,
      baggagePurchasable: page.showPurchaseBaggage,
      insurancePurchasable: page.showInsurance,
      boardingPassPurchasable: page.showBoardingPass,
      loungePurchasable: page.showLoungeOption,
    }),
    (id) => !coachMarkRefs[id as keyof typeof coachMarkRefs]?.current,
  );

/** Connects the booking page with its tour: provides the steps, measures their elements and scrolls them into view. */
export function useBookingTour(page: BookingPage, marks: TourMarks, scroll: RefObject<ScrollView | null>) {
  const root = useRef<View>(null);
  const isShown = useTripsSelector(getCoachMarksShownSelector);
  const tourPage = useTripsSelector(getCoachMarksPageSelector);
  const isOn = Boolean(isShown) && tourPage === PAGE;
  const stepId = useTripsSelector(getActiveCoachMarkIdSelector) ?? '';
  // How far the page has to scroll to make room for the text of the step.
  const scrollDistance = useTripsSelector(({ CoachMarksReducer: tour }) => {
    const { top = 0, screenToBeScrolled } = tour?.coachMarksHighlightedArea?.[stepId] ?? {};
    return isOn && screenToBeScrolled ? top - (tour?.coachMarksPageDetails?.[PAGE]?.top ?? 0) : 0;
  });

  const measureAll = () =>
    updateCoachMarkPositionsForPage(
      marks.coachMarkRefs,
      PAGE,
      marks.coachMarkDefaultValues,
      tripsState().CoachMarksReducer?.coachMarksHighlightedArea,
    );
  const onRootLayout = () => {
    root.current?.measure((_x, _y, _width, height, _pageX, top) => {
      updateCoachMarkPageDetails(PAGE, { top, height });
      measureAll();
    });
  };

  // Runs after every render, because sections appear and disappear during the tour.
  useLayoutEffect(() => {
    if (!isOn) return;
    const steps = stepsOf(page, marks);
    if (!isEqual(steps, tripsState().CoachMarksReducer?.coachMarksDetails))
      dispatchTrips(setCoachMarksDetails(steps));
  });

  // The tour starts and ends at the top of the page, where all elements are measured.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only when a tour starts or ends
  useEffect(() => {
    if (!isOn) return;
    const toTop = () => scroll.current?.scrollTo({ y: 0, animated: false });
    toTop();
    const timer = setTimeout(() => {
      marks.coachMarkRefs.SHARE_ICON.current?.measure((_x, _y, _width, _height, _left, top) => {
        dispatchTrips(setShareIconOriginalTop(top));
        onRootLayout();
      });
    }, REST_AFTER_MS);
    return () => {
      clearTimeout(timer);
      toTop();
    };
  }, [isOn]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each step, even if the page does not have to scroll
  useEffect(() => {
    if (!isOn) return;
    scroll.current?.scrollTo({ y: scrollDistance, animated: false });
    dispatchTrips(setCoachMarkPageOffset(scrollDistance));
    dispatchTrips(setCoachMarkPageUnderScroll(false));
  }, [isOn, stepId, scrollDistance]);

  return { root, onRootLayout, isOn };
}
