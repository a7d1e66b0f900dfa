import axios from 'axios';
import { getLocationDetails } from './locationDetails';

test('a failed location request resolves to null, and the location code is escaped in the URL', async () => {
  const adapter = jest.fn().mockRejectedValue(new Error('offline'));
  axios.defaults.adapter = adapter;
  await expect(getLocationDetails('LAS/../x?')).resolves.toBeNull();
  expect(adapter.mock.calls[0]![0].url).toMatch(/\/AirportCityBoth\/LAS%2F..%2Fx%3F$/);
});
