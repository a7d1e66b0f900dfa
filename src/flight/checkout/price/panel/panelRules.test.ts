import type { OptionalService } from '../../../store/payment/records';
import { servicesWithRows } from './extraRowRules';
import { taxTable } from './taxTable';

/** Creates services from their types. "+" marks a selected one, "0" one without a price. */
const offered = (types: string): OptionalService[] =>
  types.split(' ').map(
    (type) =>
      ({
        ServiceType: type.replace(/[+0]/, ''),
        Selected: type.includes('+'),
        DisplayAmount: type.includes('0') ? 0 : 10,
        IsRedemptionAllowed: true,
      }) as OptionalService,
  );

test.each([
  ['review', {}, 'PriceDrop FlexibleTicket Insurance TACBundle CancelAnytime', 'Insurance FlexibleTicket'],
  ['review', {}, 'FlexibleTicket FTBundle PriceDrop+ TACBundle+ Insurance0', 'TACBundle FTBundle PriceDrop'],
  [
    'book',
    {},
    'Insurance PriceDrop FlexibleTicket SupportPackagePremium+',
    'Insurance SupportPackagePremium',
  ],
  ['book', {}, 'Insurance+ PriceDrop', 'Insurance PriceDrop'],
  ['book', {}, 'Insurance+ PriceDrop TACBundle', 'Insurance'],
  ['book', { isCcdOnApps: true }, 'Insurance FlexibleTicket+', 'FlexibleTicket'],
  ['book', { isCcdOnApps: true }, 'Insurance+ PriceDrop', 'Insurance'],
  [
    'review',
    { IsCleanCheckoutActive: true },
    'TravelAssistClassic FlexibleTicket Insurance',
    'Insurance FlexibleTicket',
  ],
  [
    'book',
    { IsCleanCheckoutActive: true },
    'CancelAnytime+ Insurance SupportPackagePremium',
    'Insurance CancelAnytime',
  ],
  ['review', { isHideAncillary: true }, 'Insurance FlexibleTicket+', 'Insurance'],
  [
    'review',
    { isHideAncillary: true, isPointsBlockGone: true },
    'Insurance FlexibleTicket+ TravelAssistClassic',
    'Insurance FlexibleTicket',
  ],
  ['review', { isRecommended: true, isHideAncillary: true }, 'Insurance FlexibleTicket+', 'FlexibleTicket'],
  ['review', { isRecommended: true, irAncillaries: ['FTBundle'] }, 'Insurance+ FTBundle+', 'Insurance'],
] as const)(
  'on the %s page with %j, of the extras %s only these have a row: %s',
  (step, page, services, expected) => {
    const rows = servicesWithRows(offered(services), {
      isMember: false,
      isHideAncillary: false,
      step,
      ...page,
    });
    expect(rows.map(({ ServiceType }) => ServiceType).join(' ')).toBe(expected);
  },
);

test('the tax table leaves a cell empty where a type of traveller does not pay the tax', () => {
  const tax = (Code: string, Amount: number) => ({ Code, Description: Code ? 'Tax' : 'Fuel', Amount });
  const info = {
    0: { PaxType: 'Kid', TaxBreakups: [tax('US', 10), tax('XF', 5), tax('', 3)] },
    1: { PaxType: 'Child', TaxBreakups: { 0: tax('US', 10) } },
    2: { PaxType: 'Adult', TaxBreakups: [tax('', 7), tax('US', 12), tax('XF', 4)] },
  };
  expect(taxTable(info)).toEqual({
    columns: ['Adult', 'Child', 'Kid'],
    rows: [
      { title: 'Tax (US)', amounts: [12, 10, 10] },
      { title: 'Tax (XF)', amounts: [4, undefined, 5] },
      { title: 'Fuel', amounts: [7, undefined, 3] },
    ],
  });
});
