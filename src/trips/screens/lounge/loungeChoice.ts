import type { TripFlight } from '../../domain/records/confirmationTrip';
import type { SelectedLounge } from '../../services/lounge/loungeActions';
import { isLoungeBought, type LoungeSegment, type PaxLounges } from '../../services/lounge/loungeDetails';

/** Lounges are identified by their names. */
export type LoungeOption = {
  label?: string;
  totalFare?: number;
  loungeDetails: NonNullable<SelectedLounge['loungeDetails']>;
};

type Place = { segment?: number; airlineCode?: string; paxId?: number };

export const paxLoungeIdOf = ({ segment, airlineCode, paxId }: Place): string =>
  `${segment}-${airlineCode}-${paxId}`;

export const isNotBought = (pax: PaxLounges): boolean => !isLoungeBought(pax);

export const loungeOptions = (
  { loungeInfo, paxId }: PaxLounges,
  { orderID: segment, airlineCode }: TripFlight,
): LoungeOption[] =>
  (loungeInfo.availableLounge ?? []).map((offer) => ({
    label: offer.text,
    totalFare: offer.totalFare,
    loungeDetails: { ...offer, paxId, segment, airlineCode },
  }));

const namesOf = ({ loungeInfo }: PaxLounges): string =>
  JSON.stringify((loungeInfo.availableLounge ?? []).map(({ text }) => text).sort());

export type SameLounge = {
  /** Shows the checkbox that selects the same lounge for all passengers. */
  isShown: boolean;
  isChecked: boolean;
  isDisabled: boolean;
  /** Name of the lounge if all selected ones are the same. Empty if they differ. */
  commonName?: string;
  options: LoungeOption[];
};

/**
 * Returns whether one press can select the same lounge for all passengers of a flight, and whether all of them have it.
 */
export function sameLounge(
  { flight, paxLoungeDetails }: LoungeSegment,
  selection: readonly SelectedLounge[],
): SameLounge {
  const bought = paxLoungeDetails.filter(isLoungeBought).length;
  const openCount = paxLoungeDetails.length - bought;
  const chosen = selection.filter(({ loungeDetails }) => loungeDetails?.segment === flight.orderID);
  const names = [...new Set(chosen.map(({ loungeDetails }) => loungeDetails?.text))];
  const offers = new Set(paxLoungeDetails.filter(isNotBought).map(namesOf));
  return {
    isShown: bought === 0 && openCount > 1 && paxLoungeDetails.length > 1 && offers.size <= 1,
    isChecked: names.length === 1 && chosen.length === openCount,
    isDisabled: names.length > 1,
    commonName: names.length > 1 ? '' : names[0],
    options: paxLoungeDetails.flatMap((pax) => loungeOptions(pax, flight)),
  };
}

/**
 * Returns the options that the checkbox for all passengers still has to select: the lounge that is already selected for
 * some, otherwise the first one on offer. All passengers have the same lounges on offer, but possibly in different
 * orders.
 */
export function missingForAll(
  { options, commonName }: Pick<SameLounge, 'options' | 'commonName'>,
  selection: readonly SelectedLounge[],
): LoungeOption[] {
  const idOf = ({ loungeDetails }: LoungeOption) => paxLoungeIdOf(loungeDetails);
  const name = commonName || options[0]?.label;
  return options.filter(
    (option) =>
      option.label === name &&
      selection.find(({ id }) => id === idOf(option))?.loungeDetails?.text !== option.label,
  );
}
