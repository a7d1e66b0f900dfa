import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, Text, View } from 'react-native';
import { inPhrase } from '../../../common/text/language';
import { writeClock, writeDuration } from '../../../common/time/moments';
import { themed, useColors } from '../../../common/ui/colors';
import type { BaggageAllowanceRecord, Contract, ContractTrip, ExperimentVariations } from '../../store/types';
import { Drawing } from '../../ui/fareDrawings';
import { useSkin } from '../../ui/skins/airSkin';
import { momentsOf } from '../cards/cardMoments';
import { isUpgradable } from '../cards/contractRules';
import { listingStyles } from '../cards/listingStyles';
import { ONLY_DAYS } from '../cards/opaqueFares';
import { BaggageAllowance } from './BaggageAllowance';
import { BasicEconomy } from './BasicEconomy';
import { Brevassa } from './Brevassa';
import type { NoticeCode } from './FareNotice';
import { DetailNotice } from './FlightEquipment';
import { TripList } from './TripList';
import { ValueDeals } from './ValueDeals';

type TripDetailsProps = {
  contract: Contract;
  /** True if the card shows the direction that is already chosen. */
  isSelectedTrip?: boolean;
  isFareUpgraded?: boolean;
  /** 0 for the lowest brand. Not set on cards in the results. */
  brandOrder?: number;
  defaultOpaqueType?: number;
  isPayment?: boolean;
  isavailableInBothLegs?: boolean;
  baggageAllowanceData?: BaggageAllowanceRecord[] | null;
  /** "true" if the included bags are shown. */
  baggageAllowanceABTest?: string;
  OmbrixTestList?: ExperimentVariations | null;
};

/** Formats duration and stops, such as "7h 30m (1 Stop)". A fare that hides its times only shows the stops. */
function durationWithStops(contract: Contract, { stops, travelTime }: ContractTrip): string {
  const { NonStop, Stop, Stops } = globalThis.iLn.ListingResources;
  if (!stops) return NonStop;
  const count = `${stops} ${inPhrase(stops === 1 ? Stop : Stops)}`;
  return contract.OpaqueType === ONLY_DAYS ? count : `${writeDuration(travelTime)} (${count})`;
}

function TripHeader({ contract, trip, index }: { contract: Contract; trip: ContractTrip; index: number }) {
  const styles = sheet(useColors());
  const { stopIcn } = useSkin();
  const texts = globalThis.iLn.ListingResources;
  const { departure } = momentsOf(trip.ListOfFlight[0]!);
  return (
    <View style={styles.header}>
      <Text style={styles.text}>
        {(trip.IsLmf ?? 0) > 0 && <Text style={styles.soft}>{`${texts.LastMinuteFlight} `}</Text>}
        <Text style={styles.bold}>{index === 1 ? texts.Return : texts.Depart}</Text>{' '}
        <Text style={trip.IsAlternateDate ? listingStyles.alternateHeaderText : styles.soft}>
          {writeClock(departure, 'ddd MMM DD')}
        </Text>
      </Text>
      <View style={styles.stops}>
        <Drawing name="clock" size={14} color={stopIcn.color as string} style={listingStyles.timeStopIcon} />
        <Text style={styles.text}>{durationWithStops(contract, trip)}</Text>
      </View>
    </View>
  );
}

function hasMixedCabins({ trips, IsAlternateCabin }: Contract): boolean {
  const cabins = new Set(trips.flatMap((trip) => trip.ListOfFlight.map(({ Cabin }) => Cabin)));
  return Boolean(IsAlternateCabin) || cabins.size > 1;
}

function FareNotices({ contract, isSelectedTrip, isFareUpgraded, brandOrder }: TripDetailsProps) {
  const [open, setOpen] = useState<Partial<Record<NoticeCode, boolean>>>({});
  const togglePopup = (event: GestureResponderEvent, code: NoticeCode) => {
    event.stopPropagation();
    setOpen((flags) => ({ ...flags, [code]: !flags[code] }));
  };
  const Combined = contract.IsSRI ? ValueDeals : Brevassa;
  return (
    <>
      {contract.IsBrevassa && !isSelectedTrip && (
        <Combined showDescription={contract.IsSRI ? open.VD : open.FF} openDescription={togglePopup} />
      )}
      {isUpgradable(contract) && !isFareUpgraded && brandOrder === 0 && (
        <BasicEconomy showDescription={open.BE} openDescription={togglePopup} />
      )}
    </>
  );
}

/** All flights of a fare. */
export function TripDetails(props: TripDetailsProps) {
  const { contract, isPayment, baggageAllowanceData } = props;
  const styles = sheet(useColors());
  const hasBaggage = isPayment && props.baggageAllowanceABTest === 'true' && baggageAllowanceData;
  return (
    <View testID="tripDetailsComponent">
      <FareNotices {...props} />
      {contract.trips.map((trip, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the directions of a fare keep their order
        <View key={`trip${index + 1}`} style={[listingStyles.tripDetails, styles.trip]}>
          {index === 0 && hasMixedCabins(contract) && (
            <DetailNotice text={globalThis.iLn.ListingResources.MixedCabinText} />
          )}
          <TripHeader contract={contract} trip={trip} index={index} />
          <TripList
            trip={trip}
            contract={contract}
            defaultOpaqueType={props.defaultOpaqueType}
            isPayment={isPayment}
            isavailableInBothLegs={props.isavailableInBothLegs}
          />
          {hasBaggage && (
            <BaggageAllowance
              baggageAllowanceData={baggageAllowanceData}
              tripIndex={index}
              showBaggageQuantityABTest={props.OmbrixTestList?.showBaggageQuantity}
            />
          )}
        </View>
      ))}
    </View>
  );
}

export default TripDetails;

const sheet = themed((colors) =>
  StyleSheet.create({
    trip: { backgroundColor: colors.card },
    header: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, marginTop: 4 },
    text: { fontSize: 14, color: colors.text },
    soft: { color: colors.textSoft },
    bold: { fontWeight: 'bold' },
    stops: { flexDirection: 'row', alignItems: 'center' },
  }),
);
