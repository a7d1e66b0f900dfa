import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { refuseLockedLounges } from '../purchase/lockedWhilePaying';
import { type SelectedLounge, updateSelectedLoungeAccess } from './loungeActions';
import { getSelectedLoungeAccessSelector } from './loungeSelectors';

type Options = { guid?: string; isSingleItem?: boolean; disableLogging?: boolean };

const selection = (): SelectedLounge[] => getSelectedLoungeAccessSelector(tripsState()) ?? [];

const select = (selectedLoungeAccess: SelectedLounge[]): void =>
  dispatchTrips(updateSelectedLoungeAccess({ selectedLoungeAccess }));

/**
 * Selects a lounge for a passenger in place of an earlier one, or deselects the lounge if it is already selected.
 * Returns false if a running payment locks the selection.
 */
export function updateSelectedLoungeForPax(
  id: string,
  loungeDetails: SelectedLounge['loungeDetails'],
  options?: Options,
): boolean {
  const before = selection();
  if (refuseLockedLounges([...before.filter((entry) => entry.id === id), { id, loungeDetails }]))
    return false;
  const isDeselected = before.some(
    (entry) => entry.id === id && entry.loungeDetails?.text === loungeDetails?.text,
  );
  const step = isDeselected ? 'DESELECTED' : 'SELECTED';
  const place = options?.isSingleItem ? 'CHECKBOX' : 'BOX';
  // A call without `options` comes from the cart's delete button, which logs its own event.
  if (!options?.disableLogging && (options || !isDeselected))
    logEvent(EventNames[`LOUNGE_ACCESS_${step}_FROM_${place}`], options, options);

  const others = before.filter((entry) => entry.id !== id);
  select(isDeselected ? others : [...others, { id, loungeDetails }]);
  return true;
}

export function clearSelectedLoungeAccessForLeg(segment?: number): void {
  const isOfLeg = ({ loungeDetails }: SelectedLounge) => loungeDetails?.segment === segment;
  if (refuseLockedLounges(selection().filter(isOfLeg))) return;
  select(selection().filter((lounge) => !isOfLeg(lounge)));
}
