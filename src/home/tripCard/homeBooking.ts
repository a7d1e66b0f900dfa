import { BoundType } from '../../trips/domain/vocabulary/bookingKinds';
import { CAStatus } from '../../trips/domain/vocabulary/statusCodes';

/** A way of a booked flight, as the host knows it. Times are local to their places. */
export type HomeLeg = {
  FromDateTime?: string;
  ToDateTime?: string;
  FromCityCode?: string;
  ToCityCode?: string;
  FromCityName?: string;
  ToCityName?: string;
  AirlineCode?: string;
  AirlineName?: string;
  FlightDuration?: string;
  Stops?: number;
  BoundTypeId?: number;
};

type Named<Name extends string> = {
  [Field in Exclude<keyof HomeLeg, 'BoundTypeId'> as `${Name}${Field}`]?: HomeLeg[Field];
};

/** The host's record of the booking on the card. */
export type HomeBooking = {
  transactionId?: number | string;
  transactionGuid?: string;
  portal?: number;
  caStatus?: number;
  /** A hotel's confirmation number. */
  PNR?: string;
  travelers?: number;
  departDetails?: Named<'Depart'>;
  returnDetails?: Named<'Return'>;
  FromDateTime?: string;
  ToDateTime?: string;
  FromCityName?: string;
  ToCityName?: string;
  CarTypeName?: string;
  CarModelName?: string;
  HotelName?: string;
  HotelAddress?: string;
  noOfGuests?: number;
  noOfNights?: number;
};

/** What every body of the card takes. */
export type CardBodyProps = {
  bookingDetails: HomeBooking;
  onViewDetailsPress: () => void;
  isCCD?: boolean;
};

type Troubles = { isCCD?: boolean; isCCV?: boolean; isSchedChange?: boolean };

/** Something can still be bought or changed: the ticket is there, and nothing is left to be settled first. */
export const isOpenBooking = (
  { caStatus }: HomeBooking,
  { isCCD, isCCV, isSchedChange }: Troubles,
): boolean => caStatus === CAStatus.ATK && !(isCCD || isCCV || isSchedChange);

const withoutName = (name: string, details: object = {}) =>
  Object.fromEntries(Object.entries(details).map(([field, value]) => [field.slice(name.length), value]));

export const outboundOf = ({ departDetails }: HomeBooking): HomeLeg => ({
  ...withoutName('Depart', departDetails),
  BoundTypeId: BoundType.OUTBOUND,
});

export const returnOf = ({ returnDetails }: HomeBooking): HomeLeg => ({
  ...withoutName('Return', returnDetails),
  BoundTypeId: BoundType.INBOUND,
});
