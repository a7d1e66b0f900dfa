import { fillBilling, fillCard, KEEP_FARE, searchFlights } from '../checkout';
import { openEars } from '../ears';
import { journey } from '../journey';

journey('a flight whose price changes twice is booked by ear', async (traveller) => {
  const { page, open, press, sees, type, equal } = traveller;
  const hears = await openEars(traveller);
  const goOn = () => page.getByTestId('continue-button').click();
  await open();
  await sees('Search flights');
  await press(/^Search flights/);
  // The place of departure may still be looked up: then it is asked for, too.
  await hears(/Please choose where you are flying to/);

  await searchFlights(traveller, { case: 'noSeatMap,fareUp,priceUp' });
  await hears(/^Recommended results/);
  await page.getByTestId('contract-press').first().click();
  await press(KEEP_FARE);
  await hears(/Old price: \$[\d.]+ New price: \$[\d.]+/);
  await page
    .getByLabel(/add travel protection/)
    .first()
    .click();
  await hears(/^Total price: \$/);
  await type(/promo code/i, 'WELCOME20');
  await press('Apply');
  await hears(/^WELCOME20 is applied/);

  await goOn();
  await hears(/^Travelers$/);
  await goOn();
  const mistakes = await hears(/^Please enter the email address/);
  equal(mistakes.filter((words) => /^Please/.test(words)).length, 5);
  // They still stand there, and are told once more.
  await goOn();
  equal(await hears(/^Please enter the email address/), mistakes);
  await type('First name*', 'Ada');
  await type('Last name*', 'Byron');
  await press(/^Date of birth: Month/);
  await press('May');
  await type('Day*', '12');
  await type('Year*', '1988');
  await press('female');
  await type('Email address*', 'ada.byron@mail.example');
  await goOn();

  await hears(/^Payment$/);
  await press(/^Confirm and book/);
  await hears(/^Please enter your card number/);
  await fillCard(traveller);
  await fillBilling(traveller);
  await press(/^Confirm and book/);
  await hears(/We are booking your trip/);
  await hears(/^Old price: \$[\d.]+ New price: \$[\d.]+/);
  await press('Accept the new price');
  await hears(/We are booking your trip/);
  await hears(/^Your trip is booked/);
});
