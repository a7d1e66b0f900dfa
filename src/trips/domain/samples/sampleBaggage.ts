import type { BaggageAnswer, BaggageOption, BaggageSegment } from '../records/baggageAnswer';
import { guids } from './sampleTrips';

export const bagOption = (bags: number, price: number, bought = false): BaggageOption => ({
  Title: String(bags),
  Price: price,
  IsBaggagePurchased: bought,
  BookBaggageSelections: Array.from({ length: bags }, (_, index) => ({
    Id: `${bags}-${index}`,
    TotalPrice: price / bags,
  })),
});

const segment = (route: string, bought = false): BaggageSegment => {
  const [Origin, Destination] = route.split('-');
  const passenger = (hasBag: boolean) => ({
    BaggageOptionData: {
      CheckedBaggageOptions: [bagOption(1, 35, hasBag), bagOption(2, 80)],
      CarryOnBaggageOptions: [bagOption(1, 25)],
    },
  });
  return { Origin, Destination, AOSChargePerBag: 5, PassengerBaggage: [passenger(bought), passenger(false)] };
};

/** Extra bags for the round trip. The first passenger has bought one for the first flight. */
export const baggageAnswer = (): BaggageAnswer => ({
  transactionGUID: guids.roundTrip,
  IsBaggageAvailable: true,
  PassengerList: [
    { PaxOrder: 0, FirstName: 'Maria', LastName: 'Lindqvist' },
    { PaxOrder: 1, FirstName: 'Jonas', LastName: 'Lindqvist' },
  ],
  BaggageSegments: [segment('JFK-ORD', true), segment('ORD-LAX'), segment('LAX-ORD'), segment('ORD-JFK')],
});
