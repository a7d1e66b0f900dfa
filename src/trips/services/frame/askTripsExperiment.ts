import type { UnknownAction } from 'redux';
import { logFailure } from '../../../common/safeLog';
import { dispatchTrips } from '../../domain/state/tripsState';

/** How long a screen may wait for the experiment SDK. */
const PATIENCE_MS = 2000;

type Question = {
  code: string;
  /** What counts while the SDK fails or keeps silent. "control" unless told; null asks without one. */
  fallback?: string | null;
  /** Put before the question, and only where the SDK can be asked. */
  loader?: () => UnknownAction;
  value: (variation: string) => UnknownAction;
};

const silence = (fallback: string) =>
  new Promise<string>((resolve) => {
    setTimeout(() => resolve(fallback), PATIENCE_MS);
  });

/** Asks the host's experiment SDK and stores the answer. Without an SDK nothing changes. */
export async function askTripsExperiment({ code, fallback = 'control', loader, value }: Question) {
  const sdk = globalThis.ombrixManger;
  if (!sdk?.getExperimentValue) return;
  const otherwise = fallback ?? 'control';
  if (loader) dispatchTrips(loader());
  let variation: string | null | undefined;
  try {
    const answer = fallback === null ? sdk.getExperimentValue(code) : sdk.getExperimentValue(code, fallback);
    variation = await Promise.race([answer, silence(otherwise)]);
  } catch (error) {
    logFailure(`Experiment ${code} failed: `, error);
  }
  dispatchTrips(value(variation || otherwise));
}
