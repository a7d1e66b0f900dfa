import { useRef } from 'react';
import { type ScrollView, StyleSheet, Text, View } from 'react-native';
import { connect } from 'react-redux';
import { useColors } from '../../common/ui/colors';
import { arrowsBetween } from '../../common/ui/keys';
import { SheetHeading } from '../../common/ui/Sheet';
import { scrollToPosition } from '../../common/ui/scrolling';
import type { FlightState } from '../../flight/store';
import { logEvent } from '../events/adapter';
import { widgetEvents } from '../events/events';
import { SheetFooter } from '../fields/PageSheet';
import type { TripType } from '../form/flightForm';
import { setOneWayReturnDate } from '../form/homeActions';
import { useFormSkin } from '../skins/widgetSkin';
import { widgetCommonStyles } from '../styles/widgetCommonStyles';
import { widgetModalStyles } from '../styles/widgetModalStyles';
import { CalendarBase, type CalendarBaseProps } from './CalendarBase';
import { CalendarTab, RemoveReturn, TabDivider } from './CalendarTabs';
import { getDayNames, getHeaderTitle, getTabText, widgetTexts } from './calendarTexts';
import type { FareCurrency } from './Month';
import { WEEK } from './months';

export type CalendarProps = Omit<CalendarBaseProps, 'currency' | 'multiCityIndex' | 'scroll'> & {
  /** The leg whose date the first tab of a flight search shows. */
  segIndex: number;
  /** The leg whose date is being chosen. */
  selIndex: number | null;
  /** Both dates belong to one trip, so the tabs always open the calendar for the first leg. */
  isFromTo?: boolean;
  headerTitles?: readonly (string | undefined)[];
  showCalendar(calIndex: number, segIndex: number): () => void;
  closeCalendar(reason: 'close' | 'confirm'): void;
  clearSelectedDates(): void;
  updateTripType?(tripType: TripType): void;
};

type StoreProps = {
  currency?: FareCurrency;
  tripType?: TripType;
  isOneWayReturnDate?: boolean;
  setOneWayReturnDate(flag: boolean): void;
};

export function Calendar(props: CalendarProps & StoreProps) {
  const { selectedDates, calIndex, segIndex, isFlight, isFromTo, tripType, isOneWayReturnDate } = props;
  const { card, border } = useColors();
  const { weekDayTitle } = useFormSkin();
  const scroll = useRef<ScrollView>(null);
  const texts = widgetTexts();
  const selIndex = props.selIndex ?? 0;
  const isMultiCity = Boolean(isFlight) && tripType === 'MULTICITY';
  const offersReturn = Boolean(isFlight) && tripType === 'ONEWAYTRIP';
  const hasAddedReturn = Boolean(isFlight && isOneWayReturnDate) && tripType === 'ROUNDTRIP';

  const titleOf = (index: number) =>
    isMultiCity ? `${texts.Flight ?? ''} ${selIndex + 1}` : getTabText(index, texts, props);

  const enableOnewayReturn = (on: boolean) => {
    props.updateTripType?.(on ? 'ROUNDTRIP' : 'ONEWAYTRIP');
    props.setOneWayReturnDate(on);
    props.showCalendar(on && selectedDates[0] ? 1 : 0, 0)();
    logEvent(on ? widgetEvents.cal1WayRetClicked : widgetEvents.cal1WayCrossClicked);
  };
  const handleClose = () => {
    if (hasAddedReturn && !selectedDates[1]) enableOnewayReturn(false);
    props.closeCalendar('close');
    logEvent(widgetEvents.calCrossBtnClicked);
  };
  const confirmDates = () => {
    props.closeCalendar('confirm');
    logEvent(widgetEvents.calConfirmDateClicked);
  };
  const clearDatesHandler = () => {
    props.clearSelectedDates();
    scrollToPosition(scroll, { y: 0 });
  };

  const tab = (index: 0 | 1) => (
    <CalendarTab
      title={titleOf(index)}
      name={titleOf(index) || getDayNames(texts, props)[index]}
      date={selectedDates[index === 0 && isFlight ? segIndex : index]}
      isFocused={index === calIndex}
      texts={texts}
      offer={index === 1 && offersReturn && texts.ChooseReturnForMoreSavings}
      onPress={() =>
        index === 1 && offersReturn
          ? enableOnewayReturn(true)
          : props.showCalendar(index, isFromTo ? 0 : selIndex)()
      }
    />
  );

  return (
    <View style={[widgetModalStyles.modalCalView, { backgroundColor: card }]}>
      <SheetHeading
        title={getHeaderTitle(calIndex, texts, isFlight, props.headerTitles)}
        onClose={handleClose}
      />
      <View>
        <View
          role="tablist"
          aria-label={texts.Date}
          style={[styles.tabs, { borderBottomColor: border }]}
          {...arrowsBetween(['tab'])}
        >
          {tab(0)}
          <TabDivider />
          {!isMultiCity && tab(1)}
          {isMultiCity && <View style={styles.noTab} />}
        </View>
        {hasAddedReturn && (
          <RemoveReturn label={texts.RemoveReturnDate} onPress={() => enableOnewayReturn(false)} />
        )}
      </View>
      <View style={styles.week} aria-hidden>
        {WEEK.map((weekday) => (
          <Text
            key={weekday}
            maxFontSizeMultiplier={1.3}
            style={[styles.weekday, widgetCommonStyles.textSM, weekDayTitle]}
          >
            {texts[weekday.slice(0, 3)]}
          </Text>
        ))}
      </View>
      <View style={widgetModalStyles.modalContent}>
        <CalendarBase {...props} multiCityIndex={isMultiCity ? selIndex : undefined} scroll={scroll} />
      </View>
      <SheetFooter
        clearText={texts.ClearDates}
        confirmText={texts.ConfirmDates}
        canClear={selectedDates.some(Boolean)}
        onClear={clearDatesHandler}
        onConfirm={confirmDates}
      />
    </View>
  );
}

const mapStateToProps = (state: Partial<FlightState>) => ({
  currency: state.currencyDetails?.selectedCurrency,
  tripType: state.flightSearchDetails?.tripType,
  isOneWayReturnDate: state.userActivity?.isOneWayReturnDate,
});

export default connect(mapStateToProps, { setOneWayReturnDate })(Calendar);

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', borderBottomWidth: StyleSheet.hairlineWidth },
  noTab: { flex: 1 },
  week: { flexDirection: 'row', paddingVertical: 8 },
  weekday: { width: '14.2%', textAlign: 'center' },
});
