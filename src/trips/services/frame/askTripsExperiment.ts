import type { UnknownAction } from 'redux';
import { answerInTime } from '../../../common/askExperiment';
import { dispatchTrips } from '../../domain/state/tripsState';

type Question = {
  code: string;
  /** What counts while the SDK fails or keeps silent. "control" unless told; null asks without one. */
  fallback?: string | null;
  /** Put before the question, and only where the SDK can be asked. */
  loader?: () => UnknownAction;
  value: (variation: string) => UnknownAction;
};

/** Asks the host's experiment SDK and stores the answer. Without an SDK nothing changes. */
export async function askTripsExperiment({ code, fallback = 'control', loader, value }: Question) {
  const sdk = globalThis.ombrixManger;
  if (!sdk?.getExperimentValue) return;
  if (loader) dispatchTrips(loader());
  const question: [string, string?] = fallback === null ? [code] : [code, fallback];
  const variation = await answerInTime(code, () => sdk.getExperimentValue?.(...question));
  dispatchTrips(value(variation || fallback || 'control'));
}
