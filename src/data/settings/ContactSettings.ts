import { SUPPORT_PHONE } from '../../common/tables/addresses';

export const ContactSettings = {
  HotelCustomerServiceNumberUS: '1-888-555-0168',
  HotelCustomerServiceNumberOutsideUS: '1-212-555-0168',
  /** Offers a call to an agent when a fare is sold out, except during `NonWorkingHours` (UTC). */
  ShowContactUs: true,
  NonWorkingHours: '05:00-11:00',
  SoldOutBannerNumber: '1-888-555-0181',
  SoldOutPostBookBannerNumer: '1-888-555-0182',
  /** Used if the matching number above is missing. */
  ContactUsPhoneNumber: '1-888-555-0180',
};

/** Phone numbers for having a credit card verified, by country. Used in the settings of the Trips app. */
export const cardCheckNumbers = { US: '+18005550142', CA: '+18665550142', default: '+12125550142' };

export const supportNumbers = {
  DefaultPhoneNo: SUPPORT_PHONE,
  DefaultPhoneNoIN: '000-800-555-0118',
  DefaultPhoneNoAUS: '1-800-555-0126',
  DefaultPhoneNoNZ: '0800-555-0133',
  DefaultPhoneNoPH: '1-800-1-555-0157',
  dynamicPhoneNumberPE: '0800-555-0164',
  dynamicPhoneNumberPR: '1-888-555-0171',
  dynamicPhoneNumberAR: '0800-555-0189',
  dynamicPhoneNumberCA: '1-888-555-0195',
};
