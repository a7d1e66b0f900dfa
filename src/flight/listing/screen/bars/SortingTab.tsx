import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { PressArea } from '../../../../common/ui/PressArea';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectChosenFilter, selectEachWay, selectTabs } from '../../../store/listing/selectors';
import { Currency } from '../../../ui/Currency';
import { skinStyles } from '../../../ui/skins/airSkin';
import { changeTab } from '../../list/tabs';
import { tellNotTaken } from '../../tellFailure';

/** A tab's label, by the title that the service gives it. */
export function getTabNameResources(title: string): string {
  const { Recommended, Cheapest, Shortest } = globalThis.iLn.ListingResources;
  const names: Record<string, string> = {
    Recommended,
    Cheapest,
    Shortest,
    FlexiFare: 'Alternate Dates/Nearby Airports',
  };
  return names[title] ?? title;
}

/** The ways to look at the results, each with its lowest fare. The highlight follows the service's answer. */
export function SortingTab() {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const { tabList } = useAppSelector(selectTabs);
  const chosen = useAppSelector((state) => selectChosenFilter(state)?.selectedTab ?? 'all');
  const { isEachWaySelected } = useAppSelector(selectEachWay);
  const row = useRef<ScrollView>(null);
  const places = useRef<Record<string, number>>({}).current;

  const current = tabList?.some(({ Value }) => Value === chosen) ? chosen : tabList?.[0]?.Value;
  useEffect(() => {
    // The tab may stand beside the window when a banner chose it.
    if (current) row.current?.scrollTo({ x: Math.max(0, (places[current] ?? 0) - 40), animated: true });
  }, [current, places]);

  if (!tabList?.length) return null;
  const size = tabList.length <= 2 ? { width: width / tabList.length } : styles.shared;
  return (
    <View style={skinStyles.darkGrayBG}>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
        role="tablist"
      >
        {tabList.map(({ Title, Value, MinPrice }) => {
          const isCurrent = Value === current;
          const color = (isCurrent ? skinStyles.textLinkColor : skinStyles.textPrimary).color as string;
          return (
            <PressArea
              key={Value}
              role="tab"
              aria-selected={isCurrent}
              style={[styles.tab, size]}
              onLayout={({ nativeEvent }) => {
                places[Value] = nativeEvent.layout.x;
              }}
              onPress={() => {
                dispatch(changeTab(Value)).catch(tellNotTaken('The tab was not changed'));
              }}
            >
              <Text
                style={[styles.label, { color }]}
                numberOfLines={1}
                allowFontScaling={Boolean(globalThis.allowAppFontScaling)}
              >
                {getTabNameResources(Title)}
              </Text>
              {!isEachWaySelected &&
                (MinPrice < 0 ? (
                  <Text style={[styles.noPrice, { color }]}>-</Text>
                ) : (
                  <Currency amount={MinPrice} currencySupTop={-1} currencyColor={color} />
                ))}
              {isCurrent && <View style={[styles.mark, skinStyles.tabsBgColor]} />}
            </PressArea>
          );
        })}
      </ScrollView>
      <View style={[styles.line, skinStyles.bottomLine]} />
    </View>
  );
}

export default SortingTab;

const styles = StyleSheet.create({
  row: { minWidth: '100%' },
  shared: { flexGrow: 1, minWidth: 96 },
  tab: { height: 50, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  label: { fontSize: 13, textAlign: 'center' },
  noPrice: { fontSize: 13, fontWeight: 'bold' },
  mark: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3 },
  line: { height: 1 },
});
