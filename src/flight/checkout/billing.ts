import { normalizeAddress } from '../../common/form/normalisers';
import { ownedRecord } from '../../common/signIn/ownedRecord';
import { writePostalCode } from '../../common/tables/postalCodes';
import { analyticsEvents } from '../analytics/flightEvents';
import { logEvent } from '../analytics/logEvent';
import { airStorage, saveInLocalStorage } from '../config/airStorage';
import type { BillingInfo, CardInfo } from '../store/payment/records';

const VERSION = '1.0';

export type BillingDetails = Omit<BillingInfo, 'password' | 'countryIsdCode'> & { countryIsdCode?: string };

/** The billing address with which the payment form starts. Card details are never stored on the device. */
export const storedBilling = ownedRecord<{ billingDetails?: BillingDetails; version?: string }>(
  'billingDetails',
  airStorage,
);

export function saveBillingDataIntoStorage(info: BillingDetails | null | undefined): void {
  if (!info) return;
  const { address1, billingPhone, city, country, email, postalCode, state, countryIsdCode } = info;
  const billingDetails = { address1, billingPhone, city, country, email, postalCode, state, countryIsdCode };
  void storedBilling.save({ billingDetails, version: VERSION });
}

/** Returns the billing details in the format of the services. The form keeps them as typed. */
export const billingToSend = <Info extends BillingInfo | null>(info: Info): Info =>
  info && {
    ...info,
    address1: info.address1 && normalizeAddress(info.address1).trim(),
    city: info.city?.trim(),
    postalCode: info.postalCode && writePostalCode(info.postalCode, info.country),
  };

const emptyBilling = (country: string) =>
  ({
    address1: '',
    billingPhone: '',
    city: '',
    country,
    email: '',
    postalCode: '',
    state: '',
    countryIsdCode: undefined,
    password: '',
  }) as unknown as BillingInfo;

export async function readStoredBilling(): Promise<BillingDetails | undefined> {
  const stored = await storedBilling.read();
  return stored?.version === VERSION ? stored.billingDetails : undefined;
}

/** Like `readStoredBilling`, but returns an empty address in the given country if none is stored. */
export async function getBillingDataFromStorage(country: string): Promise<BillingInfo> {
  const billing = await readStoredBilling();
  if (!billing?.address1) return emptyBilling(country);
  logEvent(analyticsEvents.fetchBillingDataLocalStorage);
  return { ...(billing as BillingInfo), password: '' };
}

export const getDefaultBillingDetails = async (
  info: BillingInfo | null | undefined,
  country: string,
): Promise<BillingInfo> => (info?.address1 ? info : getBillingDataFromStorage(country));

/** Deletes card details that an older version may have stored. */
export const saveCardDataIntoStorage = (): void => void saveInLocalStorage('cardDetails', null);

export type CardDetalils = CardInfo & { isDebitCard: boolean; amount: number | string };

export function getcardDataFromStorage(amount: number | string): CardDetalils {
  saveCardDataIntoStorage();
  const empty = { cardType: '', accountHolder: '', cardNumber: '', expiryDate: '', cvvNumber: '' };
  return { ...empty, isDebitCard: false, amount };
}
