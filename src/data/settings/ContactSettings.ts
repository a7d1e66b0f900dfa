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
  /** For parties of more than nine. */
  GroupTravelNumber: '1-888-555-0176',
};

/** Whom travellers call to have their card checked, by country. Read as a setting of the Trips app. */
export const cardCheckNumbers = { US: '+18005550142', CA: '+18665550142', default: '+12125550142' };
