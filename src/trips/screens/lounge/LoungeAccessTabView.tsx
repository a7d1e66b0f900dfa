/*
 * Lets the traveller choose lounges flight by flight and shows the cart for the choice. The open
 * flight is local state, while the selected lounges live in the store and cover all flights, so
 * switching flights loses nothing. Presses in the flight card and deletions in the cart both end
 * in updateSelectedLoungeForPax, which toggles: the same call selects a lounge or removes it. The
 * handlers here therefore have to know what is selected before they call it. The cart's bar slides
 * in with the first selected lounge and out after the last one is gone.
 */
import escapeMarkup from 'lodash/escape';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Markup } from '../../../common/text/markup';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { fontFamily } from '../../../kit/kitValues';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { getDestinationAirportFromConfirmation } from '../../domain/booking/tripFlights';
import { tripsState } from '../../domain/state/tripsState';
import { getPassengersFromConfirmation } from '../../domain/travellers/passengerLists';
import type { SelectedLounge } from '../../services/lounge/loungeActions';
import {
  clearSelectedLoungeAccessForLeg,
  updateSelectedLoungeForPax,
} from '../../services/lounge/loungeCalls';
import {
  getFirstSegmentWithUnPurchasedLounge,
  getLoungeDetails,
  hasLoungeForAnyPaxInSegment,
} from '../../services/lounge/loungeDetails';
import { getSelectedLoungeAccessSelector } from '../../services/lounge/loungeSelectors';
import { useTripsSelector } from '../../shell/store/hooks';
import type { TabProps } from '../details/detailsRecords';
import { ModalScrollViewWrapper } from '../kit/ModalScrollViewWrapper';
import { SegmentStrip } from '../kit/SegmentBar';
import { LoungeIcon } from '../kit/tripIcons';
import { CART_HEIGHT, useCartSlide } from '../kit/useCartSlide';
import { FlightLoungeCard } from './FlightLoungeCard';
import { LoungeCart } from './LoungeCart';
import type { OnLoungeSelection } from './LoungeSelection';
import { missingForAll, paxLoungeIdOf, type SameLounge } from './loungeChoice';

/**
 * `testID` goes to the scrolling content; the outer view has a fixed id.
 */
type LoungeAccessTabViewV2Props = Pick<
  TabProps,
  'trip' | 'guid' | 'tripType' | 'tripDetails' | 'showSnackbar' | 'testID'
>;

/**
 * One shared array, so that an empty selection keeps the same identity between renders.
 */
const none: SelectedLounge[] = [];

/** Shows the cart's bar as long as a lounge is selected on any flight. */
function useLoungeBar(hasChoice: boolean) {
  const slide = useCartSlide(CART_HEIGHT + normalizeHeight(60));
  // Starts as `hasChoice`, so a tab that opens with lounges already selected has its bar from the
  // first render.
  const [isShown, setShown] = useState(hasChoice);
  useEffect(() => {
    // The bar stays shown while it slides out; only the callback hides it. The result of slideOut
    // is also returned to React as the effect's result, so it must be a cleanup function or
    // undefined.
    if (!hasChoice) return slide.slideOut(() => setShown(false));
    // Has to be set here although `hasChoice` alone already shows the bar: when the selection
    // later becomes empty, this flag is what keeps the bar visible during the slide out.
    setShown(true);
    slide.slideIn();
  }, [hasChoice, slide]);
  // Hidden only if both flags are false. Right after the first selection `isShown` is still false
  // but `hasChoice` is true, so the bar is there before the effect runs. After the last deletion
  // it is the other way round until the slide ends.
  return { translateY: slide.offset, isHidden: !isShown && !hasChoice };
}

export function LoungeAccessTabViewV2({ trip, guid, tripDetails, ...props }: LoungeAccessTabViewV2Props) {
  const colors = useKitColors();
  const styles = sheet(colors);
  const texts = globalThis.iLn.SelfServeResources;
  const selection = useTripsSelector(getSelectedLoungeAccessSelector) ?? none;
  const lounge = useMemo(() => getLoungeDetails(tripDetails, guid), [tripDetails, guid]);
  const passengers = useMemo(() => getPassengersFromConfirmation(tripDetails, guid), [tripDetails, guid]);
  // The initializer runs only on the first render. If the trip's details change later, for example
  // after a purchase, the traveller stays on the flight that is open.
  const [activeSegment, setActiveSegment] = useState(() =>
    getFirstSegmentWithUnPurchasedLounge(lounge.loungeDetails),
  );
  const bar = useLoungeBar(selection.length > 0);
  // Undefined if no lounge details belong to the open flight, hence the extra check before the
  // card is drawn.
  const active = lounge.loungeDetails.find(({ flight }) => flight.orderID === activeSegment);
  const airport = getDestinationAirportFromConfirmation(tripDetails, guid, activeSegment) ?? '';
  // The airport's name is put into text that Markup interprets, so it is escaped first; an
  // ampersand or angle bracket in it would otherwise be read as markup. The replacement is a
  // function because `replace` gives dollar patterns in a replacement string a special meaning,
  // while a function's result is inserted as it is. Only the first placeholder in the text is
  // replaced.
  const aboutAirport = (text: string) => text.replace('{{airport}}', () => escapeMarkup(airport));

  const onSegmentChange = (id: number) => {
    logEvent(EventNames.LOUNGE_ACCESS_SEGMENT_CHANGE, { guid, id }, { guid, id });
    setActiveSegment(id);
  };
  // The boolean result must be passed on: onSelectSameLounge stops its loop on false.
  const onLoungeSelection: OnLoungeSelection = ({ loungeDetails }, isSingleItem, disableLogging = false) =>
    updateSelectedLoungeForPax(paxLoungeIdOf(loungeDetails), loungeDetails, {
      guid,
      isSingleItem,
      disableLogging,
    });
  // Works on the open flight only. A checked box clears that flight's selection in one call; an
  // unchecked one selects the lounge passenger by passenger.
  const onSelectSameLounge = (same: SameLounge) => {
    const about = { items: same.options };
    if (same.isChecked) {
      logEvent(EventNames.LOUNGE_ACCESS_DESELECT_FOR_ALL_PAX, about, about);
      return clearSelectedLoungeAccessForLeg(activeSegment);
    }
    // One event stands for the whole press, so the calls in the loop pass true for
    // `disableLogging`. The list from missingForAll is built once, before the first call, from the
    // selection of this render. It must leave out passengers who already have the lounge, because
    // a call for them would toggle it off.
    logEvent(EventNames.LOUNGE_ACCESS_SELECT_FOR_ALL_PAX, about, about);
    // A lounge that cannot be selected shows a notice with the reason. Stop there, so that the notice appears only
    // once.
    for (const option of missingForAll(same, selection)) if (!onLoungeSelection(option, false, true)) break;
  };
  // The last line is deleted with a delay. A second press in the meantime must not select the lounge again.
  const onLoungeDeletion = (paxLoungeId: string, paxLoungeDetails: { text?: string }) => {
    // Read from the store at the time of the press, since `selection` belongs to the render that
    // created this handler and may be out of date. Both the id and the text must match: if the
    // passenger has meanwhile changed to another lounge, the id is still found but the text
    // differs, and the new choice is kept.
    const chosen = getSelectedLoungeAccessSelector(tripsState()) ?? none;
    if (
      !chosen.some(
        ({ id, loungeDetails }) => id === paxLoungeId && loungeDetails?.text === paxLoungeDetails.text,
      )
    )
      return;
    const about = { guid, paxLoungeId, paxLoungeDetails };
    logEvent(EventNames.LOUNGE_ACCESS_DELETED_FROM_CART, about, about);
    // Removes the lounge only because the check above found it in the store; for a missing one,
    // the same call would add it.
    updateSelectedLoungeForPax(paxLoungeId, paxLoungeDetails);
  };

  // The key on FlightLoungeCard mounts a new card for each flight. Passenger cards are keyed by
  // passenger alone, so without it React would reuse them, and a row would keep the scroll
  // position and tile offsets of the previous flight. LoungeCart stands outside the scrolling
  // content and gets the details of all flights, so its lines do not depend on the open one.
  return (
    <View style={styles.tab} testID="lounge-access-tab-view-v2">
      <SegmentStrip
        tabs={lounge.segmentsForTabbar.map(({ id = 0, title }) => ({ id, title }))}
        activeId={activeSegment}
        onPress={onSegmentChange}
      />
      <ModalScrollViewWrapper
        testID={props.testID}
        showCartInModal
        showCart
        contentContainerStyle={styles.content}
      >
        {hasLoungeForAnyPaxInSegment(active) ? (
          <>
            <ResponsiveText style={styles.title} accessibilityRole="header">
              {texts.PurchaseLoungeAccess}
            </ResponsiveText>
            <Markup text={aboutAirport(texts.PurchaseLoungeAccessInfo)} style={styles.text} />
            {active && (
              <FlightLoungeCard
                key={activeSegment}
                loungeSegment={active}
                passengers={passengers}
                selectedLoungeAccess={selection}
                purchaseDisabled={lounge.purchaseDisabled}
                onLoungeSelection={onLoungeSelection}
                onSelectSameLounge={onSelectSameLounge}
              />
            )}
          </>
        ) : (
          <View style={styles.nothing}>
            <LoungeIcon height={72} width={72} color={colors.Gray3} />
            <ResponsiveText style={styles.title} accessibilityRole="header">
              {texts.LoungeAccessUnavailableTitle}
            </ResponsiveText>
            <Markup
              text={aboutAirport(texts.LoungeAccessUnavailableDescription)}
              style={[styles.text, styles.centred]}
            />
          </View>
        )}
      </ModalScrollViewWrapper>
      <LoungeCart
        trip={trip}
        tripType={props.tripType}
        confirmationTrip={tripDetails}
        loungeDetails={lounge.loungeDetails}
        passengers={passengers}
        selectedLoungeAccess={selection}
        serviceFee={lounge.serviceFee}
        purchaseDisabled={lounge.purchaseDisabled}
        onDeletePress={onLoungeDeletion}
        showSnackbar={props.showSnackbar}
        {...bar}
      />
    </View>
  );
}

/**
 * The font size and line height of `text` scale with the screen but have a lower limit: if 13
 * scales down to 11, the text still gets 12.
 */
const sheet = kitThemed(({ Light, Text }) =>
  StyleSheet.create({
    tab: { flex: 1, backgroundColor: Light },
    content: {
      gap: normalizeHeight(4),
      paddingHorizontal: normalizeWidth(16),
      paddingTop: normalizeHeight(16),
      paddingBottom: normalizeHeight(40),
    },
    title: { fontSize: 16, fontWeight: '700', color: Text.SecondaryHeading },
    text: {
      fontFamily,
      fontSize: Math.max(12, normalizeHeight(13)),
      lineHeight: Math.max(17, normalizeHeight(19)),
      color: Text.TertiaryHeading,
    },
    nothing: { alignItems: 'center', gap: normalizeHeight(14), paddingTop: normalizeHeight(60) },
    centred: { textAlign: 'center' },
  }),
);
