import { wholeNumber } from '../../common/text/wholeNumber';
import type { Contract, Criteria } from '../store/types';
import { saveInLocalStorage, saveInSessionStorage } from '../webcommon/helpers/browserStorage';
import { dayDigits, toLinkQuery } from '../webcommon/linkBackToResults';

/** Escapes only the characters that separate the parts of a link, which may occur in names. */
const escapeSeparators = (text: string | undefined) => (text ?? '').replace(/[&#%]/g, encodeURIComponent);

/** Returns the link that reopens a selected fare after the session has ended. The link counts `kids` as children. */
export function createPaymentDeeplink(
  criteria: Criteria | null | undefined,
  contract: Pick<Contract, 'trips'> | null | undefined,
): string | undefined {
  if (!criteria || !contract) return undefined;
  const { numTravelers } = criteria;
  const children = wholeNumber(numTravelers.children) + wholeNumber(numTravelers.kids);
  let number = 0;
  const flights = contract.trips.map(({ ListOfFlight }, trip) => {
    const numbers: number[] = [];
    const pairs = ListOfFlight.map((flight) => {
      numbers.push(++number);
      const values: [string, unknown][] = [
        ['cbn', escapeSeparators(flight.Cabin)],
        ['carr', flight.AirlineCode],
        ['dd', dayDigits(flight.departDate)],
        ['og', flight.DepartureAirport],
        ['dt', flight.ArrivalAirport],
        ['fbc', flight.ClassOfService],
        ['fnum', flight.FlightNumber],
        ['Equ', escapeSeparators(flight.Equipment)],
        ['ob', escapeSeparators(flight.OperatedBy)],
      ];
      return values.map(([key, value]) => `&${key}${number}=${value ?? ''}`).join('');
    });
    return `${pairs.join('')}&slice${trip + 1}=${numbers.join(',')}`;
  });
  const search = toLinkQuery({ ...criteria, numTravelers: { ...numTravelers, children } });
  return `${search}&pos=us&dispr=0&ulang=en${flights.join('')}`;
}

/** Saves the link in the browser's storage. On a phone the caller must save it. */
export function savePaymentDeeplink(...fare: Parameters<typeof createPaymentDeeplink>): string | undefined {
  const link = createPaymentDeeplink(...fare);
  if (link) {
    saveInLocalStorage('payment_deeplink', link);
    saveInSessionStorage('payment_deeplink', link);
  }
  return link;
}

const cabinCodes: Partial<Record<string, string>> = {
  coach: 'ECON',
  econ: 'ECON',
  'premium economy': 'PREMECON',
  business: 'BUSINESS',
  first: 'FIRST',
};
/** Returns the amenities service's code for a cabin, or an empty string. */
export const getServiceType = (cabin: string | null | undefined): string =>
  cabinCodes[(cabin ?? '').toLowerCase()] ?? '';
