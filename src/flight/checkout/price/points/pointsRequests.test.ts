import { connectServices } from '../../../../../test/standIn';
import { fetchRedemptionData } from './pointsRequests';

test('points keep their value in the currency they were requested in, even if it changes meanwhile', async () => {
  const { DefaultCurrency } = globalThis.appSettings;
  connectServices({
    intercept: () => {
      globalThis.appSettings.DefaultCurrency = 'CAD';
    },
  });
  const wallet = await fetchRedemptionData('ab-12');
  globalThis.appSettings.DefaultCurrency = DefaultCurrency;
  expect(wallet?.redemptionRules?.[0]?.pointsValue).toBe(100);
});

test.each([
  ['a Wi-Fi login page', '<html>Sign in to the network</html>', undefined],
  ['a message but no data', { message: 'The service could not answer.', data: null }, 0],
])("a member's points are requested again after a response with %s", async (guid, answer, points) => {
  const { options } = connectServices({ intercept: () => answer });
  const wallet = await fetchRedemptionData(guid).catch(() => null);
  expect(wallet?.availablePoints).toBe(points);
  options.intercept = undefined;
  expect((await fetchRedemptionData(guid))?.availablePoints).toBeGreaterThan(0);
});
