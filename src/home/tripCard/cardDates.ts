import { getModifiedDateTime, TimeFormat } from '../../trips/services/frame/tripDates';

const writer = (format: string) => (date?: string) => (date ? getModifiedDateTime(date, format) : '');

export const cardDates = {
  time: writer(TimeFormat.TRIP_CARD_TIME),
  stayDay: writer(TimeFormat.TRIP_CARD_DATE),
  flightDay: writer(TimeFormat.TRIP_CARD_DATE_WITHOUT_YEAR),
  /** For the narrow box beside a flight that is not the next one. */
  shortDay: writer(TimeFormat.TRIP_CARD_DATE_MONTH),
};
