import { memoizeRequest } from '../../../../common/http/memoizeRequest';
import { rateBetween } from '../../../../common/money/currencyRates';
import { isPayable } from '../../../../common/money/isPayable';
import { publicProfileApi } from '../../../config/apiClients';
import type { RedemptionPoints } from '../../../store/redemptionPoints';

export type RedemptionAnswer = Pick<RedemptionPoints, 'isEligibleForRedeem' | 'availablePoints'> &
  Partial<Pick<RedemptionPoints, 'currentTier' | 'redemptionRules' | 'currency'>>;

const noPoints: RedemptionAnswer = { isEligibleForRedeem: false, availablePoints: 0 };
/** Result for a member without a record. Not cached, because the missing record may be an error. */
const noRecord = { ...noPoints };

async function requestRedemption(personGuid: string | null | undefined): Promise<RedemptionAnswer | null> {
  const { SubscriptionSettings, ProfileSettings } = globalThis.torvikSetting;
  if (!SubscriptionSettings.EnableLoyaltyIR || !personGuid) return null;
  const currency = globalThis.appSettings.DefaultCurrency;
  const body = {
    domainId: ProfileSettings.DomainId,
    culture: globalThis.appSettings.selectedLanguage,
    pguid: personGuid,
    email: '',
  };
  // `shape` rejects web pages, such as a network's sign-in page. Otherwise the member would appear to have no points.
  const { data: answer } = await publicProfileApi().post<{ data?: RedemptionAnswer }>(
    'redemption/get',
    body,
    { shape: 'data' },
  );
  if (!answer?.data) return noRecord;
  // The service states points per US dollar, but prices are in the portal's currency.
  const ratio = rateBetween(currency, 'USD');
  if (answer.data.isEligibleForRedeem !== true || !ratio) return noPoints;
  const rules = answer.data.redemptionRules?.filter((rule) => isPayable(rule?.pointsValue));
  const redemptionRules = rules?.map((rule) => ({
    ...rule,
    pointsValue: Math.round(Number((rule.pointsValue * ratio).toPrecision(12))),
  }));
  return { ...answer.data, redemptionRules };
}

/**
 * Loads a member's points. Cached per person and portal, as each portal has its own rates, until a booking succeeds.
 * Extra arguments only extend the cache key, which forces a new request.
 */
export const fetchRedemptionData = memoizeRequest(
  (personGuid: string | null | undefined, ..._extra: unknown[]) => requestRedemption(personGuid),
  (...values) => [globalThis.PORTAL_ID, ...values].join('_'),
  (answer) => answer !== noRecord,
);

export type EarningPointsRequest = {
  domainId: string | undefined;
  Email: string | null;
  PGuid: string | null;
  ApplicationId: number;
  Products: { FlowType: number; Amount: string }[];
  AdditionalServices: { AdditionalServiceType: number; Amount: string }[];
};
export type EarnedPoints = { totalPoints: number; joiningBonus: number };

export const callEarningPointApi = memoizeRequest(
  (_text: string, request: EarningPointsRequest) =>
    publicProfileApi().post<{ data?: EarnedPoints } | null>('loyalty/getearningpoints', request),
  (text) => `${globalThis.PORTAL_ID}_${text}`,
);

/** Clears the cached points, because a booking changes the balance. */
export function clearPointsCache(): void {
  fetchRedemptionData.clear();
  callEarningPointApi.clear();
}
