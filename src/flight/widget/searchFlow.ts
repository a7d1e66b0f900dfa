/*
 * Takes a search from the button press to the page that shows its results. startSearch builds the
 * query, trims the form to the flights searched and validates it; a valid form is saved before
 * openValidSearch chooses between the partner site, a package offer, the explore page and the
 * listing. A refused form can still go to the explore page or be searched as one-way, and
 * otherwise its messages are shown. The functions keep no state of their own: they read the
 * widget's props and state and report back through its methods.
 */
import { logEvent, logGA4Event } from '../../search/events/adapter';
import { widgetEvents } from '../../search/events/events';
import type { FlightSearchDetails } from '../../search/form/flightForm';
import { logFormStep } from '../../search/form/logFormStep';
import { createVacationDeeplink } from '../../search/links/deepLinks';
import { getAffliatesFromCookie, saveSearch } from '../../search/links/handOff';
import { goToPage } from '../../search/links/pageAddress';
import {
  changeFSDToOnewayTrip,
  isCurrAfltExistInDeltaAfltList,
  isOnDExistInDeltaOnDList,
  isVacationSearchCriteria,
  startBackendSearch,
} from '../../search/links/queryBuilder';
import { flightSearchAddress } from '../../search/links/remoteSearch';
import { getCurrentAffiliate } from '../../search/utils/affiliate';
import { isUMNRSearch } from '../webcommon/childrenAlone';
import { TrackGACommonEvent, TrackGASearchEvent } from '../webcommon/createGtmSnippets';
import { getSearchDeeplink } from '../webcommon/flightSearch';
import { flightValidation } from '../webcommon/flightValidation';
import type { SearchCheck, SearchingWidget } from './flightWidgetTypes';

const ANYWHERE = 'Anywhere';

/** Reports a refused international search to the tag manager, if the app allows searches for children alone. */
export function trackMinorsAbroad(form: FlightSearchDetails): void {
  if (isUMNRSearch(form) && !form.isDomesticSearch) {
    TrackGACommonEvent('Flight_Widget', 'UMNR_International_Search');
  }
}

export function checkSearch(form: FlightSearchDetails): SearchCheck {
  const minorsAlone = isUMNRSearch(form);
  return flightValidation.validateSearchParam(form, minorsAlone, minorsAlone);
}

export function checkTravelers(form: FlightSearchDetails): string[] {
  // Derived as in checkSearch, so checking the travellers alone applies the same rule for children
  // as checking the whole search.
  const minorsAlone = isUMNRSearch(form);
  return flightValidation.validateTravelers(form, minorsAlone, minorsAlone);
}

/** True if the search goes to "Anywhere". The explore page then shows the results instead of the listing. */
export function isAnyWhereSearch({ segments }: FlightSearchDetails, { errors }: SearchCheck): boolean {
  const [first, second] = segments;
  // Missing dates do not matter to the explore page, so most errors are let through. Only an
  // identical origin and destination as the first error rules it out. The second flight counts
  // too, so JFK to LAX and then "Anywhere" qualifies.
  return (
    Boolean(globalThis.FEATURES?.isAnyWhereText) &&
    Boolean(first?.originText) &&
    first!.originText !== ANYWHERE &&
    (first!.destinationText === ANYWHERE || second?.destinationText === ANYWHERE) &&
    (!errors.length || errors[0] !== globalThis.iLn?.WidgetResources?.sameOriginAndDestination)
  );
}

/** True if a round trip lacks only the return date and the host allows searching it as one-way. */
export function isAllowEmptyReturnDate(
  { tripType, isOpenJaw }: FlightSearchDetails,
  { errors, travelersError }: SearchCheck,
): boolean {
  // The error is recognised by its displayed text, so validation has to take it from the same
  // resource. A second error, or one about the travellers, rules out the one-way search.
  return (
    Boolean(globalThis.FEATURES?.allowEmptyReturnDate) &&
    tripType === 'ROUNDTRIP' &&
    !isOpenJaw &&
    errors.length === 1 &&
    errors[0] === globalThis.iLn?.WidgetResources?.emptyReturnDate &&
    travelersError.length === 0
  );
}

export function redirectToExplore({ segments }: FlightSearchDetails): void {
  const origin = segments[0]?.origin ?? '';
  logFormStep('explore_redirected', { origin });
  logGA4Event({ Category: 'explore', Action: 'redirected' });
  goToPage(`/explore?fr=${encodeURIComponent(origin)}`);
}

export function trackSearch({ props, isCalendarShown }: SearchingWidget): void {
  const screen = props.isModifySearch ? 'listing' : 'home';
  logEvent(widgetEvents.flightWidgetSearchClick);
  logEvent({ ...widgetEvents.flightWidgetSearchClick, Action: `flight_widget_search_click_${screen}` });
  // Each search logs the two events above, and the third follows only if the calendar was shown.
  // The spreads keep an event's other fields and replace its Action.
  if (!isCalendarShown) return;
  logEvent({
    ...widgetEvents.calEnhancementSearchClick,
    Action: `cal-enhancement-search-click-after-cal-${screen}`,
  });
}

/**
 * Returns the affiliate that the traveller came from, and whether the affiliate and the route are on the partner site's
 * lists.
 */
export async function checkAffliates(form: FlightSearchDetails) {
  const { currAffVal, vqsubVal } = await getAffliatesFromCookie();
  const currAff = getCurrentAffiliate(currAffVal, vqsubVal);
  const isIn = (list?: string[]) => isCurrAfltExistInDeltaAfltList(currAff.affiliateId, list);
  return {
    isDeltaOnd: isOnDExistInDeltaOnDList(form),
    currAff,
    isotherAflt: isIn(globalThis.FEATURES?.otherAffiliateListMobile),
    isgoogleAflt: Boolean(currAff.gclid) && isIn(globalThis.FEATURES?.googleAffiliateListMobile),
  };
}

/** Opens the search on the partner site, once the affiliate cookies are read. */
export async function redirectDeltaOnd(
  widget: SearchingWidget,
  fsd: FlightSearchDetails,
  query: string,
): Promise<void> {
  const { currAff, isgoogleAflt, isotherAflt } = await checkAffliates(fsd);
  const { crossBrandPromotion, otherRemoteSearchURLMobile: redirectUrl = '' } = globalThis.FEATURES;
  logFormStep(crossBrandPromotion || 'halvora_redirected', { fsd, isgoogleAflt, isotherAflt, redirectUrl });
  logGA4Event({ Category: 'halvora', Action: 'redirected' });
  // The result goes onto the end of the address unchanged, so the hook has to supply its own
  // leading "&".
  const extra = globalThis.SearchFeatures?.onBeforeSearchStart?.() ?? '';
  trackSearch(widget);
  // Values are encoded and empty ones leave no parameter behind: "mail&more" becomes
  // "&vqaffiliate=mail%26more", and a missing gclid adds nothing.
  const sources = [
    ['vqaffiliate', currAff.affiliateId],
    ['vqsub', currAff.vqSubAffiliate],
    ['gclid', currAff.gclid],
  ].map(([key, value]) => (value ? `&${key}=${encodeURIComponent(value)}` : ''));
  const portal = `&mktportal=${globalThis.appSettings.portalId}`;
  goToPage(`${redirectUrl}?t=f&${query}${portal}${sources.join('')}&_cd_gl=1${extra}`);
}

/** Offers a package with a hotel before the listing opens. */
export function openVacationInpathPopup(
  widget: SearchingWidget,
  form: FlightSearchDetails,
  query: string,
): void {
  const address = flightSearchAddress(query);
  try {
    logFormStep('inpathmvp_model_popup_shown', form);
    const flightHotelDeepLink = createVacationDeeplink(form);
    // The popup starts with an address built on the device, so it has a link before the backend
    // answers.
    widget.update({ flightDeepLink: address, flightHotelDeepLink, showInpathMVP: true });
  } catch {
    // If the package link cannot be built, the listing opens directly. The return keeps the
    // backend search from starting for a popup that is not there.
    widget.openDeeplink(query, address);
    return;
  }
  // On success the backend's address replaces the first one. On failure the first one stays, and
  // sidLink becomes true either way, so whatever waits for it is not held up by an error.
  startBackendSearch(query).then(
    (flightDeepLink) => widget.update({ flightDeepLink, sidLink: true }),
    () => {
      widget.update({ sidLink: true });
      logFormStep('backendurl_error');
    },
  );
}

/**
 * MULTICITY has no entry on purpose of the slice in searchedForm: an undefined end keeps all
 * flights. A one-way form that still holds two flights is cut to the first.
 */
const FLIGHTS_SEARCHED: Record<string, number> = { ONEWAYTRIP: 1, ROUNDTRIP: 2 };

function openValidSearch(
  widget: SearchingWidget,
  form: FlightSearchDetails,
  check: SearchCheck,
  query: string,
) {
  const { state } = widget;
  // Without the partner's address there is no page to open, so the search stays in the app.
  const toPartner =
    state.isSearchAffiliate &&
    Boolean(globalThis.FEATURES?.otherRemoteSearchURLMobile) &&
    form.tripType !== 'MULTICITY' &&
    !form.isOpenJaw;
  const offersPackage = state.isInpathPopupEnabled && isVacationSearchCriteria(form);

  // The order of the cases decides. The stop flag beats everything, and a package offer comes
  // before the partner site, so redirectToDeltaOnd records for the popup that the partner was due.
  if (globalThis.stopFlightSearch) {
    logEvent(widgetEvents.flightWidgetSearchStopped);
  } else if (offersPackage) {
    if (toPartner) widget.update({ redirectToDeltaOnd: true });
    openVacationInpathPopup(widget, form, query);
    if (!toPartner) logGA4Event({ Category: 'inpath_model_popup', Action: 'shown' });
  } else if (toPartner) {
    void redirectDeltaOnd(widget, form, query);
  } else if (isAnyWhereSearch(form, check)) {
    redirectToExplore(form);
  } else {
    logFormStep('valid_search_initiated', { fsd: form });
    // The hotel checkbox counts only for a round trip. If it is still ticked on another trip type,
    // the normal listing opens.
    const wantsPackage = state.isFlightHotelCheckboxChecked && form.tripType === 'ROUNDTRIP';
    widget.openDeeplink(query, wantsPackage ? createVacationDeeplink(form) : flightSearchAddress(query));
  }
}

export const searchedForm = ({ flightSearchDetails: form, isModifySearch }: SearchingWidget['props']) => ({
  ...form,
  segments: form.segments.slice(0, FLIGHTS_SEARCHED[form.tripType]),
  isEditSearch: Boolean(isModifySearch),
});

/** Saves a valid search and opens its results, or shows what is missing. */
export function startSearch(widget: SearchingWidget): void {
  const { props } = widget;
  logGA4Event({ Category: 'searchbutton', Action: 'clicked' });
  if (props.showSearchErrorPopUp) {
    props.showSearchErrorPopUp();
    logGA4Event({ Category: 'validation_message', Action: 'keys' });
  }
  globalThis.SearchFeatures?.onBeforeSearchStart?.();
  trackSearch(widget);

  const query = getSearchDeeplink(props.flightSearchDetails);
  // This is a copy, so trimming the flights does not remove the return flight from the form in the
  // store.
  const form = searchedForm(props);
  const check = checkSearch(form);
  if (!check.initiateSearch) trackMinorsAbroad(form);
  const closeFrame = () => {
    if (props.isModifySearch) props.toggleWidget?.();
  };

  if (check.initiateSearch) {
    TrackGASearchEvent(form);
    // Saving comes before opening, so the search is stored even when stopFlightSearch keeps every
    // page closed.
    saveSearch(form);
    openValidSearch(widget, form, check, query);
    closeFrame();
  } else if (isAnyWhereSearch(form, check)) {
    redirectToExplore(form);
  } else if (isAllowEmptyReturnDate(form, check)) {
    // Query and saved search both come from the one-way copy, so a restored search matches the
    // results that were opened.
    const oneWay = changeFSDToOnewayTrip(form);
    const oneWayQuery = getSearchDeeplink(oneWay);
    saveSearch(oneWay);
    widget.openDeeplink(oneWayQuery, flightSearchAddress(oneWayQuery));
    closeFrame();
  } else {
    widget.showMessages(check);
  }
}
