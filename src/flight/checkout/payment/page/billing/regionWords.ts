import type { PaymentTexts } from '../../../paymentTexts';

/** Returns a country's own words for its regions and postal codes, such as "province" in Canada. */
export const regionWords = (country: string, texts: PaymentTexts) =>
  country === 'CA'
    ? {
        label: texts.ProvinceLabel,
        choose: texts.ChooseProvince,
        missing: texts.Province,
        wrong: [texts.WrongCity, texts.WrongProvince, texts.WrongPostalCode],
        allWrong: texts.CanadianAddressError,
      }
    : {
        label: texts.StateLabel,
        choose: texts.ChooseState,
        missing: texts.State,
        wrong: [texts.WrongCity, texts.WrongState, country === 'US' ? texts.WrongZip : texts.WrongPostalCode],
        allWrong: texts.BillingAddressError,
      };
