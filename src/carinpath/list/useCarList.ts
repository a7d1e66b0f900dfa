import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import type { Store } from 'redux';
import { latestOnly } from '../../common/async/latestOnly';
import { rememberPerson } from '../../common/person';
import type { Currency, EventRecord } from '../../platform/globals';
import { type CarDealsResponse, type CarSearchCriteria, type CarUser, conversationOf } from '../carRecords';
import {
  dropCarVerification,
  getCarDeals,
  removeCarDeal,
  setSelectedCurrency,
  updateCarDeals,
  verifyCarDeal,
} from '../store/actions';
import type { CarState } from '../store/carReducers';
import {
  getCarLoaderSelector,
  getCarsSelector,
  getVerifyCarSelector,
  selectVerifiedCarId,
} from '../store/carSelectors';
import { isGone, isVerified, mappedVerificationRes, type VerifiedCar } from '../verifiedCar';
import { hasSearchChanged } from './rentalClock';

export type CarTexts = typeof globalThis.iLn.CarResources;

export type CarListProps = {
  /** Identifies the fare that the car goes with, together with the `cid` in `userInfo`. */
  locatorKey?: string | null;
  flowType?: number;
  flightTripType?: number;
  selectedCurrency?: Currency;
  userInfo?: CarUser;
  searchCriteria?: CarSearchCriteria;
  resources?: Partial<CarTexts>;
  /** Called with the car, or with null if the verification failed. The message may then say why. */
  verifyCarCallback?: (car: VerifiedCar | null, conversationId: string, message?: string) => void;
  /** Called when a verification starts. The promise resolves once there is a result or the car is no longer wanted. */
  carVerifyingCallback?: (verified: Promise<void>) => void;
  removeCarCallback?: (carId?: string) => void;
  carListInitializedCallback?: (deals: Partial<CarDealsResponse> | null | undefined) => void;
  /** Called with true when a search for cars starts and with false when it has ended. */
  carListInitializingCallback?: (isInitializing: boolean) => void;
  loggingFunctions?: Record<string, EventRecord>;
  ombrixLogEvent?: (event: EventRecord) => void;
  removedSavedCarFromStorage?: () => void;
  closeModal?: () => void;
  isCarSelected?: boolean;
  /** Renders nothing, but still searches for cars and verifies them. */
  hideComponent?: boolean;
};

export type CarListHandle = {
  removeCarHandler(): void;
  verifyCarHandler(carId: string): void;
  carListLoaded(): boolean;
  getVerifiedCarStatus(): CarState['CarReducer']['verifyCar'] | undefined;
};

/** How long the list stays open after a car was added, in ms, so that the traveller sees the result. */
const CLOSE_DELAY_MS = 1000;
const NO_CARD = -1;

/**
 * Shared by all lists: each time the cars are opened a new list mounts, and a response may still belong to the previous
 * one.
 */
const verifications = latestOnly();

type Latest = { readonly current: CarListProps };

const getRequestIds = ({
  locatorKey,
  userInfo: { portalId, uid, cid, profileUserId } = {},
}: CarListProps) => ({
  locatorKey,
  portalId,
  uid,
  cid,
  profileUserId,
});
const fareOf = ({ locatorKey, userInfo }: CarListProps) => conversationOf(locatorKey, userInfo?.cid);

function withCarFirst(deals: CarDealsResponse, id: unknown): CarDealsResponse {
  const isChosen = ({ CarID }: { CarID: unknown }) => String(CarID) === String(id);
  const chosen = deals.CarAvails.find(isChosen);
  const others = deals.CarAvails.filter((deal) => !isChosen(deal));
  return { ...deals, CarAvails: chosen ? [chosen, ...others] : others };
}

/** Handles the traveller's selection, which the service must confirm as still available. */
function useChosenCar(latest: Latest) {
  const { getState } = useStore() as Store<CarState>;
  const dispatch = useDispatch();
  const [selectedCarIndex, setSelectedCarIndex] = useState(NO_CARD);
  const [unavailableCarIndex, setUnavailableCarIndex] = useState(NO_CARD);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isMounted = useRef(false);
  // Cancels the delayed close, which would otherwise close the cars if they were reopened in the meantime.
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
      clearTimeout(closing.current);
    };
  }, []);

  const indexOf = (carId: string) =>
    getCarsSelector(getState())?.CarAvails.findIndex(({ CarID }) => CarID === carId) ?? NO_CARD;

  function verify(carId: string, index = indexOf(carId)): void {
    clearTimeout(closing.current);
    setSelectedCarIndex(index);
    const conversation = fareOf(latest.current);
    const { isLatest, signal } = verifications.start();
    const isSameTraveller = rememberPerson();
    let end = () => {};
    const verified = new Promise<void>((resolve) => {
      end = resolve;
    });
    signal.addEventListener('abort', end);
    latest.current.carVerifyingCallback?.(verified);
    dispatch(
      verifyCarDeal({ ...getRequestIds(latest.current), carId }, (result) => {
        const { response } = result;
        end();
        // Ignore the response if another car was selected since, the car was removed, or the traveller has signed out.
        if (!isLatest() || !isSameTraveller()) return;
        const { verifyCarCallback } = latest.current;
        if (isVerified(response)) {
          verifyCarCallback?.(mappedVerificationRes(response), conversation);
          if (isMounted.current)
            closing.current = setTimeout(() => latest.current.closeModal?.(), CLOSE_DELAY_MS);
          return;
        }
        setSelectedCarIndex(NO_CARD);
        if (isGone(result)) setUnavailableCarIndex(indexOf(carId));
        verifyCarCallback?.(null, conversation, response?.Message);
      }),
    );
  }

  function removeCar(): void {
    verifications.cancel();
    dispatch(dropCarVerification());
    setSelectedCarIndex(NO_CARD);
    dispatch(removeCarDeal());
    latest.current.removedSavedCarFromStorage?.();
    latest.current.removeCarCallback?.();
  }

  function removeFromCard(carId: string): void {
    clearTimeout(closing.current);
    const { ombrixLogEvent, loggingFunctions, removeCarCallback } = latest.current;
    const event = loggingFunctions?.carInPathRemoveCar;
    if (event) ombrixLogEvent?.(event);
    setSelectedCarIndex(NO_CARD);
    dispatch(removeCarDeal());
    removeCarCallback?.(carId);
  }

  return { selectedCarIndex, unavailableCarIndex, verify, removeCar, removeFromCard };
}

/** Searches for cars if the trip has changed, verifies the selected car and reports every result to the page. */
export function useCarList(props: CarListProps, ref?: React.Ref<CarListHandle>) {
  const { getState } = useStore() as Store<CarState>;
  const dispatch = useDispatch();
  // Responses may arrive after the page has re-rendered with new callbacks.
  const latest = useRef(props);
  latest.current = props;
  const { verify, removeCar, ...choice } = useChosenCar(latest);

  function requestDeals(): void {
    const { flowType, flightTripType, searchCriteria } = latest.current;
    const requestIds = getRequestIds(latest.current);
    dispatch(
      getCarDeals(
        { ...requestIds, flowType, flightTripType, searchCriteriaResponse: searchCriteria },
        ({ response }) => {
          latest.current.carListInitializingCallback?.(false);
          latest.current.carListInitializedCallback?.(response);
        },
      ),
    );
  }

  const start = () => {
    const { conversationId: searchedFor } = getState().CarReducer;
    const deals = getCarsSelector(getState());
    const verifiedId = selectVerifiedCarId(getState());
    // Another fare may have the same times, but a car belongs to a single fare.
    const isNewFare = searchedFor !== fareOf(latest.current);
    if (isNewFare || hasSearchChanged(latest.current.searchCriteria, deals)) {
      latest.current.carListInitializingCallback?.(true);
      latest.current.removedSavedCarFromStorage?.();
      removeCar();
      requestDeals();
    } else if (verifiedId !== undefined) {
      if (deals) dispatch(updateCarDeals(withCarFirst(deals, verifiedId)));
      const verification = mappedVerificationRes(getVerifyCarSelector(getState()));
      latest.current.verifyCarCallback?.(verification, fareOf(latest.current));
      latest.current.carListInitializedCallback?.(getCarsSelector(getState()));
    }
  };
  const startOnce = useRef(start);
  useEffect(() => startOnce.current(), []);

  const { selectedCurrency } = props;
  useEffect(() => {
    dispatch(setSelectedCurrency(selectedCurrency));
  }, [dispatch, selectedCurrency]);

  useImperativeHandle(ref, () => ({
    removeCarHandler: removeCar,
    verifyCarHandler: (carId) => verify(carId),
    carListLoaded: () =>
      !getCarLoaderSelector(getState()) && Boolean(getCarsSelector(getState())?.CarAvails.length),
    getVerifiedCarStatus: () => getVerifyCarSelector(getState()),
  }));

  return { ...choice, addCar: (carId: string, index: number) => verify(carId, index) };
}
