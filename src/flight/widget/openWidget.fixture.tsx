/*
 * Connects a widget that draws nothing to a real store and mounts it, so that tests can call its
 * methods and read the form without any screen. Form overrides are dispatched before mounting,
 * which puts them into the widget's first props. Later changes go through run, which advances
 * Jest's fake timers, so a test has to install those before it calls run.
 */
import { act, render } from '@testing-library/react-native';
import { type ComponentType, createRef } from 'react';
import { connect } from 'react-redux';
import { bindActionCreators, type Dispatch } from 'redux';
import { type FlightSearchDetails, flightFormDispatch } from '../../search/form/flightForm';
import { hidePopup, setOneWayReturnDate } from '../../search/form/homeActions';
import { nativeStore } from '../app/nativeStore';
import type { FlightState } from '../store';
import { AppActions, homeActivityReducer } from '../store/homeActivity';
import { FlightWidgetShared } from './FlightWidgetShared';
import type { FlightWidgetProps } from './flightWidgetTypes';

class BareWidget extends FlightWidgetShared {
  override render() {
    return null;
  }
}

/**
 * forwardRef makes the ref given to this component reach the BareWidget instance. Without it,
 * openWidget could not return the widget.
 */
const Widget = connect(
  ({ flightSearchDetails, userActivity }: FlightState) => ({
    flightSearchDetails,
    isOneWayReturnDate: userActivity.isOneWayReturnDate,
  }),
  (dispatch: Dispatch) =>
    bindActionCreators(
      {
        ...flightFormDispatch,
        setOneWayReturnDate,
        hidePopup,
        searchClick: () => ({ type: AppActions.FLIGHT_SEARCH_CLICK }),
      },
      dispatch,
    ) as unknown as Omit<FlightWidgetProps, 'flightSearchDetails'>,
  null,
  { forwardRef: true },
)(BareWidget as unknown as ComponentType);

/** Mounts a flight widget that renders nothing. `form` overrides the initial form in the store. */
export function openWidget(form: Partial<FlightSearchDetails> = {}, props: Partial<FlightWidgetProps> = {}) {
  const { store } = nativeStore(null, { homeActivityReducer });
  const current = () => store.getState().flightSearchDetails;
  // The override is spread over the current form, so fields that the caller leaves out keep their
  // initial values.
  store.dispatch(flightFormDispatch.updateFlightSearchDetails({ ...current(), ...form }));
  const ref = createRef<FlightWidgetShared>();
  render(<Widget {...({ store, ref, show: true, ...props } as object)} />);
  return {
    store,
    widget: ref.current!,
    form: current,
    dates: () => current().segments.map(({ date }) => date),
    /** Makes a change and lets `ms` pass, so that the widget receives its new props. */
    run: (change: () => void, ms = 1) =>
      act(async () => {
        change();
        // Advancing inside act lets promises and timers started by the change settle, and React
        // applies the resulting updates before the test continues.
        await jest.advanceTimersByTimeAsync(ms);
      }),
  };
}
