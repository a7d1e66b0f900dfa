import { daysBetween, fromStamp } from '../../common/dates';
import {
  MINORS_ALONE_NOTICE_DAYS,
  MOST_INFANTS_EACH,
  MOST_LAP_INFANTS_EACH,
  MOST_MINORS_ALONE,
  MOST_TRAVELLERS,
  YOUNGEST_ALONE,
  YOUNGEST_CHILD,
} from '../../common/tables/searchLimits';
import { wholeNumber } from '../../common/wholeNumber';
import type { FlightSearchDetails, Segment } from '../store/types';
import type { FlightMessages } from './createFlightValidation';

/** Links and stored searches may bring older children than the form offers. */
const OLDEST_TAKEN = 15;

export type MinorsAloneOptions = {
  /** The most minors that may travel alone; 3 when not given. */
  maxUmnrAllowed?: number;
  isAllowedUNMRInternational?: boolean;
};

function countTravelers({ travelers }: Pick<FlightSearchDetails, 'travelers'>) {
  const grownUps = wholeNumber(travelers.adults) + wholeNumber(travelers.seniors);
  const children = wholeNumber(travelers.child);
  const lapInfants = wholeNumber(travelers.infantsOnLap);
  const infants = lapInfants + wholeNumber(travelers.infantsOnSeat);
  return { grownUps, children, lapInfants, infants, total: grownUps + children + infants };
}

const isSimpleReturn = ([out, back, ...more]: Segment[]) =>
  Boolean(out && back) &&
  more.length === 0 &&
  back!.origin === out!.destination &&
  back!.destination === out!.origin;

/** Who may travel together, for a search. Each check answers the messages of the rules that failed. */
export function createSearchTravelerRules(flight: FlightMessages) {
  function checkMinorsAlone(form: FlightSearchDetails, options: MinorsAloneOptions): string[] {
    const { segments, tripType, isOpenJaw } = form;
    if ((tripType === 'MULTICITY' || isOpenJaw) && !isSimpleReturn(segments)) {
      return [flight.unaccompaniedMinorMsgMulticity];
    }
    const most = options.maxUmnrAllowed || MOST_MINORS_ALONE;
    const ages = form.travelers.childAge ?? [];
    const [first] = segments;
    const countries = [first?.originCountoryCode, first?.destinationCountoryCode];
    const messages: string[] = [];
    if (wholeNumber(form.travelers.child) > most) messages.push(flight.unaccompaniedMinorMsgInvalidCount);
    else if (ages.length <= most && ages.some((age) => age && Number(age) < YOUNGEST_ALONE)) {
      messages.push(flight.minorsLessThan5YearsOfAge);
    }
    if (
      !options.isAllowedUNMRInternational &&
      countries.every(Boolean) &&
      countries.some((code) => code !== 'US')
    ) {
      messages.push(flight.unaccompaniedMinorMsgDomestic);
    }
    if (first?.date && daysBetween(new Date(), fromStamp(first.date)) < MINORS_ALONE_NOTICE_DAYS) {
      messages.push(flight.unaccompaniedMinorMsgDepartDate);
    }
    return messages;
  }

  function checkTravelers(
    form: FlightSearchDetails,
    checkChildAges: boolean,
    minorsAlone: boolean,
    options: MinorsAloneOptions,
  ): string[] {
    const { grownUps, children, lapInfants, infants, total } = countTravelers(form);
    const { childAge } = form.travelers;
    if (total > MOST_TRAVELLERS) return [flight.maximumNumberTraveler];

    const messages: string[] = [];
    if (minorsAlone && children > 0 && total === children) messages.push(...checkMinorsAlone(form, options));
    else if (grownUps <= 0) messages.push(flight.thereMustBeAdultorSenior);

    if (!messages.length && checkChildAges && childAge && children >= 1) {
      const ages = Array.from({ length: children }, (_, index) => wholeNumber(childAge[index]));
      if (ages.some((age) => age < YOUNGEST_CHILD || age > OLDEST_TAKEN))
        messages.push(flight.emptyChildrenAge);
    }
    if (lapInfants > MOST_LAP_INFANTS_EACH * grownUps) messages.push(flight.invalidNumberOfInfantsWithSenior);
    if (infants > MOST_INFANTS_EACH * grownUps) messages.push(flight.maximumTwoInfants);
    return messages;
  }

  function validateTravelers(
    form: FlightSearchDetails,
    checkChildAges = true,
    minorsAlone = false,
    options: MinorsAloneOptions = {},
  ): string[] {
    return checkTravelers(form, checkChildAges, minorsAlone, options).filter(Boolean);
  }

  return { checkTravelers, validateTravelers };
}
