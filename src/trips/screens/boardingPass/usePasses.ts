import { useMemo, useState } from 'react';
import {
  getFlightAndBoardingPassMergedList,
  getPassengerIds,
  type PassWithFlight,
} from '../../domain/boardingPass/passes';
import { hasPassed } from '../../domain/booking/hasPassed';
import type { BoardingPassAnswer } from '../../domain/records/boardingPassAnswers';
import type { MaybeTrip } from '../../domain/records/confirmationTrip';

type Shown = { passengerId?: string; legId?: string };

const isSameRoute = (one: PassWithFlight, other?: PassWithFlight) =>
  one.departureAirport === other?.departureAirport && one.arrivalAirport === other?.arrivalAirport;

/**
 * Returns the boarding pass that is needed next. A pass stays current until the landing, because flights may leave
 * late.
 */
const nextPass = (list: readonly PassWithFlight[]) =>
  list.find(({ arrivalDateTime, destinationCity }) => !hasPassed(arrivalDateTime, destinationCity)) ??
  list[0];

export function usePasses(passes: BoardingPassAnswer | null | undefined, trip: MaybeTrip, isNewer: boolean) {
  const [firstPassengerId] = getPassengerIds(passes);
  const [shown, setShown] = useState<Shown>();
  // The first version always lists the passes of the first traveller.
  const listedId = (isNewer && shown?.passengerId) || firstPassengerId;
  const list = useMemo(
    () => getFlightAndBoardingPassMergedList(listedId, trip, passes),
    [listedId, trip, passes],
  );
  const legsOf = (passengerId?: string) =>
    passengerId === listedId ? list : getFlightAndBoardingPassMergedList(passengerId, trip, passes);
  const activeLeg = shown
    ? legsOf(shown.passengerId).find(({ passengerLegId }) => passengerLegId === shown.legId)
    : isNewer
      ? nextPass(list)
      : undefined;

  return {
    list,
    activeLeg,
    showLeg: ({ passengerId, passengerLegId }: PassWithFlight) =>
      setShown({ passengerId, legId: passengerLegId }),
    /** Shows another traveller's pass for the same flight, or none if that traveller has none. */
    showPassenger: (passengerId?: string, origin?: string, destination?: string) => {
      const route = { departureAirport: origin, arrivalAirport: destination } as PassWithFlight;
      const sameRouteLegs = legsOf(passengerId).filter((leg) => isSameRoute(leg, route));
      const sameFlight = sameRouteLegs.find(
        ({ departureDateTime }) => departureDateTime === activeLeg?.departureDateTime,
      );
      setShown({ passengerId, legId: (sameFlight ?? sameRouteLegs[0])?.passengerLegId ?? 'none' });
    },
  };
}
