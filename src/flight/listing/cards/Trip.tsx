import { StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../../common/ui/colors';
import { Mark } from '../../../common/ui/Mark';
import { PressArea } from '../../../common/ui/PressArea';
import { useIsCrowded } from '../../../common/ui/useIsCrowded';
import { AirlineInfo } from './AirlineInfo';
import { writeDay } from './cardMoments';
import { tripFacts } from './flightFacts';
import { listingStyles } from './listingStyles';
import { OpaqueTrip } from './OpaqueTrip';
import { isOpaque, ONLY_DAYS } from './opaqueFares';
import { PlainTrip } from './PlainTrip';
import { ROUND_TRIP, type TripProps } from './tripProps';

const HIT_SLOP = { top: 40, bottom: 40, left: 50, right: 50 };

function EachWayBox({ isTicked, onPress }: { isTicked?: boolean; onPress: () => void }) {
  const colors = useColors();
  const styles = sheet(colors);
  return (
    <PressArea
      role="checkbox"
      aria-checked={Boolean(isTicked)}
      accessibilityLabel={globalThis.iLn.ListingResources.SelectWay}
      hitSlop={HIT_SLOP}
      style={styles.box}
      onPress={onPress}
      testID="contract-checkbox"
    >
      {isTicked ? (
        <View style={listingStyles.contractCheckBox}>
          <Mark name="tick" size={16} weight={3} color={colors.link} />
        </View>
      ) : (
        <View style={[listingStyles.contractUnCheckBox, styles.unticked]} />
      )}
    </PressArea>
  );
}

/** Direction and day of the trip. */
function BookPageHeader({ trip, index, tripType, isPayment }: TripProps) {
  const styles = sheet(useColors());
  const { Depart, Return } = globalThis.iLn.PaymentResources;
  const directionLabel = tripType === ROUND_TRIP && index === 1 ? Return : Depart;
  return (
    <Text style={styles.header}>
      <Text style={isPayment && styles.bold}>{`${directionLabel} ${isPayment ? ' - ' : ''}`}</Text>
      <Text style={isPayment && styles.large}>{writeDay(tripFacts(trip).departure)}</Text>
    </Text>
  );
}

function OperatedBy({ operators }: { operators: string[] }) {
  const styles = sheet(useColors());
  return operators.map((name, index) => (
    <Text key={name} style={styles.operated}>
      {`${globalThis.iLn.ListingResources.Operated} `}
      <Text style={styles.capitalized}>{name}</Text>
      {index < operators.length - 1 && ','}
    </Text>
  ));
}

/** One direction of a fare. */
export function Trip(props: TripProps) {
  const { trip, index, tripType, isPayment, isRecommended, hidePrice } = props;
  const { operators, hasOtherAirlines } = tripFacts(trip);
  const isHidden = isOpaque({ OpaqueType: props.contractOpaqueType }, props.defaultOpaqueType);
  const isChosenByWay = tripType === ROUND_TRIP && !isPayment && !isRecommended && !props.isUpsellSoldOut;
  // Travellers must see the day before they pay. The row of a hidden fare may already show it.
  const namesDay = isHidden ? isPayment && props.contractOpaqueType !== ONLY_DAYS : isPayment || hidePrice;
  const isCrowded = useIsCrowded();
  const styles = sheet(useColors());
  const onEachWaySelection = () => props.onCheckBoxTap?.(index);
  return (
    <View style={[listingStyles.contractTrip, isChosenByWay && styles.indented]} testID="tripComponent">
      {isChosenByWay && <EachWayBox isTicked={props.selectedTripOnEachway} onPress={onEachWaySelection} />}
      {namesDay && <BookPageHeader {...props} />}
      <View style={[styles.top, isCrowded && styles.wrapping]}>
        <AirlineInfo
          isOpaque={isHidden}
          airlineCode={props.airlineCode}
          airlineMapping={props.airlineMapping}
          IsMultiAirline={!isHidden && hasOtherAirlines}
        />
        {props.price}
      </View>
      {isHidden ? <OpaqueTrip {...props} /> : <PlainTrip {...props} />}
      {(isPayment || !props.isavailableInBothLegs) && <OperatedBy operators={operators} />}
    </View>
  );
}

export default Trip;

const sheet = themed((colors) =>
  StyleSheet.create({
    indented: { paddingLeft: 30 },
    top: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
    // A price that does not fit beside the airline's name moves below it.
    wrapping: { flexWrap: 'wrap', justifyContent: 'flex-end' },
    // Touch target around the small box beside the times.
    box: {
      position: 'absolute',
      zIndex: 1,
      left: -14,
      top: 24,
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
    },
    unticked: { borderColor: colors.link, backgroundColor: colors.card },
    header: { fontSize: 14, marginBottom: 4, color: colors.text },
    large: { fontSize: 18 },
    bold: { fontWeight: 'bold' },
    operated: { fontSize: 14, marginTop: 4, textAlign: 'left', color: colors.textNote },
    capitalized: { textTransform: 'capitalize' },
  }),
);
