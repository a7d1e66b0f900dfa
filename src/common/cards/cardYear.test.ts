/*
 * Checks on a faked clock that a two-digit card year counts as 20xx, for the expiry check and the
 * service date alike.
 */
import { expiryFault } from './cardFaults';
import { getISODateStringForCardExpiry } from './cardYear';

afterEach(() => jest.useRealTimers());

test('an expired card is not read as valid in the next century', () => {
  jest.useFakeTimers({ now: new Date('2027-12-30T12:00:00') });
  expect(expiryFault('12/27')).toBeUndefined();
  jest.setSystemTime(new Date('2029-01-02T12:00:00'));
  expect(expiryFault('12/27')).toBe('ExpiredCard');
  // Read as 2072, which in 2029 lies past the 20-year limit, 2049.
  expect(expiryFault('12/72')).toBe('InvalidexpiryDate');
  expect(getISODateStringForCardExpiry('12', '27')).toBe('2027-12-01T00:00:00.000Z');
  expect(getISODateStringForCardExpiry('01', '')).toBe('');
});
