import { askExperiment } from '../../../common/askExperiment';
import { addAttribute, logEvent } from '../../analytics/logEvent';
import { analyticsEvents } from '../../analytics/siteFlightEvents';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import type { OptionalService } from '../../store/payment/records';
import { updateUserTouchTime } from '../../store/userActivityActions';
import { chooseService, isNewChoice } from './chooseExtra';
import { showNoBags } from './loadBaggage';
import {
  getOptionalService,
  isChosen,
  readOptionalServices,
  type ServiceList,
  type ServiceType,
  showService,
} from './optionalServices';

export const getOptionalServices = (): FlightThunk<Promise<OptionalService[]>> => (_dispatch, getState) =>
  readOptionalServices(getState());

const hasRecord = (list: ServiceList, fits: (service: OptionalService) => boolean): boolean =>
  Boolean(list?.some(fits));

export const showAddonTab = (list: ServiceList, hide = false): boolean =>
  !hide && hasRecord(list, (one) => one.ServiceType !== 'Insurance' && showService(one));

export const isInsuranceSelected = (list: ServiceList): boolean =>
  hasRecord(list, (one) => one.ServiceType === 'Insurance' && isChosen(one));

export const isFTBundleSelected = (list: ServiceList): boolean =>
  hasRecord(list, (one) => one.ServiceType === 'FTBundle' && isChosen(one));

export const isCancelAnytimeAvailable = (list: ServiceList): boolean =>
  hasRecord(list, (one) => one.ServiceType === 'CancelAnytime' && showService(one));

export const handleBillingOnBagSelection =
  ({ totalBaggagePrice, baggageFee }: { totalBaggagePrice: number; baggageFee: number }): FlightThunk =>
  (dispatch) => {
    const line =
      totalBaggagePrice > 0 ? { price: totalBaggagePrice, baggageFee } : { price: 0, baggageFee: 0 };
    dispatch({ type: T.UPDATE_BAGGAGEPRICE, payload: line });
  };

type SdkEvent = {
  type?: string;
  loaded?: boolean;
  attribute?: { name: string; value: unknown };
  eventObj?: string;
};

export const eventLoggedCallback =
  ({ type, loaded, attribute, eventObj }: SdkEvent): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    if (type === 'paid_baggage_not_available_sdk' || loaded === false) return dispatch(showNoBags());
    if (attribute) addAttribute(attribute.name, attribute.value);
    logEvent({ ...analyticsEvents.BaggageSDKEvent, Action: eventObj });
  };

export const manageOptionalServiceForBookingNext =
  (type: string, selected: boolean, _placement?: string): FlightThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(updateUserTouchTime());
    const list: ServiceList = getState().bookingNext.optionalServicesList;
    if (!list || !isNewChoice(getOptionalService(list, type), selected)) return;
    dispatch(updateOptionalServiceActionForBookingNext(chooseService([...list], type, selected)));
  };

export const updateOptionalServiceActionForBookingNext = (list: OptionalService[]) => ({
  type: T.UPDATE_OPTIONALSERVICES_BN,
  payload: list,
});

export const showBaggageFeesLink = (): FlightThunk<Promise<void>> => async (dispatch) => {
  if ((await askExperiment('generic_baggage', 'false')) !== 'true') return;
  dispatch({ type: T.SET_BAGGAGELINK_VARIATION, payload: true });
};

export const OptionalServiceType: { readonly [Name in ServiceType]: Name } = Object.freeze({
  Insurance: 'Insurance',
  TravelAssistClassic: 'TravelAssistClassic',
  FlexibleTicket: 'FlexibleTicket',
  PriceDrop: 'PriceDrop',
  SupportPackagePremium: 'SupportPackagePremium',
  SupportPackagePlatinum: 'SupportPackagePlatinum',
  FTBundle: 'FTBundle',
  TACBundle: 'TACBundle',
  WorryFree: 'WorryFree',
  BoardingPass: 'BoardingPass',
  Ondrevo: 'Ondrevo',
  ZTRPlus: 'ZTRPlus',
  AutomatedCheckIn: 'AutomatedCheckIn',
  CancelAnytime: 'CancelAnytime',
  BlueRibbonBag: 'BlueRibbonBag',
  BRPack: 'BRPack',
  LMPack: 'LMPack',
  AssistedBaggage: 'AssistedBaggage',
  InsuranceUpgrade: 'InsuranceUpgrade',
  PackageInsuranceSuperior: 'PackageInsuranceSuperior',
  PellmoraService: 'PellmoraService',
  FullServiceBundle: 'FullServiceBundle',
});
