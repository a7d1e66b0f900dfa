import {
  CANADIAN_PORTAL,
  MAIN_PORTAL,
  PLAIN_PORTAL,
  SECOND_BRAND_PORTAL,
  SPANISH_PORTAL,
} from '../../../common/tables/portals';
import { paymentTexts } from '../paymentTexts';

/** These portals sell the plan of an administrator; the others sell that of the insurer. */
const administered: readonly number[] = [MAIN_PORTAL, SECOND_BRAND_PORTAL, PLAIN_PORTAL, SPANISH_PORTAL];
export const isAdministered = (): boolean => administered.includes(globalThis.PORTAL_ID);

/** The documents of the plan. */
export function planAddress(): string | undefined {
  const { TravelProtection_Link, TravelProtectionUrl } = globalThis.torvikSetting.LinkSettings;
  return isAdministered() ? TravelProtection_Link : TravelProtectionUrl;
}

/** What the plan covers. */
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
    ...(isAdministered() ? [texts.AirlineBankruptcy] : []),
  ];
}

/** The end of the disclaimer, from its first parenthesis on. */
export function disclaimerTail(): string {
  const [, ...pieces] = (paymentTexts().NonInsuranceServicesKQ ?? '').split(' (');
  return pieces.length ? `(${pieces.join('')}` : '';
}
