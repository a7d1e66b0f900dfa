/*
 * Decides which notes belong to a booking and in which order they appear. The flow type picks the
 * product; flights and hotels then vary by portal, while cars have one set. The functions list
 * only names of texts, and `groups` swaps these for the texts in `globalThis.iLn` at the time of
 * the call. `DisclaimerModal` draws the resulting groups in the order given here.
 */
import type { enUs } from '../../../../data/resources/en-us';
import { FlowType, PortalID, TripType } from '../../../domain/vocabulary/bookingKinds';

/** Notes under one heading. Each note is a JSON text with a `DisclaimerContent`. */
export type DisclaimerGroup = { id: string; title?: string; list?: (string | undefined)[] };

/**
 * An undefined trip type counts as having notes; only a completed trip has none.
 */
export const hasLegalNotes = (tripType?: string): boolean => tripType !== TripType.COMPLETED;

/**
 * Limits the tables below to existing resource names, so a name that is missing from the resources
 * fails to compile. Names must match their key letter for letter, odd spellings included.
 */
type Text = keyof (typeof enUs)['SelfServeResources'];

/** Builds the groups from the names of their texts. The title `' '` stands for an empty heading. */
const groups = (...rows: [title: Text | ' ', ...notes: Text[]][]): DisclaimerGroup[] => {
  // Read on each call and not at module load, so the texts follow the language set at that moment.
  // `iLn` must be in place before the first call.
  const texts = globalThis.iLn.SelfServeResources;
  // The first name in a row is the heading and the rest are notes. The id comes from the row's
  // position: two rows give `disclaimer-group-00` and `disclaimer-group-01`. Ids therefore repeat
  // between calls, and the results of two calls must not be joined into one list. The title `' '`
  // is no resource name, so it is passed through as it is.
  return rows.map(([title, ...notes], index) => ({
    id: `disclaimer-group-0${index}`,
    title: title === ' ' ? title : texts[title],
    list: notes.map((note) => texts[note]),
  }));
};

/**
 * Shared by the `KQ` portal and the default set, so a change here reaches both. `as const` keeps
 * the literal names; as plain strings they would not be accepted by `groups`.
 */
const TICKETS = [
  'TicketPolicyDisclaimer',
  'TravelDealsDisclaimer',
  'BaggageFeesAndRulesDisclaimer',
  'SeatsDisclaimer',
  'VoluntaryChangesDisclaimer',
  'InvoluntaryChangesDisclaimer',
  'TravelProtectionDisclaimer',
] as const;

/** Returns the notes on a flight, which differ by country and brand. */
export function getAirDisclaimerGroups(portal?: number): DisclaimerGroup[] {
  // The third row has a blank heading, which sets its two notes apart without giving them a title.
  if (portal === PortalID.ZTR_CA)
    return groups(
      ['Notice', 'NonRefudableDisclaimer', 'ThirdPartyCreditCardDisclaimer', 'FeedbackDisclaimer'],
      ['AdviceToTravelers', 'AdviceToTravellerCaDisclaimer'],
      [' ', 'PassportVisaDisclaimer', 'AirCarrierDisclaimer'],
    );
  // Everything stands under one heading here: the 7 shared names and 10 more make 17 notes.
  if (portal === PortalID.KQ)
    return groups([
      'FlightBookingTermsConditions',
      ...TICKETS,
      'CancelForAnyReasonDisclaimer',
      'PhotoIdDisclaimer',
      'PassportVisaDisclaimer',
      'FareChangesDisclaimer',
      'OnlineCheckInDisclaimer',
      'UpToMinuteFlightDetailsDisclaimer',
      'FAQDisclaimer',
      'TermsAndConditionDisclaimer',
      'EuropeanTravelDisclaimer',
      'AgentsAssistDisclaimer',
    ]);
  // Any other portal, and an undefined one, gets two groups: 9 notes about the booking, then 10
  // under the check-in heading.
  return groups(
    ['FlightBookingTermsConditions', ...TICKETS, 'PhotoIdDisclaimer', 'PassportVisaDisclaimer'],
    [
      'TimeAllowanceAirlineCheckIn',
      'DomesticFlightsDisclaimer',
      'InternationalFlightsDisclaimer',
      'TicketCounterNote',
      'OnlineCheckInDisclaimer',
      'FareChangesDisclaimer',
      'UpToMinuteFlightDetailsDisclaimer',
      'FAQDisclaimer',
      'TermsAndConditionDisclaimer',
      'EuropeanTravelDisclaimer',
      'AgentsAssistDisclaimer',
    ],
  );
}

/**
 * An undefined portal takes the second branch. `ZTR_CA` has a cancellation text of its own and no
 * general group.
 */
export const getHotelDisclaimerGroups = (portal?: number): DisclaimerGroup[] =>
  portal === PortalID.ZTR_CA
    ? groups([
        'HotelCancellationPolicy',
        'CAHotelCancellationPolicyDisclaimer',
        'HotelPropertyPoliciesDisclaimer',
        'HotelChangePoliciesDisclaimer',
        'CreditCardMultipleBillingDisclaimer',
      ])
    : groups(
        ['HotelBookingTermsConditions', 'HotelGeneralDisclaimer'],
        [
          'HotelCancellationPolicy',
          'HotelCancellationPolicyDisclaimer',
          'HotelPropertyPoliciesDisclaimer',
          'HotelChangePoliciesDisclaimer',
        ],
      );

/**
 * Takes no portal, because the notes on cars are the same for all of them.
 */
const getCarDisclaimerGroups = (): DisclaimerGroup[] =>
  groups(
    [
      'CarBookingTermsConditions',
      'CarAdditionalChargesDisclaimer',
      'CarGeneralDisclaimer',
      'TaxesAirportFeesDisclaimer',
      'IdentificationLicenseInfoDisclaimer',
      'RefuelingPolicyDisclaimer',
      'AgeRestrictionDisclaimer',
      'AdditionalDriverDisclaimer',
      'CrossBorderDisclaimer',
      'PickupDropoffOutsideHrsDisclaimer',
      'OneWayRentalDisclaimer',
    ],
    [
      'AdviceToTravelers',
      'CarFormOfPaymentDisclaimer',
      'IdentificationLicenseDisclaimer',
      'CarInsuranceDisclaimer',
      'DriverAgeOfRenterDisclaimer',
      'DriverAgeOfDriverDisclaimer',
      'RoadsideAssistanceDisclaimer',
      'CarRateBasis',
      'CustomerSupportDisclaimer',
    ],
  );

/**
 * Null, undefined and flow types other than these three give an empty list, so callers need no
 * check of their own. The portal is ignored for cars.
 */
export function getAdviceGroups(flowType: number | null | undefined, portal?: number): DisclaimerGroup[] {
  if (flowType === FlowType.AIR) return getAirDisclaimerGroups(portal);
  if (flowType === FlowType.HOTEL) return getHotelDisclaimerGroups(portal);
  return flowType === FlowType.CAR ? getCarDisclaimerGroups() : [];
}

/**
 * The single group has no title, so `DisclaimerModal` draws its note without a heading. Flow types
 * other than car give an empty list.
 */
export const getTaxesAndFeesGroups = (flowType?: number | null): DisclaimerGroup[] =>
  flowType === FlowType.CAR
    ? [
        {
          id: 'taxes-fees-group-00',
          list: [globalThis.iLn.SelfServeResources.TaxesAndSurchargesDisclaimer],
        },
      ]
    : [];
