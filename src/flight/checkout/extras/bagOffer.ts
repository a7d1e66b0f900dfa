import type { FlightState } from '../../store';
import { selectContract, selectTravelers } from '../../store/payment/paymentSelectors';
import type { BaggageOption, BaggageSegment, BaggageSelection } from '../../store/payment/records';
import { isPayable } from '../price/money';

/** A service may omit any object and any of its fields. */
type Sent<Type> = { [Field in keyof Type]?: Type[Field] | null } | null | undefined;

const isText = (value: unknown): value is string => typeof value === 'string';

/**
 * True if a bag has all ids by which bookings identify it. Without them, a bag that is being paid for could no longer
 * be marked as chosen after the next load.
 */
const hasIds = (bag: Sent<BaggageSelection>) =>
  [bag?.SegmentID, bag?.PaxOrderId, bag?.BaggageType, bag?.Id].every(Number.isInteger);

/** True if an option has everything that is needed to show, charge and book it. */
const isSellable = (option: Sent<BaggageOption>): boolean =>
  isText(option?.Title) &&
  isPayable(option.Price) &&
  Boolean(option.BookBaggageSelections?.length) &&
  option.BookBaggageSelections!.every((bag) => hasIds(bag) && isPayable(bag.TotalPrice));

const sellableOptions = (options: BaggageOption[] | null | undefined): BaggageOption[] =>
  Array.isArray(options) ? options.filter(isSellable) : [];

/**
 * The agency's fee is charged per bag, so the number of bags must be known. A carry-on option is always a single bag.
 */
const isCounted = ({ BaggageCount }: BaggageOption) => Number.isInteger(BaggageCount);

const isValidTrip = (segment: Sent<BaggageSegment>) =>
  Boolean(
    segment && Array.isArray(segment.PassengerBaggage ?? []) && isPayable(segment.AOSChargePerBag ?? 0),
  );

/**
 * Returns the bags that can be bought. They keep all fields that were sent, because the booking sends them back. Trips
 * and passengers are identified by their position, so they remain even without options. Returns undefined if the list
 * or one of its trips is missing or malformed.
 */
export function readBagOffer(
  sent: BaggageSegment[] | null | undefined,
  state: FlightState,
): BaggageSegment[] | undefined {
  if (!Array.isArray(sent) || !sent.every(isValidTrip)) return undefined;
  const trips = selectContract(state)?.trips ?? [];
  const travellers = selectTravelers(state) ?? [];
  return sent.map((segment, at) => {
    const flights = trips[at]?.ListOfFlight;
    return {
      ...segment,
      Origin: segment.Origin ?? flights?.[0]?.DepartureAirport ?? '',
      Destination: segment.Destination ?? flights?.at(-1)?.ArrivalAirport ?? '',
      PassengerBaggage: (segment.PassengerBaggage ?? travellers.map(() => undefined)).map(
        (bags, passenger) => ({
          ...bags,
          PassnegerType: [bags?.PassnegerType, travellers[passenger]?.Type].find(isText) ?? 'ADULT',
          BaggageOptionData: {
            CarryOnBaggageOptions: sellableOptions(bags?.BaggageOptionData?.CarryOnBaggageOptions),
            CheckedBaggageOptions: sellableOptions(bags?.BaggageOptionData?.CheckedBaggageOptions).filter(
              isCounted,
            ),
          },
        }),
      ),
    };
  });
}
