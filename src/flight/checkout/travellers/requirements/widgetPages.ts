import { fillPage } from '../../../../common/links/scriptPage';
import { withServiceOrigin } from '../../../../common/tables/addresses';
import type { ContractTrip, Criteria } from '../../../store/types';
import { sherpaV2Request, type TripDetails } from './widgetRequests';

/**
 * Returns the template of a page that loads the widget's script and then runs `start`, which renders the widget. If
 * that fails, the page shows a message. `fillPage` replaces the names between "#".
 */
const page = (start: string) => `<!doctype html>
<html lang="en"><head><meta name="viewport" content="width=device-width, initial-scale=1.0">
<style>
body { margin: 0; padding: 16px; font: 16px/1.4 Arial, sans-serif; color: #1c2430; background: #fff; }
</style></head>
<body><main id="requirements"></main><script>
document.documentElement.lang = #LANGUAGE#;
var box = document.getElementById('requirements');
function fail() { box.textContent = #FAILED#; }
var script = document.createElement('script');
script.src = #URL#;
script.onerror = fail;
script.onload = function () { try { ${start} } catch (error) { fail(); } };
document.head.appendChild(script);
</script></body></html>`;

const WHOLE_TRIP = page('travelRequirements.showTrip(box, #OPTIONS#);');
const ONE_FLIGHT = page('travelRequirements.showFlight(box, #OPTIONS#);');

const ONE_WAY = 1;
const ROUND_TRIP = 2;

/** True for one-way and round trips, which the widget shows as a whole. It shows other trips flight by flight. */
export const isWholeTrip = ({ tripType }: Pick<Criteria, 'tripType'>): boolean =>
  tripType === ONE_WAY || tripType === ROUND_TRIP;

const language = () => globalThis.appSettings?.selectedLanguage?.slice(0, 2).toLowerCase() || 'en';
const links = () => globalThis.torvikSetting?.LinkSettings;
const common = (address: string | undefined) => ({
  LANGUAGE: language(),
  FAILED: globalThis.iLn.TravelerResources.RequirementsFailed,
  URL: withServiceOrigin(address ?? ''),
});

export const tripPage = (criteria: Criteria, trips: readonly ContractTrip[]): string =>
  fillPage(WHOLE_TRIP, {
    ...common(links()?.sherpaV2Url),
    OPTIONS: sherpaV2Request(language(), trips, criteria),
  });

export function flightPage(flight: TripDetails): string {
  const { originAirportCode, departureDate, destinationAirportCode, arrivalDate } = flight;
  const flightDetails = { originAirportCode, departureDate, destinationAirportCode, arrivalDate };
  return fillPage(ONE_FLIGHT, {
    ...common(links()?.sherpaUrl),
    OPTIONS: { key: links()?.sherpaKey ?? '', language: language(), ...flightDetails },
  });
}
