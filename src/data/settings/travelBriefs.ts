/** Returns the entry of a city's page with travel advice. The city's name is part of the page's address. */
const brief = (cityName: string, imageCityCode: string) => ({
  cityName,
  imageCityCode,
  websiteUrlKeyword: cityName.toLowerCase().replaceAll(' ', '-'),
});

export const travelBriefs = {
  ATH: brief('Athens', 'ATH'),
  BCN: brief('Barcelona', 'BCN'),
  BOG: brief('Bogota', 'BOG'),
  CDG: brief('Paris', 'PAR'),
  CUN: brief('Cancun', 'CUN'),
  FCO: brief('Rome', 'ROM'),
  LHR: brief('London', 'LON'),
  LIS: brief('Lisbon', 'LIS'),
};
