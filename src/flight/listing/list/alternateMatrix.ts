import groupBy from 'lodash/groupBy';
import mapValues from 'lodash/mapValues';
import sortBy from 'lodash/sortBy';
import uniqBy from 'lodash/uniqBy';
import { formatDate } from '../../../common/time/dates';
import type { FlightThunk } from '../../store';
import { listingActionTypes as types } from '../../store/listing/listingActionTypes';
import { selectCriteria } from '../../store/listing/listingSelectors';
import type { AlternateFare, AlternateMatrix } from '../../store/listing/results';
import type { Criteria, FlexiFare } from '../../store/types';
import { parseUTCDate } from '../../webcommon/helpers/serverDates';

const ROUND_TRIP = 2;
const formatDay = (date: Date | null | undefined) => (date ? formatDate(date, 'mm/dd/yyyy') : '');

function parseDay(text: string | undefined): Date | null {
  const date = parseUTCDate(text ?? '');
  return typeof date === 'string' ? null : date;
}

const inOrder = (dates: Date[]) => sortBy(uniqBy(dates, Number), Number);

/**
 * Returns the fares of other dates, together with the lowest fare of the searched ones. The alternate dates
 * ("mm/dd/yyyy") are those that results are shown for. If the return date is empty, the searched departure stays
 * selected.
 */
export function getAlternateMatrixData(
  fares: FlexiFare[] | null | undefined,
  lowestFare: number,
  criteria: Criteria | null | undefined,
  alternateDepartDate?: string | null,
  alternateReturnDate?: string | null,
): AlternateMatrix {
  if (!fares) return { alternateRawFares: null, alternateFares: null, arrivals: null, departs: null };
  const isRoundTrip = criteria?.tripType === ROUND_TRIP;
  const searched = (at: number) => formatDay(parseDay(criteria?.flights?.[at]?.flightDate));
  const departure = alternateDepartDate && alternateReturnDate !== '' ? alternateDepartDate : searched(0);
  const homecoming = alternateReturnDate || (isRoundTrip ? searched(1) : '');

  const cells = fares.flatMap(({ departureDate, returnDate, price }): AlternateFare[] => {
    const dep = parseDay(departureDate);
    const ret = isRoundTrip ? parseDay(returnDate) : null;
    // A fare without its dates cannot be placed among the others.
    if (!dep || (isRoundTrip && !ret)) return [];
    return [
      {
        dep,
        ret,
        isSelected: formatDay(dep) === departure && (!isRoundTrip || formatDay(ret) === homecoming),
        LowestFare: lowestFare,
        isCheaper: lowestFare > price,
        price: Math.trunc(price),
        priceFloat: price.toFixed(2).slice(-2),
        displayPrice: price,
      },
    ];
  });
  const byDates = groupBy(cells, ({ dep, ret }) => formatDay(dep) + (ret ? `-${formatDay(ret)}` : ''));
  return {
    alternateRawFares: fares,
    alternateFares: mapValues(byDates, (group) => sortBy(group, 'displayPrice')),
    arrivals: isRoundTrip ? inOrder(cells.map(({ ret }) => ret!)) : null,
    departs: inOrder(cells.map(({ dep }) => dep)),
  };
}

export const updateAlternateMatrix =
  (
    fares: FlexiFare[] | null | undefined,
    lowestFare: number,
    alternateDepartDate?: string | null,
    alternateReturnDate?: string | null,
  ): FlightThunk =>
  (dispatch, getState) => {
    const criteria = selectCriteria(getState());
    dispatch({
      type: types.UPDATE_ALTERNATE_MATRIX,
      payload: getAlternateMatrixData(fares, lowestFare, criteria, alternateDepartDate, alternateReturnDate),
    });
  };
