import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Choices } from '../../../../common/ui/Choices';
import { useColors } from '../../../../common/ui/colors';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { selectChosenFilter, selectEachWay, selectTabs } from '../../../store/listing/listingSelectors';
import { selectCurrency } from '../../../store/session';
import { Currency, writePrice } from '../../../ui/Currency';
import { logAndShowFailure } from '../../../ui/showFailure';
import { useSkin } from '../../../ui/skins/airSkin';
import { changeTab } from '../../list/tabs';

export function getTabNameResources(title: string): string {
  const { Recommended, Cheapest, Shortest, AlternateDatesAirports } = globalThis.iLn.ListingResources;
  const names: Record<string, string> = {
    Recommended,
    Cheapest,
    Shortest,
    FlexiFare: AlternateDatesAirports,
  };
  return names[title] ?? title;
}

/**
 * Tabs that sort or filter the results, each with the price that the service sends for it. The highlighted tab changes
 * only once the service has responded.
 */
export function SortingTab() {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const { card, text, link } = useColors();
  const { bottomLine } = useSkin();
  const { tabList } = useAppSelector(selectTabs);
  const chosen = useAppSelector((state) => selectChosenFilter(state)?.selectedTab ?? 'all');
  const { isEachWaySelected } = useAppSelector(selectEachWay);
  const currency = useAppSelector(selectCurrency);
  if (!tabList?.length) return null;

  const size = tabList.length <= 2 ? { width: width / tabList.length } : styles.shared;
  const tabs = tabList.map(({ Title, Value, MinPrice }) => {
    const label = getTabNameResources(Title);
    const hasPrice = !isEachWaySelected && MinPrice >= 0;
    const spokenLabel = hasPrice ? `${label}, ${writePrice(MinPrice, currency)}` : label;
    return { value: Value, label, spokenLabel, MinPrice };
  });
  return (
    <View style={{ backgroundColor: card }}>
      <Choices
        kind="tab"
        scrolls
        label={globalThis.iLn.ListingResources.SortBy}
        choices={tabs}
        value={tabs.some(({ value }) => value === chosen) ? chosen : tabs[0]?.value}
        onChange={(value) => {
          dispatch(changeTab(value)).catch(logAndShowFailure('Failed to change the tab'));
        }}
        choiceStyle={() => [styles.tab, size]}
        draw={({ label, MinPrice }, isCurrent) => {
          const color = isCurrent ? link : text;
          return (
            <>
              <Text
                style={[styles.label, { color }]}
                numberOfLines={1}
                allowFontScaling={Boolean(globalThis.allowAppFontScaling)}
              >
                {label}
              </Text>
              {!isEachWaySelected &&
                (MinPrice >= 0 ? (
                  <Currency amount={MinPrice} currencySupTop={-1} currencyColor={color} />
                ) : (
                  <Text style={[styles.noPrice, { color }]}>-</Text>
                ))}
              {isCurrent && <View style={[styles.mark, { backgroundColor: link }]} />}
            </>
          );
        }}
      />
      <View style={[styles.line, bottomLine]} />
    </View>
  );
}

export default SortingTab;

const styles = StyleSheet.create({
  shared: { flexGrow: 1, minWidth: 96 },
  tab: {
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 6,
  },
  label: { fontSize: 13, textAlign: 'center' },
  noPrice: { fontSize: 13, fontWeight: 'bold' },
  mark: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3 },
  line: { height: 1 },
});
