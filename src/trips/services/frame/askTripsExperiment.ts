import type { UnknownAction } from 'redux';
import { answerInTime } from '../../../common/askExperiment';
import { dispatchTrips } from '../../domain/state/tripsState';

type Question = {
  code: string;
  /**
   * Variation to use if the SDK fails or does not respond, "control" by default. With null, the SDK is called without a
   * fallback.
   */
  fallback?: string | null;
  /** Action dispatched before the request, but only if the SDK is available. */
  loader?: () => UnknownAction;
  value: (variation: string) => UnknownAction;
};

/** Requests a variation from the host's experiment SDK and stores it. */
export async function askTripsExperiment({ code, fallback = 'control', loader, value }: Question) {
  const sdk = globalThis.ombrixManger;
  if (!sdk?.getExperimentValue) return;
  if (loader) dispatchTrips(loader());
  const question: [string, string?] = fallback === null ? [code] : [code, fallback];
  const variation = await answerInTime(code, () => sdk.getExperimentValue?.(...question));
  dispatchTrips(value(variation || fallback || 'control'));
}
