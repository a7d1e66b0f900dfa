import { toStamp } from '../../common/time/dates';
import { widgetUtils as utils } from './widgetUtils';

const texts = {
  May: 'Mayo',
  MayShort: 'may.',
  Mar: 'mar.',
  March: 'Marzo',
  Sat: 'sáb.',
  Saturday: 'sábado',
  Thu: 'jue.',
  Thursday: 'jueves',
};
const march = new Date(2025, 2, 8);
const may = new Date(2025, 4, 1);
const log = jest.fn();
const settings = () => globalThis.torvikSetting.ApplicationSettings;

beforeEach(() => {
  log.mockClear();
  globalThis.AnalyticsServiceLogEvent = log;
  Object.assign(settings(), { longDate: 'mmm dd, yyyy', dealsDateFormat: false, PortalId: '92' });
});

describe('dates', () => {
  test('getSelectedDate formats a date by the given mask', () => {
    const stamp = toStamp(march);
    expect(utils.getSelectedDate(stamp, texts)).toBe('mar. 08 2025');
    expect(utils.getSelectedDate(stamp, texts, 'dd mmm, yyyy')).toBe('08 mar. 2025');
    expect(utils.getSelectedDate(stamp, texts, 'mmm dd')).toBe('mar. 08');
    expect(utils.getSelectedDate(null, texts)).toBe('');
  });

  test("the portal's settings decide the date order and whether deals show the weekday", () => {
    const write = () => [utils.getMonthDay(may, texts), utils.getDateMonthYear(march, texts)];
    expect(write()).toEqual(['jueves, may. 01', 'mar. 08, 2025']);
    Object.assign(settings(), { longDate: 'dd mmm, yyyy', dealsDateFormat: true });
    expect(write()).toEqual(['01 may.', '08 mar., 2025']);
    expect(utils.getDayMonDate(march, texts)).toBe('sáb., mar. 08');
    expect(utils.getMonthName('March', {})).toBe('March');
  });

  test.each([
    ['2025-02-10', 'Feb 10, 2025'],
    ['2025-02-10T03:07:33.174Z', 'Feb 09, 2025 at 10:07:33 PM EST'],
    ['2025-07-10T17:47:33', 'Jul 10, 2025 at 12:47:33 PM EST'],
    ['', ''],
  ])('convertUTCToEST converts %j to Eastern time', (text, written) => {
    expect(utils.convertUTCToEST(text)).toBe(written);
    expect(log).not.toHaveBeenCalled();
  });

  test('convertUTCToEST logs an error for a text that is not a date', () => {
    expect(utils.convertUTCToEST('some time last week')).toBe('');
    expect(log).toHaveBeenCalledWith(expect.objectContaining({ Action: 'time_utc_to_est_error' }));
  });
});

describe('prices', () => {
  const canadian = { code: 'CAD', symbol: '$', ratio: 1.3 };

  test.each([
    [12.5, '$<b>12</b><sup>.50</sup>'],
    [12, '$<b>12</b><sup>.00</sup>'],
    [1.005, '$<b>1</b><sup>.01</sup>'],
    [0, ''],
  ])('%d is formatted as HTML markup', (amount, markup) => {
    expect(utils.getFormattedPrice(amount)).toBe(markup);
  });

  test.each([
    [100, canadian, '130CAD'],
    [99.996, { code: 'USD', symbol: '$', ratio: 1 }, '$100'],
    [99.99, { code: 'GBP', symbol: '£', ratio: 1 }, '£99'],
    [0, canadian, undefined],
  ])('%d is formatted in the currency %j', (amount, currency, text) => {
    expect(utils.getFormattedPriceString(amount, currency)).toBe(text);
  });

  test('getCurrencyLength counts the characters of a price with its currency', () => {
    expect(utils.getCurrencyLength('100', canadian)).toBe(6);
    expect(utils.getCurrencyLength('100')).toBe(4);
  });
});

describe('affiliates', () => {
  test.each([
    [
      'the host if it provides any',
      { affiliateId: 'host', vqSubAffiliate: '', gclid: 'no-clickid-found' },
      'host',
      '',
    ],
    ['the caller otherwise', { affiliateId: '', vqSubAffiliate: '' }, 'cookie', 'sub'],
  ])('affiliate data comes from %s', (_, host, affiliateId, vqSubAffiliate) => {
    Object.assign(globalThis.appSettings, host);
    expect(utils.getCurrentAffiliate('cookie', 'sub')).toEqual({ affiliateId, vqSubAffiliate, gclid: '' });
  });
});

test.each([
  ['PE', 'dynamicPhoneNumberPE', false],
  ['IN', 'DefaultPhoneNoIN', true],
] as const)('visitors from %s see the phone number for their country', (country, setting, isInFeeText) => {
  const { Widget, Header } = globalThis.iLn;
  Widget.FeeChargedForUnaccompaniedMinorV2 = 'fee';
  Widget.FeeForMinorsCallUs = 'Llámenos al %s';
  settings().DefaultPhoneNo = 'ours';
  globalThis.countryCode = undefined;
  utils.setPhoneBasedOnLocation();
  expect(settings().DefaultPhoneNo).toBe('ours');

  globalThis.countryCode = country;
  utils.setPhoneBasedOnLocation();
  const number = settings()[setting];
  expect([globalThis.dynamicPhoneNumber, settings().DefaultPhoneNo, Header.bookByCallPopupPhoneNo]).toEqual(
    Array(3).fill(number),
  );
  expect(Widget.FeeChargedForUnaccompaniedMinorV2).toBe(isInFeeText ? `Llámenos al ${number}` : 'fee');
});

test.each([
  ['02:00', true],
  ['05:59', true],
  ['06:00', false],
  ['12:00', false],
  ['21:00', true],
  ['22:00', true],
  [undefined, false],
])('dateCheck handles call-back hours that span midnight at %s', (time, isOpen) => {
  globalThis.FEATURES = { isCallBackFormEnable: { startTime: '21:00', endTime: '06:00', dayDiff: 1 } };
  globalThis.serverDateTime = time && `2025-03-08T${time}:00`;
  expect(utils.dateCheck()).toBe(isOpen);
});

test('an invalid server time closes the call-back form and is logged with its opening hours', () => {
  globalThis.FEATURES = { isCallBackFormEnable: { startTime: '09:00', endTime: '17:30', dayDiff: 0 } };
  globalThis.serverDateTime = 'now';
  expect(utils.dateCheck()).toBe(false);
  expect(log).toHaveBeenLastCalledWith(
    expect.objectContaining({
      Action: 'error_dateCheck',
      Values: expect.objectContaining({ endDateTime: expect.stringMatching(/ 17:30$/), searverTime: 'now' }),
    }),
  );
});
