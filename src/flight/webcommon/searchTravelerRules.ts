import {
  MOST_INFANTS_PER_ADULT,
  MOST_LAP_INFANTS_PER_ADULT,
  MOST_TRAVELLERS,
  YOUNGEST_CHILD,
} from '../../common/tables/searchLimits';
import { wholeNumber } from '../../common/text/wholeNumber';
import type { FlightSearchDetails } from '../store/types';
import { checkMinorsAlone, type MinorsAloneOptions } from './childrenAlone';
import type { FlightMessages } from './createFlightValidation';

/** Maximum age of a child. Links and stored searches may contain older children than the form offers. */
const OLDEST_TAKEN = 15;

function countTravelers({ travelers }: Pick<FlightSearchDetails, 'travelers'>) {
  const grownUps = wholeNumber(travelers.adults) + wholeNumber(travelers.seniors);
  const children = wholeNumber(travelers.child);
  const lapInfants = wholeNumber(travelers.infantsOnLap);
  const infants = lapInfants + wholeNumber(travelers.infantsOnSeat);
  return { grownUps, children, lapInfants, infants, total: grownUps + children + infants };
}

/** Creates the checks of who may travel together. Each check returns the messages of the rules that failed. */
export function createSearchTravelerRules(flight: FlightMessages) {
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
    if (minorsAlone && children > 0 && total === children)
      messages.push(...checkMinorsAlone(form, options, flight));
    else if (grownUps <= 0) messages.push(flight.thereMustBeAdultorSenior);

    if (!messages.length && checkChildAges && childAge && children >= 1) {
      const ages = Array.from({ length: children }, (_, index) => wholeNumber(childAge[index]));
      if (ages.some((age) => age < YOUNGEST_CHILD || age > OLDEST_TAKEN))
        messages.push(flight.emptyChildrenAge);
    }
    if (lapInfants > MOST_LAP_INFANTS_PER_ADULT * grownUps)
      messages.push(flight.invalidNumberOfInfantsWithSenior);
    if (infants > MOST_INFANTS_PER_ADULT * grownUps) messages.push(flight.maximumTwoInfants);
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
