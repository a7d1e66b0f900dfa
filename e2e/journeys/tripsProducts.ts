/*
 * Adds products to booked trips by pressing through the app: a rental car, an airport taxi and
 * insurance for a hotel stay. Each purchase is followed by a check for the text that shows it went
 * through.
 */
import { journey } from '../journey';
import { openTrip, skipTours } from '../trips';

journey('a rental car and an airport taxi can be added to a trip', async (traveller) => {
  const { page, open, press, pressInFrame, sees, pictures } = traveller;
  // Both products are booked inside a frame, found by the booking number, so a press on the page
  // itself would not reach the button.
  const book = () => pressInFrame(/4102801/, 'Book');
  await skipTours(traveller);
  await open({ tab: 'trips', user: 'uma.moss@mail.example' });
  await openTrip(traveller, 4102801);
  await press('Choose this car');
  await book();
  await sees(/^Eleftherios Venizelos \(ATH\)/);

  await press('Book an airport taxi');
  await press('Pick-up: Address, hotel or place');
  await page.getByRole('textbox', { name: 'Search for an address, hotel or place' }).fill('jfk');
  await press(/^Harbor House, 12/);
  await pictures('ride');
  await press('Search');
  await book();
  await sees(/^Harbor House, 12/);
  await pictures('added');
});

journey('a hotel stay can be insured, and a package trip shows its hotel and flights', async (traveller) => {
  const { open, press, sees, misses, pictures } = traveller;
  await skipTours(traveller);
  await open({ tab: 'trips', user: 'eva.moss@mail.example' });
  await openTrip(traveller, 4102803);
  await press('Add');
  await press('Confirm and pay');
  await sees('Your hotel stay is protected.');
  await misses('Review and pay');
  await pictures('insured');
  // Returns to the trip list, where `openTrip` looks for the button of the next booking.
  await press('Go back');

  await openTrip(traveller, 4102802);
  await sees('Coral Bay Resort');
  await sees(/^Cancun Intl \(CUN\)/);
  await press('View details');
  await sees('Trip');
  await pictures('package');
});
