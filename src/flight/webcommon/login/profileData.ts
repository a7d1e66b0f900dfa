import { createHttpClient } from '../../../common/http/createHttpClient';
import { memoizeRequest } from '../../../common/http/memoizeRequest';
import { sessionHeaders } from '../../../common/signIn/signInClient';
import { readVisitorGuid } from '../../../common/visitorGuid';
import { getDataFromSessionStorage, saveInSessionStorage } from '../helpers/browserStorage';
import type { createProfileCookieOperations } from './profileCookies';
import type { ProfileClientSettings } from './profileSettings';
import { USER_TIER } from './sessionOperations';

type Referral = Record<
  'callbackUrl' | 'affiliateCode' | 'sourceCode' | 'subject' | 'body' | 'imageLink',
  string
>;
type ReadCookies = ReturnType<typeof createProfileCookieOperations>['getProfileCookiesData'];

/**
 * Creates the requests for data that the profile service stores about a signed-in traveller. Some of them are not sent
 * if the cookies contain no session.
 */
export function createProfileDataOperations(settings: ProfileClientSettings, readCookies: ReadCookies) {
  const requestTrips = memoizeRequest(
    (url: string, sessionToken: string, authType: string) =>
      createHttpClient({}).get<unknown>(url, {
        headers: sessionHeaders(settings, { authType, sessionToken }),
      }),
    (url, sessionToken) => `${url} ${sessionToken}`,
  );

  return {
    referAFriend(request: Referral) {
      const { sessionToken, authType } = readCookies();
      if (!sessionToken || !authType) return null;
      const { callbackUrl, affiliateCode, sourceCode, subject, body, imageLink } = request;
      return createHttpClient({}).post<unknown>(
        settings.referAFriendUrl,
        {
          link: callbackUrl,
          affiliateCode,
          sourceCode,
          socialMetaTagInfo: { socialTitle: subject, socialDescription: body, socialImageLink: imageLink },
        },
        {
          // The service expects "1", however the traveller signed in.
          headers: {
            'Content-Type': 'application/json',
            ...sessionHeaders(settings, { authType: '1', sessionToken }),
          },
          showLoader: true,
        },
      );
    },

    getUserBookingDetails(version: 'v4' | 'v5' = 'v5') {
      const { sessionToken, authType } = readCookies();
      if (!sessionToken || !authType) return undefined;
      const url = version === 'v4' ? settings.userbookingdetailsV4Url : settings.userbookingdetailsV5Url;
      return requestTrips(url, sessionToken, authType);
    },

    /** Loads the tier of the last traveller on this device, for pages without a signed-in traveller. */
    getLoyaltyDataByPGUID() {
      const knownTier = getDataFromSessionStorage(USER_TIER);
      if (knownTier) {
        globalThis.dataLayer?.push({ userTier: knownTier });
        return undefined;
      }
      const personId = readVisitorGuid();
      if (!personId) return undefined;
      const { XAppId, XAppSecret } = globalThis.torvikSetting?.ApplicationSettings ?? {};
      const request = createHttpClient({}).get<unknown>(settings.getCurrentTierStatus, {
        params: { pguid: personId },
        headers: {
          'X-DomainId': settings.domainId,
          'X-AppId': XAppId,
          'X-AppSecret': XAppSecret,
          'content-type': 'application/json; charset=utf-8',
        },
        timeout: 3000,
      });
      return request.then((answer) => {
        if (answer.data) {
          saveInSessionStorage(USER_TIER, answer.data);
          globalThis.dataLayer?.push({ userTier: answer.data });
        }
        return answer;
      });
    },

    getProfileCardDetails() {
      const { sessionToken, authType } = readCookies();
      const headers = { 'X-SessionToken': sessionToken, 'X-AuthType': authType };
      return createHttpClient({}).get<unknown>(settings.creditCardUrl, { headers });
    },

    getProfileTravelers: () =>
      createHttpClient({}).get<unknown>(settings.coTravelerUrl, {
        headers: { ...sessionHeaders(settings, readCookies()), 'Content-Type': 'application/json' },
      }),
  };
}
