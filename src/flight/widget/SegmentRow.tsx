/*
 * Draws one flight of the search form: a header in a multi-city trip, the two place fields with a
 * swap control, and one or two date fields. It keeps no form values itself: they arrive in
 * `segment` and `selectedDates`, and presses go back to the parent through the props together with
 * `segIndex`. `showCalendar`, `swapLocations` and `removeSegment` return a handler that must be
 * called in turn, whereas `tripClick` acts directly. A press on a date field is also logged, with
 * an extra Hotjar event for one variation of the calendar experiment.
 */
import { Text, View } from 'react-native';
import { askVariation } from '../../common/askExperiment';
import { FEWEST_FLIGHTS } from '../../common/tables/searchLimits';
import { fromStamp } from '../../common/time/dates';
import { useColors } from '../../common/ui/colors';
import { Icon } from '../../common/ui/Icon';
import { lazyStyles } from '../../common/ui/lazyStyles';
import { PressArea } from '../../common/ui/PressArea';
import { useIsCrowded } from '../../common/ui/useIsCrowded';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import { logEvent, logGA4Event } from '../../search/events/adapter';
import { widgetEvents } from '../../search/events/events';
import { OnDSwipeView, SeparatorView } from '../../search/fields/routeFieldParts';
import { SearchInputView } from '../../search/fields/SearchInputView';
import { DateTitle, LocationTitle } from '../../search/fields/titles';
import type { PlaceField, Segment, TripType } from '../../search/form/flightForm';
import { useFormSkin } from '../../search/skins/widgetSkin';
import { dateFieldStyles } from '../../search/styles/dateFieldStyles';
import { searchWidgetStyles } from '../../search/styles/searchWidgetStyles';
import { widgetCommonStyles } from '../../search/styles/widgetCommonStyles';
import { getDateMonthYear } from '../../search/utils/dateTexts';
import { logAnalyticsEventObj, sendHotjarEvent } from '../analytics/pageAnalytics';
import { eventNames } from '../webcommon/eventNames';
import type { SelectedDates } from './flightWidgetTypes';

type FlightSegmentProps = {
  segIndex: number;
  segment?: Segment;
  tripType: TripType;
  /** The dates of all flights of the form. */
  selectedDates?: SelectedDates;
  /**
   * `calIndex` is 0 for the departure date and 1 for the return date. With `wantsHash`, the
   * handler from FlightWidgetShared also marks the page history, 100 ms after opening the
   * calendar.
   */
  showCalendar(calIndex: number, segIndex: number, wantsHash: boolean): () => void;
  swapLocations(segIndex: number): () => void;
  /**
   * Without this prop no flight gets a remove button, whatever its index.
   */
  removeSegment?(segIndex: number): () => void;
  tripClick(field: PlaceField, segIndex: number): void;
  isModifySearch?: boolean;
};

/**
 * Serves both as the experiment's name and as the name of the Hotjar event. FlightWidgetShared
 * asks for its calendar variation under the same name, so the two strings have to stay equal for
 * the event to match what the traveller sees.
 */
const TOGETHER = 'depart-return-selection-together';

/** Returns the name of a place, preceded by its code. A name with a hyphen is assumed to contain the code already. */
export function displayText(code?: string, text = ''): string {
  if (code === 'Any') return widgetTexts().Anywhere ?? text;
  // 'JFK' with 'New York' gives 'JFK - New York', while 'JFK' with 'JFK' stays 'JFK'. An empty
  // name gives an empty string even if there is a code, and the field then shows its placeholder.
  return !text || text === code || text.includes('-') ? text : `${code} - ${text}`;
}

async function startCalendarHotjar(): Promise<void> {
  if ((await askVariation(TOGETHER, 'control')) === 'variation') sendHotjarEvent(TOGETHER);
}

function logDateField(isModifySearch?: boolean): void {
  logAnalyticsEventObj(eventNames.homepage_date_clicked);
  globalThis.AnalyticsService?.SetProfileAttribute?.('cal_field_clicked', 'true');
  // Tells the two places of the form apart: the action ends in '-listing' when an existing search
  // is modified and in '-home' otherwise.
  const Action = `cal-enhancement-date-field-click-${isModifySearch ? 'listing' : 'home'}`;
  // Spreads the event into a new object, so the shared entry in `widgetEvents` keeps its own
  // action.
  logEvent({ ...widgetEvents.calEnhancementDateFieldClick, Action });
  logGA4Event({ Category: 'flightwidget', Action });
  // Not awaited, so the press doesn't wait for the experiment's answer.
  void startCalendarHotjar();
}

/**
 * `number` counts from 1, unlike `segIndex`: the flight at index 0 is headed as number 1.
 */
type HeaderProps = { number: number; onRemove?: () => void };

/** Header of a flight in a multi-city trip. The first flights have no `onRemove`, as they cannot be removed. */
function FlightHeader({ number, onRemove }: HeaderProps) {
  const { link, textSoft } = useColors();
  const { searchInputV2 } = useFormSkin();
  const texts = widgetTexts();
  return (
    <View style={[styles.header, styles.roundTop, dateFieldStyles.dividerColor, searchInputV2]}>
      <Text accessibilityRole="header" style={[widgetCommonStyles.textLG, { color: textSoft }]}>
        {texts.Flight} {number}
      </Text>
      {onRemove && (
        <PressArea
          onPress={onRemove}
          accessibilityLabel={`${texts.remove} ${texts.Flight} ${number}`}
          style={styles.remove}
        >
          <Icon iconName="trash" iconSize={16} iconColor={link} />
          <Text style={[widgetCommonStyles.textLG, { color: link }]}>{texts.remove}</Text>
        </PressArea>
      )}
    </View>
  );
}

export function FlightSegment(props: FlightSegmentProps) {
  // Without dates the empty list makes each lookup undefined, so the date fields fall back to
  // their placeholders.
  const { segIndex, segment, tripType, selectedDates = [], tripClick } = props;
  const { link } = useColors();
  const { searchInputV2 } = useFormSkin();
  const texts = widgetTexts();
  const isMultiCity = tripType === 'MULTICITY';
  const isRoundTrip = tripType === 'ROUNDTRIP';
  // When crowded, the return date goes below the departure date with a line between them.
  // Otherwise the two share a row.
  const isCrowded = useIsCrowded();

  const displayCalendar = (tab: 0 | 1) => {
    // The second pair of brackets runs the returned handler; without it the calendar would not
    // open.
    props.showCalendar(tab, segIndex, true)();
    logDateField(props.isModifySearch);
  };

  const place = (field: PlaceField) => {
    const isOrigin = field === 'FROM';
    // An empty result is falsy, so no title is passed and the caption shows as placeholder. The
    // label then holds the caption alone, without a trailing space.
    const location = isOrigin
      ? displayText(segment?.origin, segment?.originText)
      : displayText(segment?.destination, segment?.destinationText);
    const caption = isOrigin ? texts.WhereFrom : texts.WhereTo;
    return (
      <SearchInputView
        title={location && <LocationTitle location={location} />}
        placeholder={caption}
        label={[caption, location].filter(Boolean).join(' ')}
        containerStyle={isOrigin && [dateFieldStyles.dividerBottom, dateFieldStyles.dividerColor]}
        onInputPressed={() => tripClick(field, segIndex)}
      />
    );
  };

  const dateField = (tab: 0 | 1) => {
    // The return field is drawn only for a round trip, where index 1 is the flight back. A
    // departure field reads the date of its own flight: the third flight of a multi-city trip has
    // `segIndex` 2 and reads `selectedDates[2]`.
    const stamp = selectedDates[tab === 1 ? 1 : segIndex];
    // A missing date must not reach `fromStamp`; the empty string selects the placeholder instead.
    const date = stamp ? getDateMonthYear(fromStamp(stamp), texts) : '';
    const caption = tab === 1 ? texts.Return : texts.Depart;
    return (
      <SearchInputView
        isDate
        iconName="calendarnew"
        title={date && <DateTitle dateVal={date} />}
        placeholder={caption}
        label={[caption, date].filter(Boolean).join(', ')}
        containerStyle={isMultiCity && styles.roundBottom}
        onInputPressed={() => displayCalendar(tab)}
      />
    );
  };

  // Held in a constant so that TypeScript still knows it is defined inside the `onRemove` closure
  // below. The flight at index FEWEST_FLIGHTS is the first that can be removed, which keeps the
  // trip from falling below that number.
  const { removeSegment } = props;
  return (
    <View>
      {isMultiCity && (
        <FlightHeader
          number={segIndex + 1}
          onRemove={removeSegment && segIndex >= FEWEST_FLIGHTS ? () => removeSegment(segIndex)() : undefined}
        />
      )}
      <View
        style={[
          styles.places,
          !isMultiCity && styles.roundTop,
          dateFieldStyles.dividerBottom,
          dateFieldStyles.dividerColor,
          searchInputV2,
        ]}
      >
        <View style={styles.marks}>
          <Icon iconName="location" iconSize={19} iconColor={link} />
          <SeparatorView />
          <Icon iconName="location" iconSize={19} iconColor={link} />
        </View>
        <View style={styles.fields}>
          {place('FROM')}
          {place('TO')}
        </View>
        <View style={styles.swapColumn}>
          <OnDSwipeView onOnDSwiped={() => props.swapLocations(segIndex)()} />
        </View>
      </View>
      <View
        style={[
          !isCrowded && searchWidgetStyles.datePickerContainer,
          !isMultiCity && [dateFieldStyles.dividerBottom, dateFieldStyles.dividerColor],
        ]}
      >
        <View
          style={isRoundTrip && !isCrowded ? searchWidgetStyles.searchInputLeft : widgetCommonStyles.wid100}
        >
          {dateField(0)}
        </View>
        {isRoundTrip && (
          <View
            style={
              isCrowded ? [styles.below, dateFieldStyles.dividerColor] : searchWidgetStyles.searchInputRight
            }
          >
            {dateField(1)}
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * `roundTop` belongs to whichever box comes first: the header in a multi-city trip, the places
 * otherwise. `roundBottom` closes the card of a multi-city flight at its date field, where other
 * trips draw a divider.
 */
const styles = lazyStyles({
  header: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 14,
    borderBottomWidth: 0.5,
  },
  remove: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 14 },
  places: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  // Aligns the icons and texts with those of the date and traveller fields below.
  marks: { width: 35, alignItems: 'center' },
  fields: { flex: 1, marginLeft: -7 },
  swapColumn: { width: 56, alignItems: 'center' },
  below: { borderTopWidth: 0.5 },
  roundTop: { borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  roundBottom: { borderBottomLeftRadius: 10, borderBottomRightRadius: 10 },
});
