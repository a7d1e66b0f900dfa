import { onTheList } from './carOfferTexts';

export const CarResources = {
  ...onTheList,
  /** Of the list itself. */
  CarsNotAvailable: 'Cars not available',
  CarNotAdded: "We couldn't add this car. Please try again.",
  LoadingCars: 'Looking for cars',
  Passengers: 'Passengers',
  Bags: 'Bags',

  // The banner of the payment page; "{{carDiscountPercentage}}" takes the value of that name
  CarBannerHeader: 'Add a car',
  CarBannerTitle: 'Save instantly with',
  CarBannerTitleTag: 'Member price',
  CarBannerContentCarAdded: 'Car rental has been added to your trip',
  /** JSON: runs of text, every other one bold. */
  CarBannerContent:
    '{"startBold":false,"textContent":["Book a car together with your flight and ","save up to {{carDiscountPercentage}}%"," on the rental."]}',
  CarDiscountPercentage: '10',
  CarBannerButtonSeeCar: 'See car options',
  CarBannerButtonChangeCar: 'Change car option',

  // The sheet with the cars
  CarPopupHeaderCarAdded: 'Car rental has been added to your trip',
  CarPopupHeaderAdd: 'Add a Car - Save up to {{carDiscountPercentage}}% with ',
  CarPopupSubHeader:
    'These car prices already include member price savings. Just book your car with this flight and enjoy the discounted rate!',
};
