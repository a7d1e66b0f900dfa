/*
 * Draws one flight's lounge card: an optional checkbox that gives the same lounge to several
 * passengers at once, then one card per passenger. It keeps no state of its own. The selection
 * comes in as a prop, sameLounge derives the checkbox from it at each render, and presses go back
 * through the two callbacks to the tab view, which updates the store. The new selection then
 * returns as a prop, so the checkbox and the passenger cards cannot disagree.
 */
import { StyleSheet, View } from 'react-native';
import { CheckBox } from '../../../common/ui/CheckBox';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import type { PassengerSummary } from '../../domain/records/baggageAnswer';
import type { SelectedLounge } from '../../services/lounge/loungeActions';
import { isLoungeBought, type LoungeSegment, type PaxLounges } from '../../services/lounge/loungeDetails';
import { LoungeIcon } from '../kit/tripIcons';
import type { OnLoungeSelection } from './LoungeSelection';
import { isNotBought, type SameLounge, sameLounge } from './loungeChoice';
import { PaxLoungeCard } from './PaxLoungeCard';

type FlightLoungeCardProps = {
  loungeSegment: LoungeSegment;
  /** Passengers of the whole booking. */
  passengers: readonly PassengerSummary[];
  /**
   * Covers all flights of the booking, not just this one; PaxLoungeCard picks its own entry by id.
   */
  selectedLoungeAccess: readonly SelectedLounge[];
  purchaseDisabled: boolean;
  onLoungeSelection: OnLoungeSelection;
  /**
   * Gets the whole result of sameLounge, because the tab view reads both `options` and `isChecked`
   * from it to decide between selecting and clearing.
   */
  onSelectSameLounge: (same: SameLounge) => void;
};

/** Passengers who already bought a lounge come first. */
export function FlightLoungeCard({ loungeSegment, passengers, ...props }: FlightLoungeCardProps) {
  const styles = sheet(useKitColors());
  const { SelectSameLoungeAccess } = globalThis.iLn.SelfServeResources;
  const { flight, paxLoungeDetails } = loungeSegment;
  const same = sameLounge(loungeSegment, props.selectedLoungeAccess);
  // The filters keep the given order within each group: with passengers 0, 1 and 2, of whom only 1
  // has bought, the cards appear as 1, 0, 2.
  const bought = paxLoungeDetails.filter(isLoungeBought);
  // Used for both groups, so a passenger's card looks up its data in the same way before and after
  // a purchase. If no passenger has a matching PaxOrder, `passenger` is undefined, and the card
  // then shows its title without a name.
  const renderCard = (entry: PaxLounges) => (
    <PaxLoungeCard
      key={entry.paxId}
      entry={entry}
      flight={flight}
      passenger={passengers.find(({ PaxOrder }) => PaxOrder === entry.paxId)}
      selectedLoungeAccess={props.selectedLoungeAccess}
      purchaseDisabled={props.purchaseDisabled}
      isSameSelectedForAllUnPurchasedLounge={same.isChecked}
      onLoungeSelection={props.onLoungeSelection}
    />
  );
  return (
    <View style={styles.card} testID="flight-lounge-card">
      <View style={styles.badge}>
        <LoungeIcon height={20} width={20} />
      </View>
      {same.isShown && (
        <CheckBox
          isChecked={same.isChecked}
          disabled={same.isDisabled}
          onChange={() => props.onSelectSameLounge(same)}
          label={SelectSameLoungeAccess}
          testID="same-lounge-check-box"
        >
          <ResponsiveText style={styles.same}>{SelectSameLoungeAccess}</ResponsiveText>
        </CheckBox>
      )}
      {bought.length > 0 && <View style={styles.bought}>{bought.map(renderCard)}</View>}
      {paxLoungeDetails.filter(isNotBought).map(renderCard)}
    </View>
  );
}

/**
 * The badge is 30 wide with a radius of 15, which makes it a circle, and its top of -15 puts half
 * of it above the card's border. The card's top margin and top padding leave room for the two
 * halves, so change these sizes together.
 */
const sheet = kitThemed(({ Border, Gray2, Light, Shadow, Text }) =>
  StyleSheet.create({
    card: {
      gap: normalizeHeight(12),
      marginTop: normalizeHeight(22),
      paddingHorizontal: normalizeWidth(12),
      paddingTop: normalizeHeight(22),
      paddingBottom: normalizeHeight(14),
      borderWidth: 1,
      borderRadius: 12,
      borderColor: Border,
      backgroundColor: Light,
    },
    badge: {
      position: 'absolute',
      top: -normalize(15),
      left: normalizeWidth(10),
      width: normalize(30),
      height: normalize(30),
      borderRadius: normalize(15),
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: Light,
      shadowColor: Shadow,
      shadowOffset: { width: 0, height: 1 },
      shadowOpacity: 0.6,
      shadowRadius: 4,
      elevation: 3,
    },
    same: { flex: 1, fontSize: 14, color: Text.SecondaryHeading },
    bought: {
      gap: normalizeHeight(14),
      padding: normalizeWidth(12),
      borderRadius: 12,
      backgroundColor: Gray2,
    },
  }),
);
