import { type ComponentType, useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StatusBar, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { isCulture } from '../../common/text/longTexts';
import { parameterizedString } from '../../common/text/placeholders';
import { Choices } from '../../common/ui/Choices';
import { actionText, themed, useColors } from '../../common/ui/colors';
import { PressArea } from '../../common/ui/PressArea';
import { Sheet } from '../../common/ui/Sheet';
import { measureAndScroll } from '../../common/ui/scrolling';
import { useIsCrowded } from '../../common/ui/useIsCrowded';
import { handleDisplayFilter } from '../listing/list/applyFilter';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { selectEachWay, selectFilter, selectListing } from '../store/listing/listingSelectors';
import { statusBarStyle } from '../ui/skins/airSkin';
import { Spinner } from '../ui/spinner';
import { AirlineFilterWidget } from './AirlineFilterWidget';
import { AirportFilterWidget } from './AirportFilterWidget';
import { DurationFilterWidget } from './DurationFilterWidget';
import { FILTER_TYPE } from './filterTables';
import { type FilterTab, type FilterTabType, filterTabs } from './filterTabs';
import type { FilterWidgetProps } from './filterWidget';
import { PriceFilterWidget } from './PriceFilterWidget';
import { StopsFilterWidget } from './StopsFilterWidget';
import { sendFilter } from './sendFilter';
import { filterCountUtils } from './shownFilterCounts';
import { TimeFilterWrapper } from './TimeFilterWrapper';

const widgets: Record<FilterTabType, ComponentType<FilterWidgetProps>> = {
  stop: StopsFilterWidget,
  airline: AirlineFilterWidget,
  time: TimeFilterWrapper,
  duration: DurationFilterWidget,
  airport: AirportFilterWidget,
  price: PriceFilterWidget,
};

type TabRowProps = { tabs: FilterTab[]; type: FilterTabType; onChange: (type: FilterTabType) => void };

function TabRow({ tabs, type, onChange }: TabRowProps) {
  const styles = sheet(useColors());
  const { width } = useWindowDimensions();
  const minWidth = width / 5 + (isCulture ? 30 : 0);
  const row = useRef<ScrollView>(null);
  const place = tabs.findIndex((tab) => tab.type === type);
  useEffect(() => {
    // Keeps the previous tab in view, to show that the row can be scrolled.
    row.current?.scrollTo({ x: Math.max(0, (place - 1) * minWidth), animated: true });
  }, [place, minWidth]);

  const { Filters, ActiveFilters } = globalThis.iLn.ListingResources;
  const choices = tabs.map(({ type: value, title, count }, index) => ({
    value,
    label: title,
    spokenLabel: count ? `${title}, ${parameterizedString(ActiveFilters, count)}` : title,
    count,
    testID: `tabBar_${index}`,
  }));
  return (
    <ScrollView ref={row} horizontal showsHorizontalScrollIndicator={false} style={styles.tabRow}>
      <Choices
        kind="tab"
        label={Filters}
        choices={choices}
        value={type}
        onChange={onChange}
        style={styles.tabs}
        choiceStyle={(isChosen) => [styles.tab, { minWidth }, isChosen && styles.chosenTab]}
        draw={({ value, label }, isChosen) => {
          const count = tabs.find((tab) => tab.type === value)?.count;
          return (
            <>
              <Text style={[styles.tabText, isChosen && styles.chosenText]}>{label}</Text>
              {Boolean(count) && (
                <View style={styles.badge}>
                  <Text style={styles.badgeText}>{count}</Text>
                </View>
              )}
            </>
          );
        }}
      />
    </ScrollView>
  );
}

function BottomBar({
  isFiltered,
  onClear,
  onDone,
}: Record<'onClear' | 'onDone', () => void> & { isFiltered: boolean }) {
  const styles = sheet(useColors());
  const isCrowded = useIsCrowded();
  return (
    <View style={styles.bar}>
      <PressArea
        onPress={onClear}
        disabled={!isFiltered}
        aria-disabled={!isFiltered}
        style={styles.clear}
        testID="clearAll"
      >
        <Text style={[styles.clearText, !isFiltered && styles.idle]}>
          {globalThis.iLn.ListingResources.ClearAllFilters}
        </Text>
      </PressArea>
      <PressArea onPress={onDone} style={[!isCrowded && styles.half, styles.done]} testID="ctaHander">
        <Text style={styles.doneText}>{globalThis.iLn.WidgetResources.Done}</Text>
      </PressArea>
    </View>
  );
}

/** Uses dark status bar icons in the light theme, and restores the light ones for the results. */
function useStatusBar(): void {
  useEffect(() => {
    StatusBar.setBarStyle(statusBarStyle());
    return () => StatusBar.setBarStyle('light-content');
  }, []);
}

/** Each choice is applied at once, so "Done" only closes the screen. */
export function FilterScreen() {
  const dispatch = useAppDispatch();
  const styles = sheet(useColors());
  const { selectedFlightFilter, defaultFlightFilter, currFilterTab } = useAppSelector(selectFilter);
  const { criteria, airlines, sid } = useAppSelector(selectListing);
  const { isEachWaySelected } = useAppSelector(selectEachWay);
  const tripType = useAppSelector((state) => state.flightSearchDetails.tripType);
  const isDomestic = useAppSelector((state) => state.flightSearchDetails.isDomesticSearch);
  const tabs = filterTabs(tripType, isDomestic, selectedFlightFilter, defaultFlightFilter);
  const [type, setType] = useState(
    () => tabs.find((tab) => tab.type === currFilterTab)?.type ?? tabs[0]!.type,
  );
  useStatusBar();
  const content = useRef<ScrollView>(null);
  const scrollTo = useCallback<FilterWidgetProps['scrollTo']>((view) => measureAndScroll(view, content), []);

  const close = () => dispatch(handleDisplayFilter(false));
  const Widget = widgets[type];
  return (
    <Sheet
      place="screen"
      animation="none"
      title={globalThis.iLn.ListingResources.Filters}
      onRequestClose={close}
      header={<TabRow tabs={tabs} type={type} onChange={setType} />}
      footer={
        <BottomBar
          isFiltered={filterCountUtils.getActiveFilterCount(selectedFlightFilter, defaultFlightFilter) > 0}
          onClear={() => void dispatch(sendFilter(FILTER_TYPE.RESET, []))}
          onDone={close}
        />
      }
      overlay={<Spinner />}
      testID="modalClick"
    >
      <ScrollView
        key={type}
        ref={content}
        style={styles.content}
        contentContainerStyle={styles.inner}
        showsVerticalScrollIndicator={false}
        overScrollMode="never"
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        {defaultFlightFilter && selectedFlightFilter && criteria && (
          <Widget
            defaultFlightFilter={defaultFlightFilter}
            selectedFlightFilter={selectedFlightFilter}
            criteria={criteria}
            flights={criteria.flights}
            airlineInfo={airlines}
            sid={sid}
            isEachWaySelected={isEachWaySelected}
            scrollTo={scrollTo}
          />
        )}
      </ScrollView>
    </Sheet>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    tabRow: { flexGrow: 0, borderBottomWidth: 1, borderBottomColor: colors.border },
    tabs: { flexDirection: 'row' },
    tab: {
      minHeight: 52,
      paddingHorizontal: 18,
      alignItems: 'center',
      justifyContent: 'center',
      borderBottomWidth: 3,
      borderBottomColor: 'transparent',
    },
    chosenTab: { borderBottomColor: colors.link },
    tabText: { fontSize: 14, color: colors.text },
    chosenText: { fontWeight: 'bold', color: colors.link },
    badge: {
      position: 'absolute',
      top: 5,
      right: 2,
      minWidth: 18,
      height: 18,
      paddingHorizontal: 4,
      borderRadius: 9,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.accent,
    },
    badgeText: { fontSize: 11, lineHeight: 14, fontWeight: 'bold', color: colors.onAccent },
    content: { flex: 1 },
    inner: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 32 },
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      paddingHorizontal: 16,
      paddingVertical: 10,
      borderTopWidth: 1,
      borderTopColor: colors.border,
    },
    clear: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
    clearText: { fontSize: 16, color: colors.link, textAlign: 'center' },
    idle: { color: colors.textFaint },
    half: { flex: 1 },
    done: {
      paddingHorizontal: 12,
      minHeight: 48,
      borderRadius: 4,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.action,
    },
    doneText: { ...actionText, color: colors.onAction },
  }),
);
