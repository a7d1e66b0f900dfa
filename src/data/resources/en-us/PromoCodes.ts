export const promoCodeTexts = {
  PromoErrorMessage1: 'Please enter a promo code or gift card.',
  PromoErrorMessage2: 'Please enter a promo code.',
  PromoErrorMessage3: 'Please enter a gift card.',
  PromoErrorMessage4: 'This code is not valid. Please check it and try again.',
};
