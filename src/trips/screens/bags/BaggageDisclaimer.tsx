import type { MaybeTrip } from '../../domain/records/confirmationTrip';
import { Disclaimer } from '../kit/Disclaimer';

/** Whose rules hold for bags, and where they are. */
export const BaggageDisclaimer = ({ guid, tripDetails }: { guid?: string; tripDetails?: MaybeTrip }) => (
  <Disclaimer
    disclaimer={globalThis.iLn.SelfServeResources.AirlineAndBaggageDisclaimer}
    confirmationTrip={tripDetails ?? undefined}
    guid={guid}
  />
);
