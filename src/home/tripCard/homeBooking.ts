import { BoundType } from '../../trips/domain/vocabulary/bookingKinds';
import { CAStatus } from '../../trips/domain/vocabulary/statusCodes';

/** Outbound or return flight of a booking, as provided by the host. Times are local to their places. */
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

type Prefixed<Name extends string> = {
  [Field in Exclude<keyof HomeLeg, 'BoundTypeId'> as `${Name}${Field}`]?: HomeLeg[Field];
};

export type HomeBooking = {
  transactionId?: number | string;
  transactionGuid?: string;
  portal?: number;
  caStatus?: number;
  /** A hotel's confirmation number. */
  PNR?: string;
  travelers?: number;
  departDetails?: Prefixed<'Depart'>;
  returnDetails?: Prefixed<'Return'>;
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

export type CardBodyProps = {
  bookingDetails: HomeBooking;
  onViewDetailsPress: () => void;
  isCCD?: boolean;
};

type Troubles = { isCCD?: boolean; isCCV?: boolean; isSchedChange?: boolean };

/**
 * True if the card may offer extras, a cancellation and changes: the ticket is issued and the booking has no open
 * problem.
 */
export const isOpenBooking = (
  { caStatus }: HomeBooking,
  { isCCD, isCCV, isSchedChange }: Troubles,
): boolean => caStatus === CAStatus.ATK && !(isCCD || isCCV || isSchedChange);

const withoutPrefix = (name: string, details: object = {}) =>
  Object.fromEntries(Object.entries(details).map(([field, value]) => [field.slice(name.length), value]));

export const outboundOf = ({ departDetails }: HomeBooking): HomeLeg => ({
  ...withoutPrefix('Depart', departDetails),
  BoundTypeId: BoundType.OUTBOUND,
});

export const returnOf = ({ returnDetails }: HomeBooking): HomeLeg => ({
  ...withoutPrefix('Return', returnDetails),
  BoundTypeId: BoundType.INBOUND,
});
