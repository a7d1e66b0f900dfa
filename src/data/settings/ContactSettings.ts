import { SUPPORT_PHONE } from '../../common/tables/addresses';

export const ContactSettings = {
  /** Hotel customers' help by phone. */
  HotelCustomerServiceNumberUS: '1-888-555-0168',
  HotelCustomerServiceNumberOutsideUS: '1-212-555-0168',
  /** Whoever finds a fare sold out can call an agent, but not between these two times of day (UTC). */
  ShowContactUs: true,
  NonWorkingHours: '05:00-11:00',
  SoldOutBannerNumber: '1-888-555-0181',
  SoldOutPostBookBannerNumer: '1-888-555-0182',
  /** Where one of the two above is missing. */
  ContactUsPhoneNumber: '1-888-555-0180',
};

/** Whom travellers call to have their card checked, by country. Read as a setting of the Trips app. */
export const cardCheckNumbers = { US: '+18005550142', CA: '+18665550142', default: '+12125550142' };

/** The number to call, and the numbers for visitors from single countries. */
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
