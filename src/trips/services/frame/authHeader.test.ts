import { openTrip } from '../../../../test/openTrip';
import { cookieStore } from '../../../platform/cookieStore';
import { authHeader } from './authHeader';

test('requests of a booking share one read of the cookies, and a new sign-in applies at once', async () => {
  const read = jest.spyOn(cookieStore, 'get');
  const { sent } = await openTrip(1);
  expect(sent.length).toBeGreaterThan(12);
  expect(read.mock.calls.length).toBeLessThan(6);

  const token = async () => (await authHeader())['X-SessionToken'];
  const before = token();
  await Promise.resolve();
  // The host signs a traveller in, without notifying the app.
  read.mockResolvedValue({ 'X-SessionToken': { value: 'new' } });
  expect(await token()).toBe('new');
  expect(await before).not.toBe('new');
});
