import pick from 'lodash/pick';
import { SECOND_BRAND_PORTAL } from '../../../common/tables/portals';
import type { Currency } from '../../../platform/globals';
import { logEvent } from '../../analytics/logEvent';
import { analyticsEvents } from '../../analytics/siteFlightEvents';
import type { FlightThunk } from '../../store';
import { selectHotel } from '../../store/hotel';
import { selectPayment } from '../../store/payment/paymentSelectors';
import type { Contract, Criteria } from '../../store/types';
import { readCookie } from '../../webcommon/cookieManager';
import { type HotelSearchSource, hotelSearchData } from './hotelSearch';
import { brandName, offerTexts, reviewTexts } from './hotelTexts';

declare global {
  /** Version of the hotel component that the host includes. */
  var hotelinpathversion: number | undefined;
}

/** Thunk that returns the props of the hotel component, or an empty record while there is nothing to show. */
type ComponentRecord = FlightThunk<Record<string, unknown>>;

const settings = () => globalThis.torvikSetting.ApplicationSettings;
const CHECK_IN_MESSAGE_INTERVAL = 60;

/** The phone has no web page, so the configured host name is used there. */
const siteHost = () => globalThis.location?.host || settings().ZTRUrl || '';

const sitePaths = () =>
  globalThis.PORTAL_ID === SECOND_BRAND_PORTAL
    ? { T_AND_S: '/info/generaltermsandconditions/', PRIVACY_POLICY: '/info/privacy-policy/' }
    : {
        T_AND_S: '/travel/generaltermsandconditions/',
        PRIVACY_POLICY: '/travel/travel_resources/privacy.asp',
      };

const linksHelper = () => ({
  locationsAPISTG: settings().LocationsAPISTG,
  locationsAPI: settings().LocationsAPI,
  ZTR: settings().ZTRUrl,
  T_AND_S: siteHost() + sitePaths().T_AND_S,
  PRIVACY_POLICY: siteHost() + sitePaths().PRIVACY_POLICY,
});

const displaySettings = () => ({
  ...pick(globalThis.appSettings, [
    'selectedLanguage',
    'affiliateId',
    'displaySymbol',
    'displayCurrency',
    'displayRatio',
    'dynamicPhoneNumber',
  ]),
  portalId: globalThis.PORTAL_ID,
  vqSubAffiliate: '',
});

const componentSettings = (HotelApiBaseUrl: string) => ({
  ProfileSettings: { ProfileUrl: '' },
  ApplicationSettings: {
    AppName: settings().AppName,
    PortalId: globalThis.PORTAL_ID,
    CultureName: globalThis.appSettings.selectedLanguage,
    HotelCheckinMsgIneterval: CHECK_IN_MESSAGE_INTERVAL,
    HotelApiBaseUrl,
    HotelInpathUrl: settings().HotelInpathUrl,
  },
});

const dynamicHeaders = (ClientIp: string | undefined) => ({
  BookingSource: '1',
  ApplicationId: globalThis.appSettings.ApplicationId,
  PortalId: globalThis.PORTAL_ID,
  Clientip: ClientIp,
  'x-version': 2,
  'X-Authtype': 1,
  'X-Domainid': siteHost(),
  'x-API-Key': siteHost(),
});

const searchRequest = (source: HotelSearchSource) => ({
  Data: hotelSearchData(source),
  SearchType: 'CrossSellInPath',
});

/** For a hotel offer, a missing return date must be sent as false. */
function offerRequest(source: HotelSearchSource) {
  const { Data, SearchType } = searchRequest(source);
  return { Data: { ...Data, ReturnDate: Data.ReturnDate ?? false }, SearchType };
}

export const createHotelRequest =
  (
    contract: Contract | null | undefined,
    criteria: Criteria | null | undefined,
    engine: unknown,
    airlines: readonly string[] | null | undefined,
    selectedHotelInfo: unknown,
    onContinueSelectRedirection: (() => void) | undefined,
    selectedCurrency: Currency,
    componentType = 'Hotels',
  ): ComponentRecord =>
  () => {
    if (!contract || !criteria) return {};
    const requestObj = searchRequest({
      contract,
      criteria,
      LocatorKey: contract.ContractLocatorKey,
      CID: contract.XmlId,
      Airline: airlines?.[0],
      Engine: engine,
    });
    const arrival = contract.trips[0]?.ListOfFlight.at(-1);
    const { HotelApiBaseUrl, HotelInpathUrl } = settings();
    return {
      requestObj,
      componentType,
      version: globalThis.hotelinpathversion ?? 1,
      arrivalAirportName: arrival?.ArrivalAirportName,
      arrivalCountryName: arrival?.ArrivalCountryName,
      arrivalDateTime: requestObj.Data.ReturnDate,
      torvikSettings: {
        ProfileSettings: { ProfileUrl: '' },
        ApplicationSettings: {
          AppName: brandName(),
          PortalId: globalThis.PORTAL_ID,
          CultureName: 'en-US',
          HotelCheckinMsgIneterval: CHECK_IN_MESSAGE_INTERVAL,
          HotelApiBaseUrl,
          HotelInpathUrl,
        },
      },
      appSettings: { ...displaySettings(), isGDPR: false, selectedCurrency },
      selectedHotelInfo,
      onContinueSelectRedirection,
      ombrixLogEvents: ({ event }: { event: string }) =>
        logEvent({ ...analyticsEvents.HotelInPath, Action: event }),
    };
  };

export const GetHotelAddonObject =
  (contract: Contract): ComponentRecord =>
  (_dispatch, getState) => {
    const { IsAddon, SearchKey } = selectHotel(getState());
    if (!IsAddon) return {};
    const { locatorkey, cid, engine, airlines, criteria, ClientIp } = selectPayment(getState());
    return {
      SellAddon: IsAddon,
      SearchKey,
      dynamicHeaders: dynamicHeaders(ClientIp),
      Resources: offerTexts(),
      LinksHelper: linksHelper(),
      appSettings: { ...displaySettings(), isGDPR: globalThis.appSettings.isGDPR },
      TorvikSettings: componentSettings(`${settings().HotelApiBaseUrl}api`),
      requestObj: offerRequest({
        contract,
        criteria,
        LocatorKey: locatorkey,
        CID: cid,
        Airline: airlines?.[0],
        Engine: engine,
      }),
      userInfo: { theme: 'default', ClientType: 'air' },
    };
  };

type BookedTrip = {
  bookingNextData: { bookcontract: Contract; PaxList: { PaxType: string }[] };
  airPayment: {
    payment: {
      locatorkey?: string | null;
      cid?: number | null;
      engine?: unknown;
      airlines?: string[] | null;
    };
  };
  TripType: number;
  guid: string;
  bookingNumber: string;
};

const locationSearch = () => ({
  IsNewAutoSuggestEnable: false,
  LocationSuggestAPI: `${settings().LocationsAPI}api/Quorvel/2/AutoSuggest`,
  LocationSuggestAPIKey: settings().LocationsAPIKey,
});

export const GetHotelAddonObjectBookingNext =
  ({ bookingNextData, airPayment, TripType, guid, bookingNumber }: BookedTrip): ComponentRecord =>
  (_dispatch, getState) => {
    const { criteria, ClientIp } = selectPayment(getState());
    const { locatorkey, cid, engine, airlines } = airPayment.payment;
    const count = (type: string) => bookingNextData.PaxList.filter(({ PaxType }) => PaxType === type).length;
    return {
      tokenId: guid,
      SellAddon: true,
      dynamicHeaders: dynamicHeaders(ClientIp),
      LinksHelper: linksHelper(),
      appSettings: {
        ...displaySettings(),
        isGDPR: globalThis.appSettings.isGDPR,
        selectedCurrency: globalThis.appSettings.selectedCurrency,
      },
      TorvikSettings: componentSettings(`${settings().CarApiBaseUrl}/api`),
      requestObj: offerRequest({
        contract: bookingNextData.bookcontract,
        criteria,
        LocatorKey: locatorkey,
        CID: cid,
        Airline: airlines?.[0],
        Engine: engine,
        tripType: TripType,
        travellers: { adults: count('ADULT'), seniors: count('SENIOR'), children: count('CHILDREN') },
      }),
      torvikFlags: { showMapView: false, showFavourites: false },
      userInfo: {
        productType: 1,
        hostUrl: globalThis.origin,
        ...locationSearch(),
        portalID: globalThis.PORTAL_ID,
        tid: bookingNumber,
        uid: '',
        pid: '',
        source: 'BookingNext_CXS',
        guid,
        ombrix: { shouldUseNewAutoSuggestAPI: false },
        smsTemplateName: 'CXS_SMS',
        theme: 'default',
        ClientType: 'bn',
        AnonymousID: readCookie('uid'),
        Culture: globalThis.appSettings.selectedLanguage,
      },
      featureFlag: {
        EnableModifySearch: true,
        EnableInterestedTag: false,
        hideFilters: false,
        EnableHotelSeeMore: true,
        ShowHotelHeader: true,
        IsNewHotelUX: true,
        IsCugEnabled: true,
      },
    };
  };

/**
 * Returns the props for the summary of the chosen room before payment. With `force`, the texts are included even if no
 * room is chosen.
 */
export const hotelReviewSummaryObject =
  (force: boolean, brandText: string): ComponentRecord =>
  (_dispatch, getState) => {
    const { hotelsData, hotelRequestObject: room } = selectHotel(getState());
    const ShowSummary = (hotelsData?.selectedHotel ?? 0) > 0;
    if (!force && !ShowSummary) return {};
    return {
      Resources: reviewTexts(brandText),
      dummyDataVerification: {
        MainImageURL: room?.imageUrl,
        Rating: room?.rating,
        HotelInfo: room?.hotelInfo,
        HotelRooms: [
          {
            HotelRoomInfo: {
              RoomCode: room?.roomCode,
              RoomName: room?.roomName,
              RoomDescription: room?.roomName,
            },
          },
        ],
        DTHotelCancelationPolicy: room?.hotelCancellationPolicy,
        CheckOut: room?.checkOut,
        CheckIn: room?.checkIn,
        CheckInTime: room?.CheckInTime,
        CheckOutTime: room?.CheckOutTime,
      },
      searchCriteriaHotelSummary: {
        NumberOfAdults: room?.noofAdult,
        NumberOfChildren: room?.noofChild,
        totalNumberOfRooms: room?.noofRooms,
      },
      LinksHelper: { locationsAPISTG: settings().LocationsAPISTG, ...sitePaths() },
      ShowSummary,
    };
  };
