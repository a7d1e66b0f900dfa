/*
 * Combines the bags included in a flight's fare with the store's answer about extra bags.
 * baggageOf does the work for one segment, and useBaggage memoizes it and adds the request state
 * and the tabs for all segments.
 */
import { useMemo } from 'react';
import { useRefresh } from '../../../common/ui/mountedRoots';
import { getBaggageSegmentsForTabbar } from '../../domain/baggage/baggageTabs';
import { hasAllExtraBaggagesPurchased } from '../../domain/baggage/bagsOnSale';
import type { BaggageItem } from '../../domain/baggage/fareBagLines';
import { getIncludedNotIncludedBaggages } from '../../domain/baggage/includedBags';
import { getFlights } from '../../domain/booking/tripFlights';
import type {
  BaggageAnswer,
  BaggageSegment,
  PassengerBaggage,
  PassengerSummary,
} from '../../domain/records/baggageAnswer';
import type { MaybeTrip, TripFlight } from '../../domain/records/confirmationTrip';
import {
  getBaggageDataErrorSelector,
  getBaggageDataLoaderSelector,
  getBaggageDataSelector,
} from '../../services/baggage/baggageSelectors';
import { useTripsSelector } from '../../shell/store/hooks';

type SegmentBaggage = {
  flight: TripFlight;
  isExtraBaggageAvailable: boolean;
  /** Bags that the flight's fare mentions. */
  list: BaggageItem[];
  /**
   * The passenger and segment fields stay undefined until the answer has arrived.
   */
  passengerBaggage?: PassengerBaggage[];
  passengerList?: PassengerSummary[];
  baggageSegment?: BaggageSegment;
  /** Bags were bought, and no more are on sale for the whole booking. */
  baggagePurchased: boolean;
};

/**
 * Trip and answer may both be absent: the flight is then an empty object and extra bags count as
 * unavailable.
 */
function baggageOf(trip: MaybeTrip, segment: number, answer?: BaggageAnswer | null): SegmentBaggage {
  const allowance = getIncludedNotIncludedBaggages(trip, segment);
  const { personalItems, carryOnBaggage, firstCheckedBaggage, secondCheckedBaggage } = allowance;
  // The general checked bag entry is used only if the fare names neither a first nor a second one.
  // With a first bag named, the general entry is left out, so checked bags are not listed twice.
  const isGeneral = !firstCheckedBaggage && !secondCheckedBaggage;
  const all = [personalItems, carryOnBaggage, firstCheckedBaggage, secondCheckedBaggage];
  // segment is an index here but is compared with orderID for the flight, so both must count from
  // the same start.
  const baggageSegment = answer?.BaggageSegments?.[segment];
  return {
    flight: getFlights(trip).find(({ orderID }) => orderID === segment) ?? {},
    isExtraBaggageAvailable: answer?.IsBaggageAvailable ?? false,
    list: [...all, isGeneral ? allowance.checkedBaggage : null].filter((item) => item !== null),
    passengerBaggage: baggageSegment?.PassengerBaggage,
    passengerList: answer?.PassengerList,
    baggageSegment,
    baggagePurchased: hasAllExtraBaggagesPurchased(answer),
  };
}

/**
 * Without a segment, the first entry of the answer, index 0, is used.
 */
export function useBaggage(trip?: MaybeTrip, segment = 0) {
  const answer = useTripsSelector(getBaggageDataSelector);
  const refreshes = useRefresh();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the texts about bags change with the language
  const baggage = useMemo(() => baggageOf(trip, segment, answer), [trip, segment, answer, refreshes]);
  return {
    baggage,
    loader: useTripsSelector(getBaggageDataLoaderSelector),
    error: useTripsSelector(getBaggageDataErrorSelector),
    baggageSegmentsForTabbar: useMemo(() => getBaggageSegmentsForTabbar(trip, answer), [trip, answer]),
  };
}
