import type { FlightState } from '../../store';
import { selectContract, selectTravelers } from '../../store/payment/paymentSelectors';
import type { BaggageOption, BaggageSegment, BaggageSelection } from '../../store/payment/records';
import { isPayable } from '../price/money';

/** A service may leave out any record, and any field of it. */
type Sent<Type> = { [Field in keyof Type]?: Type[Field] | null } | null | undefined;

const isText = (value: unknown): value is string => typeof value === 'string';

/** A booking names a bag by these. Without one a chosen bag could not be marked after the next load, though it is paid for. */
const isNamed = (bag: Sent<BaggageSelection>) =>
  [bag?.SegmentID, bag?.PaxOrderId, bag?.BaggageType, bag?.Id].every(Number.isInteger);

/** What is missing here would be guessed at when the bag is shown, charged or booked. */
const isSold = (option: Sent<BaggageOption>): boolean =>
  isText(option?.Title) &&
  isPayable(option.Price) &&
  Boolean(option.BookBaggageSelections?.length) &&
  option.BookBaggageSelections!.every((bag) => isNamed(bag) && isPayable(bag.TotalPrice));

const soldOf = (options: BaggageOption[] | null | undefined): BaggageOption[] =>
  Array.isArray(options) ? options.filter(isSold) : [];

/** The agency's fee is for each bag; a carry-on option is always one. */
const isCounted = ({ BaggageCount }: BaggageOption) => Number.isInteger(BaggageCount);

const isWay = (way: Sent<BaggageSegment>) =>
  Boolean(way && Array.isArray(way.PassengerBaggage ?? []) && isPayable(way.AOSChargePerBag ?? 0));

/**
 * The bags that can be bought, each as it was sent: so it goes back. Ways and passengers are known by their places, and
 * stay there without anything to choose. Nothing where a way is missing.
 */
export function readBagOffer(
  sent: BaggageSegment[] | null | undefined,
  state: FlightState,
): BaggageSegment[] | undefined {
  if (!Array.isArray(sent) || !sent.every(isWay)) return undefined;
  const trips = selectContract(state)?.trips ?? [];
  const travellers = selectTravelers(state) ?? [];
  return sent.map((way, at) => {
    const flights = trips[at]?.ListOfFlight;
    return {
      ...way,
      Origin: way.Origin ?? flights?.[0]?.DepartureAirport ?? '',
      Destination: way.Destination ?? flights?.at(-1)?.ArrivalAirport ?? '',
      PassengerBaggage: (way.PassengerBaggage ?? travellers.map(() => undefined)).map((bags, passenger) => ({
        ...bags,
        PassnegerType: [bags?.PassnegerType, travellers[passenger]?.Type].find(isText) ?? 'ADULT',
        BaggageOptionData: {
          CarryOnBaggageOptions: soldOf(bags?.BaggageOptionData?.CarryOnBaggageOptions),
          CheckedBaggageOptions: soldOf(bags?.BaggageOptionData?.CheckedBaggageOptions).filter(isCounted),
        },
      })),
    };
  });
}
