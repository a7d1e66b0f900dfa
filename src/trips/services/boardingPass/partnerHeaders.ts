import { Platform } from 'react-native';
import { ANCILLARY_BOOKING_MEDIUM } from '../../domain/vocabulary/payments';
import type { Headers } from '../frame/authHeader';
import { ApplicationId, XClientID } from '../frame/requestSources';

const settings = () => globalThis.torvikSetting?.ServiceModeConfigurationSettings;

/** Identifies the app to the boarding-pass partner. Keys and secret come from the settings and must never be logged. */
export const WendrelAPI = {
  get API_KEY() {
    return settings()?.WendrelApiKey ?? '';
  },
  get APP_SECRET() {
    return settings()?.WendrelAppSecret ?? '';
  },
  get APP_ID() {
    return settings()?.WendrelClientId ?? '';
  },
  APP_NAME: Platform.OS === 'android' ? 'ANDROID' : 'IOS',
  ACCEPT_LANGUAGE: 'en-US',
  TAB_ID: ANCILLARY_BOOKING_MEDIUM.SERVICE_MODE_PAGE * 10 + ApplicationId,
} as const;

export const getBoardingPassHeaders = (): Headers => ({
  'X-Api-Key': WendrelAPI.API_KEY,
  'X-AppId': WendrelAPI.APP_ID,
  'X-AppName': WendrelAPI.APP_NAME,
  'X-AppSecret': WendrelAPI.APP_SECRET,
  'Portal-Id': String(globalThis.PORTAL_ID),
  'Accept-Language': WendrelAPI.ACCEPT_LANGUAGE,
  'x-client-id': XClientID,
});
