import dayjs from 'dayjs';
import { readCookie } from '../../../common/storage/deviceCookies';
import { daysBetween, formatDate } from '../../../common/time/dates';
import { airStorage } from '../airStorage';
import { service } from '../appServices';
import { PROPENSITY_KEY } from '../propensityKeys';

export async function getPropensityScore(sessionKey: string): Promise<unknown> {
  return (
    (await airStorage.getDataFromSessionStorage(sessionKey)) ||
    readCookie(PROPENSITY_KEY.BookingPropensityScore)
  );
}

/** Parses a date without a time zone as local time, even if it has no time of day. */
const readDate = (value: Date | string | number) => dayjs(value).toDate();

/** Reports how far the chosen alternate date and its price are from what was searched for. */
export function trackDaysAndPrice(
  price: number,
  departure: Date | string | number,
  homecoming: Date | string | number | null | undefined,
  lowestExactFare: number,
  criteria: { flights: readonly { flightDate: string }[] },
): void {
  const searched = (at: number) =>
    readDate(criteria.flights[at]!.flightDate.slice(0, 'yyyy-mm-ddTHH:MM'.length));
  const mask = 'mm/dd/yyyy';
  const departDays = daysBetween(searched(0), readDate(departure));
  const returnDays = homecoming ? daysBetween(searched(1), readDate(homecoming)) : 0;
  const attributes = {
    altdate_search_depart: formatDate(searched(0), mask),
    altdate_search_return: homecoming ? formatDate(searched(1), mask) : undefined,
    altdate_departdays: departDays,
    altdate_returndays: returnDays,
    altdate_pricediff: lowestExactFare - price,
    altdate_daysid: `${departDays},${returnDays}`,
  };
  for (const [name, value] of Object.entries(attributes)) service('addAttribute')(name, value);
}

export function TrackingLoyaltyOffer(action?: string, attribute?: string, value?: unknown): void {
  if (attribute && value) service('addAttribute')(attribute, value);
  else if (action) service('logEvent')({ Action: action });
}
