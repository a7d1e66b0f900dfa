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

/** The assurance against a lower price is sold with protection alone, and leaves with it: nothing else takes it out. */
export const leavesWith = ({ ServiceType }: OptionalService, type: string): boolean =>
  ServiceType === 'PriceDrop' && type === 'Insurance';

export type ServiceList = readonly OptionalService[] | null | undefined;

// Where the list lives

/** Store and session hold the same list, so every change of the checkout's list goes through here. */
export function updateOptionalServiceAction(list: OptionalService[]) {
  void saveInSessionStorage(addOnKeys.services, JSON.stringify(list));
  return { type: T.UPDATE_OPTIONALSERVICES, payload: list };
}

/** A copy of the session's list; an unreadable one counts as none. */
export async function readSavedServices(): Promise<OptionalService[]> {
  const saved = await getDataFromSessionStorage<string | OptionalService[]>(addOnKeys.services);
  try {
    const list = typeof saved === 'string' ? JSON.parse(saved) : saved;
    return Array.isArray(list) ? list.map((record) => ({ ...record })) : [];
  } catch {
    return [];
  }
}

/** A copy of the list that holds now: the store's, else the session's. */
export async function readOptionalServices(state: FlightState): Promise<OptionalService[]> {
  const list = selectOptionalServices(state);
  return list ? list.map((record) => ({ ...record })) : readSavedServices();
}

// Questions to a list and its records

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

/** Bought earlier: still chosen, but without a price. */
export const isDisabledAfterPurchased = (service: MaybeService): boolean =>
  Boolean(service?.Selected) && service?.DisplayAmount === 0;

/** On the payment step only what is not chosen yet is offered. */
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

/** Names for the reports which offers a banner showed, such as "FT,TA". */
export function ancillayDisplayedForTacking(list: ServiceList): string {
  const codes = (list ?? []).flatMap(({ ServiceType }) => trackingCodes[ServiceType] ?? []);
  return [...new Set(codes)].join(',');
}
