import { baggageRulesAddress } from '../../../../kit/addresses/siteAddresses';
import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { openInAppBrowser } from '../../../../kit/links/openInAppBrowser';
import { type ScreenName, screenMap } from '../../../../kit/redirection/vocabulary';
import { dispatchTrips } from '../../../domain/state/tripsState';
import {
  CarRecommendationEntrySource,
  HotelRecommendationEntrySource,
} from '../../../domain/vocabulary/recommendationKinds';
import { setActiveWebView } from '../../../shell/global/globalActions';
import { setModalItem } from '../../../shell/modals/modalCalls';
import { visaAddressForTrip } from '../../web/visaAddress';
import type { PageHost } from './pageHost';

const { HOTEL_LISTING_WEBVIEW, CAR_LISTING_WEBVIEW, HOTEL_CHECKOUT_WEBVIEW, CAR_CHECKOUT_WEBVIEW } =
  screenMap;

const log = (event: string, values: Record<string, unknown>) => logEvent(event, values, values);

export function webPageHandlers({ page, navigation }: PageHost) {
  /** Opens a web page inside the app, and stores its name so that the guided tour does not start on top of it. */
  const openWebView = (screen: ScreenName, parameters: object = {}) => {
    navigation.navigate(screen, parameters);
    dispatchTrips(setActiveWebView(screen));
  };
  const booking = () => ({ guid: page().guid, flowType: page().flowType });

  const exploreHotels = (
    guid = page().guid,
    hotelRecommendationEntry: string = HotelRecommendationEntrySource.EXPLORE_MORE_HOTELS,
  ) => {
    const parameters = { guid, hotelRecommendationEntry, flowType: page().flowType };
    log(EventNames.MORE_HOTELS_EXPLORED, { navigateToScreen: HOTEL_LISTING_WEBVIEW, ...parameters });
    openWebView(HOTEL_LISTING_WEBVIEW, parameters);
  };
  const exploreCars = (
    guid = page().guid,
    carRecommendationEntry: string = CarRecommendationEntrySource.EXPLORE_MORE_CARS,
  ) => {
    const parameters = { guid, carRecommendationEntry, flowType: page().flowType };
    log(EventNames.MORE_CARS_EXPLORED, { navigateToScreen: CAR_LISTING_WEBVIEW, ...parameters });
    openWebView(CAR_LISTING_WEBVIEW, parameters);
  };

  const onHotelPress = (engineId?: unknown, vqId?: unknown, code?: unknown, index = -1) => {
    const { hotelSearch, tid } = page();
    const { guid, flowType } = booking();
    const attributes = { code, vqId, index, flowType };
    logEvent(EventNames.HOTEL_RECOMMENDATION_PRESS, { guid, ...attributes }, attributes);
    openWebView(HOTEL_CHECKOUT_WEBVIEW, {
      engineId,
      vqId,
      code,
      airportCityCode: hotelSearch?.searchCriteria?.locationSearchCriteria?.airportCityCode,
      searchCacheKey: hotelSearch?.searchCacheKey,
      tokenId: hotelSearch?.searchCriteria?.tokenId,
      ptid: tid,
      guid,
      flowType,
    });
  };
  const onCarPress = (selectedCar?: string, carIndex?: number) => {
    const { guid, flowType } = booking();
    const attributes = { selectedCar, carIndex, flowType };
    logEvent(EventNames.CAR_RECOMMENDATION_PRESS, { guid, ...attributes }, attributes);
    openWebView(CAR_CHECKOUT_WEBVIEW, { selectedCar, guid, uid: page().uid, flowType });
  };

  const travelBriefHandler = (event: string) => (websiteUrlKeyword: string, cityName: string) => {
    log(event, { destinationAirportCode: page().destination.code || 'NA', cityName });
    openWebView(screenMap.KNOW_BEFORE_YOU_GO, { websiteUrlKeyword, cityName });
  };

  /** Opens the visa requirements for the destination of the outbound trip. */
  const onVisaRequirementAction = async (guid = page().guid) => {
    logEvent(EventNames.VISA_REQUIREMENT_PRESS, {
      navigateToScreen: screenMap.VISA_REQUIREMENT_WEBVIEW,
      guid,
    });
    const { confirmationTrip, destination } = page();
    await openInAppBrowser(visaAddressForTrip(guid, confirmationTrip, destination.countryCode));
  };
  const onBaggagePolicy = async (airlineCode?: string, isDomestic?: boolean) => {
    log(EventNames.BAGGAGE_POLICY_PRESS, { airlineCode, isDomestic });
    await openInAppBrowser(baggageRulesAddress(airlineCode, isDomestic));
  };

  return {
    openWebView,
    exploreHotels,
    exploreCars,
    onHotelPress,
    onCarPress,
    onHotelListPress: () => {
      log(EventNames.EXPLORE_MORE_HOTELS_PRESS, { navigateToScreen: HOTEL_LISTING_WEBVIEW, ...booking() });
      exploreHotels();
    },
    onMoreHotelsCardPress: () => {
      log(EventNames.EXPLORE_MORE_HOTEL_CARD_PRESS, {
        navigateToScreen: HOTEL_LISTING_WEBVIEW,
        ...booking(),
      });
      exploreHotels();
    },
    onCarListPress: () => {
      log(EventNames.EXPLORE_MORE_CARS_PRESS, booking());
      exploreCars();
    },
    onKnowBeforeYouGoButtonPress: travelBriefHandler(EventNames.KNOW_BEFORE_YOU_GO_BUTTON_CLICKED),
    onKnowBeforeYouGoCardPress: travelBriefHandler(EventNames.KNOW_BEFORE_YOU_GO_CARD_CLICKED),
    onVisaRequirementAction,
    onBaggagePolicy,
    /**
     * The sheet is only set to `PENDING`, to keep the typed values until the traveller returns from the list of taxis.
     */
    onTaxiSearch: (search: object = {}) => {
      setModalItem('AIRPORT_TAXI', 'PENDING');
      openWebView(screenMap.TAXI_LISTING_WEBVIEW, search);
    },
  };
}

export type WebPageHandlers = ReturnType<typeof webPageHandlers>;
