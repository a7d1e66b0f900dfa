import { StyleSheet, Text, View } from 'react-native';
import { parameterizedString } from '../../../common/text/placeholders';
import { writeClock, writeDuration } from '../../../common/time/moments';
import { AirlineLogo } from '../../../common/ui/AirlineLogo';
import { themed, useColors } from '../../../common/ui/colors';
import type { Contract, ContractFlight } from '../../store/types';
import { type Moment, momentsOf, writeTime } from '../cards/cardMoments';
import { Info, InfoText } from '../cards/Info';
import { listingStyles } from '../cards/listingStyles';
import { FlightEquipment, isBus, isTrain } from './FlightEquipment';

type FlightDetailsProps = {
  contract: Contract;
  flight: ContractFlight;
  flightIndex: number;
  isNearByOrigin?: boolean;
  isNearByDestination?: boolean;
  /** True if this flight leaves from another airport than the previous one arrived at. */
  isAirportChange?: boolean;
  defaultOpaqueType?: number;
  isPayment?: boolean;
  isavailableInBothLegs?: boolean;
};

/** Time such as "07:05", followed by a smaller "pm". */
function Time({ moment }: { moment?: Moment }) {
  const styles = sheet(useColors());
  const [clock = '', half = ''] = writeTime(moment).split(/\s(?=[ap]m$)/);
  return (
    <Text style={styles.time}>
      {clock}
      <Text style={styles.small}>{half && ` ${half}`}</Text>
    </Text>
  );
}

type StopProps = {
  code: string;
  name?: string;
  moment?: Moment;
  showsDate: boolean;
  /** True if the airport is not the one that travellers expect. */
  isOtherAirport?: boolean;
  isBorderCity?: boolean;
};

function Stop({ code, name, moment, showsDate, isOtherAirport, isBorderCity }: StopProps) {
  const styles = sheet(useColors());
  return (
    <View>
      <Time moment={moment} />
      {showsDate && <Text style={styles.day}>{writeClock(moment, 'ddd MMM DD')}</Text>}
      <Text style={[styles.small, isOtherAirport ? listingStyles.connectingText : styles.place]}>
        <Text style={styles.bold}>{code}</Text>
        {name && ` ${name}`}
      </Text>
      {isBorderCity && (
        <Text style={[styles.small, listingStyles.connectingText]}>
          {globalThis.iLn.ListingResources.BorderCityDeals}
        </Text>
      )}
    </View>
  );
}

/** Cabin, fare brand and aircraft. */
function Cabin({ flight }: { flight: ContractFlight }) {
  const styles = sheet(useColors());
  const { Cabin: cabin, CurrentBrandName, Equipment, EquipmentDetail } = flight;
  const { BoatService, Aircraft } = globalThis.iLn.ListingResources;
  const label = EquipmentDetail?.includes('/Boat') ? BoatService : Aircraft;
  const hasMore = Boolean(Equipment && EquipmentDetail && EquipmentDetail !== Equipment);
  const equipment = (
    <Text style={[styles.small, styles.right, styles.link, hasMore && styles.underlined]}>
      {`${label} ${Equipment}`}
    </Text>
  );
  return (
    <View style={listingStyles.flightDetailsCabin}>
      <Text style={[styles.small, styles.right, styles.soft]}>
        {[cabin, CurrentBrandName].filter(Boolean).join(' - ')}
      </Text>
      {hasMore ? (
        <Info link={equipment}>
          <InfoText style={styles.small}>{EquipmentDetail}</InfoText>
        </Info>
      ) : (
        Boolean(Equipment) && equipment
      )}
    </View>
  );
}

function Carrier({ contract, flight, defaultOpaqueType = -1 }: FlightDetailsProps) {
  const styles = sheet(useColors());
  const { OpaqueType, IsTrainService } = contract;
  const { AirlineCode, AirlineName, FlightNumber, Equipment } = flight;
  return (
    <View style={styles.carrier}>
      <Text style={[styles.small, styles.right, styles.soft]}>
        {OpaqueType > defaultOpaqueType ? globalThis.iLn.ListingResources.SuperSaverFares : AirlineName}
      </Text>
      {!IsTrainService && Boolean(FlightNumber) && (
        <Text style={[styles.small, styles.right, styles.soft]}>
          {parameterizedString(globalThis.iLn.ListingResources.FlightNo, FlightNumber)}
        </Text>
      )}
      <AirlineLogo
        code={OpaqueType === defaultOpaqueType ? AirlineCode : 'gen'}
        style={[listingStyles.contractFlightDetailAirline, styles.logo]}
        testID="flight-logo"
      />
      {!isBus(Equipment) && !isTrain(Equipment) && <Cabin flight={flight} />}
    </View>
  );
}

const TimeLine = () => (
  <View style={sheet(useColors()).timeLine} aria-hidden>
    <View style={listingStyles.circle} />
    <View style={listingStyles.circleLine} />
    <View style={listingStyles.circle}>
      <View style={listingStyles.circleSmall} />
    </View>
  </View>
);

export function FlightDetails(props: FlightDetailsProps) {
  const { contract, flight, flightIndex, isNearByOrigin, isNearByDestination, isAirportChange } = props;
  const styles = sheet(useColors());
  const { departure, arrival } = momentsOf(flight);
  const { OperatedBy, OperatedByText, FlightDuration } = flight;
  const showsOperator = (props.isPayment || !props.isavailableInBothLegs) && Boolean(OperatedByText);
  return (
    <View style={styles.flight} testID="flight-row">
      <View style={styles.halves}>
        <TimeLine />
        <View style={styles.stops}>
          <Stop
            code={flight.DepartureAirport}
            name={flight.DepartureAirportName}
            moment={departure}
            showsDate={flightIndex > 0}
            isOtherAirport={isNearByOrigin || isAirportChange}
            isBorderCity={contract.IsBorderCity && isNearByOrigin}
          />
          {Boolean(FlightDuration) && (
            <Text style={[styles.small, styles.soft]}>
              {contract.IsTrainService
                ? writeDuration(FlightDuration)
                : parameterizedString(
                    globalThis.iLn.ListingResources.FlightTime,
                    writeDuration(FlightDuration),
                  )}
            </Text>
          )}
          <Stop
            code={flight.ArrivalAirport}
            name={flight.ArrivalAirportName}
            moment={arrival}
            showsDate
            isOtherAirport={isNearByDestination}
            isBorderCity={contract.IsBorderCity && isNearByDestination}
          />
        </View>
        <Carrier {...props} />
      </View>
      <FlightEquipment equipment={flight.Equipment} isAirportChange={flight.IsAirportChange} />
      {showsOperator && (
        <Text style={styles.operated}>
          {`${globalThis.iLn.ListingResources.Operated} `}
          <Text style={styles.capitalized}>{OperatedBy}</Text>
        </Text>
      )}
    </View>
  );
}

export default FlightDetails;

const sheet = themed((colors) =>
  StyleSheet.create({
    flight: { marginTop: 12 },
    halves: { flexDirection: 'row' },
    timeLine: { alignItems: 'center', paddingTop: 4, paddingBottom: 40, marginRight: 8 },
    stops: { flex: 1, gap: 10 },
    carrier: { width: '42%', alignItems: 'flex-end' },
    time: { fontSize: 16, color: colors.text },
    place: { color: colors.text },
    soft: { color: colors.textSoft },
    link: { color: colors.link },
    small: { fontSize: 12, lineHeight: 17 },
    day: { fontSize: 12, fontStyle: 'italic', color: colors.textSoft },
    bold: { fontWeight: 'bold' },
    right: { textAlign: 'right' },
    underlined: { textDecorationLine: 'underline' },
    logo: { marginTop: 4 },
    operated: { fontSize: 14, marginTop: 4, color: colors.textNote },
    capitalized: { textTransform: 'capitalize' },
  }),
);
