import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { getBooking } from '../../../domain/booking/getBooking';
import { getTrips } from '../../../domain/booking/tripFlights';
import { FlowType } from '../../../domain/vocabulary/bookingKinds';
import { Disclaimer } from '../../kit/Disclaimer';
import { ModalScrollViewWrapper } from '../../kit/ModalScrollViewWrapper';
import { AdviceLink } from '../AdviceLink';
import type { TabProps } from '../detailsRecords';
import { Reminder } from './Reminder';
import { TripInfoV2 } from './TripBounds';

/** True for separate tickets that were sold together. The services send the type as a number or as a name. */
const isBrevassa = (kind: unknown) => String(kind) === String(FlowType.BREVASSA) || kind === 'BREVASSA';

export function TripTabView({ guid, tripDetails, trip, changeTabList, showDisclaimer, ...props }: TabProps) {
  const texts = globalThis.iLn.SelfServeResources;
  const { transaction, isSRIBrevassa } = getBooking(tripDetails, guid);
  const trips = getTrips(tripDetails);
  const note = (disclaimer: string) =>
    showDisclaimer && (
      <View style={styles.note}>
        <Disclaimer disclaimer={disclaimer} guid={guid} confirmationTrip={tripDetails} />
      </View>
    );
  return (
    <ModalScrollViewWrapper
      testID={props.testID}
      showCart={props.showCart}
      showCartInModal={props.showCartInModal}
    >
      {note(texts.TripDetailsNote)}
      {isBrevassa(transaction?.flowType) && (
        <Reminder guid={guid} confirmationTrip={tripDetails} trips={trips} isSRIBrevassa={isSRIBrevassa} />
      )}
      {tripDetails && (
        <TripInfoV2
          trips={trips}
          tripDetails={tripDetails}
          frontBookingTrip={trip}
          onViewBaggage={(options) => changeTabList?.('BAGS', 'BAGS', true, options)}
        />
      )}
      {note(texts.AirlineAndBaggageDisclaimer)}
      {showDisclaimer && <AdviceLink onPress={props.showAdviceToTravelers} />}
      <View style={styles.end} />
    </ModalScrollViewWrapper>
  );
}

const styles = StyleSheet.create({
  note: {
    paddingVertical: normalizeHeight(10),
    paddingHorizontal: normalizeWidth(15),
  },
  end: { height: normalizeHeight(60) },
});
