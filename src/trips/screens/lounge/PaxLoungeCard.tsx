/*
 * Shows one passenger's lounge state on one flight. A passenger who has bought a lounge gets its
 * name with a tick and no controls. Otherwise the card turns the passenger's entry and the flight
 * into options, finds the current choice in the booking-wide selection by id, and leaves the
 * choosing to LoungeSelection. If there are no options, or purchases are disabled, a notice takes
 * their place.
 */
import { StyleSheet, View } from 'react-native';
import { withColon } from '../../../common/text/withColon';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import type { PassengerSummary } from '../../domain/records/baggageAnswer';
import type { TripFlight } from '../../domain/records/confirmationTrip';
import { getPaxTypeStr } from '../../domain/vocabulary/passengerTypes';
import type { SelectedLounge } from '../../services/lounge/loungeActions';
import { isLoungeBought, type PaxLounges } from '../../services/lounge/loungeDetails';
import { TickMark } from '../kit/Radio';
import { LoungeSelection, type OnLoungeSelection } from './LoungeSelection';
import { loungeOptions, paxLoungeIdOf } from './loungeChoice';

type PaxLoungeCardProps = {
  entry: PaxLounges;
  flight: TripFlight;
  /**
   * May be missing if the booking has no passenger with this number; the title then has only the
   * number.
   */
  passenger?: PassengerSummary;
  /**
   * The selections of all passengers on all flights.
   */
  selectedLoungeAccess: readonly SelectedLounge[];
  /** No card of the booking can pay for a lounge. */
  purchaseDisabled: boolean;
  isSameSelectedForAllUnPurchasedLounge: boolean;
  onLoungeSelection: OnLoungeSelection;
};

/** Shows the lounge that is already bought, or those to choose from. */
export function PaxLoungeCard({ entry, flight, passenger = {}, ...props }: PaxLoungeCardProps) {
  const colors = useKitColors();
  const styles = sheet(colors);
  const { LoungeTraveler, LoungePurchased, NoLoungeAvailable } = globalThis.iLn.SelfServeResources;
  // The default is only for display and the test id; the lookup of the selection below uses the
  // original `entry.paxId`.
  const { paxId = 0, loungeInfo } = entry;
  // Missing parts are dropped before joining, so a passenger with only a last name gets no leading
  // space.
  const name = [passenger.FirstName, passenger.LastName].filter(Boolean).join(' ');
  // Passenger ids count from 0 but travellers from 1: a `paxId` of 1 is shown as traveller 2.
  const title = `${withColon(`${LoungeTraveler} ${paxId + 1}`)} ${name}`;
  // Comes before the options are worked out, so `purchaseDisabled` never hides a lounge that is
  // already bought. The whole block is one element for screen readers, which works because it has
  // nothing to press.
  if (isLoungeBought(entry))
    return (
      <View accessible testID={`lounge-passenger-${paxId}`}>
        <View style={styles.boughtHead}>
          <ResponsiveText style={[styles.name, styles.boughtName]}>{title}</ResponsiveText>
        </View>
        <View style={styles.bought}>
          <ResponsiveText style={styles.lounge}>{loungeInfo.purchasedLounge}</ResponsiveText>
          <View style={styles.state}>
            <TickMark size={12} color={colors.Success} />
            <ResponsiveText style={styles.done}>{LoungePurchased}</ResponsiveText>
          </View>
        </View>
      </View>
    );

  const paxType = getPaxTypeStr(passenger.PaxType);
  // Disabled purchases are treated like a flight without lounges. LoungeSelection is drawn only
  // for a list that is not empty, as its props require.
  const data = props.purchaseDisabled ? [] : loungeOptions(entry, flight);
  // Must produce the same id that the tab view builds from an option's `loungeDetails`. If the two
  // differ, a press would still be stored, but this card would not find it and would show nothing
  // as selected.
  const id = paxLoungeIdOf({ segment: flight.orderID, airlineCode: flight.airlineCode, paxId: entry.paxId });
  // Only the heading is grouped for screen readers here. Making the whole card accessible would
  // merge it into one element and put the checkbox or tiles out of reach. The body gets padding on
  // the right for a notice or a single checkbox; a row of two or more tiles goes without, so that
  // it can scroll up to the card's edge.
  return (
    <View style={styles.card} testID={`lounge-passenger-${paxId}`}>
      <View style={styles.head} accessible accessibilityRole="header">
        <ResponsiveText style={styles.name}>{title}</ResponsiveText>
        {Boolean(paxType) && <ResponsiveText style={styles.paxType}>{`(${paxType})`}</ResponsiveText>}
      </View>
      <View style={[styles.body, data.length < 2 && styles.padded]}>
        {data.length ? (
          <LoungeSelection
            data={data}
            name={name}
            selectedLounge={props.selectedLoungeAccess.find((chosen) => chosen.id === id)}
            isSameSelectedForAllUnPurchasedLounge={props.isSameSelectedForAllUnPurchasedLounge}
            onLoungeSelection={props.onLoungeSelection}
          />
        ) : (
          <ResponsiveText style={styles.nothing}>{NoLoungeAvailable}</ResponsiveText>
        )}
      </View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` on the card cuts the heading's grey background to the rounded corners. In a
 * bought lounge, name and state share the width 8 to 5, so a long name wraps instead of pushing
 * the state out.
 */
const sheet = kitThemed(({ Border, Gray2, Success, Text }) =>
  StyleSheet.create({
    card: { borderWidth: 1, borderRadius: 8, borderColor: Border, overflow: 'hidden' },
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: normalizeWidth(8),
      paddingHorizontal: normalizeWidth(12),
      paddingVertical: normalizeHeight(8),
      backgroundColor: Gray2,
    },
    name: { flexShrink: 1, fontSize: 14, fontWeight: '700', color: Text.Highlight },
    paxType: { fontSize: 12, color: Text.TertiaryHeading },
    body: { paddingLeft: normalizeWidth(12), paddingVertical: normalizeHeight(4) },
    padded: { paddingHorizontal: normalizeWidth(16), paddingVertical: normalizeHeight(12) },
    nothing: { fontSize: 13, color: Text.TertiaryHeading },
    boughtHead: { paddingBottom: normalizeHeight(6) },
    boughtName: { color: Text.SecondaryHeading },
    bought: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(8),
      paddingTop: normalizeHeight(6),
      borderTopWidth: 0.5,
      borderStyle: 'dashed',
      borderColor: Border,
    },
    lounge: { flex: 8, fontSize: 13, color: Text.SecondaryHeading },
    state: {
      flex: 5,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: normalizeWidth(5),
    },
    done: { fontSize: 13, fontWeight: '600', color: Success },
  }),
);
