/*
 * Checks the rules behind the details sheet that work without rendering: layover texts, receipt
 * amounts and notes, e-mail feedback, and the advice lists. The receipt tests first put a selected
 * currency into a global, then derive the currency from a booking and pass it to the amount and
 * note functions. Texts overwritten by a test are put back after it, but the selected currency is
 * not, so each receipt test chooses its own.
 */
import type { ReceiptLine } from '../../domain/payments/receiptLines';
import { FlowType } from '../../domain/vocabulary/bookingKinds';
import { getAdviceGroups } from './disclaimers/disclaimerGroups';
import { getEmailReceiptFeedback } from './receipt/receiptByEmail';
import { getNoteValues, getReceiptCurrency, receiptAmount, receiptGroups } from './receipt/receiptCurrency';
import { getReceiptNote } from './receipt/receiptNotes';
import { getLayoverTime } from './trip/layoverTime';

// A leading "1." counts as a day, so '1.03:05:00' is 24 + 3 = 27 hours. Spaces are part of the
// expected text: two between hours and minutes, and one after hours that stand alone. Zero and
// undefined both give an empty string.
test.each([
  ['02:30:00', ' 2 hrs  30 mins'],
  ['1.03:05:00', ' 27 hrs  5 mins'],
  ['01:00:00', ' 1 hr '],
  ['00:45:00', ' 45 mins'],
  ['00:01:00', ' 1 min'],
  ['00:00:00', ''],
  [undefined, ''],
])('a layover of %s is shown as "%s"', (duration, text) => expect(getLayoverTime(duration)).toBe(text));

/**
 * Replaces the whole global object. Calling it with undefined imitates a host that has no selected
 * currency.
 */
const choose = (selectedCurrency?: object) => {
  globalThis.selfServeParentReducers = { globalSettingsReducer: { selectedCurrency } } as never;
};
/**
 * `ratio` multiplies an amount when this currency is not the one of the booking: 100 becomes
 * €90.00.
 */
const euros = { code: 'EUR', symbol: '€', ratio: 0.9 };
/**
 * This ratio differs from the 1.35 and 1.37 used as booking rates, so a result shows which of the
 * two was applied.
 */
const canadian = { code: 'CAD', symbol: 'C$', ratio: 1.4 };
/**
 * A booking displayed in Canadian dollars at the given rate. Fields in `invoice` are added beside
 * the culture.
 */
const trip = (displayCurrencyRate: number, invoice = {}) => ({
  bookings: [
    {
      flowType: FlowType.AIR,
      data: { invoice: { transactionCulture: { displayCurrency: 'CAD', displayCurrencyRate }, ...invoice } },
    },
  ],
});

/**
 * A copy, because the tests write into the shared object itself.
 */
const texts = { ...globalThis.iLn.SelfServeResources };
// Writes the copied values back. It would not remove a key that a test had newly added.
afterEach(() => Object.assign(globalThis.iLn.SelfServeResources, texts));

// When the selected currency is the booking's, the booking's rate counts and not the ratio: 100 ×
// 1.35 is C$135.00, not C$140.00. Point p1 stays only in the first case. A flight with a rate
// other than 1 gets s1 in its place if the quoted currency is selected and n1 if not, while the
// hotel gets neither.
test.each([
  ["the booking's own currency", FlowType.AIR, 1, canadian, ['p1', 'p2'], 'C$100.00'],
  ['a flight quoted in the selected currency', FlowType.AIR, 1.35, canadian, ['s1', 'p2'], 'C$135.00'],
  ['a hotel quoted in the selected currency', FlowType.HOTEL, 1.35, canadian, ['p2'], 'C$135.00'],
  ["a selected currency other than the booking's", FlowType.AIR, 1, euros, ['p2'], '€90.00'],
  ['a selected currency other than the quoted one', FlowType.AIR, 1.35, euros, ['n1', 'p2'], '€90.00'],
  ['a host without a selected currency', FlowType.AIR, 1.35, undefined, ['n1', 'p2'], '$100.00'],
])('the amounts and notes of a receipt are correct for %s', (_, flowType, rate, chosen, points, amount) => {
  const note = JSON.stringify({ DisclaimerPoints: ['p1', 'p2'] });
  Object.assign(globalThis.iLn.SelfServeResources, {
    ReceiptDisclaimer: note,
    HotelReceiptDisclaimer: note,
    QuotedCurrencyDisclaimer: JSON.stringify({
      QuotedCurrencySelectedPoints: ['s1'],
      QuotedCurrencyNotSelectedPoints: ['n1'],
    }),
  });
  choose(chosen);
  const currency = getReceiptCurrency(trip(rate));
  expect(JSON.parse(getReceiptNote(flowType, currency)).DisclaimerPoints).toEqual(points);
  const line: ReceiptLine = { id: 'fare', amount: 100, type: 'NORMAL' };
  expect(receiptAmount(line, currency)).toBe(amount);
  // The minus sign goes before the currency symbol, as in -C$135.00.
  expect(receiptAmount({ ...line, amount: -100 }, currency)).toBe(`-${amount}`);
});

// The charge stays at 1,484 dollars and is not multiplied by the selected ratio of 18.
test('a receipt in another currency names the amount charged in US dollars', () => {
  choose({ code: 'MXN', symbol: 'MX$', ratio: 18 });
  const transactionCulture = { displayCurrency: 'USD', displayCurrencyRate: 1 };
  const booking = { bookings: [{ data: { invoice: { transactionCulture, totalPrice: 1484 } } }] };
  const words = getNoteValues(booking, undefined, getReceiptCurrency(booking));
  expect(words.charged_total).toBe('$1,484.00 USD');
});

test('a receipt line can keep its own currency, and totals are rounded correctly', () => {
  choose(euros);
  const booking = trip(1.35, { totalPrice: 350.4, holdPrice: 0.1 });
  const currency = getReceiptCurrency(booking);
  // With conversion switched off, the line stays at $1,234.50 although euros are selected.
  // Converted, it would be 1,111.05.
  const line: ReceiptLine = { id: 'fee', amount: 1234.5, type: 'NORMAL', convertWhenCurrencyChanged: false };
  expect(receiptAmount({ ...line, currency: '$' }, currency)).toBe('$1,234.50');
  // The hold price is taken off first: 350.4 - 0.1 = 350.3. Then 350.3 × 1.35 = 472.905, which
  // rounds up to 472.91. The first value is a number and the second a string.
  expect(getNoteValues(booking, undefined, currency)).toMatchObject({
    total_price: 350.3,
    total_price_in_quoted_currency: '472.91',
  });
});

// Lines are rounded before they are added. At 1.37 they are 68.36 and 54.66, together 123.02,
// whereas converting 89.8 in one step would give 123.03. In euros they are 44.91 and 35.91,
// together 80.82.
test.each([
  ['the charged currency', canadian, 123.02],
  ['another currency', euros, 80.82],
])('the receipt total is the sum of its lines and the note names the charge, in %s', (_, chosen, sum) => {
  choose(chosen);
  const priceLines = [49.9, 39.9].map((amount) => ({ type: 'adult', amount }));
  const booking = trip(1.37, { priceLines, totalPrice: 89.8 });
  const currency = getReceiptCurrency(booking);
  // The first group holds the price lines, and the second starts with the total. The defaults let
  // a missing group fail in an expectation, not in the destructuring.
  const [lines = [], [total] = []] = receiptGroups(
    booking,
    undefined,
    chosen === euros ? euros : currency.booking,
  );
  // Keeps digits and points only, so 'C$68.36' becomes 68.36. A minus sign would be lost, which is
  // fine for the positive amounts here.
  const read = (line?: ReceiptLine) => Number(receiptAmount(line!, currency).replace(/[^\d.]/g, ''));
  expect(read(total)).toBe(sum);
  // Adding decimals can leave a tiny binary error, so the sum is compared approximately, while the
  // total above must match exactly.
  expect(lines.map(read).reduce((one, other) => one + other)).toBeCloseTo(sum);
  // The charge stays in Canadian dollars even when the lines are shown in euros.
  expect(getNoteValues(booking, undefined, currency).charged_total).toBe('C$123.02');
});

// Success needs both a positive response and an empty error, so 'Late' turns a successful response
// into a failure. An undefined text in a row stands for the general failure message.
test.each([
  [{ success: true }, '', 'a@b.example', 'UPCOMING', 'We sent your receipt to a@b.example'],
  [{ success: true }, '', 'a@b.example', 'CANCELLED', 'We sent your refund details to a@b.example'],
  [{ success: true }, '', undefined, 'UPCOMING', 'Your email is on its way.'],
  [{ success: true }, 'Late', 'a@b.example', 'UPCOMING', undefined],
  [{ success: false }, '', 'a@b.example', 'UPCOMING', undefined],
  [null, '', 'a@b.example', 'UPCOMING', undefined],
] as const)(
  'sending a receipt shows the right notice for response %j and error %j',
  (answer, message, email, tripType, text) =>
    expect(getEmailReceiptFeedback(answer, message, email, tripType).text).toBe(
      text ?? globalThis.iLn.SelfServeResources.EmailToFileFailedFeedback,
    ),
);

// The numbers are the lengths of the groups in order, so a group that is missing, added or moved
// fails the test. An airport transfer has no groups, and its loop below does not run.
test.each([
  [FlowType.AIR, 92, [9, 10]],
  [FlowType.AIR, 93, [3, 1, 2]],
  [FlowType.AIR, 95, [17]],
  [FlowType.HOTEL, 92, [1, 3]],
  [FlowType.HOTEL, 93, [4]],
  [FlowType.CAR, 92, [10, 8]],
  [FlowType.AIRPORT_TRANSFER, 92, []],
])('the travel advice for flow type %s on portal %s is complete and readable', (flowType, portal, counts) => {
  const groups = getAdviceGroups(flowType, portal);
  expect(groups.map(({ list }) => list?.length)).toEqual(counts);
  // A missing note becomes an empty string, on which `JSON.parse` throws, so it fails the test
  // just as malformed JSON does.
  for (const note of groups.flatMap(({ list }) => list ?? []))
    expect(
      JSON.parse(note ?? '').DisclaimerDescription || JSON.parse(note ?? '').DisclaimerPoints,
    ).toBeTruthy();
});
