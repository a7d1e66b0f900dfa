import { airConstants as flightConstants } from '../config/options';
import { airConstants as mainConstants } from './siteConstants';
import { myTripsConstants } from './variants/findBooking/myTripsConstants';
import { widgetConstants } from './variants/widget/widgetConstants';

test.each([
  [
    'main',
    mainConstants,
    { hyphenDomain: false, meals: 23, options2to11: true, uzbekistan: true, map: false },
  ],
  [
    'air',
    flightConstants,
    { hyphenDomain: true, meals: 23, options2to11: true, uzbekistan: true, map: false },
  ],
  [
    'widget',
    widgetConstants,
    { hyphenDomain: false, meals: 23, options2to11: true, uzbekistan: true, map: true },
  ],
  [
    'mytrips',
    myTripsConstants,
    { hyphenDomain: true, meals: 26, options2to11: false, uzbekistan: false, map: false },
  ],
])(
  'the %s constants have the expected options and reject malformed e-mail addresses',
  (_, constants, expected) => {
    expect({
      hyphenDomain: constants.EMAIL_REGEX.test('ann.lee+trips@mail.air-line.co'),
      meals: constants.MEAL_OPTIONS.length,
      options2to11: 'options2to11' in constants,
      uzbekistan: 'UZ' in constants.BILLING_COUNTRY,
      map: 'DEFAULT_MAP_STYLE' in constants,
    }).toEqual(expected);
    for (const bad of ['.ann@mail.com', 'ann@mail', 'ann@mail.c', 'ann..lee@mail.com']) {
      expect(constants.EMAIL_REGEX.test(bad)).toBe(false);
    }
  },
);

test('country, state and time lists keep the order and the special entries that forms rely on', () => {
  const { BILLING_COUNTRY, BILLING_STATE, PASSPORTCOUNTRY_OPTIONS, TIME_VALUES, FLYING_TIMES } =
    flightConstants;
  const codes = Object.keys(BILLING_COUNTRY);
  expect([codes.length, codes.slice(0, 5)]).toEqual([198, ['US', 'CA', 'GB', 'AU', 'AL']]);
  expect(PASSPORTCOUNTRY_OPTIONS).toHaveLength(230);
  expect(PASSPORTCOUNTRY_OPTIONS.slice(0, 4)).toEqual([
    { value: 'US', text: 'United States', selected: 'true' },
    { value: 'CA', text: 'Canada' },
    { value: 'GB', text: 'United Kingdom' },
    { value: 'AE', text: 'United Arab Emirates' },
  ]);
  expect([Object.keys(BILLING_STATE.US).length, Object.keys(BILLING_STATE.CA).length]).toEqual([62, 13]);
  expect(BILLING_STATE.US.PW).toBe('PW - PALAU');
  expect([0, 1, 12, 23].map((hour) => TIME_VALUES[hour])).toEqual([
    { value: '1200A', text: '12:00 AM' },
    { value: '0100A', text: '01:00 AM' },
    { value: '1200P', text: '12:00 PM' },
    { value: '1100P', text: '11:00 PM' },
  ]);
  expect(FLYING_TIMES[24]).toEqual({ DISPLAY_VALUE: '11:00 PM', VALUE: '2300' });
  expect(flightConstants.options1to17.slice(0, 2).map(({ value }) => value)).toEqual(['1', 2]);
});

test.each([
  [undefined, '/api/'],
  ['', '/api/'],
  ['/flights/', '/flights/'],
])(
  'ServiceBaseUrl %p gives the service path %s, which ignores later changes of the setting',
  (ServiceBaseUrl, path) => {
    jest.isolateModules(() => {
      require('../config/startup');
      const { ApplicationSettings } = globalThis.torvikSetting;
      globalThis.torvikSetting = {
        ...globalThis.torvikSetting,
        ApplicationSettings: { ...ApplicationSettings, ServiceBaseUrl },
      };
      const options = require('../config/options') as typeof import('../config/options');
      globalThis.torvikSetting.ApplicationSettings.ServiceBaseUrl = '/later/';
      expect(options.SERVICE_BASE_URL).toBe(path);
    });
  },
);
