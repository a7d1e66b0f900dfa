/*
 * Describes the travellers, fares and age limits that the payment checks read, and finds the
 * departure dates that ages are measured against.
 */
import { readDate } from '../../../common/time/dates';

export type PassportDetail = {
  passportNumber?: string;
  issueDate?: string;
  expiryDate?: string | Date;
  issueCountry?: string;
};

export type Traveler = {
  Title?: string;
  FirstName?: string;
  MiddleName?: string;
  LastName?: string;
  BirthDate?: string | number;
  birthDay?: string;
  birthMonth?: string;
  birthYear?: string;
  IsMale?: string;
  PaxType?: string;
  PaxEmail?: string;
  AssociatedOrderId?: number | string;
  passportDetail?: PassportDetail;
};

export type Fare = {
  trips: readonly { ListOfFlight: readonly { departDate: string | Date }[] }[];
};

export type AgeRule = { paxType: string; minAge: number; maxAge: number };

export const firstDeparture = (fare: Fare): Date => readDate(fare.trips[0]?.ListOfFlight[0]?.departDate);
/**
 * Takes the first flight of the last trip, not its last flight. With a single trip this equals
 * firstDeparture.
 */
export const lastDeparture = (fare: Fare): Date => readDate(fare.trips.at(-1)?.ListOfFlight[0]?.departDate);
