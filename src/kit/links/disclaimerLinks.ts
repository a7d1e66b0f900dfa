import { mailboxes, tripsHost } from '../../data/tripsAddresses';
import { CDN_BASE_URL } from '../addresses/pictureAddresses';
import { getAffiliateId, getUrls } from '../addresses/siteAddresses';
import { type ConfirmationTrip, tripsApp } from '../tripsApp';
import * as booking from './bookingValues';
import { DisclaimerUrlMap as key } from './disclaimerUrlMap';

/** Links that are the same for every booking: pages, mailboxes and phone numbers. */
function fixedLinks(): Readonly<Record<string, string | undefined>> {
  const urls = getUrls();
  const { LinkSettings: links, ContactSettings: contacts } = globalThis.torvikSetting ?? {};
  const { zentaro, zentaroCanada, halvora } = mailboxes;
  return {
    [key.tsa_carryon_rules]: `${CDN_BASE_URL}/n/portals/92/images/confirmation/tsa-carry.png`,
    [key.post_ticketing_service_fees]: urls.POST_TICKETING_FEES,
    [key.billing_zentaro]: zentaro.billing,
    [key.info_blueribbonbags]: mailboxes.blueRibbonBags,
    [key.noreply_zentaro]: zentaro.noReply,
    [key.xe]: tripsHost('exchangeRates'),
    [key.baggage_fees]: urls.BAGGAGE_FEES,
    [key.visa_requirements]: `${urls.SHERPA}/explore?affiliateId=${getAffiliateId()}`,
    [key.feedback_zentaro]: zentaro.feedback,
    [key.terms_and_conditions]: urls.TERMS_AND_CONDITIONS,
    [key.zentaro_myzentaro]: zentaro.customers,
    [key.airline_numbers]: urls.AIRLINE_NUMBERS,
    [key.seat_assignment]: urls.SEAT_ASSIGNMENT,
    [key.coverage]: urls.INSURANCE_COVERAGE,
    [key.identification]: links?.AcceptableIdsUrl,
    [key.us_passports]: links?.USPassportInformationUrl,
    [key.canadian_passports]: links?.CanadaVisaUrl,
    [key.nzeta]: links?.NewZealandVisaUrl,
    [key.faq]: urls.CUSTOMER_SUPPORT,
    [key.customer_service_no]: contacts?.HotelCustomerServiceNumberUS,
    [key.outside_us_customer_service_no]: contacts?.HotelCustomerServiceNumberOutsideUS,
    [key.noreply_zentaroca]: zentaroCanada.noReply,
    [key.billing_zentaroca]: zentaroCanada.billing,
    [key.feedback_zentaroca]: zentaroCanada.feedback,
    [key.zentaro_myzentaroca]: zentaroCanada.customers,
    [key.catsa]: links?.CanadianSecurityAuthorityUrl,
    [key.tlc_halvora]: halvora.care,
    [key.airport_check_in]: links?.CheckinURL,
    [key.noreply_halvora]: halvora.noReply,
    [key.billing_halvora]: halvora.billing,
    [key.blueribbonbags_disclaimer]: links?.BRBServiceAgreementURL,
    [key.travelProtection_disclaimer]: links?.InsuranceLearnMore,
    [key.travelProtectionUpgrade_disclaimer]: links?.InsuranceBenefitsURL,
  };
}

/**
 * Returns what a placeholder in a disclaimer stands for: a page, a mailbox, an amount or a text. Undefined for an
 * unknown name.
 */
export function generateDynamicDisclaimerUrl(
  name: string,
  trip?: ConfirmationTrip,
  guid?: string,
  amount?: number,
): string | number | undefined {
  switch (name) {
    case key.farerules:
      return booking.generateFarerulesUrl(trip, guid);
    case key.baggage_policy:
      return booking.generateBaggagePolicyUrl(trip, guid);
    case key.car_policy:
      return booking.generateCarPolicyUrl(guid);
    case key.hotel_cancel_policy:
      return booking.generateHotelCancelPolicy(trip, guid);
    case key.resort_fee:
      return booking.generateResortFee(trip, guid);
    case key.booking_currency:
      return tripsApp().getDefaultCurrecyForBooking(trip, guid).code;
    case key.currency:
      return booking.generateCurrency();
    case key.conversion_rate:
      return booking.generateConversionRatio();
    case key.currency_amount:
      return booking.generateCurrencyAmount(amount);
    case key.usd_amount:
      return booking.generateUsdAmount(amount);
    default: {
      const links = fixedLinks();
      return Object.hasOwn(links, name) ? links[name] : undefined;
    }
  }
}
