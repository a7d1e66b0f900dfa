export type BookingState =
  'ticketed' | 'fromCheckout' | 'unconfirmed' | 'cardRefused' | 'cardVerification' | 'cancelled' | 'credit';

/**
 * One direction of a trip: its airports, such as "JFK-LHR-ATH", the number of days from today, and the hour of
 * departure.
 */
export type PlannedWay = { route: string; day: number; hour: number };
export type FlightPlan = {
  airline: string;
  /** Price per seat in US dollars. */
  price: number;
  ways: PlannedWay[];
  party?: 'one' | 'family';
};
export type StayPlan = {
  name: string;
  address: string;
  airport: string;
  day: number;
  nights: number;
  rooms: number;
  /** Price per room and night. */
  price: number;
};
export type RentalPlan = { from: string; to: string; day: number; until: number; daily: number };
export type RidePlan = { airport: string; day: number; hour: number; price: number };

export type Sample = {
  state?: BookingState;
  portal?: number;
  flight?: FlightPlan;
  hotel?: StayPlan;
  car?: RentalPlan;
  taxi?: RidePlan;
  /** Number of days since the cancellation. */
  cancelled?: number;
  credit?: string;
  /** Payment method, named as in the checkout. */
  method?: string;
  /** Currency in which the price was displayed. */
  quoted?: string;
  /** Local currency that was charged instead of the portal's own. */
  charged?: string;
  scheduleChange?: number;
  /** Seat of the first traveller on the first flight, not yet confirmed by the airline. */
  pendingSeat?: string;
  delayProtection?: true;
  everythingBought?: true;
  /** Airport of a technical stop of the first flight. */
  landing?: string;
  /** The fare is combined from separate tickets. */
  isBrevassa?: boolean;
};

const roundTrip = (
  from: string,
  to: string,
  airline: string,
  price: number,
  day: number,
  returnDay: number,
) => ({
  airline,
  price,
  ways: [
    { route: `${from}-${to}`, day, hour: 9 },
    { route: `${to}-${from}`, day: returnDay, hour: 14 },
  ],
});

/** Sample bookings by number. Every member has them, except those whose e-mail address begins with "new". */
export const samples: Readonly<Record<number, Sample>> = {
  1: {
    flight: {
      airline: 'BA',
      price: 742,
      party: 'family',
      ways: [
        { route: 'JFK-LHR-ATH', day: 1, hour: 18.5 },
        { route: 'ATH-LHR-JFK', day: 12, hour: 8 },
      ],
    },
    pendingSeat: '07C',
  },
  2: {
    flight: roundTrip('MIA', 'CUN', 'AA', 286, 20, 25),
    hotel: {
      name: 'Coral Bay Resort',
      address: 'Boulevard Kukulcan 14, Cancun, Mexico',
      airport: 'CUN',
      day: 20,
      nights: 5,
      rooms: 1,
      price: 164,
    },
    car: { from: 'CUN', to: 'CUN', day: 20, until: 25, daily: 41 },
  },
  3: {
    state: 'unconfirmed',
    hotel: {
      name: 'Desert Palm Hotel',
      address: '3700 Paradise Road, Las Vegas, NV 89169',
      airport: 'LAS',
      day: 30,
      nights: 3,
      rooms: 2,
      price: 129,
    },
  },
  4: { car: { from: 'DEN', to: 'SLC', day: 40, until: 46, daily: 52 } },
  5: { taxi: { airport: 'FCO', day: 33, hour: 11, price: 68.4 } },
  6: {
    state: 'credit',
    cancelled: 10,
    credit: '$120.00',
    flight: roundTrip('SFO', 'HNL', 'UA', 418, 35, 42),
  },
  7: {
    state: 'cancelled',
    cancelled: 1,
    hotel: {
      name: 'Hotel Quai Vert',
      address: '12 Quai de la Tournelle, 75005 Paris, France',
      airport: 'CDG',
      day: 38,
      nights: 4,
      rooms: 1,
      price: 188,
    },
  },
  8: { flight: roundTrip('LAX', 'JFK', 'DL', 344, -20, -12), delayProtection: true },
  9: { state: 'cardRefused', flight: roundTrip('ORD', 'SFO', 'UA', 231, 25, 30) },
  10: { flight: roundTrip('JFK', 'CDG', 'AF', 689, 45, 55), scheduleChange: 3 },
  11: {
    charged: 'COP',
    landing: 'PTY',
    flight: {
      airline: 'AV',
      price: 264,
      party: 'one',
      ways: [{ route: 'MIA-BOG', day: 50, hour: 10 }],
    },
  },
  12: {
    state: 'cardVerification',
    isBrevassa: true,
    flight: {
      airline: 'EI',
      price: 521,
      ways: [
        { route: 'BOS-DUB-LIS', day: 55, hour: 17 },
        { route: 'LIS-DUB-BOS', day: 65, hour: 9 },
      ],
    },
  },
  13: {
    portal: 93,
    flight: { airline: 'AC', price: 302, party: 'one', ways: [{ route: 'YYZ-CUN', day: 60, hour: 8 }] },
  },
  14: {
    method: 'affirmpay',
    quoted: 'CAD',
    everythingBought: true,
    flight: {
      airline: 'UA',
      price: 148,
      ways: [
        { route: 'SFO-LAS', day: 2, hour: 21 },
        { route: 'LAS-SFO', day: 4, hour: 12 },
        { route: 'SFO-LAS', day: 6, hour: 16 },
      ],
    },
  },
};
