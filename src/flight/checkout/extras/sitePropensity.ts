import { readCookie } from '../../../common/storage/deviceCookies';
import { analyticsEvents } from '../../analytics/flightEvents';
import { addAttribute, logEvent } from '../../analytics/logEvent';
import { getRangeOfTen } from '../../config/helpers/userSegments';
import { PROPENSITY_KEY } from '../../config/propensityKeys';

const reportedScores = [
  'SeatsPropensityScore',
  'InsurancePropensityScore',
  'AnyNonInsurancePropensityScore',
  'PriceDropPropensityScore',
  'TravelAssistPropensityScore',
  'SupportPackagePropensityScore',
  'SeatReservationPropensityScore',
  'HotelPropensityScore',
  'SevenDayNowInteractPropensityScore',
  'ExitPropensityScore',
  'BookingPropensityScore',
  'CarPropensityScore',
] as const;

async function reportScores(): Promise<void> {
  try {
    const scores = await Promise.all(reportedScores.map((name) => readCookie(PROPENSITY_KEY[name])));
    reportedScores.forEach((name, index) => {
      addAttribute(name, getRangeOfTen(scores[index] || '0'));
    });
  } catch (error) {
    globalThis.CONSOLE_LOG?.('Exception in propensityScoreRange:', error);
  }
}

/** Reports to the experiment SDK how likely the visitor is to buy. Runs in the background. */
export function propensityScoreRange(): void {
  void reportScores();
  logEvent({ ...analyticsEvents.customizeCoupon, Label: 'log_propensity_score' });
}
