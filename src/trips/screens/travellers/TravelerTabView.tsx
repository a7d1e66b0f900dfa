import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { useIsCrowded } from '../../../common/ui/useIsCrowded';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { Button } from '../../../kit/controls/Button';
import { lineDrawing } from '../../../kit/controls/controlDrawings';
import { Loader } from '../../../kit/pictures/LoadingScreen';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { getBooking } from '../../domain/booking/getBooking';
import { getCCVFromConfirmation, isUpcomingAndPaid } from '../../domain/booking/statusFlags';
import { getUniqueAirlinesFromConfirmation } from '../../domain/booking/tripFlights';
import { flownFlights } from '../../domain/offers/flownFlights';
import { hasAllSeatsPurchasedForTrip } from '../../domain/seats/boughtSeats';
import { AncillaryPurchaseSourceOnApp } from '../../domain/vocabulary/additionalServices';
import { getEmailItineraryLoaderSelector } from '../../services/emails/emailSelectors';
import { getTransactionIdFromTrip } from '../../services/openBooking/bookingFields';
import { getSeatMapSelector } from '../../services/seatMap/seatMapSelectors';
import { useTripsSelector } from '../../shell/store/hooks';
import { getUserSelector } from '../../shell/user/userSelectors';
import type { TabProps } from '../details/detailsRecords';
import { PersonCard } from '../details/people/PersonCard';
import { sheetParts } from '../details/sheetParts';
import { useSheetItem } from '../details/useSheetItem';
import { ModalScrollViewWrapper } from '../kit/ModalScrollViewWrapper';
import { sendItinerary } from '../kit/sendItinerary';
import { NameChangeModal } from './NameChangeModal';

const Mail = lineDrawing('M3 5H21V19H3ZM3 6L12 13L21 6', '#006EE3', 2);

export function TravelerTabViewV2(props: TabProps) {
  const { guid, trip, tripDetails, tripType, confirmationLoader, showSnackbar } = props;
  const colors = useKitColors();
  const styles = sheet(colors);
  const texts = globalThis.iLn.SelfServeResources;
  const isCrowded = useIsCrowded();
  const email = useTripsSelector(getUserSelector)?.Email;
  const seatMap = useTripsSelector(getSeatMapSelector);
  const isSending = useTripsSelector(getEmailItineraryLoaderSelector);
  const itinerary = useSheetItem('EMAIL_ITINERARY');
  const nameChange = useSheetItem('NAME_CHANGE');

  const { passengerInfo } = getBooking(tripDetails, guid);
  if (!passengerInfo) return confirmationLoader ? <Loader /> : null;

  const logPress = (event: string) => logEvent(event, { guid });
  const canEmail =
    isUpcomingAndPaid(tripType, trip, tripDetails, guid) && !getCCVFromConfirmation(tripDetails, guid);
  const EmailItinerary = sheetParts.EmailItinerary?.();
  const Passenger = sheetParts.Passenger?.();
  const shared = {
    guid,
    trip,
    tripDetails,
    // After the last flight has left, nothing can be requested from the airline.
    tripType: flownFlights(tripDetails).areAllFlown ? ('COMPLETED' as const) : tripType,
    confirmationLoader,
    showSnackbar,
    showDisclaimer: props.showDisclaimer,
    transactionID: getTransactionIdFromTrip(trip),
    uniqueAirlinesV2: getUniqueAirlinesFromConfirmation(tripDetails, guid).map(
      ({ airlineCode, airlineName }, index) => ({ label: airlineName, value: airlineCode, index }),
    ),
    allSeatsPurchased: hasAllSeatsPurchasedForTrip(tripDetails, seatMap, guid),
    onSelectSeat: () => {
      logPress(EventNames.SELECT_SEAT_PRESS);
      props.changeTabList?.('SEATS', 'SEATS', true, { source: AncillaryPurchaseSourceOnApp.TRAVELERS_TAB });
    },
    onChangeName: () => {
      logPress(EventNames.CHANGE_NAME_PRESS);
      nameChange.setOpen(true);
    },
  };

  return (
    <ModalScrollViewWrapper
      testID={props.testID}
      keyboardShouldPersistTaps="handled"
      showCart={props.showCart}
      showCartInModal={props.showCartInModal}
    >
      <View style={[styles.head, isCrowded && styles.stacked]}>
        <View style={styles.address}>
          <ResponsiveText style={[styles.text, styles.bold]}>
            {texts.TravelersTabPrimaryEmailIdLabel}
          </ResponsiveText>
          <ResponsiveText style={styles.text}>{email}</ResponsiveText>
        </View>
        {canEmail && EmailItinerary && (
          <Button
            type="OUTLINE"
            haptics
            onPress={() => {
              logPress(EventNames.TRAVELERS_TAB_EMAIL_ITINERARY_CTA_PRESS);
              itinerary.setOpen(true);
            }}
            containerStyle={styles.email}
            activeContainerStyle={styles.emailPressed}
            accessibilityLabel={texts.TravelersTabEmailItineraryButtonText}
            testID="email-itinerary-button"
          >
            <View style={styles.emailContent}>
              <ResponsiveText style={styles.emailText}>
                {texts.TravelersTabEmailItineraryButtonText}
              </ResponsiveText>
              <Mail height={normalizeHeight(13)} width={normalizeWidth(13)} color={colors.Button.Secondary} />
            </View>
          </Button>
        )}
      </View>
      {passengerInfo.passengerDetails?.map((passenger, index) =>
        Passenger ? (
          <Passenger key={passenger.paxOrder ?? index} passenger={passenger} index={index} {...shared} />
        ) : (
          <PersonCard
            key={passenger.paxOrder ?? index}
            person={passenger}
            legend={`${texts.TravelerNumber} ${index + 1}`}
          />
        ),
      )}
      <View style={styles.end} />
      <NameChangeModal
        trip={trip}
        isModalVisible={nameChange.isOpen}
        closeModal={() => {
          logPress(EventNames.NAME_CHANGE_MODAL_CLOSE_PRESS);
          nameChange.setOpen(false);
        }}
      />
      {EmailItinerary && (
        <EmailItinerary
          trip={trip}
          confirmationTrip={tripDetails}
          guid={guid}
          loader={isSending}
          isModalVisible={itinerary.isOpen}
          setModalVisible={itinerary.setOpen}
          closeModal={() => itinerary.setOpen(false)}
          onReloadConfirmation={props.onReloadConfirmation}
          showSnackbar={showSnackbar}
          onSendEmail={(bookingGuid, addresses, portalId, showFeedback) =>
            sendItinerary({
              guid: bookingGuid,
              addresses,
              portalId,
              event: EventNames.TRAVELERS_TAB_SEND_ITINERARY_PRESS,
              showFeedback: showFeedback ?? showSnackbar,
              onSent: () => itinerary.setOpen(false),
            })
          }
        />
      )}
    </ModalScrollViewWrapper>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: normalizeWidth(12),
      paddingHorizontal: normalizeWidth(16),
      paddingVertical: normalizeHeight(8),
    },
    stacked: { flexDirection: 'column', alignItems: 'stretch' },
    address: { flexShrink: 1 },
    text: { fontSize: 11, lineHeight: 13.32, color: colors.Text.Content },
    bold: { fontWeight: '700' },
    email: {
      height: 'auto',
      minHeight: 44,
      paddingHorizontal: normalizeWidth(8),
      borderWidth: 1,
      borderRadius: 4,
      borderColor: colors.Button.Secondary,
      backgroundColor: colors.Light,
    },
    emailPressed: { borderColor: colors.Button.SecondaryActive, backgroundColor: colors.PinBackground },
    emailContent: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    emailText: { fontSize: 11, fontWeight: '400', color: colors.Button.Secondary },
    end: { height: normalizeHeight(20) },
  }),
);
