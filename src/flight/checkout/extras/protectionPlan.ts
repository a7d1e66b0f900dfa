import {
  CANADIAN_PORTAL,
  MAIN_PORTAL,
  PLAIN_PORTAL,
  SECOND_BRAND_PORTAL,
  SPANISH_PORTAL,
} from '../../../common/tables/portals';
import { paymentTexts } from '../paymentTexts';

/** Portals that sell an administrator's protection plan. All others sell the insurer's. */
const administered: readonly number[] = [MAIN_PORTAL, SECOND_BRAND_PORTAL, PLAIN_PORTAL, SPANISH_PORTAL];
export const hasAdministeredPlan = (): boolean => administered.includes(globalThis.PORTAL_ID);

export function planAddress(): string | undefined {
  const { TravelProtection_Link, TravelProtectionUrl } = globalThis.torvikSetting.LinkSettings;
  return hasAdministeredPlan() ? TravelProtection_Link : TravelProtectionUrl;
}

/** Returns the list of what the plan covers. */
export function insurancePoints(): string[] {
  const texts = paymentTexts();
  if (globalThis.PORTAL_ID === CANADIAN_PORTAL)
    return [
      texts.TripCancellation,
      texts.TripDelay,
      texts.EmergencyAssistance,
      texts.TripInterruption,
      texts.BaggageDelay,
      texts.AccidentalDeath,
    ];
  return [
    texts.TripCancellation,
    texts.BaggageDelay,
    texts.InclementWeather,
    texts.MechanicalIssues,
    texts.TripDelay,
    texts.TripInterruption,
    ...(hasAdministeredPlan() ? [texts.AirlineBankruptcy] : []),
  ];
}

/** Returns the end of the disclaimer, starting at its first parenthesis. */
export function disclaimerTail(): string {
  const [, ...pieces] = (paymentTexts().NonInsuranceServicesKQ ?? '').split(' (');
  return pieces.length ? `(${pieces.join('')}` : '';
}
