import { paymentTexts } from '../../../paymentTexts';
import { renderNonAAtermsAndCondition } from './termsText';

const textOf = (status: string, isMember = false) =>
  renderNonAAtermsAndCondition({
    status,
    isMember,
    fareRules: 'https://rules.example',
    texts: paymentTexts(),
  })
    .map((piece) => (typeof piece === 'string' ? piece : piece.text))
    .join('');

const portal = globalThis.PORTAL_ID;
afterEach(() => {
  globalThis.PORTAL_ID = portal;
});

test.each([
  ['4HoursCancellation', false, /For a fee, up to 4 hours/],
  ['NudgesPriceAnd4HoursCancellation', true, /Free of charge, up to 4 hours/],
  ['24CancellationAndDVLAndKayak', false, /Free of charge, up to 24 hours/],
  ['24HoursCancellation', false, /For a fee, up to 24 hours/],
])(
  'with the notice "%s" (member: %s), the terms name the cancellation window, except in Canada',
  (status, isMember, window) => {
    expect(textOf(status, isMember)).toMatch(window);
    globalThis.PORTAL_ID = 93;
    expect(textOf(status, isMember)).not.toMatch(/hours/);
  },
);

test.each(['', 'NudgesPrice', 'NudgesPriceAnd'])(
  'with the notice "%s", the terms promise no cancellation window',
  (status) => {
    expect(textOf(status)).not.toMatch(/hours|\{/);
  },
);
