/*
 * Renders the hotel and car cards against a real trips store and checks the texts, labels and
 * press arguments a traveller's actions lead to. Two helpers of the car data are tested directly,
 * without rendering. The cards share one hotel record and one function that prepares the store and
 * the global settings.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createEffectStore } from '../../../../kit/store/createEffectStore';
import { provideTripsStore, type TripsState } from '../../../domain/state/tripsState';
import { type HotelParams, updateHotelParams } from '../../../services/hotels/hotelActions';
import { rootReducer } from '../../../shell/store/rootReducer';
import { CarCardV2 } from './CarCard';
import { getCarImage, getCarRecommendationParams } from './carDeal';
import { HotelCardV3 } from './HotelCard';

/**
 * The address has a house number and a state so that the first test can show that the card leaves
 * out both.
 */
const property = {
  vqHotelId: 7,
  engineId: 3,
  hotelPropertyCode: 'C',
  hotelName: 'Sea View',
  rating: '4.5',
  taReviewRating: 8.5,
  taNoOfReviews: 20,
  address1: '12 Main St, Springfield, IL',
  latitude: 40.758,
  longitude: -73.9855,
};

/**
 * Everything the cards read has to be in place before `render`: the provided store, the global
 * currency and, if given, the hotel search. The generator is empty, so no effects run. A currency
 * ratio of 1 keeps prices equal to the input.
 */
function draw(card: React.ReactElement, params?: Partial<HotelParams>) {
  const store = createEffectStore<TripsState>(rootReducer(), function* none() {});
  provideTripsStore(store);
  const selectedCurrency = { code: 'USD', symbol: '$', ratio: 1 };
  globalThis.selfServeParentReducers = { globalSettingsReducer: { selectedCurrency } } as never;
  if (params) store.dispatch(updateHotelParams({ hotelParams: params as HotelParams }));
  render(<Provider store={store}>{card}</Provider>);
}

// The fare of 450 over 3 nights gives the expected 150.00. The rating of 4.5 is shown as 4 stars,
// and the distance runs from the search coordinates to those of the hotel.
test('a hotel card shows the price per night, the distance to the airport and the guest rating', () => {
  const onPress = jest.fn();
  draw(
    <HotelCardV3
      hotel={{ propertyInfo: property, room: { totalFare: 450, refundableType: 1 } as object }}
      index={2}
      recommendationsLocation={{ airportCityCode: 'JFK' }}
      onPress={onPress}
    />,
    { nights: 3, locationSearchCriteria: { latitude: 40.6413, longitude: -73.7781 } },
  );
  for (const text of ['4-star hotel', 'Wonderful', '(20 reviews)', 'Non-refundable'])
    expect(screen.getByText(text)).toBeTruthy();
  expect(screen.getByText('13.52 mi from JFK airport | Main St, Springfield')).toBeTruthy();
  expect(screen.getByTestId('hotel-price').props.accessibilityLabel).toBe('$150.00');
  fireEvent.press(screen.getByTestId('hotel-card-touchable-v3'));
  // The arguments are engine id, hotel id, property code and the card's index, in this order.
  expect(onPress.mock.calls).toEqual([[3, 7, 'C', 2]]);
});

// The hotel lacks its room and the car has nothing but an id.
test('hotel and car cards with incomplete data show a skeleton', () => {
  draw(
    <>
      <HotelCardV3 hotel={{ propertyInfo: property }} index={0} />
      <CarCardV2 car={{ CarID: 'c' }} carIndex={0} />
    </>,
  );
  expect(screen.getByTestId('hotel-card-skeleton-v3')).toBeTruthy();
  expect(screen.getByTestId('car-card-skeleton')).toBeTruthy();
});

test('a car card shows its capacity, location and price, and leaves out a capacity of zero', () => {
  draw(
    <CarCardV2
      car={{
        CarID: 'c',
        CarType: { Name: 'Mirage', AllowedPassengerCapacity: 0, AllowedLuggageCapacity: 2 },
        CompanyDetails: { RentalDeskLocation: 'In terminal' },
        RateDetailsInRequestedCurrency: { CarPrice: { CarRateToDisplay: 39.5 } },
      }}
      carIndex={1}
    />,
  );
  // `getByText` throws when nothing matches, so the lookups are the real check. It compares whole
  // texts, which means that `$39.` stands in a text of its own, apart from the cents.
  expect([screen.getByText('2'), screen.getByText('In terminal'), screen.getByText('$39.')]).toHaveLength(3);
  expect(screen.queryByText('0')).toBeNull();
});

test('a car search shows its pick-up time and place, and car pictures load over https', () => {
  const SearchDetail = { PickUpDateTime: '2025-03-07T14:05:00', PickUpLocationName: 'Denver' };
  // `toEqual` ignores undefined values, so the missing drop-off time needs no entry here.
  expect(getCarRecommendationParams({ SearchDetail })).toEqual({
    pickUpDateTime: 'Fri, Mar 07 2025 / 02:05 PM',
    pickUpLocation: 'Denver',
  });
  expect(getCarImage('//pictures.example/a.png')).toBe('https://pictures.example/a.png');
});
