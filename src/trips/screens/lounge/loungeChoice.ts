import type { TripFlight } from '../../domain/records/confirmationTrip';
import type { SelectedLounge } from '../../services/lounge/loungeActions';
import { isLoungeBought, type LoungeSegment, type PaxLounges } from '../../services/lounge/loungeDetails';

/** A lounge that a passenger can take on a flight. Its name tells it from the others. */
export type LoungeOption = {
  label?: string;
  totalFare?: number;
  loungeDetails: NonNullable<SelectedLounge['loungeDetails']>;
};

type Place = { segment?: number; airlineCode?: string; paxId?: number };

/** Under which a passenger's lounge on a flight is chosen. */
export const paxLoungeIdOf = ({ segment, airlineCode, paxId }: Place): string =>
  `${segment}-${airlineCode}-${paxId}`;

/** Where nothing was bought the service may leave the name out. */
export const isOpen = (pax: PaxLounges): boolean => !isLoungeBought(pax);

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
  /** The box that chooses for everybody is there. */
  isShown: boolean;
  isChecked: boolean;
  isDisabled: boolean;
  /** The one name that was chosen so far; empty when there are several. */
  commonName?: string;
  options: LoungeOption[];
};

/** Whether one press can give the same lounge to everybody on a flight, and whether all have it. */
export function sameLounge(
  { flight, paxLoungeDetails }: LoungeSegment,
  selection: readonly SelectedLounge[],
): SameLounge {
  const bought = paxLoungeDetails.filter(isLoungeBought).length;
  const openCount = paxLoungeDetails.length - bought;
  const chosen = selection.filter(({ loungeDetails }) => loungeDetails?.segment === flight.orderID);
  const names = [...new Set(chosen.map(({ loungeDetails }) => loungeDetails?.text))];
  const offers = new Set(paxLoungeDetails.filter(isOpen).map(namesOf));
  return {
    isShown: bought === 0 && openCount > 1 && paxLoungeDetails.length > 1 && offers.size <= 1,
    isChecked: names.length === 1 && chosen.length === openCount,
    isDisabled: names.length > 1,
    commonName: names.length > 1 ? '' : names[0],
    options: paxLoungeDetails.flatMap((pax) => loungeOptions(pax, flight)),
  };
}

/**
 * What the press on that box still has to choose: the common lounge, else the first one on offer. The lists name the
 * same lounges, each in its own order.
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
