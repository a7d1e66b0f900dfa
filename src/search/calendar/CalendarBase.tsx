import {
  type RefObject,
  startTransition,
  useCallback,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import { MONTHS_AHEAD } from '../../common/tables/searchLimits';
import { fromStamp, lastBookableDay, startOfDay, toStamp } from '../../common/time/dates';
import { scrollToPosition } from '../../common/ui/scrolling';
import { type FormSkin, useFormSkin } from '../skins/widgetSkin';
import { useArrowKeys } from './arrowKeys';
import { type CalendarKind, getDayNames, type WidgetTexts, widgetTexts } from './calendarTexts';
import { type DayLook, type FareCurrency, heightOfMonth, Month } from './Month';
import { buildCalendar, type DayRecord, type Marks, markMonths, monthOffsets, monthOfStamp } from './months';
import { useFaresInTurn } from './useFaresInTurn';
import { useMonthInView } from './useMonthInView';
import { useToday } from './useToday';

export type CalendarBaseProps = CalendarKind & {
  /** One date per leg of the search, empty if none is chosen. */
  selectedDates: Marks['selectedDates'];
  /** The date being chosen: 0 for the first, 1 for the second. */
  calIndex: number;
  /** Index of the flight whose date is being chosen. Only set in multi-city searches. */
  multiCityIndex?: number;
  dateClicked(day: DayRecord): void;
  /** Lowest fare of each day in the base currency, keyed by the day's stamp. */
  fares?: Marks['fares'];
  currency?: FareCurrency;
  scroll: RefObject<ScrollView | null>;
};

/** From the current month to the month of the last bookable day. */
const MONTHS_SHOWN = MONTHS_AHEAD + 1;
const OTHER_MONTHS_AFTER_MS = 300;
const LARGEST_CELL = 64;

function useDayLook(
  skin: FormSkin,
  texts: WidgetTexts,
  [firstName, secondName]: readonly [string, string],
  size: number,
  onPress: DayLook['onPress'],
  currency?: FareCurrency,
): DayLook {
  return useMemo(
    () => ({ skin, texts, firstName, secondName, size, onPress, currency }),
    [skin, texts, firstName, secondName, size, onPress, currency],
  );
}

/**
 * Scrollable list of months. It opens at the month of the date being chosen, and renders distant months a moment later.
 */
export function CalendarBase(props: CalendarBaseProps) {
  const { selectedDates, calIndex, multiCityIndex, currency, scroll } = props;
  const { width } = useWindowDimensions();
  const size = Math.min((width - 12) / 7, LARGEST_CELL);
  const skin = useFormSkin();
  const texts = widgetTexts();

  const today = useToday();
  const built = useMemo(() => {
    const currDate = fromStamp(today);
    return buildCalendar({ stDate: currDate, totalMonths: MONTHS_SHOWN, currDate });
  }, [today]);

  const focused = selectedDates[multiCityIndex ?? Math.max(calIndex, 0)] || selectedDates[0];
  const offsets = useMemo(() => monthOffsets(built, (month) => heightOfMonth(month, size)), [built, size]);
  const focusedMonth = monthOfStamp(built, focused);
  const offset = offsets[focusedMonth] ?? 0;
  const [start] = useState({ month: focusedMonth, offset: { x: 0, y: offset } });
  const { monthInView, onScroll } = useMonthInView(scroll, offsets, offset);
  const [showMonths, setShowMonths] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setShowMonths(true)), OTHER_MONTHS_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);

  const fares = useFaresInTurn(props.fares, built, monthInView, showMonths);
  const last = toStamp(startOfDay(lastBookableDay()));
  const drawn = useRef({ built, months: built });
  const months = useMemo(() => {
    const before = drawn.current.built === built ? drawn.current.months : built;
    const tabStop = focused || today;
    return markMonths(before, { selectedDates, first: today, last, multiCityIndex, tabStop, fares });
  }, [built, selectedDates, today, last, multiCityIndex, focused, fares]);
  // Not saved during rendering: React may drop a render that a press interrupts, and its months were never shown.
  useLayoutEffect(() => {
    drawn.current = { built, months };
  }, [built, months]);

  const place = useRef({ offset, isOpen: false });
  place.current.offset = offset;
  // Depends on the month as well, because the picked date may arrive a moment after `calIndex` has moved on to the next
  // date.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `calIndex` or `focusedMonth` must run this
  useLayoutEffect(() => {
    const { offset: y, isOpen } = place.current;
    place.current.isOpen = true;
    // A list that opens at its top needs no scrolling, which would only cost a layout.
    if (isOpen || y > 0) scrollToPosition(scroll, { y, animated: isOpen });
  }, [calIndex, focusedMonth]);
  useArrowKeys(scroll, focused || today);

  const clicked = useRef(props.dateClicked);
  clicked.current = props.dateClicked;
  const onPress = useCallback((day: DayRecord) => clicked.current(day), []);

  const look = useDayLook(skin, texts, getDayNames(texts, props), size, onPress, currency);

  return (
    <ScrollView
      ref={scroll}
      contentOffset={start.offset}
      showsVerticalScrollIndicator={false}
      overScrollMode="never"
      bounces={false}
      scrollEventThrottle={100}
      onScroll={onScroll}
      testID="months"
    >
      {months.map((month, position) => (
        <Month
          key={month.monthIndex}
          month={month}
          look={look}
          isDrawn={showMonths || position === start.month || position === start.month + 1}
        />
      ))}
    </ScrollView>
  );
}
