import { shownPerDollar } from '../../config/chosenCurrency';
import { leastRedeemAmount } from '../../store/redemptionPoints';
import type { Criteria } from '../../store/types';
import { addEventScopeProp, addUserScopeProp, logGA4EcommerceEvent } from '../logEvent';
import {
  GTMGenralProps,
  GTMListingProps,
  GTMSearchDetailsProps,
  type ListingAnswer,
  setEventProps,
} from './eventProps';
import { catchAndLog, gaSession, updateGaSession } from './gaSession';
import {
  type BookingStatusAnswer,
  fareItem,
  GetTransactionProductDetails,
  gaProduct,
  listItem,
  pricePerPassenger,
  upgradeItem,
} from './items';
import { getHashTid, getLeadDays, getLeadWeeks, getOndCode, tripEndDate, tripStartDate } from './labels';

export { GetTransactionProductDetails, gaProduct } from './items';
export {
  getHashTid,
  getLeadDays,
  getLeadWeeks,
  getOndCode,
  setFamilyType,
  setFlightResult,
  setIntDom,
  setRoute,
  tripEndDate,
  tripStartDate,
} from './labels';
export type { BookingStatusAnswer, ListingAnswer };

export type PaymentAnswer = {
  Airlines?: string[] | null;
  PriceDetails: { totalPriceWithDisount: number };
  EnabledOptionalServices?: string[] | null;
  UpsellSelectedContractDetails?: unknown;
  ContractDetail: {
    IsAlternateDate?: boolean;
    IsNearByAirport?: boolean;
    OpaqueType?: unknown;
    IsLCCContract?: boolean;
    IsUpgradable?: boolean;
    IsBrevassa?: boolean;
    PriceDetails?: { MaxAllowedRedeemAmount?: number };
    trips: { ListOfFlight: { departDate: string; arrivalDate: string }[] }[];
  };
};

/** Reports that a search has finished. */
export const gaViewItemList = (answer: ListingAnswer): Promise<void> =>
  catchAndLog('gaViewItemList', async () => {
    if (!answer.criteria) return;
    GTMGenralProps();
    GTMListingProps(answer);
    await GTMSearchDetailsProps(answer.criteria);
    const session = gaSession();
    logGA4EcommerceEvent('view_item_list', {
      trip_type: session.TripType,
      origin: session.OrgCity || session.Origin,
      destination: session.DesCity || session.Destination,
      lead_days: session.DaysToBooking,
      prefered_airline: session.PreferedAirLine,
      int_dom: session.Int_Dom,
      family_type: session.Family_Type,
      user_login: session.User_Type,
      route_type: session.Route,
      recommended_price: session.RecommendedPrice,
      propensity_score: session.PropensityScore,
      flight_result: session.FlightResult,
      nearby_airport: session.NearbyAirport,
      flight_class: session.FlightClass,
      items: [listItem()],
    });
  });

const isRedeemable = (amount = Number.NaN): boolean => amount >= leastRedeemAmount();

/** Reports that the chosen fare has been verified. */
export const gaViewItemDetails = (criteria?: Criteria | null, answer?: PaymentAnswer | null): Promise<void> =>
  catchAndLog('gaViewItemDetails', async () => {
    if (!criteria && !answer) return;
    GTMGenralProps();
    await GTMSearchDetailsProps(criteria!);
    const { ContractDetail: contract, EnabledOptionalServices: services, ...fare } = answer!;
    const Airline = (fare.Airlines ?? []).join(',');
    updateGaSession({ Airline, Price: fare.PriceDetails.totalPriceWithDisount });

    addUserScopeProp({ contract_airline: Airline });
    setEventProps({
      airline: Airline,
      airlines: Airline,
      travel_start_date: tripStartDate(contract.trips),
      travel_end_date: tripEndDate(contract.trips),
    });
    logGA4EcommerceEvent('view_item', {
      airline: Airline,
      price: pricePerPassenger(),
      is_alternate: contract.IsAlternateDate,
      is_nearby: contract.IsNearByAirport,
      opaque_type: contract.OpaqueType,
      is_lcc: contract.IsLCCContract,
      is_upgradeable: contract.IsUpgradable,
      is_brevassa: contract.IsBrevassa,
      is_redeem: isRedeemable(contract.PriceDetails?.MaxAllowedRedeemAmount),
      additional_services: (services ?? []).join(','),
      items: [
        fareItem(),
        ...(gaProduct(services ?? []) ?? []),
        ...(fare.UpsellSelectedContractDetails ? [upgradeItem()] : []),
      ],
    });
  });

const sendProduct = (event: string, kind: string) =>
  logGA4EcommerceEvent(event, { items: gaProduct([kind]) });

/** Reports that an add-on is offered. */
export const gaViewItem = (kind: string): void => sendProduct('view_item', kind);

export const gaAddToCart = (added: boolean, kind: string): void =>
  sendProduct(added ? 'add_to_cart' : 'remove_from_cart', kind);

export const gaBeginCheckout = (paymentType: string): Promise<void> =>
  catchAndLog('gaBeginCheckout', () =>
    logGA4EcommerceEvent('begin_checkout', {
      payment_type: paymentType,
      airline: gaSession().Airline,
      items: [fareItem()],
    }),
  );

/** Reports the response to a promo code or gift card. */
export const gaSelectPromotion = (coupon: string, discount: number, message?: string | null): Promise<void> =>
  catchAndLog('gaSelectPromotion', () =>
    logGA4EcommerceEvent('select_promotion', {
      label1: message ? '1' : '0',
      label2: message,
      items: [{ ...fareItem(), coupon, discount }],
    }),
  );

type BookingResult = {
  Data: BookingStatusAnswer;
  priceDetails?: { flightPrice?: { promoCode?: string | null; promoDiscount?: number } } | null;
};

export function gaPurchase(result: BookingResult): void {
  void catchAndLog('gaPurchase', () => {
    const { Data: booking, priceDetails } = result;
    const session = gaSession();
    const { affiliateId, displayRatio } = globalThis.appSettings;
    const origin = session.OrgCity || booking.origin;
    const destination = session.DesCity || booking.dest;
    const { promoCode, promoDiscount } = priceDetails?.flightPrice ?? {};
    // Without a known exchange rate, amounts cannot be converted to dollars, although `displayRatio` is 1 then.
    const ratio = shownPerDollar() && (Number(displayRatio) || 1);
    const items = GetTransactionProductDetails(booking, ratio);
    logGA4EcommerceEvent('purchase', {
      origin,
      destination,
      vq_affiliate: affiliateId,
      transaction_id: getHashTid(String(booking.BookingNumber)),
      tax: booking.totalTax,
      value: booking.price,
      flow_type: 'FLIGHT',
      currency: booking.courrency,
      airlines: booking.airline,
      flight_class: booking.cabin,
      ond: `${origin} - ${destination}`,
      ond_country: `${session.OriginCountry ?? ''} - ${session.DestinationCountry ?? ''}`,
      ond_domestic: getOndCode(session.OriginCountry, session.DestinationCountry),
      origin_country: session.OriginCountry,
      destination_country: session.DestinationCountry,
      trip_type: session.TripType,
      ...(items && { items }),
      lead_weeks: getLeadWeeks(booking.depdate),
      lead_group: getLeadDays(booking.depdate),
      culture: booking.pixelculture,
      payment_type: session.PaymentMethod,
      ...(promoCode && { coupon: promoCode }),
      discount: promoDiscount ?? 0,
    });
  });
}

const STEPS: Record<string, string> = {
  review: 'review_1',
  payment: 'review_1',
  pax: 'pax_2',
  seatmap: 'seatmap_3',
  book: 'book_4',
};

export function gaTrackStep(pageType: string): void {
  const step = STEPS[pageType];
  if (step) addEventScopeProp('checkout_step', `checkout_step_${step}`);
}

export const setPaymentMethodGA = (method: string): void => updateGaSession({ PaymentMethod: method });
