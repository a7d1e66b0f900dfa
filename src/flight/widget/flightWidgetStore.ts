/*
 * Connects the flight form to the Redux store: one function picks the form and a few flags from
 * the state, the other binds the actions that the form can trigger. Where isHomeReactNative is
 * set, each update of the whole form is also attached to reports as text, after it has been
 * dispatched.
 */
import { bindActionCreators, type Dispatch } from 'redux';
import { quietly } from '../../common/reportEvent';
import { addAttribute } from '../../search/events/adapter';
import {
  type FlightFormDispatch,
  type FlightSearchDetails,
  flightFormDispatch,
} from '../../search/form/flightForm';
import { hidePopup, setOneWayReturnDate, showPopup } from '../../search/form/homeActions';
import type { FlightState } from '../store';
import { AppActions } from '../store/homeActivity';

export const mapStateToProps = (state: FlightState) => ({
  flightSearchDetails: state.flightSearchDetails,
  isOneWayReturnDate: state.userActivity?.isOneWayReturnDate,
  IsWidgetCollapsible: state.homeActivityReducer?.IsWidgetCollapsible,
  UpdateAutoSuggest: state.homeActivityReducer?.UpdateAutoSuggest,
});

const asText = (form: FlightSearchDetails): string => {
  // JSON.stringify throws on a cyclic value; the fallback text keeps that from interrupting the
  // form update.
  try {
    return `fsd_${JSON.stringify(form)}`;
  } catch {
    return 'catch';
  }
};

function attachFormToReports(form: FlightSearchDetails): void {
  const text = asText(form);
  quietly(() => globalThis.crashlyticsSetAttribute?.('fsd', text));
  addAttribute('fsd', text);
}

export function mapDispatchToProps(dispatch: Dispatch) {
  const formChanges = bindActionCreators(flightFormDispatch, dispatch) as unknown as FlightFormDispatch;
  return {
    ...formChanges,
    ...bindActionCreators({ showPopup, hidePopup, setOneWayReturnDate }, dispatch),
    // Has to stay below the spread of formChanges, whose action of the same name it wraps and
    // replaces.
    updateFlightSearchDetails(form: FlightSearchDetails) {
      formChanges.updateFlightSearchDetails(form);
      if (globalThis.isHomeReactNative) attachFormToReports(form);
    },
    searchClick: () => void dispatch({ type: AppActions.FLIGHT_SEARCH_CLICK }),
    closeCollapsedWidget: () => void dispatch({ type: AppActions.IS_WIDGET_COLLAPSIBLE, payload: false }),
  };
}
