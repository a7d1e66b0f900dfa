import { LONGEST_STAY } from '../../common/tables/searchLimits';
import { TIME_VALUES } from '../../common/tables/searchOptions';
import {
  type DateStamp,
  daysBetween,
  fromStamp,
  isBeyondBookingWindow,
  todayStamp,
} from '../../common/time/dates';
import { isPlaceText } from './helpers/text';

export type SearchParamsRules = {
  /** True if airport transfers (car service type "AT") have their own rules. */
  airportTransfer: boolean;
  /** True if a hotel stay must last at least one night. */
  needsNight: boolean;
};

export type SearchSegment = {
  originText?: string | null;
  origin?: string | null;
  date?: DateStamp | '' | null;
  time?: string;
};

export type SearchParams = {
  segments: SearchSegment[];
  isSame?: boolean;
  carServiceType?: string;
  isRoundTripAT?: boolean;
  hotelName?: string | null;
};

type Category = 'HOTEL' | 'CAR';
type Field = 'depart' | 'return';
type Setter = Partial<Record<string, string>>;

const halfHourTimeValues = TIME_VALUES.flatMap(({ value }) => [
  value,
  `${value.slice(0, 2)}30${value.slice(4)}`,
]);

const defaultMessages = () => ({
  HOTEL: {
    emptyLocation: { depart: "Destination can't be left blank!", return: '' },
    emptyDate: {
      depart: "Check-In Date can't be left blank!",
      return: "Check-Out Date can't be left blank!",
    },
    dateDifferrence: {
      dateDiff: 'Difference of Check-In and Check-Out dates can not be greater than 30 days!',
    },
    invalidHotel: { hotelName: 'Invalid Hotel Name!' },
    validationFor11months: {
      depart: "Check-In date must be later than current date and within 11 months from today's date.",
      return: "Check-Out date must be later than current date and within 11 months from today's date.",
    },
    HotelSameDateError:
      'Check-in and Check-out cannot be on the same day, there must be a minimum of 1 Day Hotel Stay.',
  },
  CAR: {
    emptyLocation: {
      depart: "Pick-Up Location can't be left blank!",
      return: "Drop-Off Location can't be left blank!",
    },
    emptyDate: {
      depart: "Pick-Up Date can't be left blank!",
      return: "Drop-Off Date can't be left blank!",
      returnPickUp: "Return Pick-Up Date can't be left blank.",
      sameDateError: 'Pick up and Return cannot be on the same day.',
    },
    dropOffTime: { dropOff: 'Drop-off time can not be same or before pick-up time!' },
    validationFor11months: {
      depart: "Pick-up date must be later than current date and within 11 months from today's date.",
      return: "Drop-off date must be later than current date and within 11 months from today's date.",
    },
  },
  validationFor11months: "date must be later than current date and within 11 months from today's date.",
});

/** If the text is missing, the English default stays. */
function setText<Table extends object>(
  table: Table,
  key: keyof Table & string,
  text: string | undefined,
): void {
  if (text) Object.assign(table, { [key]: text });
}

/** Creates the validation of hotel and car searches with its own message table. */
export function createSearchParamsValidation({ airportTransfer, needsNight }: SearchParamsRules) {
  const carHotelMessages = defaultMessages();
  const { HOTEL, CAR } = carHotelMessages;
  const groups: Partial<Record<string, typeof HOTEL | typeof CAR>> = { HOTEL, CAR };
  const isTransfer = (carServiceType?: string) => airportTransfer && carServiceType === 'AT';

  function setHotelValidationMessages(texts: Setter): void {
    setText(HOTEL.emptyLocation, 'depart', texts.emptyDepart);
    setText(HOTEL.emptyDate, 'depart', texts.emptyDepartDate);
    setText(HOTEL.emptyDate, 'return', texts.emptyReturnDate);
    setText(HOTEL.dateDifferrence, 'dateDiff', texts.dateDifference);
    setText(HOTEL.invalidHotel, 'hotelName', texts.invalidHotelName);
    setText(HOTEL.validationFor11months, 'depart', texts.ElevenMonthDepart);
    setText(HOTEL.validationFor11months, 'return', texts.ElevenMonthReturn);
    setText(HOTEL, 'HotelSameDateError', texts.HotelSameDateError);
  }

  function setCarValidationMessages(texts: Setter): void {
    setText(CAR.emptyLocation, 'depart', texts.emptyDepart);
    setText(CAR.emptyLocation, 'return', texts.emptyReturn);
    setText(CAR.emptyDate, 'depart', texts.emptyDepartDate);
    setText(CAR.emptyDate, 'return', texts.emptyReturnDate);
    setText(CAR.dropOffTime, 'dropOff', texts.dateDifference);
    setText(CAR.validationFor11months, 'depart', texts.ElevenMonthDepart);
    setText(CAR.validationFor11months, 'return', texts.ElevenMonthReturn);
  }

  /** Returns the messages for a date. A missing date is reported only for hotel and car searches. */
  function validateDate(
    type: string,
    date: SearchSegment['date'],
    field: Field,
    carServiceType?: string,
  ): string[] {
    const group = groups[type];
    if (!date) {
      const isReturnPickUp = group === CAR && field === 'return' && isTransfer(carServiceType);
      if (isReturnPickUp) return [CAR.emptyDate.returnPickUp];
      return group ? [group.emptyDate[field]] : [];
    }
    if (Number.isNaN(fromStamp(date).getTime()) || date < todayStamp()) {
      return [`Please select a valid ${field} date!`];
    }
    if (isTransfer(carServiceType) || !isBeyondBookingWindow(date)) return [];
    if (group) return [group.validationFor11months[field]];
    return [`${field === 'depart' ? 'Depart' : 'Return'} ${carHotelMessages.validationFor11months}`];
  }

  function validateSegmentDate(
    type: Category,
    segment: SearchSegment,
    index: number,
    carServiceType?: string,
    isRoundTripAT = false,
  ): string[] {
    if (index === 0) return validateDate(type, segment.date, 'depart', carServiceType);
    if (index > 1 || (isTransfer(carServiceType) && !isRoundTripAT)) return [];
    return validateDate(type, segment.date, 'return', carServiceType);
  }

  function validateLocations(
    type: Category,
    { originText, origin }: SearchSegment,
    index: number,
    isSame = true,
    carServiceType?: string,
  ): string[] {
    if (index > 1 || (index === 1 && isSame)) return [];
    if (originText && (isTransfer(carServiceType) || (origin && isPlaceText(originText)))) return [];
    return [carHotelMessages[type].emptyLocation[index === 0 ? 'depart' : 'return']];
  }

  function checkHotel([checkIn, checkOut]: SearchSegment[], hotelName: SearchParams['hotelName']): string[] {
    const found: string[] = [];
    if (checkIn?.date && checkOut?.date) {
      const nights = daysBetween(fromStamp(checkIn.date), fromStamp(checkOut.date));
      if (nights > LONGEST_STAY) found.push(HOTEL.dateDifferrence.dateDiff);
      if (nights === 0 && needsNight) found.push(HOTEL.HotelSameDateError);
    }
    if (hotelName && /[^a-z0-9? ,]/i.test(hotelName)) found.push(HOTEL.invalidHotel.hotelName);
    return found;
  }

  function checkCar({ segments, carServiceType, isRoundTripAT }: SearchParams): string[] {
    const [pickUp, dropOff] = segments;
    if (!pickUp?.date || !dropOff?.date) return [];
    if (isTransfer(carServiceType) && isRoundTripAT) {
      const isSameDay = daysBetween(fromStamp(pickUp.date), fromStamp(dropOff.date)) === 0;
      return isSameDay ? [CAR.emptyDate.sameDateError] : [];
    }
    const position = ({ time = '' }: SearchSegment) => halfHourTimeValues.indexOf(time);
    return pickUp.date === dropOff.date && position(pickUp) >= position(dropOff)
      ? [CAR.dropOffTime.dropOff]
      : [];
  }

  /** Checks the places first, then the dates, then the search as a whole. */
  function validateSegments(type: Category, search: SearchParams): string[] {
    const { segments, isSame, carServiceType, isRoundTripAT, hotelName } = search;
    const found = [
      ...segments.flatMap((segment, index) =>
        validateLocations(type, segment, index, isSame, carServiceType),
      ),
      ...segments.flatMap((segment, index) =>
        validateSegmentDate(type, segment, index, carServiceType, isRoundTripAT),
      ),
    ];
    if (segments.length < 2) return found;
    if (type === 'HOTEL') found.push(...checkHotel(segments, hotelName));
    if (type === 'CAR' && !found.length) found.push(...checkCar(search));
    return found;
  }

  function validateSearchParams(type: Category, search: SearchParams) {
    const errors = validateSegments(type, search);
    return { initiateSearch: search.segments.length > 0 && errors.length === 0, errors };
  }

  return {
    setHotelValidationMessages,
    setCarValidationMessages,
    validateSearchParams,
    validateSegments,
    validateSegmentDate,
    validateLocations,
    validateDate,
  };
}
