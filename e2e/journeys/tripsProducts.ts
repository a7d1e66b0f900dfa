import { journey } from '../journey';
import { knowsTheApp, openTrip } from '../trips';

journey('a trip gets a car and a taxi', async (traveller) => {
  const { page, open, press, pressInFrame, sees, pictures } = traveller;
  const book = () => pressInFrame(/4102801/, 'Book');
  await knowsTheApp(traveller);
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

journey('a hotel stay is insured, and a package shows its parts', async (traveller) => {
  const { open, press, sees, misses, pictures } = traveller;
  await knowsTheApp(traveller);
  await open({ tab: 'trips', user: 'eva.moss@mail.example' });
  await openTrip(traveller, 4102803);
  await press('Add');
  await press('Confirm and pay');
  await sees('Your hotel stay is protected.');
  await misses('Review and pay');
  await pictures('insured');
  await press('Go back');

  await openTrip(traveller, 4102802);
  await sees('Coral Bay Resort');
  await sees(/^Cancun Intl \(CUN\)/);
  await press('View details');
  await sees('Trip');
  await pictures('package');
});
