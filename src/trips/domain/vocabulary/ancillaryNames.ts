/*
 * Names services in two ways: as fixed identifiers and as display texts. `kindTexts` ties each
 * kind to a text key, and the tables of codes lead from a booking's or an invoice's code to a
 * kind. Identifiers come from a copy of the texts made once, so they stay the same after a change
 * of language, while display names are getters that read the current texts at each access. The
 * texts must be loaded before the first identifier is read, because that copy is never renewed.
 */
import mapValues from 'lodash/mapValues';
import once from 'lodash/once';
import { lazyRecord } from '../../../common/records/lazyRecord';

/**
 * Ties the tables below to the declared type of the text resources, so a key outside that type
 * fails to compile. `typeof` is used on types alone here and reads nothing at run time.
 */
type TextKey = keyof typeof globalThis.iLn.SelfServeResources;
/**
 * A lookup may miss, and the `undefined` in the value type makes callers deal with a code that has
 * no name. Numbers and strings reach the same entry, so 98 and "98" are equivalent keys.
 */
type NamesByCode = Readonly<Record<string | number, string | undefined>>;

/** Texts in the language of their first use. The app identifies services by these names, so they must never change. */
const initialTexts = once(() => ({ ...globalThis.iLn.SelfServeResources }));

/** Returns names for display, always in the current language. */
const currentTexts = (keys: Readonly<Record<string, TextKey>>): NamesByCode =>
  Object.defineProperties(
    {},
    mapValues(keys, (key) => ({ get: () => globalThis.iLn.SelfServeResources[key], enumerable: true })),
  );

/**
 * Both the identifiers and the display names of kinds are derived from this table. Code 98, for
 * example, leads to `TRIP_ADD_EXTRAS`, then to the key "TripAddonsExtra" and finally to its text.
 * `as const` keeps the exact names for `AncillaryKind`, while `satisfies` checks the text keys. An
 * identifier is the text itself, so two kinds with equal texts could not be told apart by it.
 */
const kindTexts = {
  INSURANCE: 'AncillaryTypeTravelProtection',
  INSURANCE_BASIC: 'AncillaryTypeTravelProtectionBasic',
  INSURANCE_UPGRADE: 'AncillaryTypeTravelProtectionUpgrade',
  TRAVEL_ASSIST: 'AncillaryTypeTravelAssist',
  TRAVEL_ASSIST_BASIC: 'AncillaryTypeTravelAssistBasic',
  TRAVEL_ASSIST_UPGRADE: 'AncillaryTypeTravelAssistUpgrade',
  TRAVEL_ASSIST_SEATMAP: 'AncillaryTypeTravelAssistSeatmap',
  TRAVEL_ASSIST_CLASSIC: 'AncillaryTypeTravelAssistClassic',
  AUTOMATED_CHECKIN: 'AncillaryTypeAutomatedCheckIn',
  CARBON_OFFSET: 'AncillaryTypeCarbonOffset',
  BAGGAGE_ASSISTANCE: 'AncillaryTypeBaggageAssistance',
  FLIGHT_ONDREVO: 'AncillaryTypeOndrevo',
  BLUE_RIBBON_BAG: 'AncillaryTypeBlueRibbonBag',
  FLEXIBLE_TICKET: 'AncillaryTypeFlexibleTicket',
  ASSISTED_BAGGAGE: 'AncillaryTypeBaggageAssistanceService',
  EXTENDED_PURCHASE_GURANTEE: 'AncillaryTypePremiumPackagePrice',
  FLIGHT_ONDREVO_UPGRADE: 'AncillaryTypeOndrevoUpgrade',
  FLIGHT_MEAL: 'AncillaryTypeMealsServiceFee',
  FLIGHT_LOUNGE: 'AncillaryTypeLoungeServiceFee',
  ESA: 'AncillaryTypeESAFee',
  BRB: 'AncillaryTypeBaggageProtection',
  BAGGAGE: 'AncillaryTypeBaggageServiceFee',
  CANCEL_ANYTIME: 'AncillaryTypeCancelAnyTime',
  PRICE_FREEZE: 'AncillaryTypePriceFreeze',
  SUPPORT_PACKAGE_PLATINUM: 'AncillaryTypeSupremeSupportPackage',
  SUPPORT_PACKAGE_PREMIUM: 'AncillaryTypePremiumSupportPackage',
  PRICE_DROP: 'AncillaryTypePriceDrop',
  SMS_ASSIST: 'AncillaryTypeSMSAssist',
  LUMIVO_PACK: 'AncillaryTypeLumivoPack',
  LUMIVO_PLUS_PACK: 'AncillaryTypeLumivoPlusPack',
  BRASTOW_PACK: 'AncillaryTypeBrastowPack',
  BRASTOW_PLUS_PACK: 'AncillaryTypeBrastowPlusPack',
  BRASTOW_PRO_PACK: 'AncillaryTypeBrastowProPack',
  TRIP_ADD_EXTRAS: 'TripAddonsExtra',
  FULL_SERVICE_BUNDLE: 'FullServiceTicket',
  PELLMORA: 'AncillaryTypePellmora',
} as const satisfies Record<string, TextKey>;
/**
 * Derived from the table, so a new entry there becomes a valid kind at once, and removing one
 * makes the code tables that still name it fail to compile.
 */
export type AncillaryKind = keyof typeof kindTexts;

/** Name of each kind of service, used as its identifier in the app. */
export const AncillaryType: Readonly<Record<AncillaryKind, string>> = lazyRecord(
  mapValues(kindTexts, (key: TextKey) => () => initialTexts()[key]),
);

/** Kinds of services sold for a booking, keyed by their codes in `AdditionalServiceType`. */
const soldKinds: Readonly<Record<string, AncillaryKind>> = {
  10: 'INSURANCE_BASIC',
  15: 'INSURANCE_UPGRADE',
  20: 'TRAVEL_ASSIST_BASIC',
  25: 'TRAVEL_ASSIST_UPGRADE',
  30: 'TRAVEL_ASSIST_SEATMAP',
  45: 'TRAVEL_ASSIST_CLASSIC',
  70: 'AUTOMATED_CHECKIN',
  89: 'CANCEL_ANYTIME',
  94: 'CARBON_OFFSET',
  95: 'BAGGAGE_ASSISTANCE',
  97: 'PELLMORA',
  98: 'TRIP_ADD_EXTRAS',
  130: 'FLIGHT_ONDREVO',
  220: 'BLUE_RIBBON_BAG',
};

/** Names in `AncillaryType` of the services sold for a booking, keyed by code. */
export const AncillaryId: NamesByCode = lazyRecord(mapValues(soldKinds, (kind) => () => AncillaryType[kind]));

/** Like `AncillaryId`, but for display, in the current language. */
export const ancillaryTitles = currentTexts(mapValues(soldKinds, (kind) => kindTexts[kind]));

/**
 * Several codes may lead to one kind: "tac" and "travelassistclassic" share one, and so do
 * "baggage" and "baggage_service". "baggage_protection" goes with "brb" instead, not with the
 * baggage fee. The keys are in lower case and lookups are exact, so a code must have this form
 * before it is looked up in `SoldAdditionalServices`.
 */
const invoiceKinds: Readonly<Record<string, AncillaryKind>> = {
  insurance: 'INSURANCE',
  insurancebasic: 'INSURANCE_BASIC',
  insuranceupgrade: 'INSURANCE_UPGRADE',
  travelassistbasic: 'TRAVEL_ASSIST_BASIC',
  travelassistupgrade: 'TRAVEL_ASSIST_UPGRADE',
  travelassistseatmap: 'TRAVEL_ASSIST_SEATMAP',
  tac: 'TRAVEL_ASSIST_CLASSIC',
  travelassistclassic: 'TRAVEL_ASSIST_CLASSIC',
  travelassist: 'TRAVEL_ASSIST',
  automatedcheckin: 'AUTOMATED_CHECKIN',
  carbonoffset: 'CARBON_OFFSET',
  baggageassistance: 'BAGGAGE_ASSISTANCE',
  ondrevo: 'FLIGHT_ONDREVO',
  blueribbonbag: 'BLUE_RIBBON_BAG',
  flexibleticket: 'FLEXIBLE_TICKET',
  assistedbaggage: 'ASSISTED_BAGGAGE',
  premiumpackage: 'EXTENDED_PURCHASE_GURANTEE',
  ondrevoupgrade: 'FLIGHT_ONDREVO_UPGRADE',
  flightmeal: 'FLIGHT_MEAL',
  flightlounge: 'FLIGHT_LOUNGE',
  esa: 'ESA',
  baggage: 'BAGGAGE',
  baggage_service: 'BAGGAGE',
  baggage_protection: 'BRB',
  brb: 'BRB',
  cancelanytime: 'CANCEL_ANYTIME',
  pricefreeze: 'PRICE_FREEZE',
  supportplatinum: 'SUPPORT_PACKAGE_PLATINUM',
  supportpremium: 'SUPPORT_PACKAGE_PREMIUM',
  pricedrop: 'PRICE_DROP',
  smsassist: 'SMS_ASSIST',
  lumivopack: 'LUMIVO_PACK',
  lumivopluspack: 'LUMIVO_PLUS_PACK',
  brastowpack: 'BRASTOW_PACK',
  brastowpluspack: 'BRASTOW_PLUS_PACK',
  brastowpropack: 'BRASTOW_PRO_PACK',
  tripaddextras: 'TRIP_ADD_EXTRAS',
  fullservicebundle: 'FULL_SERVICE_BUNDLE',
  pellmora: 'PELLMORA',
};

/** Display names of the services in an invoice, keyed by the invoice's codes. */
export const SoldAdditionalServices = currentTexts(mapValues(invoiceKinds, (kind) => kindTexts[kind]));

/**
 * Display names of purchases from the airline, keyed by the part after "|" in the invoice's codes, such as "PAIDSEAT"
 * in "seat|PAIDSEAT".
 */
export const PurchasedAncillaries = currentTexts({
  Bundle_It_Standard: 'PurchasedAncillariesBundleItStandard',
  Boost_It_Standard: 'PurchasedAncillariesBoostItStandard',
  PAIDSEAT: 'PurchasedAncillariesPaidSeats',
  regular: 'PurchasedAncillariesRegularSeats',
  others: 'PurchasedAncillariesOther',
  Checked: 'PurchasedAncillariesCheckedBags',
  CarryOn: 'PurchasedAncillariesCarryOnBags',
  TRAVEL_SERVICES: 'PurchasedAncillariesTravelServices',
  SKY_COUCH: 'PurchasedAncillariesSkyCouch',
  LOUNGE: 'PurchasedAncillariesLounge',
  MEAL: 'PurchasedAncillariesMeals',
  seats: 'PurchasedAncillariesSeats',
});

/**
 * `BAGGAGE_FARES` and `VOLUNTARY_CHANGE` have the same value, so the code "BF" alone does not tell
 * which of them is meant. Code that must separate them needs something else to go by.
 */
export const AncillaryGroupCode = { BAGGAGE: 'BG', BAGGAGE_FARES: 'BF', VOLUNTARY_CHANGE: 'BF' } as const;
export const BaggageServiceType = { CARRY_ON_HAND_BAGGAGE: 'F', CHECKED_BAGGAGE: 'C' } as const;

export const AncillaryPointType = { BULLET_HEADER: 'BULLET_HEADER', BULLET_POINT: 'BULLET_POINT' } as const;
