import { useEffect } from 'react';
import { fromStamp } from '../../../../common/time/dates';
import Calendar, { type CalendarProps } from '../../../../search/calendar/Calendar';
import { getHeaderTitle, widgetTexts } from '../../../../search/calendar/calendarTexts';
import { PageSheet } from '../../../../search/fields/PageSheet';
import { updateTripTypeAction } from '../../../../search/form/flightForm';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import type { TripDates } from './dateRules';
import { getTimestampByDate } from './reSearch';

type ModifySearchCalendarProps = {
  listedDates: TripDates;
  dates: TripDates;
  setDates(dates: TripDates): void;
  /** 0 for the departure, 1 for the return. Undefined while the calendar is closed. */
  tab?: number;
  setTab(tab?: number): void;
};

type CloseReason = Parameters<CalendarProps['closeCalendar']>[0] | 'back';

const stampOf = (date?: Date) => (date ? getTimestampByDate(date) : '');
const isReversed = ({ departure, back: returnDate }: TripDates) =>
  Boolean(departure && returnDate) && stampOf(departure) > stampOf(returnDate);

/**
 * Calendar over the results that changes the dates in the header. A date that is left open falls back to the searched
 * one.
 */
export function ModifySearchCalendar({
  listedDates,
  dates,
  setDates,
  tab,
  setTab,
}: ModifySearchCalendarProps) {
  const dispatch = useAppDispatch();
  const isFromTo = useAppSelector((state) => state.flightSearchDetails.tripType === 'ROUNDTRIP');
  const { departure, back: returnDate } = dates;

  useEffect(() => {
    // A link may search for a return before the departure. Restoring such dates would repeat for ever.
    if (isReversed(dates) && !isReversed(listedDates)) setDates(listedDates);
  });

  const close = (chosen: TripDates, reason?: CloseReason) => {
    setDates({
      departure: chosen.departure ?? listedDates.departure,
      back: chosen.back ?? (reason && isFromTo ? listedDates.back : undefined),
    });
    setTab(undefined);
  };

  const dateClicked: CalendarProps['dateClicked'] = ({ stamp }) => {
    const picked = fromStamp(stamp);
    if (tab === 1) {
      const fits = departure && stamp > getTimestampByDate(departure);
      if (fits) return close({ departure, back: picked });
      setDates({ departure: undefined, back: picked });
      return setTab(0);
    }
    const chosen = {
      departure: picked,
      back: returnDate && getTimestampByDate(returnDate) < stamp ? undefined : returnDate,
    };
    if (!isFromTo) return close(chosen);
    setDates(chosen);
    setTab(1);
  };

  return (
    <PageSheet
      visible={tab !== undefined}
      title={getHeaderTitle(tab ?? 0, widgetTexts(), true)}
      page={`modify-search-${tab ?? ''}`}
      onRequestClose={() => close(dates, 'back')}
    >
      <Calendar
        selectedDates={returnDate ? [stampOf(departure), stampOf(returnDate)] : [stampOf(departure)]}
        calIndex={tab ?? 0}
        selIndex={tab ?? 0}
        segIndex={0}
        isFlight
        isFromTo={isFromTo}
        dateClicked={dateClicked}
        showCalendar={(index) => () => setTab(index)}
        closeCalendar={(reason) => close(dates, reason)}
        clearSelectedDates={() => setDates({})}
        updateTripType={(type) => {
          dispatch(updateTripTypeAction(type));
          if (type !== 'ROUNDTRIP') setDates({ departure });
        }}
      />
    </PageSheet>
  );
}
