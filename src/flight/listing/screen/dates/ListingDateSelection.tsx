import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ignoreWhileRunning } from '../../../../common/async/ignoreWhileRunning';
import type { HistoryLocation } from '../../../../common/links/createMemoryHistory';
import { useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { airHistory } from '../../../config/airHistory';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import type { Criteria } from '../../../store/types';
import { showFailure } from '../../../ui/showFailure';
import { useSkin } from '../../../ui/skins/airSkin';
import { getSearchCriteria } from '../../../webcommon/flightSearch';
import { clearSearchError, showSearchErrorPopup } from '../../listingActions';
import { fillSearchForm } from '../../search/afterSearch';
import { DateBlock } from './DateBlock';
import type { TripDates } from './dateRules';
import { ModifySearchCalendar } from './ModifySearchCalendar';
import { formWithDates, search } from './reSearch';
import { useTripDates } from './useTripDates';

type StripProps = {
  criteria: Criteria | null;
  departDate?: Date;
  returnDate?: Date;
  isSearchCompleted: boolean;
  /** For a multi-city search: rendered instead of the dates. */
  otherDates?: ReactNode;
  children?: ReactNode;
  hasBorder?: boolean;
};

function SearchUpdate({ isScrolled, onPress }: { isScrolled: boolean; onPress: () => void }) {
  const { warningGround, textStrong } = useColors();
  const { textLinkColorWhite } = useSkin();
  const texts = globalThis.iLn.ListingResources;
  const button = (
    <PressArea style={styles.update} onPress={onPress}>
      <Text style={[styles.updateText, isScrolled && textLinkColorWhite]}>{texts.SearchUpdate}</Text>
    </PressArea>
  );
  if (!isScrolled) return <View style={styles.plain}>{button}</View>;
  return (
    <View style={[styles.bar, { backgroundColor: warningGround }]}>
      <Text style={[styles.barText, { color: textStrong }]}>{texts.SearchUpdatetxt}</Text>
      {button}
    </View>
  );
}

/** Dates of the listed search. Changing a date has no effect until the traveller starts a new search. */
export function ListingDateSelection(props: StripProps) {
  const { criteria, departDate, returnDate, isSearchCompleted, otherDates } = props;
  const dispatch = useAppDispatch();
  const strip = useTripDates(criteria, { departure: departDate, back: returnDate }, isSearchCompleted);
  const { listed, dates, setDates } = strip;
  const [calendarTab, openCal] = useState<number>();
  const formKind = useAppSelector((state) => state.flightSearchDetails.tripType);

  const fillForm = () => {
    if (!criteria || !dates.departure) return;
    dispatch(fillSearchForm(getSearchCriteria(formWithDates(criteria, dates.departure, dates.back))));
  };
  const openCalendar = (tab: number) => {
    // The calendar reads the trip type from the search form, where an abandoned edit may have changed it.
    if (formKind !== (dates.back ? 'ROUNDTRIP' : 'ONEWAYTRIP')) fillForm();
    openCal(tab);
  };

  const [searchOnce] = useState(() =>
    ignoreWhileRunning((...trip: Parameters<typeof search>) => dispatch(search(...trip))),
  );

  /** Location of the new search, set while the page still shows the results of the old one. */
  const sentTo = useRef<HistoryLocation>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: new `criteria` mean that new results are shown
  useEffect(() => {
    sentTo.current = undefined;
  }, [criteria]);

  const onSearchUpdate = async () => {
    if (!criteria || !dates.departure || airHistory.location === sentTo.current) return;
    const before = airHistory.location;
    logEvent(analyticsEvents.updateSearchClick);
    const searched = searchOnce(criteria, dates.departure, dates.back);
    dispatch(clearSearchError());
    dispatch(showSearchErrorPopup(true));
    const isFound = await searched;
    if (isFound && airHistory.location !== before) {
      sentTo.current = airHistory.location;
      fillForm();
    }
    if (isFound === false) showFailure('', globalThis.iLn.ListingResources.DatesNotChanged);
  };

  const block = (kind: keyof TripDates, tab: number) => (
    <DateBlock
      kind={kind}
      dates={dates}
      isChanged={strip.changed[kind]}
      isSearchCompleted={isSearchCompleted}
      onChange={setDates}
      onOpen={() => openCalendar(tab)}
    />
  );
  return (
    <>
      <View style={[styles.row, props.hasBorder && styles.border]}>
        {otherDates ?? (
          <View style={styles.dates}>
            {block('departure', 0)}
            {block('back', 1)}
          </View>
        )}
        {props.children}
      </View>
      {strip.canUpdate && !otherDates && (
        <SearchUpdate isScrolled={strip.isScrolled} onPress={() => void onSearchUpdate()} />
      )}
      {!otherDates && (
        <ModifySearchCalendar
          listedDates={listed}
          dates={dates}
          setDates={setDates}
          tab={calendarTab}
          setTab={openCal}
        />
      )}
    </>
  );
}

export default ListingDateSelection;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12, paddingBottom: 8, gap: 8 },
  border: { borderTopWidth: 1, borderTopColor: '#00124B', paddingTop: 8 },
  dates: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 12,
    rowGap: 4,
  },
  plain: { alignItems: 'center' },
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  barText: { width: '60%', fontSize: 14 },
  update: {
    flexGrow: 1,
    minHeight: 44,
    justifyContent: 'center',
    alignItems: 'flex-end',
    paddingHorizontal: 12,
  },
  updateText: { color: 'white', fontSize: 15, fontWeight: 'bold' },
});
