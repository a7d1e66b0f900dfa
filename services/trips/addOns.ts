/** A service sold in addition to a booking, with its names in the offer, the purchase response and the invoice. */
export type AddOnKind = {
  code: number;
  type: string;
  purchaseType: string;
  invoice: string;
  /** Price per seated traveller in US dollars. Services without one are not offered as add-ons after the booking. */
  price?: number;
  propensity?: number;
};

const kind = (
  code: number,
  type: string,
  purchaseType: string,
  invoice: string,
  price?: number,
  propensity?: number,
): AddOnKind => ({ code, type, purchaseType, invoice, price, propensity });

export const INSURANCE = 10;
export const INSURANCE_UPGRADE = 15;
export const CHECK_IN = 70;
export const TRIP_ADD = 98;
export const FLEXIBLE_TICKET = 230;

export const addOnKinds: readonly AddOnKind[] = [
  kind(INSURANCE, 'Insurance', 'Insurance_Basic', 'insurancebasic', 24, 0.7),
  kind(INSURANCE_UPGRADE, 'InsuranceUpgrade', 'Insurance_Upgrade', 'insuranceupgrade', 16, 0.5),
  kind(45, 'TravelAssistClassic', 'Travel_Assist_Classic', 'tac', 19.95, 0.3),
  kind(220, 'BlueRibbonBag', 'Blue_Ribbon_Bag', 'blueribbonbag', 24.95, 0.4),
  kind(CHECK_IN, 'AutomatedCheckIn', 'Automated_CheckIn', 'automatedcheckin', 7.9, 0),
  kind(TRIP_ADD, 'TripAdd', 'Trip_Add', 'tripaddextras'),
  kind(80, 'PriceDrop', 'Price_Drop', 'pricedrop'),
  kind(89, 'CancelAnytime', 'Cancel_Anytime', 'cancelanytime'),
  kind(97, 'Pellmora', 'Pellmora', 'pellmora'),
  kind(205, 'SupportPackagePremium', 'Support_Package_Premium', 'supportpremium'),
  kind(215, 'SupportPackagePlatinum', 'Support_Package_Platinum', 'supportplatinum'),
  kind(FLEXIBLE_TICKET, 'FlexibleTicket', 'Flexible_Ticket', 'flexibleticket'),
];

export const addOnKind = (code: number): AddOnKind | undefined => addOnKinds.find((one) => one.code === code);
