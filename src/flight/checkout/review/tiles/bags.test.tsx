import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { pause, stopClock } from '../../../../../test/waiting';
import { nativeStore } from '../../../app/nativeStore';
import type { FlightDispatch, FlightState } from '../../../store';
import { useAppSelector } from '../../../store/hooks';
import { paymentActionTypes as T } from '../../../store/payment/paymentActionTypes';
import { selectPriceDetails } from '../../../store/payment/paymentSelectors';
import type { BaggageOption, BaggageSegment } from '../../../store/payment/records';
import { markSavedBags } from '../../extras/baggageChoice';
import { BagRows } from '../../price/panel/ExtraRows';
import type { PricePanel } from '../../price/panel/usePricePanel';
import { readBags } from '../../price/purchases';
import { PurchaseBaggage } from './PurchaseBaggage';

const option = (Title: string, Price: number, BaggageType: number, BaggageCount = 1): BaggageOption => ({
  Title,
  Price,
  BaggageType,
  BaggageCount,
  SelectedBaggageIndex: -1,
  BookBaggageSelections: [],
});
const passenger = (carryOn: BaggageOption[], checked: BaggageOption[], PassnegerType = 'ADULT') => ({
  PassnegerType,
  BaggageOptionData: { CarryOnBaggageOptions: carryOn, CheckedBaggageOptions: checked },
});
const way = (PassengerBaggage: BaggageSegment['PassengerBaggage'], more = {}): BaggageSegment => ({
  Origin: 'LAX',
  Destination: 'JFK',
  AirlineName: 'Example Air',
  AirlineCode: 'EX',
  AOSChargePerBag: 10,
  PassengerBaggage,
  ...more,
});
const small = option('1 carry-on', 25, 2);
const large = option('1 large carry-on', 40, 2);
const light = option('1 bag (23 kg)', 30, 1);
const two = option('2 bags (23 kg)', 55, 1, 2);

beforeEach(stopClock);

async function tile(...segments: BaggageSegment[]) {
  const { store } = nativeStore();
  const dispatch = store.dispatch as FlightDispatch;
  dispatch({ type: T.UPDATE_VERIFICATION_STATUS, payload: 'SUCCESS' });
  const offer = (payload: BaggageSegment[]) => {
    dispatch({ type: T.UPDATE_BAGGAGE_DATA, payload });
    return pause();
  };
  await offer(segments);
  render(
    <Provider store={store}>
      <PurchaseBaggage baggageUrl="https://bags.example" />
    </Provider>,
  );
  /** Titles of the chosen bags, per way. */
  const taken = () =>
    (store.getState() as FlightState).airPayment.baggageData.baggageData!.map(({ PassengerBaggage }) =>
      PassengerBaggage.flatMap(({ BaggageOptionData: { CarryOnBaggageOptions, CheckedBaggageOptions } }) =>
        [...CarryOnBaggageOptions, ...CheckedBaggageOptions]
          .filter(({ SelectedBaggageIndex }) => SelectedBaggageIndex === 0)
          .map(({ Title }) => Title),
      ),
    );
  return { offer, taken, store };
}

const press = (name: string | RegExp) => {
  fireEvent.press(screen.getByLabelText(name));
  // The store notifies its subscribers on a timer.
  return pause();
};
const choose = (label: string) => {
  fireEvent.press(screen.getByTestId('Baggage0'));
  fireEvent.press(screen.getByText(label));
  return pause();
};
const openWay = () => screen.getByRole('tab', { selected: true }).props.accessibilityLabel;

test('the plus and minus buttons change only the bag they belong to', async () => {
  const { taken } = await tile(way([passenger([small, large], [])]));
  const pressAt = (place: number, name: string) => {
    fireEvent.press(screen.getAllByLabelText(`${name}: Carry-on bag`)[place]!);
    return pause();
  };
  await pressAt(1, 'Add a bag');
  expect(taken()).toEqual([['1 large carry-on']]);
  await pressAt(0, 'Add a bag');
  expect(screen.getByLabelText(/Carry-on bag: 2/)).toBeTruthy();
  await pressAt(0, 'Remove the bag');
  expect(taken()).toEqual([['1 large carry-on']]);
});

test('bags are also added to the return flight if requested, and the fee counts every bag', async () => {
  const offer = () => [passenger([small], [light, two])];
  const { taken } = await tile(way(offer()), way(offer(), { Origin: 'JFK', Destination: 'LAX' }));
  await press(/also for my return flight/);
  expect(taken()).toEqual([[], []]);
  await choose('2 bags (23 kg) = $55.00');
  expect(taken()).toEqual([['2 bags (23 kg)'], ['2 bags (23 kg)']]);
  await press(/^Return/);
  await choose('1 bag (23 kg) = $30.00');
  await press('Add a bag: Carry-on bag');
  expect(taken()).toEqual([['2 bags (23 kg)'], ['1 carry-on', '1 bag (23 kg)']]);
  expect(screen.getByText('1 bag = $30.00')).toBeTruthy();
  expect(screen.getByText(/^Our \$40\.00 service fee/)).toBeTruthy();
  await choose('Select');
  expect(taken()).toEqual([['2 bags (23 kg)'], ['1 carry-on']]);
});

test('the bag fee shown is the one that is charged, even if only the return flight sells bags', async () => {
  const bag = { SegmentID: 1, PaxOrderId: 0, BaggageType: 1, Id: 0, TotalPrice: 30 };
  const { store } = await tile(
    way([passenger([], [])], { AOSChargePerBag: 4 }),
    way([passenger([{ ...small, BookBaggageSelections: [bag] }], [])]),
  );
  await press(/^Return/);
  await press('Add a bag: Carry-on bag');
  expect((await readBags(store.getState() as FlightState)).price.baggageFee).toBe(4);
  expect(screen.getByText(/^Our \$4\.00 service fee/)).toBeTruthy();
});

test('the return flight opens first if a traveller, other than an infant, can buy bags only there', async () => {
  const withInfant = way([passenger([], [light]), passenger([], [], 'INFANTINLAP')]);
  const segments = [
    way([passenger([], [light]), passenger([], [])]),
    way([passenger([], [light]), passenger([], [light])]),
  ];
  const { offer } = await tile(...segments);
  expect(openWay()).toMatch(/^Departure/);
  await offer([withInfant, withInfant]);
  expect(openWay()).toMatch(/^Departure/);
  await offer([...segments]);
  expect(openWay()).toMatch(/^Return/);
  await offer([segments[0]!]);
  expect(openWay()).toMatch(/^Departure/);
});

test('a carry-on bag included in the fare can be neither bought nor removed', async () => {
  const { taken } = await tile(way([passenger([small], [light])], { IsNDCUA: true }));
  expect(screen.getByText('Included')).toBeTruthy();
  await press('Add a bag: Carry-on bag');
  await press('Remove the bag: Carry-on bag');
  expect(taken()).toEqual([[]]);
});

function BagPrice() {
  const prices = useAppSelector(selectPriceDetails);
  const layout = { isCompact: false, hasUnitColumn: false, hasTaxColumn: false, isStacked: false };
  return <BagRows panel={{ prices, layout } as PricePanel} />;
}

test('a checked bag sold among the carry-on bags is still selected after a reload', async () => {
  const named = (bag: BaggageOption, Id: number): BaggageOption => ({
    ...bag,
    BookBaggageSelections: [
      { SegmentID: 0, PaxOrderId: 0, BaggageType: bag.BaggageType, Id, TotalPrice: bag.Price },
    ],
  });
  const trolley = option('1 trolley', 35, 1);
  const sold = way([passenger([named(small, 0), named(trolley, 1)], [named(light, 0), named(two, 1)])]);
  const { offer, taken, store } = await tile(sold);
  await press('Add a bag: Checked bag');
  const { sent } = await readBags(store.getState() as FlightState);
  await offer(markSavedBags([sold], sent.bookBaggageSelections));
  expect(taken()).toEqual([['1 trolley']]);
});

test.each([
  ['no other bags are on sale', []],
  ['other bags are on sale', [way([passenger([], [two])])]],
])('a bag that is no longer on sale can be removed in the price panel while %s', async (_, later) => {
  const bag = { SegmentID: 0, PaxOrderId: 0, BaggageType: 1, Id: 0, TotalPrice: 30 };
  const { offer, store } = await tile(
    way([passenger([], [{ ...light, BookBaggageSelections: [bag] }, two])]),
  );
  await choose('1 bag (23 kg) = $30.00');
  render(
    <Provider store={store}>
      <BagPrice />
    </Provider>,
  );
  const sent = async () => (await readBags(store.getState() as FlightState)).sent.bookBaggageSelections;
  expect(screen.getByText('Bags')).toBeTruthy();
  expect(screen.queryByLabelText('Remove: Bags')).toBeNull();
  await offer(later);
  expect(await sent()).toHaveLength(1);
  await press('Remove: Bags');
  expect(await sent()).toEqual([]);
  expect(screen.queryByText('Bags')).toBeNull();
});
