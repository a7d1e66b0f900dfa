import { getModifiedDateTime, TimeFormat } from '../../trips/services/frame/tripDates';

const writer = (format: string) => (date?: string) => (date ? getModifiedDateTime(date, format) : '');

/** How the card writes the times and days of a booking. */
export const cardDates = {
  time: writer(TimeFormat.TRIP_CARD_TIME),
  stayDay: writer(TimeFormat.TRIP_CARD_DATE),
  flightDay: writer(TimeFormat.TRIP_CARD_DATE_WITHOUT_YEAR),
  /** In the narrow box beside a flight that is not the next. */
  shortDay: writer(TimeFormat.TRIP_CARD_DATE_MONTH),
};
