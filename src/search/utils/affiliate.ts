import { getKeyValQueryString } from '../../common/links/queryString';
import { readCookieNow } from '../../common/storage/deviceCookies';
import { pageQuery } from '../links/pageAddress';

/** The affiliate that referred the visitor, and the id of the click on the ad. */
export type Affiliate = { affiliateId: string; vqSubAffiliate: string; gclid: string };

const NO_CLICK = 'no-clickid-found';

const isPhone = () => globalThis.platform === 'native';
const clickId = (text?: string) => (text && text !== NO_CLICK ? text : '');

/** On the phone, callers must pass the values of the affiliate cookies. */
export function getCurrentAffiliate(
  givenAffiliate?: string | null,
  givenSubAffiliate?: string | null,
): Affiliate {
  const query = isPhone() ? {} : getKeyValQueryString(pageQuery());
  const host = globalThis.appSettings;
  const affiliate = {
    affiliateId: query.vqaffiliate || host?.affiliateId || '',
    vqSubAffiliate: query.vqsub || host?.vqSubAffiliate || '',
    gclid: clickId(query.gclid) || clickId(host?.gclid),
  };
  if (affiliate.affiliateId || affiliate.vqSubAffiliate) return affiliate;
  return {
    ...affiliate,
    affiliateId: (isPhone() ? givenAffiliate : readCookieNow('CurrAff')) || '',
    vqSubAffiliate: (isPhone() ? givenSubAffiliate : readCookieNow('vqsub3')) || '',
  };
}
