import { analyticsEvents } from '../../analytics/flightEvents';
import { gaAddToCart } from '../../analytics/ga4';
import { addAttribute, logEvent } from '../../analytics/logEvent';
import { saveInSessionStorage } from '../../config/airStorage';
import type { FlightState, FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectBaggage, selectPriceDetails } from '../../store/payment/paymentSelectors';
import type { BaggageOption, BaggageSegment, BaggageSelection } from '../../store/payment/records';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { bagKeys } from '../price/choiceKeys';
import { updateBaggagePrice } from '../price/lines';
import { CHECKED, feePerBag, NO_BAG } from './bagRules';

const CHOSEN = 0;
const NOT_CHOSEN = -1;

/** Returns a copy with `change` applied to each option. Unchanged options keep their identity. */
function mapOptions(
  segments: BaggageSegment[],
  change: (option: BaggageOption, isCarryOn: boolean) => BaggageOption,
): BaggageSegment[] {
  return segments.map((segment) => ({
    ...segment,
    PassengerBaggage: segment.PassengerBaggage.map((bags) => {
      const { CarryOnBaggageOptions, CheckedBaggageOptions } = bags.BaggageOptionData ?? {};
      const changed = (options: BaggageOption[] | undefined, isCarryOn: boolean) =>
        (options ?? []).map((option) => change(option, isCarryOn));
      return {
        ...bags,
        BaggageOptionData: {
          ...bags.BaggageOptionData,
          CarryOnBaggageOptions: changed(CarryOnBaggageOptions, true),
          CheckedBaggageOptions: changed(CheckedBaggageOptions, false),
        },
      };
    }),
  }));
}

const isSameBag = (one: BaggageSelection, other: BaggageSelection): boolean =>
  one.SegmentID === other.SegmentID &&
  one.PaxOrderId === other.PaxOrderId &&
  one.BaggageType === other.BaggageType &&
  one.Id === other.Id;

/**
 * Marks the bags that were chosen before the offer was reloaded. A checked bag may be listed among the carry-on options
 * under another bag's id. The price then decides which one was chosen.
 */
export function markSavedBags(segments: BaggageSegment[], saved: BaggageSelection[]): BaggageSegment[] {
  const offered: { option: BaggageOption; bag: BaggageSelection }[] = [];
  mapOptions(segments, (option) => {
    for (const bag of option.BookBaggageSelections ?? []) offered.push({ option, bag });
    return option;
  });
  const chosen = saved.map((savedBag) => {
    const alike = offered.filter(({ bag }) => isSameBag(bag, savedBag));
    return (alike.find(({ bag }) => bag.TotalPrice === savedBag.TotalPrice) ?? alike[0])?.option;
  });
  return mapOptions(segments, (option) =>
    chosen.includes(option) ? { ...option, SelectedBaggageIndex: CHOSEN } : option,
  );
}

export type BagChoice = {
  /** Index of an option in its list. `NO_BAG` deselects all options of the list. */
  value: string;
  /** False deselects the option at index `value`. */
  isWanted?: boolean;
  segment: number;
  passenger: number;
  type: number;
  /** Also applies the choice to the return flight. */
  isForAll: boolean;
};

/** For each direction, a passenger has at most one checked-bag option. Carry-on options are chosen independently. */
export function withChoice(segments: readonly BaggageSegment[], choice: BagChoice): BaggageSegment[] {
  const { value, isWanted = true, segment, passenger, type, isForAll } = choice;
  const isChecked = type === CHECKED;
  const list = isChecked ? 'CheckedBaggageOptions' : 'CarryOnBaggageOptions';
  const mark = (option: BaggageOption, index: number): BaggageOption => {
    const isMeant = String(index) === value;
    if (!isMeant && !isChecked && value !== NO_BAG) return option;
    return { ...option, SelectedBaggageIndex: isMeant && isWanted ? CHOSEN : NOT_CHOSEN };
  };
  return segments.map((trip, at) => ({
    ...trip,
    PassengerBaggage: trip.PassengerBaggage.map((bags, order) => {
      const isMeant = order === passenger && (at === segment || (isForAll && at === 1));
      if (!isMeant) return bags;
      const data = bags.BaggageOptionData;
      return { ...bags, BaggageOptionData: { ...data, [list]: (data[list] ?? []).map(mark) } };
    }),
  }));
}

/** The booking request sends the copy saved here, which also survives a reload of the offer. */
async function saveBags(state: FlightState, selections: BaggageSelection[], count: number): Promise<void> {
  const keys = bagKeys(state);
  await Promise.all([
    saveInSessionStorage(keys.selections, selections),
    saveInSessionStorage(keys.count, count),
    saveInSessionStorage(keys.fee, feePerBag(selectBaggage(state).baggageData ?? [])),
  ]);
}

/** Stores the whole offer, with the new choice marked in it, and updates the price. */
export const manageBaggageService =
  (segments: BaggageSegment[]): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(updateUserTouchTime());
    const selections: BaggageSelection[] = [];
    let count = 0;
    mapOptions(segments, (option, isCarryOn) => {
      if (option.SelectedBaggageIndex === CHOSEN) {
        for (const bag of option.BookBaggageSelections) {
          selections.push({ ...bag, IsChargeServiceFeePerBag: true });
        }
        count += isCarryOn ? 1 : option.BaggageCount;
      }
      return option;
    });
    dispatch({ type: T.UPDATE_BAGGAGE_DATA, payload: segments });
    await saveBags(getState(), selections, count);
    gaAddToCart(true, 'Baggage');
    await dispatch(updateBaggagePrice());
  };

/**
 * Removes all chosen bags, including those no longer on sale, which would otherwise stay in the price and be booked.
 */
export const clearBaggageSelections = (): FlightThunk<Promise<void>> => async (dispatch, getState) => {
  const { baggageData } = selectBaggage(getState());
  if (!baggageData?.length && !selectPriceDetails(getState()).baggagePrice.price) return;
  await saveBags(getState(), [], 0);
  gaAddToCart(false, 'Baggage');
  if (baggageData?.length) {
    const cleared = mapOptions(baggageData, (option) => ({ ...option, SelectedBaggageIndex: NOT_CHOSEN }));
    dispatch({ type: T.UPDATE_BAGGAGE_DATA, payload: cleared });
  }
  await dispatch(updateBaggagePrice());
};

/** The option "-1" means that the traveller deselected the bag. */
export function trackSelectedBaggage(
  option: string,
  segment: number,
  passenger: number,
  baggageType: number,
  multiSegment = false,
): void {
  const attributes = {
    selected_segment: segment,
    selected_pax: passenger,
    selected_baggagetype: baggageType,
    [`selected_baggagetype_${baggageType}`]: Number(baggageType) === 1 ? 'checked' : 'carryon',
    selected_multiSegment: Boolean(multiSegment),
  };
  for (const [name, value] of Object.entries(attributes)) addAttribute(name, String(value));
  const isTakenBack = String(option) === '-1';
  logEvent(isTakenBack ? analyticsEvents.unSelectedPaidBaggageTile : analyticsEvents.selectedPaidBaggageTile);
}
