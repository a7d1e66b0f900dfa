/*
 * Runs the validator over a table of complete and half-typed numbers, comparing the type code and
 * validity of each.
 */
import { creditCardValidator } from './creditCardValidator';

test.each([
  ['4111 1111 1111 1111', true, 'VI', true],
  ['4111 1111 1111 1112', true, 'VI', false],
  ['4111', true, 'VI', false],
  ['4111', false, 'VI', true],
  ['5555555555554444', true, 'CA', true],
  ['378282246310005', true, 'AX', true],
  ['6011111111111117', true, 'DS', true],
  ['6200000000000005', true, 'UP', true],
  // Valid, but of a type that no payment service accepts.
  ['2200000000000004', true, undefined, false],
  ['', true, undefined, false],
  ['card', true, undefined, false],
])('card number %p (complete: %p) has type %p and is valid: %p', (number, complete, code, valid) => {
  const check = creditCardValidator.validate(number, complete);
  // A missing card type becomes undefined here, as the rows without a type expect.
  expect([check.card_type?.code, check.valid]).toEqual([code, valid]);
});
