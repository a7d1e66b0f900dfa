import { bundleDetails, subHeaders } from '../addOnTables';
import { writtenNote as note } from '../writtenNotes';

const underTitle = subHeaders({
  10: ['Plans change.', ' Protect what you paid for your trip.'],
  15: ['Be covered for more', ' than the basic plan pays.'],
  45: ['Need to make a change?', ' Save our service fee.'],
  70: ['Skip the line', ' at the airport.'],
  220: ['Lost bags', ' are tracked until you have them back.'],
});

export const selfServeAddOns = {
  AddNow: 'Add',
  Remove: 'Remove',
  Unavailable: 'Not available',
  KnowMore: 'Learn more',
  LearnMore: 'Learn more',
  AncillaryCardShowMore: 'Show more',
  AncillaryCardHide: 'Show less',
  Purchased: 'Your',
  FallbackForNoAncillaries: 'There are no add‑ons for this trip.',
  PurchasedTravelProtectionTitle: 'Your travel protection',
  RecommendedTravelProtectionTitle: 'Get even more protection',
  AncillaryListSubHeaderPoints: underTitle,
  ServiceCardListSubHeaderPoints: underTitle,
  ShowMoreModalSubHeaderPoints: underTitle,
  BundleTypeFlexibleTicket: 'Flexible ticket with flight watch',
  BundleDetails: bundleDetails({
    lumivopack: {
      points: [
        'Change or cancel within 24 hours of booking without our service fee.',
        'We watch your flights and tell you at once when something changes.',
        'Take {{flightDiscountAmount}} off your next flight.',
      ],
    },
    lumivopluspack: {
      points: [
        'We check you in and have your boarding passes ready.',
        'We watch your flights and tell you at once when something changes.',
        'Take {{flightDiscount}} off your next flight.',
      ],
    },
    brastowpack: {
      points: [
        'Get up to {{baggageReimbursementAmount}} for each bag that stays lost.',
        'Questions about a bag? Write to {{info_blueribbonbags|info_blueribbonbags}}.',
      ],
    },
    brastowpluspack: {
      points: [
        'Get up to {{baggageReimbursementAmount}} for each bag that stays lost.',
        'Change your booking with {{no service fee of ours|no_additional_agency_fees}}.',
        'Questions about a bag? Write to {{info_blueribbonbags|info_blueribbonbags}}.',
      ],
    },
    brastowpropack: {
      points: [
        'Get up to {{baggageReimbursementAmount}} for each bag that stays lost.',
        'Move your flight to another day, with {{no service fee of ours|no_additional_agency_fees}}.',
        'Questions about a bag? Write to {{info_blueribbonbags|info_blueribbonbags}}.',
      ],
    },
    flexibleticket: {
      points: [
        'Move your flight to another day, with {{no service fee of ours|no_additional_agency_fees}}.',
        'We watch your flights and tell you at once when something changes.',
      ],
    },
    flexibleticketWithoutOndrevo: {
      points: ['Changes are possible until 24 hours before departure.'],
      description: 'Your plans may change, and your flight <b>moves with them</b>.',
    },
    supportpremium: {
      points: [
        'Talk to our travel experts first, day or night.',
        'Get updates about your trip by text message.',
      ],
    },
    supportplatinum: {
      points: [
        'Talk to an expert of your own, day or night.',
        'Get updates about your trip by text message.',
        'Change or cancel without our service fee.',
      ],
    },
  }),
  FlexibleTicketDisclaimer: note("The airline's fare difference still applies when you change your flight."),
  LumivoPackDisclaimer: note('The discount is good for one booking within a year.'),
  AddBundleAndSave: 'Add them all and save',
  ClaimNow: 'Claim now',
  TripAddDisclaimer: note(
    'When you add this extra you accept its {{terms and conditions|trip_add_terms_and_conditions}}.',
  ),
};
