/*
 * Shows the details of one booking in a modal with a tab bar, the view of the active tab, an
 * optional cart and further sheets above it. The props pass through `useLatestFunctions`, the
 * snackbar wrapper and `memo` before the sheet renders. The tab list and the tab hook give an
 * active type, and the `tabViews` record for that type settles the look, the loading check and
 * whether a back button may appear. The tab body reports back through setters, which control the
 * back button and the help icon. Modal state shared with other components is in the trips store.
 */
import { memo, type ReactNode, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useRefresh } from '../../../common/ui/mountedRoots';
import { useIsCrowded } from '../../../common/ui/useIsCrowded';
import { useKeyboardHeight } from '../../../common/ui/useKeyboardHeight';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { animateLayout } from '../../../kit/animateLayout';
import { Loader } from '../../../kit/pictures/LoadingScreen';
import type {
  TripDetailModalTabType,
  TripDetailsModalTabListType,
} from '../../../kit/redirection/vocabulary';
import { Modal } from '../../../kit/sheets/Modal';
import { getBooking, getDpParentBooking } from '../../domain/booking/getBooking';
import type { CartItem } from '../../domain/cart/cartItems';
import { getFrontBookingLoaderSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { getBaggageDataSelector } from '../../services/baggage/baggageSelectors';
import { updateBoardingPassPage } from '../../services/boardingPass/boardingPassActions';
import { hasSeatInCart } from '../../services/seatMap/seatMapSelectors';
import { Tabbar } from '../../shell/header/Tabbar';
import {
  getModalItem,
  getModalListSelector,
  manageModalHistory,
  setModalItem,
} from '../../shell/modals/modalCalls';
import { useTripsSelector } from '../../shell/store/hooks';
import { type ShowSnackbar, withSnackbarWrapper } from '../kit/snackbar/withSnackbarWrapper';
import { DetailsTabBody } from './DetailsTabBody';
import type { SharedTabProps } from './detailsRecords';
import { sheetStyle, tripDetailsStyles as styles } from './sheetLooks';
import { sheetParts } from './sheetParts';
import { TripDetailsSheets } from './TripDetailsSheets';
import { getTabList } from './tabLists';
import { tabViews } from './tabViews';
import { useDetailsTab } from './useDetailsTab';
import { useLatestFunctions } from './useLatestFunctions';
import { useScrollToActiveTab } from './useScrollToActiveTab';
import { useSeatMapTour } from './useSeatMapTour';

/**
 * What the caller passes. The data in `SharedTabProps` goes on to the active tab as well as to the
 * cart and the sheets above.
 */
type TripDetailsModalProps = SharedTabProps & {
  isModalVisible: boolean;
  closeModal: () => void;
  onModalHide?: () => void;
  onDismiss?: () => void;
  /**
   * The booking is loading. The sheet shows only a spinner, unless the active tab has `staysDuringReload` and a record
   * to show.
   */
  loader?: boolean;
  /** The sheet shows a part of a package, under the booking number of the whole package. */
  isPackage?: boolean;
  /**
   * 'TRIP_AND_PAYMENT' when absent.
   */
  tabListType?: TripDetailsModalTabListType;
  /** Tab to open first. Without it, the default tab of the list opens. */
  defaultActiveTabType?: TripDetailModalTabType;
  /**
   * Even when this is true, a list without tabs gets no bar.
   */
  showTabList?: boolean;
  onAddNow?: (item: CartItem, source?: string) => void;
};

/**
 * `showSnackbar` and `children` are not in the public props, so the types stop users of
 * `TripDetailsModal` from passing them.
 */
type SheetProps = TripDetailsModalProps & { showSnackbar: ShowSnackbar; children?: ReactNode };

const logPress = (event: string, guid?: string) => logEvent(event, { guid });

/**
 * `testID` is taken out here and put on the modal. It is therefore missing from the props spread
 * into the tab body, and a tab does not repeat the id of the sheet.
 */
function TripDetailsSheet({ testID = 'trip-details-modal', children, ...props }: SheetProps) {
  useRefresh();
  // `restProps` is what the tabs receive. `guid` is added again in `sheetProps`, while the
  // visibility and the list type stay here.
  const { guid, isModalVisible, tabListType = 'TRIP_AND_PAYMENT', ...restProps } = props;
  const texts = globalThis.iLn.SelfServeResources;
  const sheet = useTripsSelector((state) => getModalItem('TRIP_DETAILS', getModalListSelector(state)));
  const canBuyBags = useTripsSelector((state) => getBaggageDataSelector(state)?.IsBaggageAvailable);
  const isFrontLoading = useTripsSelector(getFrontBookingLoaderSelector);
  const isSeatInCart = useTripsSelector(hasSeatInCart);

  // Keeps the last record, because the store has none while the booking is reloaded.
  const lastRecord = useRef({ guid, confirmationTrip: props.confirmationTrip });
  // The ref is refreshed on each render that is not loading. During a reload of the same guid the
  // old record stays on screen, but a new guid takes the current value at once, even an undefined
  // one, so the former booking never appears under another guid.
  if (!props.confirmationLoader || lastRecord.current.guid !== guid)
    lastRecord.current = { guid, confirmationTrip: props.confirmationTrip };
  const { confirmationTrip } = lastRecord.current;
  // A part of a package takes its transaction from the parent booking, so `tid` is then the number
  // of the package. Otherwise the guid selects the booking.
  const booking = props.isPackage
    ? getDpParentBooking(confirmationTrip)?.data
    : getBooking(confirmationTrip, guid);
  const tid = booking?.transaction?.transactionID;
  const list = getTabList(
    tabListType,
    tid,
    canBuyBags ? texts.BagsTabTitleWhenPurchasable : texts.BagsTabTitleForDetails,
  );
  const requestedTab = props.defaultActiveTabType;
  const { activeId, activeType, onTabChange } = useDetailsTab(list, {
    isVisible: isModalVisible,
    tabListType,
    requestedTab,
    guid,
  });
  // May be undefined for a type without a view, so each use below has a fallback: standard look,
  // no back button and no loading state of its own.
  const tab = tabViews[activeType];
  // The transaction is required too: without a record, a tab that could stay would have nothing to
  // show.
  const staysDuringReload = Boolean(tab?.staysDuringReload && booking?.transaction);
  // The front loader outranks `staysDuringReload`. With `loader` true and a tab that stays, the
  // content remains until `isFrontLoading` is also true, which brings the spinner back.
  const isAllLoading = Boolean((props.loader && !staysDuringReload) || isFrontLoading);
  // The optional call sits inside the selector so that the hook runs on every render, whichever
  // tab is active. The check gets `restProps`, which has no `guid` and carries the current record
  // instead of the kept one.
  const isTabLoading = Boolean(useTripsSelector((state) => tab?.isLoading?.(state, restProps)));

  const isPassList = tabListType === 'BOARDING_PASS';
  const [isOnLaterPass, setOnLaterPass] = useState(false);
  // Boarding passes step through pages, and their tab reports whether an earlier one exists. Other
  // lists step through the modal history, where one entry is the current list itself, so a back
  // step needs at least two.
  const hasStepBack = isPassList ? isOnLaterPass : (sheet.modalHistory?.length ?? 0) > 1;
  const onBack = () => {
    logPress(EventNames.TRIP_DETAILS_BACK_PRESS, guid);
    // Read from the store at the moment of the press, so the sheet need not subscribe to the page.
    const page = tripsState().BoardingPassReducer?.page ?? 0;
    // The lower bound keeps the page valid: page 2 goes to 1, and page 0 stays at 0.
    if (isPassList) dispatchTrips(updateBoardingPassPage(Math.max(page - 1, 0)));
    else manageModalHistory('TRIP_DETAILS', 'POP');
    animateLayout();
  };

  // Set by the tab body through `setCanCoachmarksBeShown`. Until then the help icon stays hidden,
  // even if the list and the tour allow it.
  const [hasSeatMap, setHasSeatMap] = useState(false);
  const tour = useSeatMapTour(activeType === 'SEAT_MAP', guid);
  // On screens narrower than the design, the tabs would break their words.
  const isCrowded = useIsCrowded();
  // A width of 359 makes the tabs scroll, while 360 does so only when `isCrowded` is true.
  const isNarrow = useWindowDimensions().width < 360 || isCrowded;
  // The index is -1 when no tab has the active id, as with an empty list.
  const inSight = useScrollToActiveTab(list.tabList.findIndex(({ id }) => id === activeId));
  const keyboardVisible = useKeyboardHeight() > 0;

  // The seat map has a price footer of its own, so it shows the cart only once a seat is in it.
  const hasSeatCart = (requestedTab ?? list.defaultActiveTabType) === 'SEAT_MAP' && isSeatInCart;
  // Lists show the cart unless they set this to false. `hasSeatCart` can still bring it in, judged
  // by the tab the sheet was opened on, not the one now active.
  const showCartInModal = list.showCartInModal ?? true;
  // `sheetParts.Cart` is optional. Without it the sheet renders with no cart.
  const Cart = showCartInModal || hasSeatCart ? sheetParts.Cart?.() : undefined;
  const look = tab?.look ?? 'standard';
  // The kept record must come after the spread, because `restProps` holds the current one, which
  // may be empty during a reload.
  const sheetProps = { ...restProps, guid, confirmationTrip };

  // `children` and `TripDetailsSheets` stand outside the loading switch, so they stay mounted
  // while the spinner replaces the tabs and the cart.
  return (
    <Modal
      isModalVisible={isModalVisible}
      closeModal={props.closeModal}
      onModalHide={props.onModalHide}
      onDismiss={props.onDismiss}
      title={list.title || texts.TripDetailsSheet}
      showTitle={Boolean(list.title)}
      showDragBar={look !== 'full'}
      headerStyle={look === 'offer' && styles.offerHeader}
      modalContentStyle={sheetStyle(look)}
      avoidKeyboard
      showBack={Boolean(tab?.canGoBack && hasStepBack)}
      onBack={onBack}
      showHelpIcon={Boolean(list.showHelpIcon && tour.hasIcon && hasSeatMap)}
      onHelpIconPress={tour.start}
      disableCoachMark={hasSeatCart}
      coachMarkShown={tour.coversHeader && !isAllLoading && !isTabLoading}
      onCloseCoachmarks={tour.end}
      testID={testID}
    >
      {isAllLoading ? (
        <Loader />
      ) : (
        <>
          {props.showTabList && list.tabList.length > 0 && (
            <View style={styles.pinbar}>
              <Tabbar
                tabs={list.tabList}
                activeTabId={activeId}
                onTabPress={(id) => onTabChange(String(id))}
                tabbarType={list.tabbarType}
                scrollable={isNarrow}
                style={isNarrow && styles.tabs}
                itemStyle={styles.tab}
                {...inSight}
                accessibilityLabel={list.title || texts.TripDetailsSheet}
              />
            </View>
          )}
          <View style={styles.body} testID={list.id}>
            <DetailsTabBody
              {...sheetProps}
              type={activeType}
              isLoading={isTabLoading}
              tripDetails={confirmationTrip}
              tid={tid}
              transactionId={tid}
              title={list.title}
              showCartInModal={showCartInModal}
              serviceTypeCode={sheet.modalPayload?.serviceTypeCode}
              tripDetailsModalPayload={sheet.modalPayload}
              keyboardVisible={keyboardVisible}
              onBack={onBack}
              setCanGoBackOnModal={setOnLaterPass}
              setCanCoachmarksBeShown={setHasSeatMap}
              showAdviceToTravelers={() => {
                logPress(EventNames.SHOW_ADVICE_TO_TRAVELERS_PRESS, guid);
                // The key must match the one `TripDetailsSheets` passes to `useSheetItem`, or the
                // press opens nothing there.
                setModalItem('ADVICE_TO_TRAVELER', 'OPEN');
              }}
              openTaxesAndFeesDisclaimer={() => {
                logPress(EventNames.OPEN_TAXES_AND_FEES_DISCLAIMER_MODAL_PRESS, guid);
                setModalItem('TAXES_FEES_DISCLAIMER', 'OPEN');
              }}
              onOpenEmailItineraryModal={(opens) => setModalItem('EMAIL_RECEIPT', opens ? 'OPEN' : 'CLOSED')}
            />
          </View>
          {Cart && (
            <Cart
              transactionId={tid}
              // The current record, not the kept one: nothing is sold until the reloaded booking shows what was already
              // bought.
              confirmationTrip={props.confirmationTrip}
              confirmationLoader={props.confirmationLoader}
              trip={props.trip}
              tripType={props.tripType}
              showCart={props.showCart}
              onDeletePress={props.onDeleteFromCart}
              translateY={props.cartTranslateY}
              showSnackbar={props.showSnackbar}
              insideModal
              style={[styles.cart, (look === 'offer' || isPassList) && styles.wideCart]}
            />
          )}
        </>
      )}
      {children}
      <TripDetailsSheets {...sheetProps} />
    </Modal>
  );
}

const SheetWithSnackbar = withSnackbarWrapper(memo(TripDetailsSheet));

/**
 * `memo` compares props shallowly, so a function with a new identity on each render would make the
 * whole sheet render again. That is why the props go through `useLatestFunctions` first.
 */
export const TripDetailsModal = (props: TripDetailsModalProps) => (
  <SheetWithSnackbar {...useLatestFunctions(props)} />
);
