import { configureStore } from '@reduxjs/toolkit';
import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { pause } from '../../../test/waiting';
import { createNativeReducer, type FlightDispatch, type FlightState } from '../store';
import type { Criteria, CriteriaFlight } from '../store/types';
import { callNoteAPI } from './abandonment';
import { analyticsEvents } from './flightEvents';
import { type PersonNote, postPersonNotesV2 } from './personNotes';
import { isEmailExist } from './profileClient';
import { callRecentSearchApi, callRecentSearchPaymnetApi, searchLabel } from './recentSearchNotes';
import { callBackcallNoteAPI } from './siteCallBack';

const flight = (from: string, to: string, day: string) =>
  ({
    originAirportCode: from,
    destinationAirportCode: to,
    originCountoryCode: 'US',
    destinationCountoryCode: 'US',
    flightDate: `${day}T11:00`,
  }) as CriteriaFlight;
const there = flight('LAS', 'LAX', '2024-03-15');
const back = flight('LAX', 'LAS', '2024-03-22');
const criteria = (tripType: number, ...flights: CriteriaFlight[]) =>
  ({
    tripType,
    flights,
    seatClass: 4,
    numTravelers: { adults: 1, seniors: 0, children: 0, lapInfants: 0, seatInfants: 0, Total: 1 },
  }) as Criteria;
const roundTrip = criteria(2, there, back);

let cookies: Record<string, string>;
let posted: { path: string; note: PersonNote; headers: Record<string, unknown> }[];
let answer: (request: InternalAxiosRequestConfig) => { status?: number; data?: unknown };
let events: unknown[][];

type Change = (state: FlightState) => void;
function openStore(change: Change = () => {}) {
  const initial = structuredClone(createNativeReducer()(undefined, { type: '' })) as FlightState;
  Object.assign(initial.airListing.listing, { criteria: roundTrip, searchKey: 'k1', deeplink: 'a=1' });
  change(initial);
  const store = configureStore({
    reducer: (state: FlightState | undefined) => state ?? initial,
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  return store.dispatch as FlightDispatch;
}

const dataOf = ({ note }: { note: PersonNote }) => note.NoteArgs[0]!.Data;

beforeEach(() => {
  cookies = { uid: 'u1' };
  posted = [];
  events = [];
  answer = () => ({});
  axios.defaults.adapter = async (config) => {
    const result = { status: 200, data: {}, statusText: '', headers: {}, config, ...answer(config) };
    if (config.method === 'post') {
      const path = `${config.baseURL ?? ''}${config.url}`.replace(/^.*\/(?=V\d)/, '');
      posted.push({ path, note: JSON.parse(config.data), headers: { ...config.headers } });
    }
    if (result.status < 400) return result;
    throw new AxiosError('Refused', 'ERR_BAD_REQUEST', config, undefined, result);
  };
  globalThis.readCookie = async (name) => cookies[name] ?? null;
  globalThis.getDataFromLocalStorage = async <Value>() => ({ billingPhone: '777' }) as Value;
  globalThis.createCookie = async (name, value) => {
    cookies[name] = String(value);
  };
  globalThis.NativeUtility = {
    logQXEvent: (_category, action, _label, value) => void events.push([action, value]),
    logGAEvent: () => {},
  } as Partial<typeof NativeUtility> as typeof NativeUtility;
  globalThis.__RSRCH_KEY__ = {};
  globalThis.personnoteapicalled = undefined;
  globalThis.pguid = undefined;
  globalThis.torvikSetting.ProfileSettings.EnablePersonNoteApiCall = true;
  globalThis.PORTAL_ID = 92;
});

test('a finished search is saved once as recent and each time as abandoned', async () => {
  globalThis.PORTAL_ID = 205;
  const dispatch = openStore();
  await dispatch(callNoteAPI('air/listing'));
  await pause();
  const [abandoned, recent] = posted.toSorted((a, b) => a.path.localeCompare(b.path));
  expect(posted).toHaveLength(2);

  expect(abandoned).toMatchObject({
    path: 'V1/PersonNote',
    headers: { 'x-domainid': 'www.zentaro.example' },
    note: {
      Id: 'u1',
      NoteCategory: 'airlistingpageabandon',
      NoteArgs: [{ ArgsCategory: 'AirListingpage-es', Locale: 'es-US', ArgsLabel: 'emailexpressabandon' }],
    },
  });
  expect(dataOf(abandoned!)).toMatchObject({
    Origin: 'LAS',
    DepartureDate: there.flightDate,
    ReturnDate: back.flightDate,
    ServiceClass: 'Premium Economy',
    TripType: 'ROUNDTRIP',
    SessionToken: null,
  });
  expect(recent).toMatchObject({
    path: 'V2/PersonNote',
    note: {
      NoteCategory: 'recentsearchairv2',
      PersonGuid: '00000000-0000-0000-0000-000000000000',
      NoteArgs: [{ ArgsCategory: 'LST', ArgsLabel: 'LASLAX-2-2024031520240322' }],
    },
  });
  expect(dataOf(recent!)).toMatchObject({
    SessionToken: 'null',
    DeepLinkUrl: `${URL_PREFIX}/air/listing?a=1`,
    SearchDetail: { Segments: [{ Date: '2024-03-15', OriginCountryCode: 'US' }, {}], PortalId: '205' },
  });

  posted = [];
  await dispatch(callNoteAPI('air/listing'));
  await dispatch(callRecentSearchApi({ criteria: roundTrip, searchKey: 'k1' }, true));
  await pause();
  expect(posted.map(({ path }) => path).sort()).toEqual(['V1/PersonNote', 'V2/PersonNote']);
});

test.each([
  ['a one-way trip', criteria(1, there), 'LASLAX-1-20240315'],
  [
    'a multi-city trip',
    criteria(4, there, back, flight('LAS', 'JFK', '2024-04-01')),
    'LASJFK-4-2024031520240401',
  ],
  ['a search without flights', criteria(2), '-2-'],
])('a saved search is labelled with its route, trip type and dates: %s', (_, search, label) =>
  expect(searchLabel(search)).toBe(label),
);

test.each<[string, Change]>([
  ['notes are switched off remotely', () => (torvikSetting.ProfileSettings.EnablePersonNoteApiCall = false)],
  ['the search failed', (state) => (state.airListing.listing.searchError = 'SearchErrorNoFlightMessage')],
  [
    'the traveller is unknown',
    () => {
      cookies = {};
      globalThis.pguid = '00000000-0000-0000-0000-000000000000';
    },
  ],
])('no note is sent when %s', async (_, change) => {
  await openStore(change)(callNoteAPI('air/listing'));
  await pause();
  expect(posted).toEqual([]);
  expect(globalThis.__RSRCH_KEY__).toEqual({});
});

describe('the note about an abandoned checkout', () => {
  const traveler = {
    FirstName: 'Ann',
    LastName: 'Lee',
    Email: 'ann@a.example',
    Gender: '2',
    BirthDate: '01/02/1990',
  };
  const card = (City: string, IsDefault = false) => ({ City, IsDefault, BillingPhone: '1', State: 'NV' });
  const fill: Change = ({ airPayment }) =>
    Object.assign(airPayment, {
      travelerData: { ...airPayment.travelerData, travelerList: [traveler] },
      paymentMethods: {
        ...airPayment.paymentMethods,
        selectedPaymentMethod: 'savecard',
        profileCreditCardList: [card('Reno'), card('Elko', true), card('Ely', true)],
      },
    });
  const form = {
    travelers: [{ FirstName: 'Bob', LastName: '' }],
    billingInfo: { city: 'Napa', email: 'b@b.example' },
  };
  test.each<[string, Parameters<typeof callNoteAPI>, Record<string, unknown>]>([
    [
      'the default card',
      ['air/review'],
      { PassengerName: 'Ann Lee', Gender: 'Female', City: 'Ely', Zip: '', CampaignName: null },
    ],
    ['a selected card', ['air/payment', 0, 'selectedCardIndex'], { City: 'Reno' }],
    ['a selected card that does not exist', ['air/payment', 7, 'selectedCardIndex'], { City: 'Ely' }],
    [
      'a changed phone number',
      ['air/payment', '555', 'phone', form],
      { City: 'Napa', BillingPhone: '555', State: 'NV', Email: 'b@b.example' },
    ],
    [
      'a changed email address of the traveller',
      ['air/pax', 'c@c.example', 'email', form],
      { PassengerName: 'Bob Lee', Email: 'c@c.example', City: 'Ely' },
    ],
    [
      'the book page',
      ['air/book', { country: 'US', countryIsdCode: '1' }],
      { Country: 'US', BillingPhone: '777', CountryIsdCode: '1', CampaignName: 'payment_abandon_lead' },
    ],
  ])('contains the right contact details for %s', async (_, change, expected) => {
    await openStore(fill)(callNoteAPI(...change));
    await pause();
    expect(posted).toHaveLength(1);
    expect(dataOf(posted[0]!)).toMatchObject(expected);
  });
});

test('an audience id is exchanged for a profile id in the traveller cookie', async () => {
  cookies = { uid: 'u1', audid: 'a+1&x', ZUVedoravad: 'VQUserId=7&more=1' };
  let asked: InternalAxiosRequestConfig | undefined;
  answer = (request) => {
    if (request.method !== 'get') return {};
    asked = request;
    return { data: '"a1-b2"' };
  };
  await openStore()(callNoteAPI('air/soldout'));
  expect(asked).toMatchObject({
    url: expect.stringMatching(/GetPersona\?.*audienceId=a%2B1%26x$/),
    headers: { 'X-aid': 'u1' },
  });
  expect(cookies.ZUVedoravad).toBe('VQUserId=7&ProfileUserId=a1-b2');
});

test('a forced note about a checkout without an upgrade is sent each time, without trips', async () => {
  const dispatch = openStore(({ airPayment }) => {
    Object.assign(airPayment.payment, { criteria: roundTrip, searchKey: 'k2' });
  });
  await dispatch(callRecentSearchPaymnetApi(null, true));
  await dispatch(callRecentSearchPaymnetApi(null, true));
  await pause();
  expect(posted).toHaveLength(2);
  expect(dataOf(posted[1]!).ContractDetail).toEqual({ trips: [] });
});

const note = { PersonGuid: 'g', Id: 'u1', NoteCategory: 'c', RecordMigrated: false, NoteArgs: [] } as const;
test.each<[string, { status?: number }, string, object]>([
  ['success', {}, analyticsEvents.PersonNoteApiSuccess.Action!, {}],
  [
    'an unexpected status',
    { status: 204 },
    analyticsEvents.PersonNoteApiFailed.Action!,
    { responsecode: 204 },
  ],
  ['a server error', { status: 500 }, analyticsEvents.PersonNoteApiFailed.Action!, { Exception: 'Refused' }],
])('the outcome of sending a note is reported: %s', async (_, reply, action, value) => {
  answer = () => reply;
  const ids = { PersonGuid: 'g', uid: 'u1' };
  await postPersonNotesV2({ ...note, NoteArgs: [] });
  await postPersonNotesV2({ ...note, NoteArgs: [] });
  expect(events).toEqual([
    [analyticsEvents.PersonNoteApiCalled.Action, ids],
    [action, { ...ids, ...value }],
    [action, { ...ids, ...value }],
  ]);
});

test('a note is sent even if the experiment SDK fails', async () => {
  globalThis.torvikSetting.VersionSettings.Codes = ['note_log'];
  globalThis.Ombrix = {
    logEvent: () => {
      throw new Error('SDK closed');
    },
  };
  await postPersonNotesV2({ ...note, NoteArgs: [] });
  globalThis.torvikSetting.VersionSettings.Codes = [];
  expect(posted).toHaveLength(1);
});

test('a request for a phone call is confirmed only if the service has received it', async () => {
  const form = { CallPhone: '5550100', CountryCode: '+44', ReasonForCall: 'Existing Booking' };
  const done = jest.fn();
  await openStore()(callBackcallNoteAPI(form, done));
  expect(dataOf(posted[0]!)).toMatchObject({
    SearchDetail: { CallPhone: '5550100', CountryCode: '44', ReasonForCall: 2, PropensityScore: '0' },
  });
  expect(done.mock.calls).toEqual([['success']]);
  answer = () => ({ status: 500 });
  await openStore()(callBackcallNoteAPI(form, done));
  expect(done).toHaveBeenCalledTimes(1);

  // A call-back request is also sent for a visitor whose only id consists of zeros.
  posted = [];
  cookies = { ZUVedoravad: 'VQUserId=1&ProfileUserId=00000000-0000-0000-0000-000000000000' };
  await openStore()(callBackcallNoteAPI(form, done));
  expect(posted).toHaveLength(1);
});

test('an email address is looked up exactly as typed, and a failed lookup is rejected', async () => {
  let address = '';
  answer = ({ url }) => {
    address = url!;
    return { data: { AlreadyRegistered: true } };
  };
  expect(await isEmailExist('a+b@c.example')).toBe(true);
  expect(address).toMatch(/userEmailAddress=a%2Bb%40c\.example$/);
  answer = () => ({ data: undefined });
  expect(await isEmailExist('a')).toBe(false);
  answer = () => ({ status: 500 });
  await expect(isEmailExist('a')).rejects.toThrow('Refused');
});
