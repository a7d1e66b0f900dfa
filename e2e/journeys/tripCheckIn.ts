import { goToPayment, isAt } from '../checkout';
import { journey } from '../journey';
import { fillNewCard, fillPassport, openTrip, pullToRefresh } from '../trips';

journey('a trip can be insured and checked in, and then shows its boarding passes', async (traveller) => {
  const { page, press, sees, type, waitsFor, picture, pictures } = traveller;
  await goToPayment(traveller, { user: 'nora.field@mail.example' });
  await type('CVV *', '123');
  await page.getByTestId('book-button').click();
  await waitsFor(isAt('/confirmationnext'));
  await press('Home');
  await press('Trips');
  await sees('All your trips in one place');
  await press('Skip');
  await page
    .getByRole('button', { name: /One Way Booking no\. \d+ .* Los Angeles New York/ })
    .first()
    .waitFor();
  // Scrolling to the end loads the last page of the list.
  await page.getByRole('button', { name: /4102811/ }).scrollIntoViewIfNeeded();
  await page.getByRole('button', { name: /4102812/ }).scrollIntoViewIfNeeded();
  await picture('last-trip');

  await openTrip(traveller, 4102801);
  await press('Skip');
  await pictures('trip');
  await press('Travel protection');
  await press('Add');
  await press('Check out');
  await fillNewCard(traveller);
  await picture('new-card');
  await press('Confirm and pay');
  await sees('Your add-ons are booked.');
  await press('Close');

  await press('Auto check-in');
  await press('Add');
  await fillPassport(traveller, { number: 'AB1234567', country: 'United States' });
  await picture('passport');
  await press('Continue');
  // Closing the form, for example to fetch the second passport, must keep what was entered.
  await press('Close');
  await press('Auto check-in');
  await fillPassport(traveller, { number: 'CD7654321', country: 'Canada' });
  await press('Continue to payment');
  await press('Saved card');
  await press('Confirm and pay');
  await sees(/^Your check-in is booked/);
  await press('Close');
  await press('Go back');

  // The airline completes the check-in in the meantime.
  await openTrip(traveller, 4102801);
  await pullToRefresh(traveller);
  await pullToRefresh(traveller);
  await press('Boarding passes, Purchased');
  await page.getByTestId('boarding-pass-leg').first().click();
  await page.getByTestId('boarding-pass-code').waitFor();
  await pictures('pass');
  await page.getByTestId('passenger-toggle-touchable').click();
  await page.getByTestId('passenger-item').filter({ hasText: 'Ana' }).click();
  await page.getByTestId('passenger-toggle-touchable').filter({ hasText: 'Ana' }).waitFor();
  await press('View');
  await page.getByTestId('pdf-viewer-modal').waitFor();
  await picture('pdf');
});
