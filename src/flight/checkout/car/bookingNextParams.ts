import { BookingSource } from '../../../common/tables/bookingSources';
import { carComponentTexts } from '../../../data/resources/componentTexts';
import { getPortalAndDevice } from '../../config/helpers/portalRules';
import type { FlightThunk } from '../../store';
import { selectBookingNext } from '../../store/bookingNext';
import type { ServiceRecord } from '../../store/payment/records';
import type { Contract } from '../../store/types';
import { readCookie } from '../../webcommon/cookieManager';
import { returnTraveller } from '../../webcommon/personId';
import { siteType } from './carAddonParams';
import { rentalOf } from './rentalAroundFlight';

type ProductContext = { TransactionID?: unknown; TransacationGUID?: unknown };
type CarDeal = {
  CarData?: { SearchID?: string };
  SearchID?: string;
  ShowInsurance?: unknown;
  carProductResponse?: unknown;
  insuranceProductResponse?: { BookingContext?: ProductContext } | null;
  TransactionDetails?: ProductContext;
};
type Booked = {
  bookcontract?: Contract | null;
  BookingNumber?: unknown;
  BookingGuid?: unknown;
  TotalPaxCount?: number;
  CardNumber?: string;
  PaymentDetails?: { CardNumber?: string }[] | null;
};
export type BookedPage = {
  bookingNextData?: Booked | null;
  carDeal?: CarDeal | null;
  getDataFromDecisionApi?: unknown;
  guid?: string;
  bookingNumber?: string;
};

const currency = () => globalThis.appSettings.selectedCurrency;

function cardEnding({ PaymentDetails, CardNumber }: Booked): string {
  if (!PaymentDetails) return CardNumber ?? '';
  return PaymentDetails.find((payment) => payment.CardNumber)?.CardNumber?.slice(-4) ?? '';
}

/** Returns the parameters with which a web component offers protection for a booked car. */
export const getCarInsuranceParams =
  (booking: Booked, isDesktop: boolean, carDeal: CarDeal | null = null): FlightThunk<ServiceRecord> =>
  (_dispatch, getState) => {
    const { EnableDecisionAPIV2, carDeal: keptDeal } = selectBookingNext(getState());
    const contexts = [carDeal?.TransactionDetails, carDeal?.insuranceProductResponse?.BookingContext];
    // The product that was requested last has the most reliable booking ids.
    const context = contexts.findLast(Boolean);
    const { ratio, symbol, code } = currency();
    return {
      baseUrl: globalThis.origin,
      resources: carComponentTexts(),
      bookingData: {
        TransactionId: context ? context.TransactionID : booking.BookingNumber,
        TransactionGUID: context ? context.TransacationGUID : booking.BookingGuid,
        TotalPaxCount: booking.TotalPaxCount,
      },
      selectedCurrency: { ratio, symbol, code },
      userInfo: {
        AffiliateCode: '',
        portalID: globalThis.PORTAL_ID,
        ApplicationId: isDesktop ? 0 : 1,
        ClientType: 'BN',
        Culture: globalThis.appSettings.pixelCulture,
      },
      creditCardDetails: cardEnding(booking),
      productResponse: EnableDecisionAPIV2 ? keptDeal?.insuranceProductResponse : null,
    };
  };

const featureFlag = {
  EnableModifySearch: false,
  EnableInterestedTag: false,
  DisableDrawer: true,
  EnableCarSeeMore: true,
  EnablePickDropDetails: true,
  ShowCarHeader: true,
  ShowQuillorDeals: true,
  EnableDsRecommender: true,
  EnableDecisionAPI: true,
  EnableDecisionAPIV2: true,
  IsCugEnabled: true,
};

/**
 * Returns the parameters with which a web component offers cars for a booked flight, or an empty object if the flights
 * are unknown.
 */
export const carAddonParamsBookingNext =
  (page: BookedPage): FlightThunk<ServiceRecord> =>
  (dispatch) => {
    const { bookingNextData, carDeal, guid, bookingNumber } = page;
    if (!bookingNextData || !rentalOf(bookingNextData.bookcontract?.trips)) return {};
    const settings = globalThis.torvikSetting.ApplicationSettings;
    const { isDesktop } = getPortalAndDevice();
    const visitor = readCookie('uid');
    const searchKey = carDeal?.CarData?.SearchID ?? carDeal?.SearchID ?? '';
    const isProtected = carDeal?.ShowInsurance || carDeal?.insuranceProductResponse;
    const { symbol, code, ratio } = currency();
    return {
      searchCriteria: {
        AnonymousID: visitor,
        ApplicationId: siteType(),
        BookingSource: BookingSource.XSELL_DEALS_ON_CONFIRMATION,
        ClientIP: '',
        ConversationId: page.getDataFromDecisionApi ? guid : bookingNumber,
        PortalId: globalThis.appSettings.portalId,
        PersonGuid: returnTraveller(readCookie('ZUVedoravad')) ?? '',
        FlowType: 1,
        UID: -1,
        tavoBaseUrl: settings.CarApiBaseUrl,
        transactionId: bookingNumber,
        requestedFlowType: 'CAR',
        ApiKey: settings.CarCrossSellKey,
        NumberOfCars: settings.NumberOfCars,
        searchKey,
      },
      carResources: {
        addToTrip: globalThis.iLn.PaymentResources.AddCarToTrip,
        add_to_trip: globalThis.iLn.PaymentResources.SeeCarDetails,
      },
      baseUrl: globalThis.origin,
      featureFlag,
      userInfo: {
        productType: 2,
        portalID: globalThis.PORTAL_ID,
        hostUrl: globalThis.origin,
        IsNewAutoSuggestEnable: false,
        LocationSuggestAPI: `${settings.LocationsAPI}api/Quorvel/2/AutoSuggest`,
        LocationSuggestAPIKey: settings.LocationsAPIKey,
        guid,
        source: 'BookingNext_CXS',
        tid: bookingNumber,
        uid: visitor,
        pid: '',
        smsTemplateName: 'CXS_SMS',
        ombrix: { shouldUseNewAutoSuggestAPI: false },
        carInfoBaseUrl: `${settings.CarApiBaseUrl}/api`,
        theme: 'default',
        ClientType: 'BN',
        Culture: globalThis.appSettings.pixelCulture,
      },
      isMobile: !isDesktop,
      selectedCurrency: { currencySymbol: symbol, currencyCode: code, ratio },
      searchKey,
      insuranceData: isProtected
        ? dispatch(getCarInsuranceParams(bookingNextData, isDesktop, carDeal))
        : null,
      productResponse: carDeal?.carProductResponse ?? null,
    };
  };
