import type { TripListItem } from '../records/tripListItem';
import { FlightTripType, FlowType, PortalID } from '../vocabulary/bookingKinds';
import { flight } from './sampleFlights';
import { guids, scheduleChange } from './sampleTrips';

const flightItem = (TransactionGuid: string, changes?: TripListItem): TripListItem => ({
  TransactionGuid,
  TransactionId: 81200000 + Number(TransactionGuid.slice(-2)),
  PNR: 'K7QWTZ',
  FlowType: FlowType.AIR,
  TripType: FlightTripType.ROUND_TRIP,
  BookingType: 'Upcoming',
  PortalID: PortalID.ZTR,
  CAStatus: 50,
  CCDFlag: false,
  ScheduleChangeStatusType: 0,
  AhcCreditAmount: '$0',
  ToCityCode: 'LAX',
  ToCityName: 'Los Angeles',
  ToDateTime: '2099-05-04T13:50:00',
  ArrivalTime: '01:50 PM',
  IsDomestic: true,
  AirlineCode: 'UA',
  EngineID: 7,
  Stops: 1,
  JourneyDetails: [
    {
      bound: 'OUTBOUND',
      firstFlight: flight(0, 'JFK-ORD', '2099-05-04T08:00:00', '2099-05-04T09:45:00', 165),
    },
    { bound: 1, firstFlight: flight(2, 'LAX-ORD', '2099-05-11T07:00:00', '2099-05-11T13:05:00', 245) },
  ],
  ...changes,
});

export const upcomingTrips: TripListItem[] = [
  flightItem(guids.roundTrip),
  flightItem(guids.declinedCard, { CAStatus: 30, CCDFlag: true }),
  flightItem(guids.scheduleChange, { ScheduleChangeStatusType: scheduleChange.scheduleChange?.scenario }),
  flightItem(guids.hotel, { FlowType: FlowType.HOTEL, TripType: 0, JourneyDetails: [], PNR: 'HT-20417' }),
  flightItem(guids.car, { FlowType: FlowType.CAR, TripType: 0, JourneyDetails: [] }),
];
