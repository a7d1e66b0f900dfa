import { onTheList } from './carOfferTexts';

export const CarResources = {
  ...onTheList,
  CarsNotAvailable: 'Cars not available',
  CarNotAdded: "We couldn't add this car. Please try again.",
  LoadingCars: 'Looking for cars',
  Passengers: 'Passengers',
  Bags: 'Bags',

  // Banner on the payment page. "{{carDiscountPercentage}}" is replaced with `CarDiscountPercentage`.
  CarBannerHeader: 'Add a car',
  CarBannerTitle: 'Save instantly with',
  CarBannerTitleTag: 'Member price',
  CarBannerContentCarAdded: 'Car rental has been added to your trip',
  /** JSON: parts of the sentence, alternating between regular and bold. */
  CarBannerContent:
    '{"startBold":false,"textContent":["Book a car together with your flight and ","save up to {{carDiscountPercentage}}%"," on the rental."]}',
  CarDiscountPercentage: '10',
  CarBannerButtonSeeCar: 'See car options',
  CarBannerButtonChangeCar: 'Change car option',

  // Sheet with the car list
  CarPopupHeaderCarAdded: 'Car rental has been added to your trip',
  CarPopupHeaderAdd: 'Add a Car - Save up to {{carDiscountPercentage}}% with ',
  CarPopupSubHeader:
    'These car prices already include member price savings. Just book your car with this flight and enjoy the discounted rate!',
};
