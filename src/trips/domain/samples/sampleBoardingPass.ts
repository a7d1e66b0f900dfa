import type {
  BoardingPassAnswer,
  BoardingPassAvailability,
  BoardingPassLeg,
} from '../records/boardingPassAnswers';

/** Check-in for the round trip. It is on sale, and the first passenger must enter passport details. */
export const boardingPassAvailability: BoardingPassAvailability = {
  boardingPassAvailability: [
    {
      isFree: false,
      boardingPassDetails: {
        IsAvailable: true,
        IsBoardingpassApplied: false,
        IsValidated: false,
        PriceDetails: { TotalServicePrice: 11.85 },
        PaxDetails: [
          {
            PaxOrder: 0,
            FirstName: 'Maria',
            LastName: 'Lindqvist',
            Required: [{ string: 'passport_number' }, { Date: 'passport_expires' }],
          },
          { PaxOrder: 1, FirstName: 'Jonas', LastName: 'Lindqvist', Required: [] },
        ],
      },
    },
  ],
};

const leg = (passenger: string, route: string, seatNumber: string): BoardingPassLeg => {
  const [departureAirport, arrivalAirport] = route.split('-');
  return {
    passengerId: passenger,
    passengerLegId: `${passenger}-${route}`,
    name: passenger,
    middleName: '',
    lastName: 'Lindqvist',
    departureAirport,
    arrivalAirport,
    departureDate: '2099-05-04',
    departureTime: departureAirport === 'JFK' ? '08:00' : '11:10',
    arrivalDate: '2099-05-04',
    arrivalTime: departureAirport === 'JFK' ? '09:45' : '13:50',
    flightNumber: departureAirport === 'JFK' ? '401' : '402',
    seatNumber,
    carrierId: 'UA',
    carrierName: 'United Airlines',
    boardingTime: '',
  };
};

/** Boarding passes for the outbound flights, in order. */
export const boardingPass: BoardingPassAnswer = {
  success: true,
  transactionID: '81200001',
  boardingPassDetails: [
    leg('Maria', 'JFK-ORD', '12C'),
    leg('Jonas', 'JFK-ORD', '12D'),
    leg('Maria', 'ORD-LAX', '20A'),
    leg('Jonas', 'ORD-LAX', '20B'),
  ],
};
