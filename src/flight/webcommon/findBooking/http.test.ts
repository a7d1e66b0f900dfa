import axios from 'axios';
import { createMemoryHistory } from '../../../common/links/createMemoryHistory';
import { myTripsApi, myTripsHistory, myTripsSpinner, pushHistory, setHistory } from './http';

const show = jest.fn();
let answers: ((data?: unknown) => void)[];
let fail: () => void;

beforeEach(() => {
  answers = [];
  axios.defaults.adapter = (config) =>
    new Promise((resolve, reject) => {
      answers.push((data = {}) => resolve({ data, config, status: 200, statusText: '', headers: {} }));
      fail = () => reject(new Error('Network Error'));
    });
  show.mockClear();
  myTripsSpinner.add(show);
});

test('the spinner stays until all requests that show it have ended, even when one of them fails', async () => {
  const first = myTripsApi().get('/a', { showLoader: true });
  const second = myTripsApi().get('/b', { showLoader: true });
  const quiet = myTripsApi().get('/c');
  await new Promise(setImmediate);
  answers[0]!();
  answers[2]!();
  await Promise.all([first, quiet]);
  expect(show.mock.calls.flat()).not.toContain(false);

  const lost = myTripsApi().get('/d', { showLoader: true });
  await new Promise(setImmediate);
  fail();
  await expect(lost).rejects.toThrow('Network Error');
  expect(show).toHaveBeenLastCalledWith(true);
  answers[1]!();
  await second;
  expect(show).toHaveBeenLastCalledWith(false);
});

test("on a web page, requests show the page's own loader instead of the app spinner", async () => {
  const toggle = jest.fn();
  const querySelector = (selector: string) => selector === '.page-loader' && { classList: { toggle } };
  Object.defineProperty(globalThis, 'document', { value: { querySelector }, configurable: true });
  const request = myTripsApi().get('/a', { showLoader: true });
  await new Promise(setImmediate);
  expect(toggle).toHaveBeenLastCalledWith('ajax-loading', true);
  answers[0]!();
  await request;
  Reflect.deleteProperty(globalThis, 'document');
  expect(toggle).toHaveBeenLastCalledWith('ajax-loading', false);
  expect(show).not.toHaveBeenCalled();
});

test('an expired session returns the find-my-booking screens to the start, and the caller gets the response', async () => {
  pushHistory('/mytrips/confirmation?guid=1');
  const other = createMemoryHistory();
  setHistory(other);
  pushHistory('/other');
  const request = myTripsApi().get('https://trips.example/list');
  await new Promise(setImmediate);
  answers[0]!({ IsSession: false, trips: 1 });
  expect((await request).data).toEqual({ IsSession: false, trips: 1 });
  expect(myTripsHistory.default.location.pathname).toBe('/');
  expect(other.location.pathname).toBe('/other');
});
