import type { BrandFeature } from '../../store/payment/records';
import { groupFeatures, isFoldable, pricePerPerson, readFeature, type SignTable } from './features';

test.each([
  ['Choice\\256 seat<i>Fees may apply</i>', 'Choice® seat', 'Fees may apply'],
  ['\\123bag and 123 kg', 'bag and 123 kg', undefined],
  ['123 kg\\nothing', '123 kgnothing', undefined],
  ['<span class="x">Early</span> boarding', 'Early boarding', undefined],
  ['See <a href="/x">the <i>rules</i></a>\\256', 'See the <i>rules</i>®', undefined],
])('the feature "%s" of a fare brand is split into text and remark', (description, text, remark) => {
  expect(readFeature(description)).toEqual({ text, remark });
});

const SIGNS: SignTable = { F: 'included', other: 'missing' };
const features = (names: (string | null)[]): BrandFeature[] =>
  names.map((GroupName, index) => ({ GroupName, ServiceType: 'F', Description: `${index}` }));
const shown = (list: BrandFeature[], most: number) =>
  groupFeatures(list, SIGNS, most).map(({ name, rows }) => [name, rows.map(({ text }) => text).join('')]);

test('a folded list of features counts rows across groups, in the order of their first features', () => {
  const list = features(['Seat', 'Bags', 'Seat', 'Bags', 'Meals']);
  expect(shown(list, 3)).toEqual([
    ['Seat', '02'],
    ['Bags', '1'],
  ]);
  expect(shown(list, Number.POSITIVE_INFINITY)).toHaveLength(3);
  expect([isFoldable(list, 4), isFoldable(list, 5)]).toEqual([true, false]);
  const flat = features([null, 'Bags', 'Bags']);
  expect(shown(flat, 1)).toEqual([[undefined, '012']]);
  expect(isFoldable(flat, 1)).toBe(false);
});

test.each([
  [120, { Total: 3, lapInfants: 1 }, false, 60],
  [120, { Total: 3, lapInfants: 1 }, true, 30],
  [-40, { Total: 2, lapInfants: 0 }, false, -20],
  [50, undefined, false, 50],
])('a price of %d for %j (per direction: %s) is %d per person', (price, party, isEachWay, expected) => {
  expect(pricePerPerson(price, party, isEachWay)).toBe(expected);
});

test('a feature without a text is left out', () => {
  const list = [null, { ServiceType: 'F' }, ...features(['Seat', 'Seat'])] as BrandFeature[];
  expect(shown(list, 2)).toEqual([['Seat', '01']]);
  expect(isFoldable(list, 2)).toBe(false);
});
