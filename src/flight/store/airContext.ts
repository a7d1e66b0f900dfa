import type { UnknownAction } from 'redux';
import { MAIN_PORTAL } from '../../common/tables/portals';
import { paymentActionTypes } from './payment/paymentActionTypes';
import { createReducer, takeFields } from './reducers';

const initialSettings = {
  affiliateId: '',
  dynamicPhoneNumber: '',
  enableLiveChat: false,
  vqSubAffiliate: '',
  AkamaiCity: '',
  AkamaiCountryCode: '',
  AkamaiRegionCode: '',
  TwoXBannerNumber: false,
  TwoXBannerNumber_Main: false,
  campaignID: '',
  adgroupId: '',
  displayNonUSOption: '',
  gclid: '',
  selectedLanguage: '',
  showUSDSymbolToNonUS: false,
  ShowCallUsSection: false,
  supportedLanguages: ['en-US'],
  utmCampaign: '',
  isGDPR: false,
  ApplicationId: 0,
  portalId: MAIN_PORTAL,
  socialNudgeServiceUrl: '',
  DefaultCurrency: 'USD',
  DefaultCurrencyRatio: 1,
  DefaultCurrencySymbol: '$',
  DefaultNonUSCurrencySymbol: 'USD ',
  displayCurrency: 'USD',
  displayRatio: 1,
  displaySymbol: '$',
  DisplayFrCaSymbol: false,
};

type HostSettings = typeof initialSettings;

/** Settings of the host and data about the visit. An update of the settings clears those that it leaves out. */
export type AirContext = Partial<HostSettings> & {
  platform: string;
  geoCountryCode: string;
  geoCityCode: string;
};

const settingNames = Object.keys(initialSettings) as (keyof HostSettings)[];

export function createAirContextReducer(platform: string) {
  const initialState: AirContext = { platform, ...initialSettings, geoCountryCode: '', geoCityCode: '' };
  const reduce = createReducer<AirContext>(initialState, {
    [paymentActionTypes.UPDATE_APPSETTINGS]: takeFields(...settingNames),
    [paymentActionTypes.UPDATE_APPSETTINGS_DYNAMIC_PHONENUMBER]: takeFields('dynamicPhoneNumber'),
    [paymentActionTypes.UPDATE_GEO_LOCATION]: (
      state,
      { countryCode, cityCode }: { countryCode: string; cityCode: string },
    ) => ({ ...state, geoCountryCode: countryCode, geoCityCode: cityCode }),
  });
  // The first action only creates the initial state, whatever its type.
  return (state: AirContext | undefined, action: UnknownAction): AirContext =>
    state ? reduce(state, action) : initialState;
}

export const selectAirContext = (state: { airContext: AirContext }) => state.airContext;
