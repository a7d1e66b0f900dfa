/*
 * Draws the listing header with its own back, chat and menu buttons, which call functions that the
 * host put on `globalThis`. `useListingHeader` supplies the criteria and the form's open state,
 * and `listedSearch` turns the criteria into the texts that the summary row and the date row
 * share. While the form is open, or before there are flights to describe, neither row is drawn and
 * only the empty frame stays. Trips without a date strip pass their days to the date row as a
 * pressable text instead.
 */
import { useEffect } from 'react';
import { StatusBar, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { PressArea } from '../../../../common/ui/PressArea';
import { useAppSelector } from '../../../store/hooks';
import { selectUser } from '../../../store/session';
import { ListingDateSelection } from '../dates/ListingDateSelection';
import { Drawing, type DrawingName } from '../headerDrawings';
import { FareAlertBell } from './FareAlertBell';
import { HeaderFrame } from './HeaderFrame';
import { type ListedSearch, listedSearch } from './listedSearch';
import type { HeaderProps } from './ModifySearch';
import { EditBox, flightDays, Travellers } from './summaryParts';
import { type ListingHeaderModel, useListingHeader } from './useListingHeader';

export { SEARCH_INPUT_TYPE } from './listedSearch';

/**
 * Milliseconds between the mounting of the header and the change of the status bar to light
 * content.
 */
const LIGHT_BAR_AFTER_MS = 290;
/**
 * Exclusive bound: a window 379 wide gets the gap of 4 between the parts of the summary, one 380
 * wide keeps 8.
 */
const NARROW_BELOW = 380;
/**
 * Inclusive bound: the edit box appears from a width of 410. Below it the summary still opens the
 * form when pressed, so only the hint is lost.
 */
const MIN_WIDTH_FOR_EDIT = 410;

/**
 * Without a user the result is empty, which makes `HostButton` leave out the badge. A user with
 * neither name gets 'M', so a signed-in traveller has a badge in either case; "ann" without a last
 * name gives "A".
 */
function useInitials(): string {
  return useAppSelector((state) => {
    const user = selectUser(state);
    if (!user) return '';
    return `${user.FirstName?.charAt(0) ?? ''}${user.LastName?.charAt(0) ?? ''}`.toUpperCase() || 'M';
  });
}

type HostButtonProps = { drawing: DrawingName; label: string; onPress?: () => void; badge?: string };

/**
 * The press handler is wrapped so that the host's function receives no press event as an argument,
 * and a host that did not define it gets a button that does nothing.
 */
const HostButton = ({ drawing, label, onPress, badge }: HostButtonProps) => (
  <PressArea style={styles.button} onPress={() => onPress?.()} accessibilityLabel={label}>
    <Drawing name={drawing} />
    {Boolean(badge) && (
      <View style={styles.badge}>
        <Text style={styles.initials} allowFontScaling={false}>
          {badge}
        </Text>
      </View>
    )}
  </PressArea>
);

function SummaryRow({ model, search }: { model: ListingHeaderModel; search: ListedSearch }) {
  const { width } = useWindowDimensions();
  const initials = useInitials();
  // A multi-city trip has no date strip, so its edit box stands beside its days in the other row
  // and must not be repeated here.
  const showsEdit = model.canEdit && search.hasDateStrip && width >= MIN_WIDTH_FOR_EDIT;
  return (
    <View style={styles.row}>
      <HostButton
        drawing="back"
        label={globalThis.iLn.ListingResources.Back}
        onPress={globalThis.handleBack}
      />
      <PressArea
        style={[styles.summary, width < NARROW_BELOW && styles.narrow]}
        disabled={!model.canEdit}
        onPress={model.openWidget}
        accessibilityHint={globalThis.iLn.ListingResources.EditSearch}
      >
        <Text style={styles.text}>{`${search.origin} — ${search.destination}`}</Text>
        <Travellers count={search.travellers} />
        <Text style={[styles.text, styles.cabin]} numberOfLines={1}>
          {search.cabin}
        </Text>
        {showsEdit && <EditBox />}
      </PressArea>
      <HostButton
        drawing="chat"
        label={globalThis.iLn.ListingResources.Chat}
        onPress={globalThis.chatMenuClick}
      />
      <HostButton
        drawing="menu"
        label={globalThis.iLn.ListingResources.Menu}
        onPress={globalThis.openDrawer}
        badge={initials}
      />
    </View>
  );
}

/** Header for hosts that have none of their own, with buttons for back, chat and menu. */
export function ModifySearchNew({ currPage, setFareAlertPop, displayToast }: HeaderProps) {
  const model = useListingHeader();
  const { criteria, isSearchCompleted, canEdit, openWidget } = model;
  const isInTour = useAppSelector((state) => state.airListing.showListingCoachmarkNative);
  // Runs once for each mount. The cleanup cancels the timer, so a header that goes away within the
  // delay does not recolour the status bar of whatever follows it.
  useEffect(() => {
    const timer = setTimeout(() => StatusBar.setBarStyle('light-content'), LIGHT_BAR_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);

  // Undefined while the form is open, which removes both rows at once. The test of `flights` has
  // to come first, because `listedSearch` reads the list without checking it.
  const listed = criteria?.flights && !model.showWidget ? listedSearch(criteria) : undefined;
  // Holds an element only for a trip without a date strip. With a strip the expression yields
  // false, which is why it is turned into undefined where it is passed on.
  const otherDates = listed && !listed.hasDateStrip && (
    <PressArea style={styles.days} disabled={!canEdit} onPress={openWidget}>
      <Text style={styles.text}>{flightDays(listed)}</Text>
      {canEdit && <EditBox />}
    </PressArea>
  );
  return (
    <HeaderFrame model={model} currPage={currPage} direction="down">
      {listed && (
        <>
          <SummaryRow model={model} search={listed} />
          <ListingDateSelection
            criteria={criteria}
            departDate={listed.departDate}
            returnDate={listed.returnDate}
            isSearchCompleted={isSearchCompleted}
            otherDates={otherDates || undefined}
            hasBorder
          >
            <FareAlertBell
              isFareAlertSignUp={model.isFareAlertSignUp}
              isSearchCompleted={isSearchCompleted}
              isInTour={isInTour}
              setFareAlertPop={setFareAlertPop}
              displayToast={displayToast}
            />
          </ListingDateSelection>
        </>
      )}
    </HeaderFrame>
  );
}

export default ModifySearchNew;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: 4,
    right: 2,
    minWidth: 18,
    height: 18,
    borderRadius: 9,
    backgroundColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
  },
  initials: { fontSize: 9, fontWeight: 'bold', color: '#011D54' },
  summary: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  narrow: { gap: 4 },
  text: { color: 'white', fontSize: 14, fontWeight: 'bold' },
  cabin: { maxWidth: 67 },
  days: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
  },
});
