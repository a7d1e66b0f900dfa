import type { OptionalService } from '../../../store/payment/records';
import type { RedemptionPoints } from '../../../store/redemptionPoints';
import {
  getOptionalService,
  isOptionalServiceAvailable,
  isOptionalServiceSelected,
  type ServiceList,
  showService,
} from '../../extras/optionalServices';
import { redeemableTypes } from '../points/payableWithPoints';
import type { PanelProps } from './panelProps';

/** Text keys of the service titles, by service type and in the order of the rows. */
const titles = {
  Insurance: 'TravelProtection',
  TravelAssistClassic: 'TravelAssistClassic',
  TACBundle: 'TravelAssistClassic',
  FTBundle: 'FlexibleTicket',
  FlexibleTicket: 'FlexibleTicket',
  SupportPackagePremium: 'PremiumSupport',
  SupportPackagePlatinum: 'PlatinumSupport',
  PriceDrop: 'PriceDropAssurance',
  CancelAnytime: 'Mirrell',
} as const;

export const titleKeyOf = (type: string) =>
  titles[type as keyof typeof titles] as (typeof titles)[keyof typeof titles] | undefined;

export function renderTitle(type: string): string {
  const text = titleKeyOf(type);
  return text ? globalThis.iLn.PaymentResources[text] : '';
}

/**
 * True if a service is still offered on the payment page: travel protection and, once that is selected, price drop
 * assurance, unless the `TACBundle` is offered.
 */
export function ShowingServiceBookStep(
  list: ServiceList,
  { ServiceType }: OptionalService,
  isTacBundleOffered: boolean,
): boolean {
  if (ServiceType === 'Insurance') return true;
  const isProtected = Boolean(getOptionalService(list, 'Insurance')?.Selected);
  return ServiceType === 'PriceDrop' && isProtected && !isTacBundleOffered;
}

/** True if a service may have a row in the price panel. */
export function showOptionalService(
  list: ServiceList,
  record: OptionalService | null,
  { step, isMember }: Pick<PanelProps, 'step'> & { isMember: boolean },
): boolean {
  if (!record || !showService(record) || (isMember && record.isZTRPlusBenefit)) return false;
  if (record.Selected) return true;
  const { ServiceType } = record;
  if (ServiceType === 'TACBundle') return false;
  if (ServiceType === 'FlexibleTicket' && isOptionalServiceAvailable(list, 'FTBundle')) return false;
  if (step !== 'book') return ServiceType !== 'PriceDrop';
  return ShowingServiceBookStep(list, record, isOptionalServiceAvailable(list, 'TACBundle'));
}

/** The only services offered in a clean checkout. */
const cleanOffers: readonly string[] = ['Insurance', 'TACBundle', 'FlexibleTicket'];

type Page = PanelProps & {
  isMember: boolean;
  /** True once the points block has been shown. Its services then need no row of their own. */
  isHideAncillary: boolean;
  /** True if the points block is gone. Services selected in it then need a row, because they still cost something. */
  isPointsBlockGone?: boolean;
  /** Services that points paid for before this fare was recommended. */
  irAncillaries?: readonly string[] | null;
};

export function servicesWithRows(list: ServiceList, page: Page): OptionalService[] {
  const isShown = (record: OptionalService): boolean => {
    const { ServiceType, IsRedemptionAllowed } = record;
    const isChosen = isOptionalServiceSelected(list, ServiceType);
    if (page.IsCleanCheckoutActive && !isChosen && !cleanOffers.includes(ServiceType)) return false;
    if (page.isRecommended && (!isChosen || page.irAncillaries?.includes(ServiceType))) return false;
    // `CancelAnytime` can only be added in its own tile, and nothing can be added to a trip that is already booked.
    if (!isChosen && (ServiceType === 'CancelAnytime' || page.isCcdOnApps)) return false;
    const isInPointsBlock =
      !page.isRecommended &&
      page.isHideAncillary &&
      !(page.isPointsBlockGone && isChosen) &&
      IsRedemptionAllowed &&
      (redeemableTypes as readonly string[]).includes(ServiceType);
    return !isInPointsBlock && showOptionalService(list, record, page);
  };
  return Object.keys(titles)
    .flatMap((type) => getOptionalService(list, type) ?? [])
    .filter(isShown);
}

/** Returns the number of points that an amount is worth, or undefined if the member has no rate for it. */
export function getPointForAmount(
  points: Partial<RedemptionPoints> | null | undefined,
  kind: string,
  amount: number,
): string | undefined {
  const family = kind === 'Air' ? 'Air' : 'AirAncillary';
  const rate = points?.redemptionRules?.find(({ redemptionType }) => redemptionType === family)?.pointsValue;
  return rate ? String(Math.round(Number((rate * amount).toPrecision(12)))) : undefined;
}
