import { MOST_TRAVELLERS } from '../../common/tables/searchLimits';
import { createSearchParamsValidation } from '../../flight/webcommon/createHotelCarValidation';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import { countTravellers, type HotelRoom } from './rooms';

const checks = createSearchParamsValidation({ airportTransfer: true, needsNight: true });

function setCarTexts(): void {
  const texts = widgetTexts();
  checks.setCarValidationMessages({
    emptyDepart: texts.carEmptyPickUp,
    emptyReturn: texts.carEmptyDropOff,
    emptyDepartDate: texts.carEmptyPickUpDate,
    emptyReturnDate: texts.carEmptyDropOffDate,
    dateDifference: texts.carInvalidDropOffDate,
    ElevenMonthDepart: texts.ElevenMonthPickUp,
    ElevenMonthReturn: texts.ElevenMonthDropOff,
  });
}

function setHotelTexts(): void {
  const texts = widgetTexts();
  checks.setHotelValidationMessages({
    emptyDepart: texts.hotelEmptyDestination,
    emptyDepartDate: texts.hotelEmptyCheckInDate,
    emptyReturnDate: texts.hotelEmptyCheckOutDate,
    dateDifference: texts.hotelDifferenceDate,
    invalidHotelName: texts.invalidHotelName,
    ElevenMonthDepart: texts.ElevenMonthDepart,
    ElevenMonthReturn: texts.ElevenMonthReturn,
    HotelSameDateError: texts.HotelSameDateError,
  });
}

/** The checks report past dates in English, whatever the language. These are the keys of the translated messages. */
const PAST_DATE_KEYS = { depart: 'PastDepartDate', return: 'PastReturnDate' } as const;
const translated = (message: string): string => {
  const [, field] = /valid (depart|return) date/.exec(message) ?? [];
  return (field && widgetTexts()[PAST_DATE_KEYS[field as keyof typeof PAST_DATE_KEYS]]) || message;
};

/** Returns the error messages in the current language. */
export const validateSearchParams: typeof checks.validateSearchParams = (type, search) => {
  if (type === 'CAR') setCarTexts();
  else setHotelTexts();
  const { errors, ...result } = checks.validateSearchParams(type, search);
  return { ...result, errors: errors.map(translated) };
};

/**
 * Checks whether there are too many guests, who then count as a group. Groups get an error message unless the site
 * redirects them.
 */
export function validateHotelTravelers(rooms: HotelRoom[]): { error: string[]; isGroupTravel: boolean } {
  const { adults, children } = countTravellers(rooms);
  const isGroupTravel = adults + children > MOST_TRAVELLERS;
  const showsError =
    isGroupTravel && !globalThis.torvikSetting?.ApplicationSettings?.isGroupTravelRedirection;
  return { error: showsError ? [widgetTexts().PassengersCantExceed ?? ''] : [], isGroupTravel };
}
