import type { ComponentType } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Choices } from '../../common/ui/Choices';
import type { HomeActivity } from '../../flight/store/homeActivity';
import { ConnectedFlightWidget } from '../../flight/widget/FlightWidget';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import { FormColors } from '../../search/skins/FormColors';
import { useFormSkin } from '../../search/skins/widgetSkin';
import { searchWidgetStyles } from '../../search/styles/searchWidgetStyles';
import { CarWidget } from '../car/CarWidget';
import { clearSearches, type HomeTab } from '../fields/lastSearch';
import { HomeBoundary } from '../HomeBoundary';
import { HotelWidget } from '../hotel/HotelWidget';
import { VacationWidget } from '../packages/VacationWidget';
import { homeTabs, useHomeTab } from './useHomeTab';

type FormProps = { show: boolean; resentTopVal: boolean };

/**
 * Runs the code of each form only when its tab is first chosen. This needs named imports, as a default import runs at
 * once.
 */
const forms: Readonly<Record<HomeTab, () => ComponentType<FormProps>>> = {
  FLIGHTS: () => ConnectedFlightWidget,
  VACATIONS: () => VacationWidget,
  HOTELS: () => HotelWidget,
  CARS: () => CarWidget,
};

export type WidgetProps = {
  /** Called on every press of a tab. */
  updateCurrTab?(tab: HomeTab): void;
};

/** The home screen's search: a tab for each product, and the form of the chosen one. */
export function Widget({ updateCurrTab }: WidgetProps) {
  const { selectedTab, selectTab } = useHomeTab(updateCurrTab);
  const isUpdated = useSelector(
    ({ homeActivityReducer }: { homeActivityReducer?: HomeActivity }) =>
      homeActivityReducer?.UpdateAutoSuggest ?? false,
  );
  const { tabContainerView } = useFormSkin();
  const texts = widgetTexts();
  const Form = forms[selectedTab]();
  const withTopPlaces: readonly string[] = globalThis.torvikSetting?.NativeSettings?.TopOnDs ?? [];
  return (
    <FormColors>
      <Choices
        kind="tab"
        scrolls
        label={texts.Products ?? ''}
        choices={homeTabs
          .filter(({ isOffered }) => isOffered())
          .map(({ tab, textKey }) => ({ value: tab, label: (texts[textKey] ?? '').replace('\n', '') }))}
        value={selectedTab}
        onChange={selectTab}
        style={[searchWidgetStyles.tabContainerView, tabContainerView]}
        choiceStyle={(isSelected) => [
          searchWidgetStyles.tabStyle,
          styles.area,
          isSelected && searchWidgetStyles.selectedTabStyle,
        ]}
        draw={({ label }, isSelected) => (
          <Text style={[searchWidgetStyles.tabTextStyles, styles.tab, isSelected && styles.selected]}>
            {label}
          </Text>
        )}
      />
      <View>
        <HomeBoundary shown={selectedTab} onRetry={() => clearSearches(selectedTab)}>
          <Form show resentTopVal={isUpdated && withTopPlaces.includes(selectedTab)} />
        </HomeBoundary>
      </View>
    </FormColors>
  );
}

const styles = StyleSheet.create({
  // With large text, the row of tabs is wider than the screen and scrolls.
  area: { flexGrow: 1, flexShrink: 0, flexBasis: 'auto', paddingHorizontal: 8 },
  tab: { fontSize: 14, fontWeight: '500', textAlign: 'center' },
  selected: { fontWeight: '700' },
});
