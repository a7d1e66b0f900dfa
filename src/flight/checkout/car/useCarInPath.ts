import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions, type View } from 'react-native';
import { askExperiment } from '../../../common/askExperiment';
import { createListeners } from '../../../common/records/listeners';
import { analyticsEvents } from '../../analytics/flightEvents';
import { logEvent } from '../../analytics/logEvent';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectPayment } from '../../store/payment/paymentSelectors';
import type { SelectedCar } from '../price/panel/panelProps';
import type { CarAddonHandle } from './CarAddonModal';
import { bookRequested } from './chosenCar';

/** Raised by the payment page on every scroll. */
export const pageScrolled = createListeners<unknown[]>();

/** Reports once that the traveller has scrolled to the offer. */
function useSeenOnce(item: React.RefObject<View | null>, isShown: boolean) {
  const { height: windowHeight } = useWindowDimensions();
  const isReported = useRef(false);
  useEffect(() => {
    if (!isShown || isReported.current) return;
    const stop = pageScrolled.add(() =>
      item.current?.measureInWindow((_x, y, _width, height) => {
        if (isReported.current || y >= windowHeight || y + height <= 0) return;
        isReported.current = true;
        stop();
        logEvent(analyticsEvents.carInPathView);
      }),
    );
    return stop;
  }, [item, isShown, windowHeight]);
}

export type CarOfferProps = {
  selectedCar: SelectedCar | null;
  setSelectedCar: (car: SelectedCar | null) => void;
  /** Number of times that the traveller has removed a car from the price. */
  removals: number;
};

/**
 * Returns whether cars can be offered for the trip at all. Which travellers see them is decided by an experiment in
 * `useCarInPath`.
 */
export function useHasCars(): boolean {
  const isRoundTrip = useAppSelector((state) => state.flightSearchDetails.tripType === 'ROUNDTRIP');
  return isRoundTrip && Boolean(globalThis.torvikSetting.ApplicationSettings.ShowCarInPathMobileApp);
}

export function useCarInPath({ selectedCar, setSelectedCar, removals }: CarOfferProps) {
  const dispatch = useAppDispatch();
  const showCarInPath = Boolean(useAppSelector((state) => selectPayment(state).showCarInPath));
  const [isInitializing, setInitializing] = useState(true);
  const [isInitialized, setInitialized] = useState(false);
  const [isOpen, setOpen] = useState(false);
  const banner = useRef<View>(null);
  const modal = useRef<CarAddonHandle>(null);
  useSeenOnce(banner, showCarInPath);

  // Each load of payment data resets `showCarInPath`.
  useEffect(() => {
    if (!isInitialized || showCarInPath) return;
    void askExperiment('app_car_in_path', 'control').then((variation) => {
      if (variation !== 'variation') return;
      dispatch({ type: T.SET_CARINPATH_VARIATION, payload: { showCarInPath: true } });
    });
  }, [isInitialized, showCarInPath, dispatch]);

  const onRemoveCar = () => {
    void dispatch(bookRequested({ carId: null, verificationRes: null, type: 'remove' }));
    setSelectedCar(null);
  };
  const handledRemovals = useRef(removals);
  useEffect(() => {
    if (handledRemovals.current === removals) return;
    handledRemovals.current = removals;
    modal.current?.removeCarHandler();
  }, [removals]);

  return {
    banner,
    modal,
    isOpen,
    setOpen,
    setInitializing,
    setInitialized,
    onRemoveCar,
    isCarSelected: Boolean(selectedCar?.carId),
    isBannerMounted: isInitializing || isInitialized,
    showCarInPath,
  };
}
