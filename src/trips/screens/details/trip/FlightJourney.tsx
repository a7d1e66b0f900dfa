import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import {
  getIncludedNotIncludedBaggages,
  getModifiedBaggageListDetails,
} from '../../../domain/baggage/includedBags';
import type { MaybeTrip, Trip, TripFlight } from '../../../domain/records/confirmationTrip';
import type { TripTypeName } from '../detailsRecords';
import { AirlineDetailsV2 } from './AirlineDetails';
import { AirportChange } from './AirportChange';
import { BaggageAncillariesV2 } from './BaggageAncillaries';
import { AirlineBrandMessagesV2, getAllowedBrandMessages, shouldShowFareRules } from './brandMessages';
import type { OnViewBaggage } from './FlightDetails';
import { FlightTimingsV2 } from './FlightTimings';
import { DashedLine } from './flightIcons';
import { LayoverV2 } from './Layover';
import { hasLayover } from './layoverTime';
import { TechnicalStops } from './TechnicalStops';

type FlightJourneyV2Props = {
  flight: TripFlight;
  /** Previous flight in the same direction. */
  previousFlight?: TripFlight;
  isLastItem: boolean;
  bound?: Trip['bound'];
  tripDetails?: MaybeTrip;
  onViewBaggage?: OnViewBaggage;
  tripType?: TripTypeName;
};

/** One flight, with the connection before it and what its fare includes. */
export function FlightJourneyV2({ flight, previousFlight, isLastItem, ...props }: FlightJourneyV2Props) {
  const { tripDetails, tripType } = props;
  const bags = useMemo(() => {
    const { personalItems, carryOnBaggage, firstCheckedBaggage, secondCheckedBaggage, checkedBaggage } =
      getIncludedNotIncludedBaggages(tripDetails, flight.orderID);
    const items = [personalItems, carryOnBaggage, firstCheckedBaggage, secondCheckedBaggage, checkedBaggage];
    return getModifiedBaggageListDetails(items.filter((item) => item !== null));
  }, [tripDetails, flight.orderID]);
  const messages = useMemo(() => getAllowedBrandMessages(flight.dbBrandMessage), [flight.dbBrandMessage]);
  const showsMessages = shouldShowFareRules(messages, tripType);
  return (
    <View>
      {flight.isAirportChange ? (
        <View style={styles.before}>
          <AirportChange previousFlight={previousFlight} nextFlight={flight} />
        </View>
      ) : (
        hasLayover(flight.layoverTime) && (
          <View style={styles.before}>
            <LayoverV2 departureAirport={flight.sourceCity} layoverTime={flight.layoverTime} />
          </View>
        )
      )}
      <View style={styles.airline}>
        <AirlineDetailsV2 flight={flight} />
      </View>
      <FlightTimingsV2 flight={flight} bound={props.bound} />
      <BaggageAncillariesV2 baggageList={bags} tripType={tripType} onViewBaggage={props.onViewBaggage} />
      {showsMessages && (
        <>
          <DashedLine />
          <AirlineBrandMessagesV2 filteredBrandMessages={messages} isHorizontal style={styles.messages} />
        </>
      )}
      {Boolean(flight.stopAirportDetails?.length) && <TechnicalStops stops={flight.stopAirportDetails} />}
      {isLastItem && !showsMessages && bags.length === 0 && <View style={styles.end} />}
    </View>
  );
}

const styles = StyleSheet.create({
  before: { marginTop: normalizeHeight(12) },
  airline: { marginTop: normalizeHeight(16), marginBottom: normalizeHeight(8) },
  messages: { paddingHorizontal: normalizeWidth(12), paddingVertical: normalizeHeight(12) },
  end: { height: normalizeHeight(10) },
});
