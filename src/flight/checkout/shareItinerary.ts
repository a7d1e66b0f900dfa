import { logFailure } from '../../common/safeLog';
import { getDataFromSessionStorage, saveInSessionStorage } from '../webcommon/helpers/browserStorage';
import { getApiResponse } from '../webcommon/login/requests';

type SearchInfo = { TotalFare?: unknown; [more: string]: unknown };
type Mail = {
  PageComponent: string;
  fromEmailID: string;
  toEmailID: string;
  ReceiverPageComponent: string;
};

export const getShareItineraryData = (flights: unknown, searchInfo: SearchInfo, mail: Mail) => ({
  SourceApplicationName: globalThis.torvikSetting.ProfileSettings.DomainId,
  CustomerSignupServiceUserId: '',
  CustomerSignupServicePassword: '',
  PageCategory: mail.PageComponent,
  PageComponent: mail.PageComponent,
  FirstName: '',
  LastName: '',
  FareAlertType: '13',
  TotalTripTime: '',
  TotalFare: searchInfo.TotalFare,
  IsOptIn: 'false',
  SenderEmailAddress: mail.fromEmailID,
  RecepientEmailAddress: mail.toEmailID,
  DiscountFare: '',
  ReceiverPageComponent: mail.ReceiverPageComponent,
  PageReferrer: globalThis.location?.href,
  OpaqueType: '',
  Flights: flights,
  SearchInfo: searchInfo,
});

const COUNTER = 'ShareContractCounter';

export async function shareItinerary(
  flights: unknown,
  searchInfo: SearchInfo,
  mail: Mail,
): Promise<false | undefined> {
  const { ProfileSettings, ApplicationSettings } = globalThis.torvikSetting;
  const headers = {
    'X-DomainId': ProfileSettings.DomainId,
    'Content-Type': 'application/json',
    'X-AppId': ApplicationSettings.XAppId,
    'X-AppSecret': ApplicationSettings.XAppSecret,
    'X-AppName': 'ShareItinerary',
  };
  const body = JSON.stringify(getShareItineraryData(flights, searchInfo, mail));
  const address = ProfileSettings.ShareItineraryUrl ?? '';
  try {
    const answer = await getApiResponse<{ Message?: string }>('post', address, body, { headers });
    if (answer?.data?.Message !== 'success') return undefined;
    saveInSessionStorage(COUNTER, (Number(getDataFromSessionStorage(COUNTER)) || 0) + 1);
    return undefined;
  } catch (error) {
    logFailure('The itinerary was not sent', error);
    return false;
  }
}
