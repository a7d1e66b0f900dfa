import { connectServices } from '../../../../../test/standIn';
import { fetchRedemptionData } from './pointsRequests';

test('points keep the value they have on the site that was asked for them', async () => {
  const { DefaultCurrency } = globalThis.appSettings;
  connectServices({
    meanwhile: () => {
      globalThis.appSettings.DefaultCurrency = 'CAD';
    },
  });
  const wallet = await fetchRedemptionData('ab-12');
  globalThis.appSettings.DefaultCurrency = DefaultCurrency;
  expect(wallet?.redemptionRules?.[0]?.pointsValue).toBe(100);
});

test.each([
  ['a page of the network', '<html>Sign in to the network</html>', undefined],
  ['no record, and so no points,', { message: 'The service could not answer.', data: null }, 0],
])("a member's points are requested again after a response with %s", async (guid, answer, points) => {
  const { options } = connectServices({ meanwhile: () => answer });
  const wallet = await fetchRedemptionData(guid).catch(() => null);
  expect(wallet?.availablePoints).toBe(points);
  options.meanwhile = undefined;
  expect((await fetchRedemptionData(guid))?.availablePoints).toBeGreaterThan(0);
});
