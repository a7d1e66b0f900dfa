import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';
import { Provider } from 'react-redux';
import { connectServices } from '../../test/standIn';
import CarInPathApp, { store as shared } from './CarInPathApp';
import type { CarVerification } from './carRecords';
import { CarCard } from './list/CarCard';
import { getDollarAndCents } from './list/carPrice';
import { areDateTimesEqual, writeMoment } from './list/rentalClock';
import type { CarListHandle } from './list/useCarList';
import { getCarDeals, removeCarDeal, setSelectedCurrency, verifyCarDeal } from './store/actions';
import configureStore from './store/carStore';
import { getAvgPricePerDay, mappedVerificationRes } from './verifiedCar';

const requestIds = { locatorKey: 'K1', cid: 7, portalId: 92, uid: 'visitor-1' };
const car = (CarID: string | number, TotalCost: unknown = 90) => ({
  CarID: CarID as string,
  CarPriceSpecification: { TotalCost: TotalCost as number },
});

/** Creates a store whose requests receive the given responses in turn. */
function createTestStore(...answers: unknown[]) {
  const services = connectServices({ intercept: () => answers.shift() });
  const store = configureStore();
  return { ...services, store, cars: () => store.getState().CarReducer };
}

test.each([
  ['02/21/2025 10:21 PM', '2025-02-21T22:21:00', true],
  ['02/21/2025 12:05 AM', '2025-02-21T00:05:40Z', true],
  ['02/21/2025 12:05 PM', '2025-02-21T00:05:00', false],
  ['02/21/2025 10:21 PM', '2025-02-22T22:21:00', false],
  [undefined, undefined, true],
  ['02/21/2025 10:21 PM', undefined, false],
])('%s and %s are the same minute: %s', (searched, found, isSame) =>
  expect(areDateTimesEqual(searched, found)).toBe(isSame),
);

test('rental times, average prices and currencies are formatted for the traveller', () => {
  expect(writeMoment('02/21/2025 10:21 PM')).toBe('Fri, Feb 21, 2025 / 10:21 PM');
  expect([
    getAvgPricePerDay(100, 3),
    getAvgPricePerDay(99.99, 2),
    getAvgPricePerDay(0.005, 1),
    getAvgPricePerDay(90, 0),
  ]).toEqual([33.33, 50, 0.01, 90]);
  const shownAs = (symbol: string, code: string, ratio: number, amount: number) => {
    shared.dispatch(setSelectedCurrency({ symbol, code, ratio }));
    const { currencySymbol, dollar, cents } = getDollarAndCents(amount);
    return `${currencySymbol}${dollar}.${cents}`;
  };
  expect(shownAs('$', 'USD', 1, 123.456)).toBe('$123.46');
  expect(shownAs('$', 'CAD', 1.35, 100)).toBe('CAD 135.00');
  expect(shownAs('$', 'MXN', 0, 20)).toBe('MXN 20.00');
});

test('a verified net car has no taxes, and its prices can be given per day', () => {
  const price = {
    TotalCost: 300,
    BookingFee: { Amount: 9, Code: 'X' },
    SupplierTotal: 291,
    RentalSubTotal: 250,
  };
  const answer: CarVerification = {
    CarDetails: {
      CarId: 'C1',
      CarSpecification: { IsNetCar: 'Y', RentalDays: { Day: 3 } },
      CarBillingDetail: { PriceDetail: { CarPriceSpecification: { ...price, TotalTaxesAndFees: 41 } } },
    },
  };
  expect(mappedVerificationRes(answer).CarPriceSpecification).toEqual({
    ...price,
    RentalSubTotal: 291,
    TotalTaxesAndFees: 0,
  });
  expect(mappedVerificationRes(answer, true).CarPriceSpecification).toMatchObject({
    TotalCost: 100,
    RentalSubTotal: 97,
    TotalTaxesAndFees: 0,
    BookingFee: { Amount: 3 },
  });
});

test('of two car searches in a row only the second is stored, and both callers get a result', async () => {
  const { store, cars, sent } = createTestStore(
    { CarAvails: [car(1)] },
    { CarAvails: [car(2), car('3'), null, car(4, -1), car(5, '90'), car(6, null)], SearchDetail: {} },
  );
  const results: unknown[] = [];
  const search = (verifiedCarData?: { CarID: string }) =>
    store.dispatch(
      getCarDeals({ ...requestIds, verifiedCarData }, ({ response }) =>
        results.push([response?.CarAvails?.length, cars().carLoader]),
      ),
    );
  search();
  search(car(3));
  await waitFor(() => expect(cars().carLoader).toBe(false));
  expect(results).toEqual([
    [1, true],
    [6, true],
  ]);
  expect(cars().cars?.CarAvails).toEqual([car(3), car(2)]);
  expect(sent).toHaveLength(2);
});

test.each([
  ['a response without cars', { Message: 'Oops' }, { CarAvails: [] }, null],
  [
    'a response whose cars are not a list',
    { CarAvails: 'none' },
    null,
    'Cannot fetch car deals at the moment!',
  ],
])('%s leaves the list of cars empty', async (_name, answer, expected, error) => {
  const { store, cars } = createTestStore(answer);
  store.dispatch(getCarDeals(requestIds));
  await waitFor(() => expect(cars().carLoader).toBe(false));
  expect(cars()).toMatchObject({ cars: expected, carError: error });
});

const CarPriceSpecification = { BookingFee: { Amount: 9 }, TotalCost: 300, AmountPayableAtBooking: 50 };

test('a verified car with an error message or no price is refused, and a removal keeps the offers', async () => {
  const CarDetails = {
    CarId: 'C1',
    CarSpecification: { RentalDays: { Day: 3 } },
    CarBillingDetail: { PriceDetail: { CarPriceSpecification } },
  };
  const { store, cars } = createTestStore(
    { CarAvails: [car('C1')] },
    { CarDetails, Message: 'Gone' },
    { CarDetails },
    { CarDetails: { ...CarDetails, CarBillingDetail: undefined } },
    {
      CarDetails: {
        ...CarDetails,
        CarBillingDetail: {
          PriceDetail: { CarPriceSpecification: { ...CarPriceSpecification, AmountPayableAtBooking: -50 } },
        },
      },
    },
  );
  const verify = async () => {
    store.dispatch(verifyCarDeal({ ...requestIds, carId: 'C1' }));
    await waitFor(() => expect(cars().verifyCarLoader).toBe(false));
  };
  store.dispatch(getCarDeals(requestIds));
  await waitFor(() => expect(cars().carLoader).toBe(false));
  await verify();
  expect(cars()).toMatchObject({ verifyCar: null, verifyCarError: 'Gone' });
  await verify();
  expect(cars().verifyCar).toEqual({ CarDetails, verifiedTime: expect.stringMatching(/^\d{4}-.*Z$/) });
  store.dispatch(removeCarDeal());
  expect(cars()).toMatchObject({ verifyCar: null, cars: { CarAvails: [car('C1')] } });
  for (const _price of ['none', 'below zero']) {
    await verify();
    expect(cars()).toMatchObject({ verifyCar: null, verifyCarError: 'Cannot verify car at the moment!' });
  }
});

test('an added car can be removed although the service sends its id as a number', async () => {
  const CarDetails = {
    CarId: 7,
    CarSpecification: { RentalDays: { Day: 3 } },
    CarBillingDetail: { PriceDetail: { CarPriceSpecification } },
  };
  const { store, cars } = createTestStore({ CarDetails });
  store.dispatch(verifyCarDeal({ ...requestIds, carId: '7' }));
  await waitFor(() => expect(cars().verifyCar).toBeTruthy());
  const resources = globalThis.iLn.CarResources;
  const onRemove = jest.fn();
  const rest = { carIndex: 0, selectedCarIndex: 0, unavailableCarIndex: -1, onPress: jest.fn(), onRemove };
  render(
    <Provider store={store}>
      <CarCard car={car('7')} resources={resources} {...rest} />
    </Provider>,
  );
  fireEvent.press(screen.getByText(resources.remove_from_trip));
  await waitFor(() => expect(onRemove).toHaveBeenCalledWith('7'));
});

test("the standalone car add-on shows a sample search and preloads its brand's pictures", async () => {
  const fetched: string[] = [];
  jest.spyOn(Image, 'prefetch').mockImplementation(async (address) => fetched.push(address) > 0);
  jest.spyOn(Image, 'getSize').mockImplementation((() => {}) as never);
  const deal = { ...car('C1'), CarType: { TypeName: 'Economy' }, CompanyDetails: { Image: null } };
  const SearchDetail = { PickUpLocationCode: 'JFK', PickUpLocationName: null, PickUpDateTime: null };
  connectServices({ intercept: () => ({ CarAvails: [deal], SearchDetail }) });
  globalThis.isAirApp = false;
  globalThis.brand = 'kq';
  const handle: { current: CarListHandle | null } = { current: null };
  render(<CarInPathApp ref={handle} />);
  await screen.findByText('Economy');
  expect(screen.getByText('Car In Path')).toBeTruthy();
  expect(screen.getByText(/^Pick-?up: JFK$/i)).toBeTruthy();
  expect(handle.current?.getVerifiedCarStatus()).toBeUndefined();
  expect(() => globalThis.navigateToCarInPath?.('Anywhere')).not.toThrow();
  const names = fetched.map((address) => address.replace(/^.*apps\//, ''));
  expect(names).toContain('loader-kq_new.gif');
  expect(names).not.toContain('loader.gif');
  globalThis.isAirApp = true;
  globalThis.brand = undefined;
});
