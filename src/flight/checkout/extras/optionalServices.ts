import { getDataFromSessionStorage, saveInSessionStorage } from '../../config/airStorage';
import type { FlightState } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';
import { selectOptionalServices } from '../../store/payment/paymentSelectors';
import type { OptionalService } from '../../store/payment/records';
import { addOnKeys } from '../price/choiceKeys';

export type ServiceType =
  | 'Insurance'
  | 'TravelAssistClassic'
  | 'FlexibleTicket'
  | 'PriceDrop'
  | 'SupportPackagePremium'
  | 'SupportPackagePlatinum'
  | 'FTBundle'
  | 'TACBundle'
  | 'WorryFree'
  | 'BoardingPass'
  | 'Ondrevo'
  | 'ZTRPlus'
  | 'AutomatedCheckIn'
  | 'CancelAnytime'
  | 'BlueRibbonBag'
  | 'BRPack'
  | 'LMPack'
  | 'AssistedBaggage'
  | 'InsuranceUpgrade'
  | 'PackageInsuranceSuperior'
  | 'PellmoraService'
  | 'FullServiceBundle';

/** Only one of the two can be bought. */
export const supportPackageTypes: readonly string[] = ['SupportPackagePremium', 'SupportPackagePlatinum'];

/** True if removing `type` also removes the service: price-drop assurance is sold only with travel protection. */
export const isRemovedWith = ({ ServiceType }: OptionalService, type: string): boolean =>
  ServiceType === 'PriceDrop' && type === 'Insurance';

export type ServiceList = readonly OptionalService[] | null | undefined;

/**
 * Saves the list in the session and returns the action that stores it. Every change of the checkout's list must go
 * through here, to keep session and store in sync.
 */
export function updateOptionalServiceAction(list: OptionalService[]) {
  void saveInSessionStorage(addOnKeys.services, JSON.stringify(list));
  return { type: T.UPDATE_OPTIONALSERVICES, payload: list };
}

/** Resolves to a copy of the session's list, which is empty if it cannot be read. */
export async function readSavedServices(): Promise<OptionalService[]> {
  const saved = await getDataFromSessionStorage<string | OptionalService[]>(addOnKeys.services);
  try {
    const list = typeof saved === 'string' ? JSON.parse(saved) : saved;
    return Array.isArray(list) ? list.map((record) => ({ ...record })) : [];
  } catch {
    return [];
  }
}

export async function readOptionalServices(state: FlightState): Promise<OptionalService[]> {
  const list = selectOptionalServices(state);
  return list ? list.map((record) => ({ ...record })) : readSavedServices();
}

export const getOptionalService = (list: ServiceList, type: string): OptionalService | null =>
  list?.find(({ ServiceType }) => ServiceType === type) ?? null;

type MaybeService = OptionalService | null | undefined;

export const showService = (service: MaybeService): boolean => (service?.DisplayAmount ?? 0) > 0;

export const isChosen = (service: MaybeService): boolean =>
  showService(service) && Boolean(service?.Selected);

export const isOptionalServiceAvailable = (list: ServiceList, type: string): boolean =>
  showService(getOptionalService(list, type));

export const isOptionalServiceSelected = (list: ServiceList, type: string): boolean =>
  isChosen(getOptionalService(list, type));

/** True for a service that was bought earlier: it is selected but has no price. */
export const isDisabledAfterPurchased = (service: MaybeService): boolean =>
  Boolean(service?.Selected) && service?.DisplayAmount === 0;

const isStillOffered = (isPaymentStep: boolean, service: MaybeService): boolean =>
  !(isPaymentStep && service?.Selected);
export const showInsurance = isStillOffered;
export const showFTBundle = isStillOffered;
export const showCFAR = isStillOffered;

const trackingCodes: Partial<Record<string, string>> = {
  TravelAssistClassic: 'TA',
  TACBundle: 'TA',
  FlexibleTicket: 'FT',
  FTBundle: 'FT',
  SupportPackagePremium: 'SP',
  SupportPackagePlatinum: 'SP',
};

/** Returns the codes of the offers shown in a banner, for analytics, such as "FT,TA". */
export function ancillayDisplayedForTacking(list: ServiceList): string {
  const codes = (list ?? []).flatMap(({ ServiceType }) => trackingCodes[ServiceType] ?? []);
  return [...new Set(codes)].join(',');
}
