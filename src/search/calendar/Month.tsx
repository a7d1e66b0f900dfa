/*
 * Draws one month as a title above a grid of day cells, each with its fare if it has one. A month
 * record and the shared `DayLook` come in from above; `Month` hands each day record to `Day`,
 * which writes the fare and leaves fitting it into the cell to `Fare`. `Month` and `Day` are
 * memoized and compare their props by identity, so days are skipped only while their record and
 * the look stay the same objects. Heights are calculated instead of measured, so the constants
 * used for them must agree with the styles at the end.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { writeAmount } from '../../common/money/prices';
import { parameterizedString } from '../../common/text/placeholders';
import { Icon } from '../../common/ui/Icon';
import { tabStop } from '../../common/ui/keys';
import { TapArea } from '../../common/ui/TapArea';
import type { FormSkin } from '../skins/widgetSkin';
import { widgetCommonStyles } from '../styles/widgetCommonStyles';
import { dayId } from './arrowKeys';
import { renderMonthResources, spokenDate, type WidgetTexts } from './calendarTexts';
import { type DayRecord, type MonthRecord, WEEK, weeksOf } from './months';

/**
 * `ratio` is multiplied by a price in the base currency to get the amount shown.
 */
export type FareCurrency = { symbol: string; ratio: number; code?: string };

/**
 * Settings that all days share. The object stays the same until one of them changes, which saves rendering the days
 * again.
 */
export type DayLook = {
  texts: WidgetTexts;
  /** Names of the two chosen days for screen readers. */
  firstName: string;
  secondName: string;
  skin: FormSkin;
  /** Height of a day's cell. */
  size: number;
  /**
   * Without a currency, fares are written as plain numbers at a ratio of 1.
   */
  currency?: FareCurrency;
  /**
   * Gets the record of the pressed day, so a single function serves all days and the look can stay
   * the same object.
   */
  onPress(day: DayRecord): void;
};

/**
 * Rounds after the conversion, so 310.5 at a ratio of 1 becomes 311 and 330.4 becomes 330.
 */
const writeFare = (price: number, currency: FareCurrency = { symbol: '', ratio: 1 }) =>
  writeAmount(Math.round(price * currency.ratio), currency, { whole: 'cut', otherDollars: 'symbol' });

/**
 * Limits how far the system's font setting may enlarge text, because the cells have a fixed
 * height.
 */
const LARGEST_SCALE = 1.3;
const FARE_SIZE = 11;
/**
 * A fare that would need a smaller font than this is written without its symbol.
 */
const LEAST_FARE_SIZE = 9;
/**
 * Estimated width as a share of the font size, which avoids measuring the text. Blanks are tested
 * first, then capitals such as the "C" in "C$"; digits and signs count as 0.6.
 */
const widthOf = (letter: string) => (letter.trim() ? (/[A-Z]/.test(letter) ? 0.8 : 0.6) : 0.3);

/** Returns the font size at which a fare fits into its day. */
const sizeFor = (fare: string, room: number) =>
  room / [...fare].reduce((width, letter) => width + widthOf(letter), 0);

/**
 * `price` is passed next to the finished text because the amount may have to be written again
 * without its symbol. `room` is the width available for it.
 */
type FareProps = { fare: string; price: number; look: DayLook; room: number; isEnd?: boolean };

/**
 * Fare of a day. A long one gets a smaller font or loses its currency symbol, because a truncated amount would be
 * wrong.
 */
function Fare({ fare, price, look, room, isEnd }: FareProps) {
  // With a room of 36, "C$1,234" is 4.4 wide and would need size 8.2, so the symbol goes. "1,234"
  // is 3 wide and would fit at size 12, which is then capped at 11.
  const fits = sizeFor(fare, room) >= LEAST_FARE_SIZE;
  // Keeps the ratio, so only the symbol disappears and the amount stays in the same currency.
  const text = fits ? fare : writeFare(price, { symbol: '', ratio: look.currency?.ratio ?? 1 });
  // Measured again, since the text may have become shorter. The size also limits the system's
  // scaling: 12 allows a factor of 12 / 11, while sizes below 11 allow none. The factor never
  // drops below 1, the least that React Native accepts as a limit.
  const size = sizeFor(text, room);
  return (
    <Text
      numberOfLines={1}
      maxFontSizeMultiplier={Math.max(1, Math.min(size / FARE_SIZE, LARGEST_SCALE))}
      style={[
        styles.fare,
        look.skin.dateText,
        isEnd && styles.onEnd,
        { fontSize: Math.min(size, FARE_SIZE) },
      ]}
    >
      {text}
    </Text>
  );
}

/**
 * Shared by `heightOfMonth` and the style of the title, so both change together. The same holds
 * for `GAP`, the margin above and below a cell.
 */
const TITLE_HEIGHT = 48;
const GAP = 2;

/**
 * March 2025 has 6 empty cells and 31 days, hence 6 weeks. With a size of 44 that makes 48 + 6 *
 * (44 + 4) = 336.
 */
export const heightOfMonth = (month: MonthRecord, size: number): number =>
  TITLE_HEIGHT + weeksOf(month) * (size + 2 * GAP);

const Day = memo(function Day({ day, look }: { day: DayRecord; look: DayLook }) {
  const { size, texts, skin } = look;
  const { isFrom, isTo, isSameDay, isSelected, isDisabled, price } = day;
  const isEnd = isFrom || isTo;
  // The cell takes the full column width, so that the bands of neighbouring days join. This
  // smaller square inside it becomes the circle of a chosen day.
  const inner = size - 4;
  // A missing price and a price of 0 both give an empty text, and then no `Fare` is drawn. This is
  // why `price!` holds further down.
  const fare = price ? writeFare(price, look.currency) : '';
  // Entries that do not apply are falsy and are filtered out before joining. A day that is both
  // departure and return gets both names. The fare keeps its symbol here even if the visible one
  // loses it.
  const name = [
    spokenDate(day.stamp, texts),
    isFrom && look.firstName,
    isTo && look.secondName,
    fare && parameterizedString(texts.FareFrom, fare),
  ];
  return (
    <TapArea
      id={dayId(day.stamp)}
      // The Tab key stops at one day only. Otherwise the footer would come after a whole year of days.
      {...tabStop(Boolean(day.isTabStop))}
      disabled={isDisabled}
      onPress={() => look.onPress(day)}
      accessibilityRole="button"
      accessibilityLabel={name.filter(Boolean).join(', ')}
      accessibilityState={{ disabled: isDisabled, selected: Boolean(isEnd || isSelected) }}
      style={[
        styles.cell,
        { height: size },
        day.hasBand && skin.selectedDates,
        isFrom && styles.leftEnd,
        isTo && styles.rightEnd,
      ]}
    >
      {({ pressed }) => (
        <View
          style={[
            styles.inner,
            { width: inner, height: inner },
            isFrom && skin.fromDate,
            isTo && skin.toDate,
            isSameDay && [skin.sameDay, styles.round],
            isSelected && styles.otherFlight,
            (isEnd || isSelected) && styles.round,
            isEnd && Boolean(fare) && { paddingTop: inner * 0.14 },
            pressed && styles.pressed,
          ]}
        >
          {isEnd && (
            <View style={[styles.mark, { top: inner * 0.05 }, isTo && !isSameDay && styles.turned]}>
              <Icon
                iconName={isSameDay ? 'there-and-back' : 'arrow-right'}
                iconSize={inner * 0.22}
                iconColor="white"
              />
            </View>
          )}
          <Text
            maxFontSizeMultiplier={LARGEST_SCALE}
            style={[
              widgetCommonStyles.textBase,
              Boolean(fare) && styles.overFare,
              skin.dateText,
              isDisabled && skin.dateDsiabled,
              isSelected && styles.onYellow,
              isEnd && styles.onEnd,
            ]}
          >
            {day.lbl}
          </Text>
          {Boolean(fare) && (
            <Fare fare={fare} price={price!} look={look} room={isEnd ? inner * 0.72 : inner} isEnd={isEnd} />
          )}
        </View>
      )}
    </TapArea>
  );
});

type MonthProps = { month: MonthRecord; look: DayLook; isDrawn: boolean };

/** One month of the calendar. Until `isDrawn` is set, an empty view of the same height keeps the list from jumping. */
export const Month = memo(function Month({ month, look, isDrawn }: MonthProps) {
  // The empty cells push the 1st under its weekday. `WEEK` only supplies a distinct key for each
  // of them.
  const { emptyCells, dates, monthName, yearName } = month;
  const { size, texts, skin } = look;
  const height = heightOfMonth(month, size);
  if (!isDrawn) return <View style={{ height }} />;
  return (
    <View style={{ height }}>
      <View style={styles.head}>
        <Text
          accessibilityRole="header"
          numberOfLines={1}
          maxFontSizeMultiplier={LARGEST_SCALE}
          style={[styles.title, skin.calendarMonth]}
        >
          {renderMonthResources(monthName, texts)} {yearName}
        </Text>
      </View>
      <View style={styles.grid}>
        {WEEK.slice(0, emptyCells.length).map((weekday) => (
          <View key={weekday} style={[styles.cell, { height: size }]} />
        ))}
        {dates.map((day) => (
          <Day key={day.stamp} day={day} look={look} />
        ))}
      </View>
    </View>
  );
});

/**
 * Seven cells of 14.2% fill 99.4% of a row, which leaves some room for rounding before the seventh
 * would wrap. Radii of 100 exceed half a cell's height and so give full circles and round band
 * ends.
 */
const styles = StyleSheet.create({
  head: { height: TITLE_HEIGHT, justifyContent: 'center', paddingLeft: 12 },
  title: { fontSize: 16, fontWeight: 'bold' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '14.2%', marginVertical: GAP, alignItems: 'center', justifyContent: 'center' },
  leftEnd: { borderTopLeftRadius: 100, borderBottomLeftRadius: 100 },
  rightEnd: { borderTopRightRadius: 100, borderBottomRightRadius: 100 },
  inner: { alignItems: 'center', justifyContent: 'center' },
  round: { borderRadius: 100, marginLeft: 0, marginRight: 0 },
  otherFlight: { backgroundColor: '#feca34' },
  onYellow: { color: '#141414' },
  onEnd: { color: 'white', fontWeight: 'bold' },
  // Low enough for the arrow, the day and its fare to fit into the circle.
  overFare: { lineHeight: 17 },
  fare: { lineHeight: 12 },
  mark: { position: 'absolute', alignSelf: 'center' },
  turned: { transform: [{ rotate: '180deg' }] },
  pressed: { opacity: 0.5 },
});
