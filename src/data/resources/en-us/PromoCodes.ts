export const promoCodeTexts = {
  PromoErrorMessage1: 'Please provide a promo code or gift card number.',
  PromoErrorMessage2: 'Please enter a promo code.',
  PromoErrorMessage3: 'Please enter a gift card.',
  PromoErrorMessage4: 'This code is not valid. Please check it and try again.',
  PromoCodePlaceholder1: 'Promo code or gift card',
  PromoCodePlaceholder2: 'Promo code',
  GiftCardEmail: 'Email of the gift card',
  BestDeal: 'You already have our best price for this flight.',
  PromoCodeNotValidMessage: 'This promo code is not valid. Please try another one.',
  CodeNotChecked: 'We could not check your code. Please try again.',
};
