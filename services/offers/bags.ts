/*
 * Builds two views of a contract's baggage: the bags that travellers can still buy, and the
 * allowance that a brand already includes. Both hold one entry per part of the trip and depend on
 * the brand order, so that a higher brand includes more and sells less. The prices here are base
 * amounts, multiplied by the ratio of the portal's currency before they go out.
 */
import { currencyOf } from '../data/currencies';
import { cents } from '../money';
import type { Contract } from './contract';
import { travellersOf } from './travellers';

const AOS_FEE = 5;
export const CHECKED = 1;
export const CARRY_ON = 2;

const carryOn = { Title: '1 carry-on bag (7 kg)', price: 25, BaggageCount: 1 };
/**
 * The order matters, since `onSale` drops the first entry for the highest brand. `Id` is the
 * position in the list on offer, so there the two bags have `Id` 0 instead of 1.
 */
const checked = [
  { Title: '1 bag (23 kg)', price: 30, BaggageCount: 1 },
  { Title: '2 bags (23 kg)', price: 55, BaggageCount: 2 },
];

/** Bags on sale in addition to those that the brand includes. */
const onSale = (brandOrder: number) => ({
  carryOn: brandOrder === 0 ? [carryOn] : [],
  checked: brandOrder < 2 ? checked : checked.slice(1),
});

/**
 * Returns the bags that each traveller can buy for the departing and the return flight. The app does not support bags
 * for trips with more parts.
 */
export function baggageSegments(contract: Contract) {
  const { fare, search, kept, keptSearch } = contract;
  if (fare.trips.length > 2) return [];
  const { ratio } = currencyOf(keptSearch.portal);
  const offer = onSale(kept.brandOrder);
  return fare.trips.map(({ ListOfFlight }, SegmentID) => {
    const first = ListOfFlight[0]!;
    const option = (PaxOrderId: number, BaggageType: number) => (bag: typeof carryOn, Id: number) => {
      const Price = cents(bag.price * ratio);
      return {
        Title: bag.Title,
        Price,
        BaggageType,
        BaggageCount: bag.BaggageCount,
        SelectedBaggageIndex: -1,
        BookBaggageSelections: [{ SegmentID, PaxOrderId, BaggageType, Id, TotalPrice: Price }],
      };
    };
    return {
      Origin: first.DepartureAirport,
      Destination: ListOfFlight.at(-1)!.ArrivalAirport,
      AirlineName: first.AirlineName,
      AirlineCode: first.AirlineCode,
      AOSChargePerBag: cents(AOS_FEE * ratio),
      IsNDCUA: false,
      PassengerBaggage: travellersOf(search).map(({ Type, Order }) => {
        // Infants in a lap keep their record with empty lists, so that `PassengerBaggage` still
        // has one entry per traveller.
        const isInLap = Type === 'INFANTINLAP';
        return {
          PassnegerType: Type,
          BaggageOptionData: {
            CarryOnBaggageOptions: isInLap ? [] : offer.carryOn.map(option(Order, CARRY_ON)),
            CheckedBaggageOptions: isInLap ? [] : offer.checked.map(option(Order, CHECKED)),
          },
        };
      }),
    };
  });
}

export function baggageAllowance({ fare, kept }: Contract, brandOrder = kept.brandOrder) {
  // `Type` is numbered differently from `CHECKED` and `CARRY_ON` above: here 0 is the checked bag,
  // 1 the 7 kg bag and 2 the small item that every brand includes.
  const item = (Type: number, Description: string[]) => ({ Type, Quantity: 1, Description });
  return fare.trips.map(({ ListOfFlight }) => ({
    Allowances: [
      item(2, ['40 x 30 x 20 cm/16 x 12 x 8 in']),
      ...(brandOrder > 0 ? [item(1, ['7 kg/15 lb', '55 x 40 x 20 cm/22 x 16 x 8 in'])] : []),
    ],
    CheckedBagAllowances: brandOrder > 1 ? [item(0, ['23 kg/50 lb'])] : [],
    BaggageLink: 'https://www.zentaro.example/info/baggage',
    BaggageCarrier: ListOfFlight[0]!.AirlineCode,
    BaggageCarrierName: ListOfFlight[0]!.AirlineName,
  }));
}
