/*
 * Chooses between two list components for one kind of trip and fills the chosen one with what
 * `useTripList` returns for that kind, its two texts and the taxi setting.
 */
import { Id } from '../../shell/elementIds';
import type { OpenBooking } from './card/cardActions';
import type { ListKind } from './listKinds';
import { showsOtherPortals } from './regions';
import { TripList, TripListV2 } from './TripList';
import { useTripList } from './useTripList';

type TripListOfKindProps = { kind: ListKind; onViewBooking: OpenBooking; isPage?: boolean };

export function TripListOfKind({ kind, onViewBooking, isPage }: TripListOfKindProps) {
  const texts = globalThis.iLn.SelfServeResources;
  // `isPage` alone is enough for `TripListV2`. Otherwise the kind must be the upcoming list and
  // `showsOtherPortals()` must be true.
  const isSplit = isPage || (kind.id === Id.UPCOMING_TRIP_LIST && showsOtherPortals());
  const List = isSplit ? TripListV2 : TripList;
  return (
    <List
      {...useTripList(kind)}
      type={kind.type}
      fallbackText={kind.none(texts)}
      failureText={kind.failed(texts)}
      airportTaxiEnabled={Boolean(
        globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableAirportTaxi,
      )}
      onViewBooking={onViewBooking}
    />
  );
}
