import { normalizeAddress } from '../../../../../common/form/normalisers';
import { hasForeignLetters } from '../../../../../common/form/plainLetters';
import { EMAIL_REGEX } from '../../../../../common/tables/patterns';
import { isPostalCode } from '../../../../../common/tables/postalCodes';
import type { PaymentTexts } from '../../../paymentTexts';

type MaybeText = string | null | undefined;

const MIN_ADDRESS_LENGTH = 5;

/**
 * Punctuation and accents are cleaned up before the address is sent. Letters that have no plain Latin form are refused.
 */
export function validateAddress(address: MaybeText, texts: PaymentTexts): string | undefined {
  if (hasForeignLetters(address)) return texts.InvalidAddressMsg;
  const sent = normalizeAddress(address ?? '').trim();
  return sent.length < MIN_ADDRESS_LENGTH || !/[a-z0-9]/i.test(sent) ? texts.Address : undefined;
}

/** The excluded cities and countries are comma-separated lists. Any listed city is refused in any listed country. */
export function validateCity(
  city: MaybeText,
  texts: PaymentTexts,
  excludedCities: MaybeText,
  excludedCountries: MaybeText,
  country: MaybeText,
): string | undefined {
  const contains = (names: MaybeText, name: MaybeText) =>
    Boolean(names) && names!.split(',').includes(name ?? '');
  const isRefused = contains(excludedCountries, country) && contains(excludedCities, city?.trim());
  if (hasForeignLetters(city)) return texts.InvalidAddressMsg;
  return !city || city.length < 3 || isRefused ? texts.EnterCity : undefined;
}

export function validateState(
  state: MaybeText,
  isZipHideOn: boolean,
  country: MaybeText,
  texts: PaymentTexts,
): string | undefined {
  if (isZipHideOn && country !== 'US' && country !== 'CA') return undefined;
  return state && state !== '0' && state !== '-1' ? undefined : texts.State;
}

export const hideZipCodeElement = (
  isZipHideOn: boolean,
  country: MaybeText,
  hiddenFor: readonly string[] | null | undefined,
): boolean => isZipHideOn && Boolean(hiddenFor?.includes(country ?? ''));

export function validateZipCode(
  postalCode: MaybeText,
  isZipHideOn: boolean,
  country: string | undefined,
  hiddenFor: readonly string[] | null | undefined,
  texts: PaymentTexts,
): string | undefined {
  if (hideZipCodeElement(isZipHideOn, country, hiddenFor)) return undefined;
  return isPostalCode(postalCode, country) ? undefined : texts.EnterZip;
}

export const validatePhoneNumber = (phone: MaybeText, texts: PaymentTexts): string | undefined =>
  /^\d{8,15}$/.test(phone ?? '') ? undefined : texts.EnterPhoneNO;

export const validateEmail = (email: MaybeText, texts: PaymentTexts): string | undefined =>
  EMAIL_REGEX.test(email ?? '') ? undefined : texts.EmailAddress;
