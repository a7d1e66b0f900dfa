import { rateBetween } from '../../../../common/currencyRates';
import { isPayable } from '../../../../common/isPayable';
import { memoizeRequest } from '../../../../common/memoizeRequest';
import { publicProfileApi } from '../../../config/apiClients';
import type { RedemptionPoints } from '../../../store/redemptionPoints';

// What the services are asked about points.

/** What the profile service says of a member's points. */
export type RedemptionAnswer = Pick<RedemptionPoints, 'isEligibleForRedeem' | 'availablePoints'> &
  Partial<Pick<RedemptionPoints, 'currentTier' | 'redemptionRules' | 'currency'>>;

const noPoints: RedemptionAnswer = { isEligibleForRedeem: false, availablePoints: 0 };
/** A member without a record has none either. It may have been an error: he is asked about again. */
const noRecord = { ...noPoints };

async function askRedemption(personGuid: string | null | undefined): Promise<RedemptionAnswer | null> {
  const { SubscriptionSettings, ProfileSettings } = globalThis.torvikSetting;
  if (!SubscriptionSettings.EnableLoyaltyIR || !personGuid) return null;
  const currency = globalThis.appSettings.DefaultCurrency;
  const body = {
    domainId: ProfileSettings.DomainId,
    culture: globalThis.appSettings.selectedLanguage,
    pguid: personGuid,
    email: '',
  };
  // A page of the network is not remembered as a member without points.
  const { data: answer } = await publicProfileApi().post<{ data?: RedemptionAnswer }>(
    'redemption/get',
    body,
    { shape: 'data' },
  );
  if (!answer?.data) return noRecord;
  // The service names points per US dollar; prices stand in the portal's currency.
  const ratio = rateBetween(currency, 'USD');
  if (answer.data.isEligibleForRedeem !== true || !ratio) return noPoints;
  const rules = answer.data.redemptionRules?.filter((rule) => isPayable(rule?.pointsValue));
  const redemptionRules = rules?.map((rule) => ({
    ...rule,
    pointsValue: Math.round(Number((rule.pointsValue * ratio).toPrecision(12))),
  }));
  return { ...answer.data, redemptionRules };
}

/** Remembered for each person until a booking succeeds. An extra value asks anew; a portal has rates of its own. */
export const fetchRedemptionData = memoizeRequest(
  (personGuid: string | null | undefined, ..._extra: unknown[]) => askRedemption(personGuid),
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

/** After a booking the balance is another one. */
export function forgetPoints(): void {
  fetchRedemptionData.clear();
  callEarningPointApi.clear();
}
