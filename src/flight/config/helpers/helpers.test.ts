import { replaceServices } from '../../../../test/services';
import { getFormatedDateTime } from './formatting';
import { getMonthList } from './monthList';
import { airlineRoutesCheck, getBaggageFeeUrl, isZTRPlusTier, updateProfileSettings } from './portalRules';
import { opaqueConfig } from './siteListing';
import {
  CouldBeChargedInLocalCurrency,
  IsAffirmActiceInContract,
  isShowAffirmLowAsLow,
} from './sitePayLater';

const mockPost = jest.fn();
jest.mock('../apiClients', () => ({ apiClients: { paymentDccApi: () => ({ post: mockPost }) } }));

const settings = () => globalThis.torvikSetting;

test("an airline's route is found only as spelled in the settings, and never in invalid settings", () => {
  settings().ApplicationSettings.AirLinesRoutes = '{"DL":"JFK-LAX,LAX-JFK","B6":7}';
  const found = [
    ['JFK-LAX', 'DL'],
    ['jfk-lax', 'DL'],
    ['JFK-LAX', 'B6'],
    ['JFK-LAX', 'AA'],
  ] as const;
  expect(found.map(([route, airline]) => airlineRoutesCheck(route, airline))).toEqual([
    true,
    false,
    false,
    false,
  ]);
  settings().ApplicationSettings.AirLinesRoutes = '{';
  expect(airlineRoutesCheck('JFK-LAX', 'DL')).toBe(false);
});

test('a membership tier is recognised only if the setting lists it in lower case', () => {
  settings().SubscriptionSettings.ZtrPlusTierName = 'gold,Platinum';
  expect([isZTRPlusTier('Gold'), isZTRPlusTier('Platinum'), isZTRPlusTier(''), isZTRPlusTier()]).toEqual([
    true,
    false,
    true,
    false,
  ]);
});

test('the link to baggage fees has its own address for French Canada', () => {
  settings().LinkSettings.BaggageFeesUrl = 'https://a.example/info/bags/info/';
  globalThis.appSettings.pixelCulture = 'fr-CA';
  expect(getBaggageFeeUrl()).toBe('https://a.example/info/bags/info/');
  globalThis.PORTAL_ID = 93;
  expect(getBaggageFeeUrl()).toBe('https://a.example/info/fr-ca/bags/info/');
  globalThis.PORTAL_ID = 92;
});

test('opaque numbers are translated only if the settings contain a map', () => {
  expect(opaqueConfig(-1)).toBe(1);
  settings().ApplicationSettings.opaqueMap = '{"1":"one"}';
  expect([opaqueConfig(-1), opaqueConfig(2)]).toEqual(['one', undefined]);
});

test('missing profile settings do not override those of the sign-in helpers', () => {
  const setProfileSettings = jest.fn();
  replaceServices({ setProfileSettings });
  delete settings().ProfileSettings.LoyaltyPointUrl;
  updateProfileSettings();
  const [given] = setProfileSettings.mock.calls[0];
  expect(given.domainId).toBe('www.zentaro.example');
  expect(given).not.toHaveProperty('loyaltyPointsWithTierStatusUrl');
});

test('the month list starts with a heading and falls back to English', () => {
  globalThis.iLn = {
    ...globalThis.iLn,
    WidgetResources: { ...globalThis.iLn.WidgetResources, Month: 'Mois', March: '' },
  };
  expect(getMonthList()).toHaveLength(13);
  expect(getMonthList()).toMatchObject({
    0: { value: '0', text: 'Mois' },
    3: { value: '03', text: 'March' },
  });
});

test('dates are written in the requested time zone', () => {
  const moment = '2024-03-05T02:07:00Z';
  expect(getFormatedDateTime(moment, 'ddd, MMM dd hh:mm tt', 'America/New_York')).toBe('Mon, Mar  4 9:07 pm');
  expect(getFormatedDateTime(moment, 'MMM dd, YYYY', 'Asia/Tokyo')).toBe('Mar 5, 2024');
});

test("paying over time is offered only in the portal's currency and for fares not sold out", () => {
  expect([isShowAffirmLowAsLow('USD'), isShowAffirmLowAsLow('CAD')]).toEqual([true, false]);
  expect(IsAffirmActiceInContract([{ IsAffirm: true, isSoldOut: true }, { IsAffirm: false }])).toBe(false);
  expect(IsAffirmActiceInContract([{ IsAffirm: true }])).toBe(true);
});

test('the local currency of a card is requested once, and again only after a failure', async () => {
  mockPost
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ data: { IsSuccess: true, Data: { rate: 2 } } });
  const ask = (cardId = '1') => CouldBeChargedInLocalCurrency('key', '7', '4111111111111111', cardId);
  await expect(ask()).rejects.toThrow('offline');
  await expect(Promise.all([ask(), ask()])).resolves.toEqual([{ rate: 2 }, { rate: 2 }]);
  expect(mockPost).toHaveBeenCalledTimes(2);
  mockPost.mockResolvedValue({ data: { IsSuccess: false, Data: { rate: 2 } } });
  await expect(ask('2')).resolves.toEqual({});
});
