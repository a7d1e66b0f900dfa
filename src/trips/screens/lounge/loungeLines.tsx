import { StyleSheet, View } from 'react-native';
import { normalizeWidth } from '../../../common/ui/normalize';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../kit/theme/look';
import { routeText } from '../../domain/booking/flightSegments';
import type { PassengerSummary } from '../../domain/records/baggageAnswer';
import type { SelectedLounge } from '../../services/lounge/loungeActions';
import { isLoungeBought, type LoungeSegment, type PaxLounges } from '../../services/lounge/loungeDetails';
import type { CartSheetLine } from '../cart/CartLinesSheet';
import type { CartGroup } from '../cart/CartList';
import { TickMark } from '../kit/Radio';
import { paxLoungeIdOf } from './loungeChoice';

export type LoungeLine = CartSheetLine & { paxLoungeId?: string; loungeDetails?: { text?: string } };
export type LoungeGroup = Omit<CartGroup, 'items'> & { items: LoungeLine[] };

/** Shown instead of a price. */
function LoungeState({ text, isDone }: { text: string; isDone?: boolean }) {
  const { Success, Text } = useKitColors();
  return (
    <View style={styles.state}>
      {isDone && <TickMark size={12} color={Success} />}
      <ResponsiveText style={[styles.text, { color: isDone ? Success : Text.TertiaryHeading }]}>
        {text}
      </ResponsiveText>
    </View>
  );
}

function stateOf(entry: PaxLounges, chosen?: SelectedLounge): Partial<LoungeLine> {
  const texts = globalThis.iLn.SelfServeResources;
  if (chosen && !isLoungeBought(entry))
    return { Price: chosen.loungeDetails?.totalFare ?? 0, description: chosen.loungeDetails?.text };
  const isSoldOut = entry.loungeInfo.availableLounge?.length === 0;
  const state = isLoungeBought(entry) ? (
    <LoungeState isDone text={texts.LoungeConfirmed} />
  ) : (
    <LoungeState text={isSoldOut ? texts.LoungeNotAvailable : texts.LoungeNotSelected} />
  );
  return { value: state, detailedValue: state, disabled: true };
}

/**
 * Returns a line for each passenger on each of the given flights, and the service fee at the end if a lounge is
 * selected.
 */
export function loungeGroups(
  loungeDetails: readonly LoungeSegment[],
  passengers: readonly PassengerSummary[],
  selection: readonly SelectedLounge[],
  serviceFee = 0,
): LoungeGroup[] {
  const groups = loungeDetails.map(
    ({ flight, paxLoungeDetails }): LoungeGroup => ({
      headerLabel: routeText(flight.sourceCity, flight.destinationCity),
      emphasizedHeader: true,
      items: paxLoungeDetails.map((entry) => {
        const { FirstName = '', LastName = '' } =
          passengers.find(({ PaxOrder }) => PaxOrder === entry.paxId) ?? {};
        const { orderID: segment, airlineCode } = flight;
        const paxLoungeId = paxLoungeIdOf({ segment, airlineCode, paxId: entry.paxId });
        const chosen = selection.find(({ id }) => id === paxLoungeId);
        return {
          displayTitle: `${FirstName} ${LastName}`,
          paxLoungeId,
          loungeDetails: { text: chosen?.loungeDetails?.text },
          ...stateOf(entry, chosen),
        };
      }),
    }),
  );
  if (!serviceFee || !selection.length) return groups;
  const displayTitle = globalThis.iLn.SelfServeResources.LoungeServiceFee;
  return [...groups, { covered: true, items: [{ displayTitle, Price: serviceFee, disabled: true }] }];
}

const styles = StyleSheet.create({
  state: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(4) },
  text: { fontSize: 13 },
});
