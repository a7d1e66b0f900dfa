import cloneDeepWith from 'lodash/cloneDeepWith';
import omit from 'lodash/omit';
import pickBy from 'lodash/pickBy';
import { normalizeName, normalizeNameWithSpecialChar } from '../../../common/form/normalisers';
import type {
  CubaDestinationDetail,
  FrequentFlyerDetails,
  KnownTravelerDetails,
  PassportDetails,
  Traveler,
} from '../../store/payment/records';
import { knownDate } from './birthDates';

/** A traveller as the form stores them: the frequent-flyer details are on the same level as the names. */
export type FormTraveler = Pick<
  Traveler,
  | 'Type'
  | 'Title'
  | 'FirstName'
  | 'LastName'
  | 'MiddleName'
  | 'BirthDate'
  | 'Gender'
  | 'Email'
  | 'MembershipId'
  | 'IsDealAlert'
  | 'PassportDetails'
> & { [Field in keyof FrequentFlyerDetails]: FrequentFlyerDetails[Field] | null };

export type PassengerValues = {
  travelers: FormTraveler[];
  cubaDestinationDetail: CubaDestinationDetail;
};

export type Passengers = { travelers: Traveler[]; cubaDestinationDetail: CubaDestinationDetail | null };

export const prefixOf = (index: number): string => `travelers[${index}]`;

export type Airlines = readonly string[] | null | undefined;
type Numbers = FrequentFlyerDetails['frequentFlyerNumbers'];

export const getFrequentFlyerNumber = (airlines: Airlines, numbers: Numbers | undefined) =>
  (airlines ?? []).map(
    (Airline) => numbers?.find((entry) => entry?.Airline === Airline) ?? { Airline, FrequentFlyerNumber: '' },
  );

type Names = Pick<Traveler, 'FirstName' | 'MiddleName' | 'LastName'>;

export const normalizeTicketName = (name: string): string =>
  globalThis.torvikSetting?.ApplicationSettings?.EnableSpecialCharEntry
    ? normalizeNameWithSpecialChar(name)
    : normalizeName(name);

/** Normalises names from a profile like typed ones, because a profile may hold names that a ticket cannot show. */
export const withPlainNames = <One extends Names>(one: One): One => ({
  ...one,
  FirstName: normalizeTicketName(one.FirstName),
  MiddleName: normalizeTicketName(one.MiddleName),
  LastName: normalizeTicketName(one.LastName),
});

const asText = (gender: unknown) => (gender ? String(gender) : '');

export function getDefaultFormValues(
  travelers: readonly Traveler[] | null | undefined,
  cuba: CubaDestinationDetail | null | undefined,
  airlines: Airlines,
): PassengerValues {
  return {
    travelers: (travelers ?? []).map(withPlainNames).map((traveler) => {
      const flyer = traveler.FrequentFlyerDetails;
      return {
        Type: traveler.Type,
        Title: traveler.Title,
        FirstName: traveler.FirstName,
        LastName: traveler.LastName,
        MiddleName: traveler.MiddleName,
        BirthDate: knownDate(traveler.BirthDate),
        Gender: asText(traveler.Gender),
        Email: traveler.Email,
        MembershipId: traveler.MembershipId,
        IsDealAlert: traveler.IsDealAlert,
        PassportDetails: traveler.PassportDetails,
        MealPreference: flyer?.MealPreference ?? null,
        SpecialRequest: flyer?.SpecialRequest ?? null,
        TSARedressNumber: flyer?.TSARedressNumber ?? null,
        KTNDetails: flyer?.KTNDetails ?? null,
        frequentFlyerNumbers: getFrequentFlyerNumber(airlines, flyer?.frequentFlyerNumbers),
      };
    }),
    cubaDestinationDetail: {
      CertifiedPerson: cuba?.CertifiedPerson ?? null,
      ReasonToTravel: cuba?.ReasonToTravel ?? null,
    },
  };
}

const hasEntry = (record: PassportDetails | KnownTravelerDetails | null) =>
  Boolean(record && Object.values(record).some(Boolean));

const flyerFields = [
  'MealPreference',
  'SpecialRequest',
  'TSARedressNumber',
  'frequentFlyerNumbers',
  'KTNDetails',
] as const satisfies (keyof FrequentFlyerDetails)[];

const numberless: KnownTravelerDetails = {
  KTN: '',
  TSARedressNumber: '',
  RedressCountry: '',
  KTNCountry: '',
};

export const flyerDetails = (typed: FormTraveler): FrequentFlyerDetails => ({
  MealPreference: typed.MealPreference || '',
  SpecialRequest: typed.SpecialRequest || '',
  TSARedressNumber: typed.TSARedressNumber || '',
  frequentFlyerNumbers: typed.frequentFlyerNumbers?.length ? typed.frequentFlyerNumbers : null,
  // The form holds null for fields that were left empty.
  KTNDetails: hasEntry(typed.KTNDetails) ? { ...numberless, ...pickBy(typed.KTNDetails, Boolean) } : null,
});

/** Trims text, because keyboards add a space after a suggested word, and pasted text may end with one. */
const trimText = (value: unknown) => (typeof value === 'string' ? value.trim() : undefined);

/** Returns the records to store and to send. Data that the form does not ask for stays as the service returned it. */
export function getTravelerDataFromForm(
  travelers: readonly Traveler[] | null | undefined,
  values: PassengerValues,
  isCubaAllowed: boolean,
): Passengers {
  return {
    travelers: (travelers ?? []).map((traveler, index) => {
      const typed = cloneDeepWith(values.travelers[index], trimText) as FormTraveler | undefined;
      if (!typed) return traveler;
      const travelerFields = omit(typed, flyerFields);
      return {
        ...traveler,
        ...travelerFields,
        Type: traveler.Type,
        Gender: asText(travelerFields.Gender),
        PassportDetails: hasEntry(travelerFields.PassportDetails) ? travelerFields.PassportDetails : null,
        FrequentFlyerDetails: flyerDetails(typed),
      };
    }),
    cubaDestinationDetail: isCubaAllowed ? values.cubaDestinationDetail : null,
  };
}
