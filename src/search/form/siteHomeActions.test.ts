/*
 * Checks the home action creators in three ways: through a real store, as plain actions, and as a
 * thunk called with a fake `dispatch` and state.
 */
import { nativeStore } from '../../flight/app/nativeStore';
import {
  addFooterDisclaimer,
  updateDateFields,
  updateDestinationField,
  updateUserEmail,
} from './siteHomeActions';

test('a new e-mail address is stored in both slices that keep it', () => {
  // The real reducers are needed here, because the action itself does not show which slices react
  // to it.
  const { store } = nativeStore();
  store.dispatch(updateUserEmail('ann@example.com'));
  const { userActivity, userSessionData } = store.getState();
  expect([userActivity.email, userSessionData.email]).toEqual(['ann@example.com', 'ann@example.com']);
});

test('action creators put their arguments into named payload fields', () => {
  expect(updateDateFields([1], [2], 'May', 2025)).toEqual({
    type: 'UPDATE_DATE',
    payload: { ddates: [1], rdates: [2], monthname: 'May', year: 2025 },
  });
  // `RegionCode` is given too, to show that a state's own code is preferred.
  const area = { Text: 'Nevada', AreaType: 'State', StateCode: 'NV', RegionCode: 'W' };
  expect(updateDestinationField(area).payload).toEqual({ dtext: 'Nevada', dcode: 'NV', areaType: 'State' });
});

test('a footer disclaimer of a type that is already listed is not added again', () => {
  const footerDisclaimer = { footerDisclaimerList: [{ disclaimerType: 'fees' }] };
  const dispatch = jest.fn();
  // The thunk reads just this slice, so the rest of the state can be left out.
  const getState = () => ({ footerDisclaimer }) as never;
  addFooterDisclaimer('fees', '', 1)(dispatch, getState, undefined);
  addFooterDisclaimer('sale', 'Until May', 1)(dispatch, getState, undefined);
  expect(dispatch.mock.calls.map(([action]) => action.payload.disclaimerType)).toEqual(['sale']);
});
