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

/** By type, in the order of their rows. */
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

/** The text that names a service. */
export const titleTextOf = (type: string) =>
  titles[type as keyof typeof titles] as (typeof titles)[keyof typeof titles] | undefined;

/** What the traveller knows a service as. */
export function renderTitle(type: string): string {
  const text = titleTextOf(type);
  return text ? globalThis.iLn.PaymentResources[text] : '';
}

/** On the payment step only protection is still offered, and with it the assurance against a lower price. */
export function ShowingServiceBookStep(
  list: ServiceList,
  { ServiceType }: OptionalService,
  isTacBundleOffered: boolean,
): boolean {
  if (ServiceType === 'Insurance') return true;
  const isProtected = Boolean(getOptionalService(list, 'Insurance')?.Selected);
  return ServiceType === 'PriceDrop' && isProtected && !isTacBundleOffered;
}

/** Whether a service has a row in the price. */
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

/** A clean checkout offers no others. */
const cleanOffers: readonly string[] = ['Insurance', 'TACBundle', 'FlexibleTicket'];

type Page = PanelProps & {
  isMember: boolean;
  /** The block in which points pay for add-ons shows these, and has been drawn. */
  isHideAncillary: boolean;
  /** The block is not there any more: what is chosen in it still costs something. */
  isPointsBlockGone?: boolean;
  /** What points paid for before the fare was recommended. */
  irAncillaries?: readonly string[] | null;
};

/** The services that have a row in the panel, in order. */
export function servicesWithRows(list: ServiceList, page: Page): OptionalService[] {
  const isShown = (record: OptionalService): boolean => {
    const { ServiceType, IsRedemptionAllowed } = record;
    const isChosen = isOptionalServiceSelected(list, ServiceType);
    if (page.IsCleanCheckoutActive && !isChosen && !cleanOffers.includes(ServiceType)) return false;
    if (page.isRecommended && (!isChosen || page.irAncillaries?.includes(ServiceType))) return false;
    // What is booked already is not added to.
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

/** The points that an amount is worth; nothing where the member has no rate for it. */
export function getPointForAmount(
  points: Partial<RedemptionPoints> | null | undefined,
  kind: string,
  amount: number,
): string | undefined {
  const family = kind === 'Air' ? 'Air' : 'AirAncillary';
  const rate = points?.redemptionRules?.find(({ redemptionType }) => redemptionType === family)?.pointsValue;
  return rate ? String(Math.round(Number((rate * amount).toPrecision(12)))) : undefined;
}
