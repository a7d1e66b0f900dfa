/*
 * Runs the whole check-in inside one tab, from the offer through the passport forms and the
 * payment to the list and details of the boarding passes. The check-in state and the passport
 * forms determine the list of pages on each render, and useCheckInPages keeps the position in that
 * list. Pages report back through callbacks that log, check the forms, choose a flight or start
 * the purchase. Payment state from the store can replace the offer, so that a check-in being paid
 * for is not offered again.
 */
import omit from 'lodash/omit';
import { useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { isProductionBuild } from '../../../common/safeLog';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { getBoardingPassPrice } from '../../domain/boardingPass/availability';
import { getBoardingPassState } from '../../domain/boardingPass/boardingPassState';
import {
  getPassengersFromBoardingPass,
  getTransactionIdFromBoardingPass,
  type PassWithFlight,
} from '../../domain/boardingPass/passes';
import { getTransactionGuidFromTrip } from '../../domain/booking/transactionGuid';
import { debugOptions } from '../../domain/state/debugOptions';
import { getFromNotificationSelector } from '../../domain/state/tripsSelectors';
import {
  getBoardingPassAvailabilitySelector,
  getBoardingPassLoaderSelector,
  getBoardingPassSelector,
  getIsBuyingCheckInSelector,
  getIsCheckInSuccessSelector,
} from '../../services/boardingPass/boardingPassSelectors';
import { getTransactionIdFromTrip } from '../../services/openBooking/bookingFields';
import { getPaymentDoubtsSelector, isBeingPaid, isInDoubt } from '../../services/purchase/paymentDoubts';
import { Id } from '../../shell/elementIds';
import { Tabbar } from '../../shell/header/Tabbar';
import { useTripsSelector } from '../../shell/store/hooks';
import type { TabProps } from '../details/detailsRecords';
import { PaymentDoubt, usePaymentDoubt } from '../payment/PaymentDoubt';
import { BoardingPassFront } from './BoardingPassFront';
import { CheckInPayment } from './CheckInPayment';
import { CheckInUnderWay } from './CheckInUnderWay';
import { BoardingPassDetails } from './pass/BoardingPassDetails';
import { BoardingPassListing } from './pass/BoardingPassListing';
import { createPassLog } from './passLog';
import { getPassPages, isCheckInBought, passportPageId } from './passPages';
import { PassportForm } from './passport/PassportForm';
import { usePassportForms } from './passport/usePassportForms';
import { CHECK_IN_GOODS, purchaseBoardingPass } from './purchaseBoardingPass';
import { useCheckInPages } from './useCheckInPages';
import { usePasses } from './usePasses';

/**
 * Returns the state of the booking's check-in. Check-in that was paid for counts as bought, even if the partner's
 * response does not say so yet.
 */
function usePassState() {
  const availability = useTripsSelector(getBoardingPassAvailabilitySelector);
  const boardingPass = useTripsSelector(getBoardingPassSelector);
  const isPaid = useTripsSelector(getIsCheckInSuccessSelector);
  const state = getBoardingPassState(availability, boardingPass);
  // The paid flag only lifts a state that does not count as bought yet: a paid check-in that is
  // still 'APPLICABLE' becomes 'PURCHASED'. A state that isCheckInBought accepts is kept as it is,
  // so it is not overwritten with 'PURCHASED'.
  return {
    availability,
    boardingPass,
    state: isPaid && !isCheckInBought(state) ? 'PURCHASED' : state,
  } as const;
}

/**
 * Normally takes the id from the trip. With the debug option forced to 'PURCHASED' or 'AVAILABLE'
 * it comes from the boarding pass answer, so that it belongs to the passes on display. Other
 * values of the option change nothing here.
 */
function useTransactionId(trip: TabProps['trip']) {
  const boardingPass = useTripsSelector(getBoardingPassSelector);
  const forced = debugOptions().boardingPassTestState;
  return forced === 'PURCHASED' || forced === 'AVAILABLE'
    ? getTransactionIdFromBoardingPass(boardingPass)
    : getTransactionIdFromTrip(trip);
}

/** Pages of the check-in: the offer, the passports, the payment, and finally the boarding passes. */
export function BoardingPassPages({ isNewer, ...props }: TabProps & { isNewer: boolean }) {
  const styles = boardingPassPagesStyles(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const { trip, tripDetails, showSnackbar, setCanGoBackOnModal } = props;
  const guid = getTransactionGuidFromTrip(trip);
  const transactionId = useTransactionId(trip);
  const fromNotification = useTripsSelector(getFromNotificationSelector);
  const isLoading = useTripsSelector(getBoardingPassLoaderSelector);
  const { availability, boardingPass, state } = usePassState();
  // Memoized so that the hooks and pages receiving it get the same function until the layout or
  // the notification flag changes.
  const log = useMemo(() => createPassLog(isNewer, fromNotification), [isNewer, fromNotification]);

  const passports = usePassportForms({ availability, trip: tripDetails, guid, isNewer });
  // Derived again on each render, so pages can appear or vanish as the state changes, for instance
  // when the payment succeeds. Positions are therefore better addressed by page id than by a
  // remembered index.
  const pages = getPassPages(state, passports.forms, isNewer);
  const passportPages = pages.filter(({ type }) => type === 'PASSPORT_FORM');
  const passportFormShown = passportPages.length > 0;
  // Both checks concern this booking's check-in only, through the guid and CHECK_IN_GOODS. Either
  // one makes useCheckInPages treat the check-in as paid for, while isUnderWay alone also hides
  // the offer further down.
  const isUnderWay = isBeingPaid(useTripsSelector(getPaymentDoubtsSelector), guid, CHECK_IN_GOODS);
  const isInDoubtNow = useTripsSelector((state) => isInDoubt(state, guid, CHECK_IN_GOODS));
  const { page, pageId, current, tell, setPageWithId, nextPage } = useCheckInPages({
    pages,
    guid,
    passportFormShown,
    isPaidFor: isUnderWay || isInDoubtNow,
    log,
  });
  const { list, activeLeg, showLeg, showPassenger } = usePasses(boardingPass, tripDetails, isNewer);

  const canGoBack = page > 0;
  // Tells the surrounding modal whether there is an earlier page to return to. Only the boolean is
  // a dependency, so going from page 1 to page 2 does not call it again, but returning to page 0
  // does.
  useEffect(() => setCanGoBackOnModal(canGoBack), [canGoBack, setCanGoBackOnModal]);

  // Continues from the offer or from a passport form. Forms before the last simply lead to the
  // next page. The last one leads on only if no form is blocked and all fields pass; otherwise the
  // traveller is taken to the first form that needs attention.
  const onButtonPress = (paxOrder: number, isLastForm = false) => {
    tell('BOARDING_PASS_CONTINUE_BUTTON_PRESS', { paxOrder, page });
    if (!passports.isBlocked(paxOrder)) passports.markVerificationStatus(true, paxOrder);
    if (!isLastForm) return nextPage();
    // Looks at blocked forms before validating, because the tabs let the traveller reach the last
    // form without finishing the earlier ones. Each page in passportPages is a passport form,
    // hence the assertion on paxOrder.
    const unfinished = passportPages.find((form) => passports.isBlocked(form.paxOrder!));
    if (unfinished) return setPageWithId(unfinished.id);
    if (passports.getAllFieldsValidation()) return nextPage();
    // Has to follow the validation, and asks current() for the forms because passports.forms still
    // holds the value of this render.
    const refused = passports.current().find(({ fields }) => fields.some(({ error }) => error));
    // Moves only if the error is on another form. When the last form is that of passenger 3, an
    // error on passenger 1 opens that form, while an error on passenger 3 leaves the page where it
    // is.
    if (refused && refused.paxOrder !== paxOrder) setPageWithId(passportPageId(refused.paxOrder));
  };
  const onLegPress = (leg: PassWithFlight) => {
    // Must not be logged: a pass id opens the file, and a name with the airline's booking reference opens the booking
    // at the airline. Only development and test builds log names.
    const loggedLeg = omit(
      leg,
      'passengerLegId',
      isProductionBuild() ? ['name', 'middleName', 'lastName'] : [],
    );
    // omit returns a copy, so showLeg below still receives the complete leg with its pass id and
    // names.
    log('BOARDING_PASS_LEG_PRESS', { leg: loggedLeg, guid }, [{ leg: loggedLeg, guid }, { leg: loggedLeg }]);
    // The leg is chosen before the step forward, since the details page draws activeLeg.
    showLeg(leg);
    nextPage();
  };
  const onChangePassenger = (
    passengerId?: string,
    originAirportCode?: string,
    destinationAirportCode?: string,
  ) => {
    // Missing arguments are logged as undefined and passed on as they are. The page does not
    // change, so the traveller stays on the details while another pass is shown.
    const values = { passengerId, originAirportCode, destinationAirportCode };
    log('BOARDING_PASS_PASSENGER_CHANGE_TRIGGER', { ...values, guid }, [{ ...values, guid }, values]);
    showPassenger(passengerId, originAirportCode, destinationAirportCode);
  };
  // The payment page and the purchase use this one value, so the amount shown and the amount
  // passed on come from the same availability answer.
  const price = getBoardingPassPrice(availability);
  // Serves both the first payment and a repeated check of it. The pay button calls it without an
  // argument, and onCheckAgain passes true for isSent.
  const buy = (isSent?: boolean) =>
    purchaseBoardingPass({
      trip: tripDetails,
      guid,
      transactionId,
      price,
      source: props.tripDetailsModalPayload?.source,
      isNewer,
      fromNotification,
      passportFormShown,
      forms: passports.current,
      // A function, like forms above, so that the purchase reads the ref at the moment it needs
      // the list and not when buy is called.
      requiredList: () => passports.validated.current,
      showSnackbar,
      isSent,
    });
  // The same guid and goods go to the hook, the doubt notice and the payment page, so that all
  // three speak of the same payment.
  const paidOnce = { guid, goods: CHECK_IN_GOODS, onCheckAgain: () => buy(true) };
  const doubt = usePaymentDoubt(paidOnce);
  const isBuying = useTripsSelector(getIsBuyingCheckInSelector);

  // Forms that were shown once stay mounted but hidden, so that their pickers keep their state.
  const opened = useRef(new Set<string>()).current;
  // Done during the render, because the filter below reads the set in the same pass; in an effect,
  // a newly opened form would be missing until the next render. Adding an id twice has no effect.
  if (current?.type === 'PASSPORT_FORM') opened.add(current.id);

  // Common props of the list and the details, so that both show the same booking and report
  // through the same log.
  const pass = {
    leg: activeLeg,
    page,
    guid,
    transactionId,
    passengers: getPassengersFromBoardingPass(boardingPass),
    tripDetails,
    isNewer,
    fromNotification,
    log,
    onChangePassenger,
    showSnackbar,
  };
  // On the offer page exactly one of three things is drawn: a doubtful payment comes first, then a
  // check-in under way, and the offer only if neither applies.
  return (
    <View testID="boarding-pass-pages-root">
      {Boolean(current?.title) && (
        <View style={styles.header}>
          <ResponsiveText style={[styles.title, isNewer && styles.newerTitle]} accessibilityRole="header">
            {current?.title}
          </ResponsiveText>
        </View>
      )}
      {current?.type === 'PASSPORT_FORM' && (
        <Tabbar
          tabs={passportPages.map(({ paxOrder }, index) => ({
            id: String(paxOrder),
            title: `${texts.PassportTraveler} ${index + 1}`,
          }))}
          activeTabId={String(current.paxOrder)}
          onTabPress={(paxOrder) => setPageWithId(passportPageId(paxOrder))}
          onCheckVerification={(paxOrder) => passports.checkVerificationStatus(Number(paxOrder))}
          scrollable
          style={styles.passengerList}
          accessibilityLabel={texts.SelectPassengerLabel}
          testID="boarding-pass-tabbar"
        />
      )}
      {current?.type === 'FRONT' && doubt && (
        <PaymentDoubt {...paidOnce} doubt={doubt} isChecking={isBuying} />
      )}
      {current?.type === 'FRONT' && !doubt && isUnderWay && <CheckInUnderWay />}
      {current?.type === 'FRONT' && !doubt && !isUnderWay && (
        <BoardingPassFront
          {...props}
          guid={guid}
          boardingPassAvailability={availability}
          boardingPassLoader={isLoading}
          boardingPassState={state}
          isNewer={isNewer}
          fromNotification={fromNotification}
          log={log}
          onButtonPress={onButtonPress}
        />
      )}
      {passportPages
        .filter(({ id }) => opened.has(id))
        .map(({ id, paxOrder = 0 }) => {
          // Compared with all passport pages, not only the opened ones. With three travellers and
          // only the first form opened, that form is not the last and keeps the Continue text.
          // Only the last form shows the common error message and triggers the validation of all
          // forms.
          const isLast = id === passportPages.at(-1)?.id;
          return (
            <View key={id} style={id !== current?.id && styles.behind}>
              <PassportForm
                paxOrder={paxOrder}
                guid={guid}
                availability={availability}
                fields={passports.forms.find((form) => form.paxOrder === paxOrder)?.fields ?? []}
                disabled={passports.isBlocked(paxOrder, isNewer && isLast)}
                buttonText={isLast ? texts.Proceed : texts.Continue}
                errorMessage={isLast ? passports.errorMessage : undefined}
                isNewer={isNewer}
                log={log}
                onChangeField={passports.onChangeField}
                onButtonPress={() => onButtonPress(paxOrder, isLast)}
              />
            </View>
          );
        })}
      {current?.type === 'PURCHASE' && (
        <CheckInPayment
          trip={trip}
          confirmationTrip={tripDetails}
          guid={guid}
          price={price}
          onPayNow={() => buy()}
          paidOnce={paidOnce}
        />
      )}
      {current?.type === 'LISTING' && (
        <BoardingPassListing {...pass} list={list} boardingPass={boardingPass} onLegPress={onLegPress} />
      )}
      {current?.type === 'DETAILS' && <BoardingPassDetails {...pass} />}
      <View style={pageId === Id.BOARDING_PASS_FRONT_PAGE ? styles.endOfOffer : styles.end} />
    </View>
  );
}

/**
 * The behind style hides a form without unmounting it, and a hidden form takes up no room in the
 * layout.
 */
const boardingPassPagesStyles = kitThemed(({ Text }) =>
  StyleSheet.create({
    header: { alignItems: 'center', paddingBottom: normalizeHeight(10) },
    title: { fontSize: 16, fontWeight: 'bold', textAlign: 'center', color: Text.Primary },
    newerTitle: { color: Text.Highlight },
    passengerList: { gap: normalizeWidth(8), paddingVertical: normalizeHeight(10) },
    behind: { display: 'none' },
    endOfOffer: { height: normalizeHeight(30) },
    end: { height: normalizeHeight(60) },
  }),
);
