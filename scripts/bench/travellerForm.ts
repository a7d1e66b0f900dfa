import { emptyTraveller } from '../../services/bookings/member';
import { mount } from './fareList';
import { letterTime, nextFrame, type, waitForElement } from './screen';

/**
 * Measures the time from typing a letter of the first name until it is painted, on the travellers page for a party of
 * this size.
 */
export async function typeName(size: number): Promise<number> {
  require('../../src/entry/start').prepareApp();
  const { createElement } = require('react');
  const { Provider } = require('react-redux');
  const { store } = require('../../src/flight/app/store');
  const { PaxFormV2 } = require('../../src/flight/checkout/travellers/PaxForm');
  const travelerList = Array.from({ length: size }, (_, index) => emptyTraveller('ADULT', index));
  store.dispatch({ type: 'UPDATE_TRAVELER_DATA', payload: { travelerList, isTravelerValidated: false } });
  const form = createElement(PaxFormV2, { submitCount: 0, editedIndex: -1, onSubmit() {}, scrollTo() {} });
  mount(() => createElement(Provider, { store }, form));
  const input = (await waitForElement('[aria-label="First name*"]')) as HTMLInputElement;
  input.focus();
  type(input, 'Ad');
  await nextFrame();
  await new Promise((rest) => setTimeout(rest, 100));
  return letterTime(input, 'Ada');
}
