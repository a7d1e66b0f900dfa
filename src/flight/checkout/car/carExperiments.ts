import { askExperiment } from '../../../common/askExperiment';
import { CANADIAN_PORTAL } from '../../../common/tables/portals';
import { logEvent } from '../../analytics/logEvent';
import { analyticsEvents } from '../../analytics/siteFlightEvents';
import { getPortalAndDevice } from '../../config/helpers/portalRules';
import type { FlightThunk } from '../../store';
import { paymentActionTypes as T } from '../../store/payment/paymentActionTypes';

type Page = { isResults?: boolean };

const offerCars = (): FlightThunk => (dispatch) => {
  dispatch({ type: T.SET_CARINPATH_VARIATION, payload: { showCarInPath: true } });
  logEvent(analyticsEvents.carInPathDisplayed);
};

const offerProtection = (): FlightThunk => (dispatch) => {
  dispatch({ type: T.SHOW_CAR_INSURANCE_INPATH, payload: { showCarInsuranceInPath: true } });
  logEvent(analyticsEvents.carInPathInsuranceDisplayed);
};

/**
 * Decides whether a web page offers cars with a fare, and protection for them. The phone's payment page decides this
 * itself.
 */
export const carInPathExperiment =
  ({ isResults }: Page): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    if (!isResults) return;
    if (getPortalAndDevice().isDesktop) {
      dispatch(offerCars());
      if (globalThis.PORTAL_ID !== CANADIAN_PORTAL) dispatch(offerProtection());
      return;
    }
    // Not awaited, so that the experiment does not delay the page.
    void askExperiment('new_carinsurance_tripattach', 'false').then((variation) => {
      if (variation === 'true') dispatch(offerProtection());
      dispatch(offerCars());
    });
  };

/** Like `carInPathExperiment`, for fares without a return flight. */
export const carInPathExperimentOneWay =
  ({ isResults }: Page): FlightThunk<Promise<void>> =>
  async (dispatch) => {
    if (!isResults) return;
    const answer = askExperiment('car_in_path_oneway', 'false');
    logEvent(analyticsEvents.carInPathOnWayDisplayed);
    void answer.then((variation) => {
      if (variation !== 'true') return;
      dispatch({ type: T.SHOW_CAR_IN_PATH_ONEWAY, payload: { showCarInPathOneWay: true } });
      logEvent(analyticsEvents.carInPathOnWayDisplayed);
    });
  };
