import type { Contract, ContractFlight, ContractTrip } from '../../store/types';

export const flight = (changes: Partial<ContractFlight> = {}): ContractFlight => ({
  AirlineCode: 'AA',
  AirlineName: 'American Airlines',
  FlightNumber: 'AA100',
  DepartureAirport: 'LAX',
  DepartureAirportName: 'Los Angeles Intl',
  ArrivalAirport: 'JFK',
  ArrivalAirportName: 'John F. Kennedy Intl',
  departDate: '2025-03-04T19:05:00Z',
  arrivalDate: '2025-03-05T03:30:00Z',
  FlightDuration: '5h 25m',
  Cabin: 'Economy',
  CurrentBrandName: 'Main Cabin',
  Equipment: '738',
  ...changes,
});

export const trip = (changes: Partial<ContractTrip> = {}): ContractTrip => ({
  airlineCode: 'AA',
  stops: 0,
  travelTime: '5h 25m',
  ListOfFlight: [flight()],
  ...changes,
});

export const returnTrip = (changes: Partial<ContractTrip> = {}): ContractTrip =>
  trip({
    ListOfFlight: [
      flight({
        FlightNumber: 'AA200',
        DepartureAirport: 'JFK',
        ArrivalAirport: 'LAX',
        departDate: '2025-03-11T09:00:00Z',
        arrivalDate: '2025-03-11T12:10:00Z',
      }),
    ],
    ...changes,
  });

export const fare = (changes: Partial<Contract> = {}): Contract => ({
  XmlId: 12,
  ContractLocatorKey: 'K1',
  Sid: 7,
  PriceDetails: { DisplayPrice: 250.5, IsAvg: false, MaxAllowedRedeemAmount: 20 },
  OpaqueType: 2,
  trips: [trip(), returnTrip()],
  ...changes,
});

/** A trip with every kind of alert between its two flights. */
export const connection = trip({
  stops: 1,
  travelTime: '9h 40m',
  IsLmf: 1,
  ListOfFlight: [
    flight({
      ArrivalAirport: 'LHR',
      ArrivalAirportName: 'Heathrow',
      Layover: '2h 10m',
      IsAirportChange: true,
      VisaType: 'SA',
      RegionName: 'the United Kingdom',
      cibtvisasLink: 'https://visa.example/uk',
      EquipmentDetail: 'Boeing 737-800',
    }),
    flight({
      AirlineCode: 'BA',
      AirlineName: 'British Airways',
      FlightNumber: 'BA7',
      DepartureAirport: 'LGW',
      DepartureAirportName: 'Gatwick',
      DepartureCountryName: 'United Kingdom',
      departDate: '2025-03-05T08:00:00Z',
      arrivalDate: '2025-03-05T11:00:00Z',
      OperatedBy: 'skylink regional',
      OperatedByText: 'skylink regional',
      IsBaggageAlert: true,
      BaggageAlertText: 'Los Angeles#London#<b>New York</b>#British Airways',
      Cabin: 'Business',
    }),
  ],
});
