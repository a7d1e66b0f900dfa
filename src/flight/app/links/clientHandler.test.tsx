import { render, waitFor } from '@testing-library/react-native';
import axios from 'axios';
import { Alert } from 'react-native';
import { Provider } from 'react-redux';
import { pause } from '../../../../test/waiting';
import { airHistory } from '../../config/airHistory';
import { saveInLocalStorage } from '../../config/airStorage';
import { onNativeSessionExpire } from '../../config/interceptors';
import { callListing } from '../../listing/search/initListing';
import { nativeStore } from '../nativeStore';
import { ClientHandler } from './ClientHandler';
import { parsePaymentLink } from './paymentLinks';
import { parseDeeplink, parseNativeDeeplink } from './searchLinks';

jest.mock('../../listing/search/initListing', () => ({ callListing: jest.fn(() => () => undefined) }));

type Answers = { payment?: unknown; search?: unknown };

let asked: string[];

/** Mocks the services. Requests without a given response fail. */
function answer(answers: Answers): void {
  asked = [];
  axios.defaults.adapter = async (config) => {
    const url = axios.getUri(config);
    asked.push(url.replace(URL_PREFIX, '').replace(/timestamp=\d+$/, 'now'));
    const data = url.includes('airpaymentapi') ? answers.payment : answers.search;
    if (!data) throw new Error('no connection');
    return { data, config, status: 200, statusText: 'OK', headers: {} };
  };
}

const where = () => airHistory.location.pathname + airHistory.location.search;
const { store } = nativeStore();

const PAYMENT = '/airpaymentapi/api/deeplink/parsedeeplink';
const SEARCH = '/airsearchapi/deeplink/parsedeeplink';

test.each<[string, string, Answers, string[], string]>([
  [
    'a search link',
    '?d1=LAX',
    { search: { RedirectURL: 'listing?sid=1' } },
    [`${SEARCH}?d1=LAX&now`],
    '/air/listing?sid=1',
  ],
  ['an empty link', '', { search: { Errors: ['?'], RedirectURL: 'listing' } }, [`${SEARCH}&now`], '/'],
  ['a response without a page', '?a=1', { search: {} }, [`${SEARCH}?a=1&now`], '/'],
  [
    'a page address with two query strings',
    '?a=1',
    { search: { RedirectURL: 'listing?a=1?b=2' } },
    [`${SEARCH}?a=1&now`],
    '/air/listing',
  ],
  ['a search link that fails', '?a=1', {}, [`${SEARCH}?a=1&now`], '/'],
  [
    'a payment link without a session',
    '?bk=VQWB&tabid=7&a=1',
    { payment: { Data: 'review?a=1', IsSession: false } },
    [`${PAYMENT}?bk=VQWB&a=1&now`],
    '/air/review?a=1',
  ],
  [
    'a payment link whose fare is gone',
    '?bk=vqwb&tabid=7',
    { payment: { Data: 'listing?x=1' }, search: { RedirectURL: 'listing?sid=2' } },
    [`${PAYMENT}?bk=vqwb&&now`, `${SEARCH}?bk=vqwb&tabid=7&now`],
    '/air/listing?sid=2',
  ],
  [
    'an expired payment link',
    '?bk=vqwb',
    { payment: { Data: 'contract_expired' } },
    [`${PAYMENT}?bk=vqwb&now`],
    '/',
  ],
  ['a payment link that fails', '?bk=vqwb', {}, [`${PAYMENT}?bk=vqwb&now`], '/'],
])(
  'a link opens the page that the service names, or the search form: %s',
  async (_name, query, answers, requests, target) => {
    const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
    answer(answers);
    airHistory.push({ pathname: '/air/clienthandler', search: query });
    const handler = render(
      <Provider store={store}>
        <ClientHandler />
      </Provider>,
    );
    await waitFor(() => expect(where()).toBe(target));
    expect(asked).toEqual(requests);
    // A message must explain why the search form is shown.
    expect(alert).toHaveBeenCalledTimes(target === '/' ? 1 : 0);
    handler.unmount();
  },
);

test.each([
  ['a link has opened its page', false],
  ['a link was left before its page opened', true],
])('after %s, going back leads to the page before the link', async (_name, leavesEarly) => {
  answer({ search: { RedirectURL: 'listing?sid=1' } });
  airHistory.push('/air/review?before');
  airHistory.push('/air/clienthandler?a=1');
  const resolved = store.dispatch(parseNativeDeeplink('?a=1'));
  if (leavesEarly) airHistory.goBack();
  await resolved;
  expect(where()).toBe('/air/listing?sid=1');
  airHistory.goBack();
  expect(where()).toBe('/air/review?before');
});

test.each<[string, string, Answers]>([
  ['fare', '?bk=VQWB&a=1', { payment: { Data: 'review?a=1' } }],
  ['search', '?d1=LAX', { search: { RedirectURL: 'listing?sid=1' } }],
])(
  'a session that expires before the %s of a link has loaded reopens that link, not an older one',
  async (_name, link, answers) => {
    for (const key of ['payment_deeplink', 'listing_deeplink']) await saveInLocalStorage(key, 'before');
    answer(answers);
    airHistory.push({ pathname: '/air/clienthandler', search: link });
    await store.dispatch(answers.payment ? parsePaymentLink() : parseNativeDeeplink(link));
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
    await onNativeSessionExpire();
    expect(where()).toBe(`/air/clienthandler${link}`);
  },
);

test('a link opened while another one is being resolved takes precedence', async () => {
  const answers: Record<string, () => void> = {};
  axios.defaults.adapter = async (config) => {
    const sid = new URL(axios.getUri(config)).searchParams.get('sid')!;
    await new Promise<void>((resolve) => {
      answers[sid] = resolve;
    });
    const data = { RedirectURL: `listing?sid=${sid}` };
    return { data, config, status: 200, statusText: 'OK', headers: {} };
  };
  const opened = (sid: string) => {
    airHistory.push(`/air/clienthandler?sid=${sid}`);
    return (
      <Provider store={store}>
        <ClientHandler location={airHistory.location} />
      </Provider>
    );
  };
  const handler = render(opened('1'));
  await waitFor(() => expect(answers['1']).toBeDefined());
  handler.rerender(opened('2'));
  await waitFor(() => expect(answers['2']).toBeDefined());
  answers['1']!();
  await pause();
  expect(where()).toBe('/air/clienthandler?sid=2');
  answers['2']!();
  await waitFor(() => expect(where()).toBe('/air/listing?sid=2'));
  handler.unmount();
});

describe('opening the results from a link', () => {
  const open = async (search: string, answers: Answers) => {
    answer(answers);
    jest.mocked(callListing).mockClear();
    airHistory.push({ pathname: '/air/listing', search });
    await store.dispatch(parseDeeplink('?given', true));
  };

  test('loads the search that the link names', async () => {
    const RedirectURL = 'listing?sid=3&flightsearch=true';
    await open('?tabid=7&d1=LAX', { search: { RedirectURL, SID: 3 } });
    expect(asked).toEqual([`${SEARCH}?d1=LAX&now`]);
    expect(callListing).toHaveBeenCalledWith('?given', true, 3, 'sid=3&flightsearch=true', RedirectURL);

    await open('?D1=LAX&R1=JFK&DT1=x&CL=1', { search: { RedirectURL, SID: 3 } });
    expect(asked[0]).toMatch(/^\/flightsearchapi\//);
    expect(callListing).toHaveBeenCalledWith('?given', true, 3, '', RedirectURL);
    globalThis.enabledFlightSearch = undefined;
  });

  test.each<[Answers, string]>([
    [{ search: { Errors: ['?'], RedirectURL: '/?why=1' } }, '/?why=1'],
    [{ search: { SID: 3 } }, '/?redirectfrom=clienthandler&message=noresponse-parsedeeplink'],
    [{}, '/?redirectfrom=clienthandler&message=apierror-parsedeeplink'],
  ])('with the response %j leads to %s', async (answers, target) => {
    await open('?d1=LAX', answers);
    expect(where()).toBe(target);
    expect(callListing).not.toHaveBeenCalled();
  });
});
