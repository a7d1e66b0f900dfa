import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import { Disclaimer } from '../kit/Disclaimer';

/** Note that the airline decides on bags and their fees, with links to its rules. */
export const BaggageDisclaimer = ({ guid, tripDetails }: { guid?: string; tripDetails?: MaybeTrip }) => (
  <Disclaimer
    disclaimer={globalThis.iLn.SelfServeResources.AirlineAndBaggageDisclaimer}
    confirmationTrip={tripDetails ?? undefined}
    guid={guid}
  />
);
