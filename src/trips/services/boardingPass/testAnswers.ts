import type {
  BoardingPassAnswer,
  BoardingPassAvailability,
  BoardingPassLeg,
} from '../../domain/records/boardingPassAnswers';

// Responses used instead of the partner's while the debug menu forces a state.

const Required = [
  { string: 'passport_number' },
  { string: 'passport_issuingCountry' },
  { Date: 'passport_issued' },
  { Date: 'passport_expires' },
  { string: 'pax_citizen_country' },
];

const PRICE = 12;

export const testAvailability: BoardingPassAvailability = {
  boardingPassAvailability: [
    {
      transactionID: '41028001',
      isFree: false,
      errorMessage: '',
      boardingPassDetails: {
        IsAvailable: true,
        IsBoardingpassApplied: false,
        IsValidated: false,
        PriceDetails: {
          PriceAdult: PRICE,
          PriceChild: PRICE,
          PriceSenior: PRICE,
          TotalServicePrice: 3 * PRICE,
          PricePlusTaxPerBooking: 3 * PRICE,
        },
        PaxDetails: ['Nora', 'Emil', 'Ida'].map((FirstName, PaxOrder) => ({
          PaxOrder,
          FirstName,
          LastName: 'Sample',
          Required,
        })),
      },
    },
  ],
};

const flights = [
  {
    departureAirport: 'JFK',
    arrivalAirport: 'DUB',
    departureDate: '2030-06-01',
    departureTime: '18:30',
    arrivalDate: '2030-06-02',
    arrivalTime: '06:15',
    departureDateUTC: '2030-06-01',
    departureTimeUTC: '22:30',
    arrivalDateUTC: '2030-06-02',
    arrivalTimeUTC: '05:15',
    flightNumber: '104',
  },
  {
    departureAirport: 'DUB',
    arrivalAirport: 'LIS',
    departureDate: '2030-06-02',
    departureTime: '08:40',
    arrivalDate: '2030-06-02',
    arrivalTime: '11:25',
    departureDateUTC: '2030-06-02',
    departureTimeUTC: '07:40',
    arrivalDateUTC: '2030-06-02',
    arrivalTimeUTC: '10:25',
    flightNumber: '482',
  },
];

/** Returns an id of 32 hexadecimal digits that differs for each passenger and flight. */
const idOf = (...parts: number[]) => parts.join('').padStart(32, 'a4');

const passenger = (name: string, place: number, seats: string[]): BoardingPassLeg[] =>
  flights.map((flight, leg) => ({
    passengerId: idOf(place),
    passengerLegId: idOf(place, leg),
    name,
    middleName: '',
    lastName: 'Sample',
    ...flight,
    seatNumber: seats[leg],
    carrierId: 'EI',
    carrierName: 'Aer Lingus',
    boardingTime: '',
    fetchedAt: '05/31/2030 18:30:00',
  }));

const [nora, emil] = [passenger('Nora', 0, ['21A', '9C']), passenger('Emil', 1, ['21B', '9D'])];

export const testBoardingPass: BoardingPassAnswer = {
  success: true,
  transactionID: '41028001',
  boardingPassDetails: flights.flatMap((_, leg) => [nora[leg]!, emil[leg]!]),
};
