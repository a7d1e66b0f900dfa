import type { ClientCredentials } from '../confirmation/confirmationActions';
import { ApplicationId } from '../frame/requestSources';

const settings = () => globalThis.torvikSetting?.ApplicationSettings;

/** The app's account at the confirmation service. Comes from the settings and must never be logged. */
export const BookingDetailsCredentials: Readonly<ClientCredentials> = {
  ApplicationId,
  get UserName() {
    return settings()?.ConfirmationServiceUser ?? '';
  },
  get Password() {
    return settings()?.ConfirmationServicePassword ?? '';
  },
};
