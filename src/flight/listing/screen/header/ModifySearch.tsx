/*
 * Shows the listed search as one pressable line with the fare alert bell beside it, and the date
 * strip below for trips that have one. `ModifySearch` takes the state from `useListingHeader` and
 * hands it to `getBanner`, which derives the texts with `listedSearch`. Pressing the summary sets
 * `showWidget` in that model; the banner then disappears and `HeaderFrame` shows the form in its
 * place until it is closed.
 */
import { StyleSheet, Text, View } from 'react-native';
import { isCulture } from '../../../../common/text/longTexts';
import { PressArea } from '../../../../common/ui/PressArea';
import { HomePage } from '../../../widget/HomePage';
import { ListingDateSelection } from '../dates/ListingDateSelection';
import { Drawing } from '../headerDrawings';
import { type BellProps, FareAlertBell } from './FareAlertBell';
import { HeaderFrame } from './HeaderFrame';
import { type ListedSearch, listedSearch } from './listedSearch';
import { EditBox, flightDays, Travellers } from './summaryParts';
import { type ListingHeaderModel, useListingHeader } from './useListingHeader';

export { SEARCH_INPUT_TYPE } from './listedSearch';

export type HeaderProps = Pick<BellProps, 'setFareAlertPop' | 'displayToast'> & {
  currPage: string;
  /**
   * Disables the bell and shows it even before the search has completed. Leaving it out counts as
   * false.
   */
  showCoachmark?: boolean;
};

/**
 * A multi-city trip shows its days where other trips show the cabin, since it gets no date strip
 * below. It also shares the one-way arrow, as only 'ROUNDTRIP' selects the other drawing.
 */
function Summary({ search, canEdit }: { search: ListedSearch; canEdit: boolean }) {
  const { kind, origin, destination, travellers, cabin } = search;
  const isMultiCity = kind === 'MULTICITY';
  // The later style wins, so multi-city text has size 11 even when `isCulture` holds; otherwise
  // `isCulture` gives 13 and the rest keep 14.
  const text = [styles.text, isMultiCity ? styles.small : isCulture && styles.long];
  return (
    <>
      <Text style={text}>{origin}</Text>
      <Drawing name={kind === 'ROUNDTRIP' ? 'roundTrip' : 'oneWay'} size={18} />
      <Text style={text}>{destination}</Text>
      {isMultiCity && (
        <Text style={[text, styles.cut]} numberOfLines={1}>
          {flightDays(search)}
        </Text>
      )}
      <Travellers count={travellers} />
      {!isMultiCity && (
        <Text style={[text, styles.cut]} numberOfLines={1}>
          {cabin}
        </Text>
      )}
      {canEdit && <EditBox />}
    </>
  );
}

/**
 * A plain function rather than a component, so it must not call hooks. It returns null while the
 * form is open and when there are no criteria with flights.
 */
function getBanner(model: ListingHeaderModel, props: HeaderProps) {
  const { criteria, isSearchCompleted, canEdit, isFareAlertSignUp, openWidget, showWidget } = model;
  if (showWidget || !criteria?.flights) return null;
  const listed = listedSearch(criteria);
  return (
    <>
      <View style={styles.row}>
        <PressArea
          style={styles.summary}
          disabled={!canEdit}
          onPress={openWidget}
          accessibilityHint={globalThis.iLn.ListingResources.EditSearch}
        >
          <Summary search={listed} canEdit={canEdit} />
        </PressArea>
        <FareAlertBell
          isFareAlertSignUp={isFareAlertSignUp}
          isSearchCompleted={isSearchCompleted}
          isInTour={Boolean(props.showCoachmark)}
          setFareAlertPop={props.setFareAlertPop}
          displayToast={props.displayToast}
        />
      </View>
      {listed.hasDateStrip && (
        <ListingDateSelection
          criteria={criteria}
          departDate={listed.departDate}
          returnDate={listed.returnDate}
          isSearchCompleted={isSearchCompleted}
        />
      )}
    </>
  );
}

/** Summary of the listed search above its results, or the search form if `currPage` is "Home". */
export function ModifySearch(props: HeaderProps) {
  const { currPage } = props;
  // Must stay above the return for "Home", because hooks have to run in the same order on each
  // render. The hook's effects, such as saving the listed search, therefore run on that page too.
  const model = useListingHeader();
  if (currPage === 'Home') return <HomePage currPage={currPage} />;
  return (
    <HeaderFrame model={model} currPage={currPage}>
      {getBanner(model, props)}
    </HeaderFrame>
  );
}

export default ModifySearch;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: 12, minHeight: 52 },
  summary: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    // Lets a long cabin name or large text wrap to a second line.
    flexWrap: 'wrap',
    alignContent: 'center',
    paddingVertical: 4,
    columnGap: 8,
    rowGap: 4,
  },
  text: { color: 'white', fontSize: 14, fontWeight: 'bold' },
  long: { fontSize: 13 },
  small: { fontSize: 11 },
  cut: { flexShrink: 1 },
});
