import { fillBilling, fillCard, KEEP_FARE, searchFlights } from '../checkout';
import { journey } from '../journey';
import { startScreenReader } from '../screenReader';

journey('a flight whose price changes twice can be booked with a screen reader', async (traveller) => {
  const { page, open, press, sees, type, equal } = traveller;
  const waitForAnnouncement = await startScreenReader(traveller);
  const pressContinue = () => page.getByTestId('continue-button').click();
  await open();
  await sees('Search flights');
  await press(/^Search flights/);
  // If the departure airport is still being looked up, its error is announced as well.
  await waitForAnnouncement(/Please choose where you are flying to/);

  await searchFlights(traveller, { case: 'noSeatMap,fareUp,priceUp' });
  await waitForAnnouncement(/^Recommended results/);
  await page.getByTestId('contract-press').first().click();
  await press(KEEP_FARE);
  await waitForAnnouncement(/Old price: \$[\d.]+ New price: \$[\d.]+/);
  await page
    .getByLabel(/add travel protection/)
    .first()
    .click();
  await waitForAnnouncement(/^Total price: \$/);
  await type(/promo code/i, 'WELCOME20');
  await press('Apply');
  await waitForAnnouncement(/^WELCOME20 is applied/);

  await pressContinue();
  await waitForAnnouncement(/^Travelers$/);
  await pressContinue();
  const mistakes = await waitForAnnouncement(/^Please enter the email address/);
  equal(mistakes.filter((words) => /^Please/.test(words)).length, 5);
  // The errors are still on the page and are announced again.
  await pressContinue();
  equal(await waitForAnnouncement(/^Please enter the email address/), mistakes);
  await type('First name*', 'Ada');
  await type('Last name*', 'Byron');
  await press(/^Date of birth: Month/);
  await press('May');
  await type('Day*', '12');
  await type('Year*', '1988');
  await press('female');
  await type('Email address*', 'ada.byron@mail.example');
  await pressContinue();

  await waitForAnnouncement(/^Payment$/);
  await press(/^Confirm and book/);
  await waitForAnnouncement(/^Please enter your card number/);
  await fillCard(traveller);
  await fillBilling(traveller);
  await press(/^Confirm and book/);
  await waitForAnnouncement(/We are booking your trip/);
  await waitForAnnouncement(/^Old price: \$[\d.]+ New price: \$[\d.]+/);
  await press('Accept the new price');
  await waitForAnnouncement(/We are booking your trip/);
  await waitForAnnouncement(/^Your trip is booked/);
});
