export const ContactSettings = {
  /** Hotel customers' help by phone. */
  HotelCustomerServiceNumberUS: '1-888-555-0168',
  HotelCustomerServiceNumberOutsideUS: '1-212-555-0168',
  /** For parties of more than nine. */
  GroupTravelNumber: '1-888-555-0176',
};
