import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import type { Store } from 'redux';
import { latestOnly } from '../../common/latestOnly';
import { notePerson } from '../../common/person';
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

/** What the page that shows the cars tells the list, and how it hears from it. */
export type CarListProps = {
  /** With the `cid` of the user it names the fare that the car goes with. */
  locatorKey?: string | null;
  flowType?: number;
  flightTripType?: number;
  selectedCurrency?: Currency;
  userInfo?: CarUser;
  searchCriteria?: CarSearchCriteria;
  resources?: Partial<CarTexts>;
  /** Without a car: the verification failed, and the message may say why. */
  verifyCarCallback?: (car: VerifiedCar | null, conversationId: string, message?: string) => void;
  /** Hears of each verification; the promise resolves with its answer, or when the car is not wanted any more. */
  carVerifyingCallback?: (verified: Promise<void>) => void;
  removeCarCallback?: (carId?: string) => void;
  carListInitializedCallback?: (deals: Partial<CarDealsResponse> | null | undefined) => void;
  /** True when a search for cars starts, false when it has ended. */
  carListInitializingCallback?: (isInitializing: boolean) => void;
  loggingFunctions?: Record<string, EventRecord>;
  ombrixLogEvent?: (event: EventRecord) => void;
  removedSavedCarFromStorage?: () => void;
  closeModal?: () => void;
  isCarSelected?: boolean;
  /** The list does its work without being seen. */
  hideComponent?: boolean;
};

export type CarListHandle = {
  removeCarHandler(): void;
  verifyCarHandler(carId: string): void;
  carListLoaded(): boolean;
  getVerifiedCarStatus(): CarState['CarReducer']['verifyCar'] | undefined;
};

/** How long the traveller sees that the car was added. */
const CLOSE_DELAY_MS = 1000;
const NO_CARD = -1;

/** One for all lists: each opening of the cars makes a new list, and an answer may come to an old one. */
const verifications = latestOnly();

type Latest = { readonly current: CarListProps };

/** Whoever asks for cars, by the fare that they go with. */
const askerOf = ({ locatorKey, userInfo: { portalId, uid, cid, profileUserId } = {} }: CarListProps) => ({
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

/** The car that the traveller wants: the service is asked whether it is still there. */
function useChosenCar(latest: Latest) {
  const { getState } = useStore() as Store<CarState>;
  const dispatch = useDispatch();
  const [selectedCarIndex, setSelectedCarIndex] = useState(NO_CARD);
  const [unavailableCarIndex, setUnavailableCarIndex] = useState(NO_CARD);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isThere = useRef(false);
  // Cars that were opened again meanwhile stay open.
  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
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
    const isHere = notePerson();
    let end = () => {};
    const verified = new Promise<void>((resolve) => {
      end = resolve;
    });
    signal.addEventListener('abort', end);
    latest.current.carVerifyingCallback?.(verified);
    dispatch(
      verifyCarDeal({ ...askerOf(latest.current), carId }, (result) => {
        const { response } = result;
        end();
        // Another car was chosen since, this one was taken out again, or whoever wanted it has left.
        if (!isLatest() || !isHere()) return;
        const { verifyCarCallback } = latest.current;
        if (isVerified(response)) {
          verifyCarCallback?.(mappedVerificationRes(response), conversation);
          if (isThere.current)
            closing.current = setTimeout(() => latest.current.closeModal?.(), CLOSE_DELAY_MS);
          return;
        }
        setSelectedCarIndex(NO_CARD);
        if (isGone(result)) setUnavailableCarIndex(indexOf(carId));
        verifyCarCallback?.(null, conversation, response?.Message);
      }),
    );
  }

  /** Takes the car out, wherever it is kept, and whatever answer is still on its way. */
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

/** Searches cars when the trip is a new one, verifies the chosen car and tells the page about everything. */
export function useCarList(given: CarListProps, ref?: React.Ref<CarListHandle>) {
  const { getState } = useStore() as Store<CarState>;
  const dispatch = useDispatch();
  // Answers come after the page may have been drawn anew.
  const latest = useRef(given);
  latest.current = given;
  const { verify, removeCar, ...choice } = useChosenCar(latest);

  function requestDeals(): void {
    const { flowType, flightTripType, searchCriteria } = latest.current;
    const asker = askerOf(latest.current);
    dispatch(
      getCarDeals(
        { ...asker, flowType, flightTripType, searchCriteriaResponse: searchCriteria },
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
    // The same times may belong to another fare, and a car goes with one fare only.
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

  const { selectedCurrency } = given;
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
