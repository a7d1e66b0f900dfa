import { journey } from '../journey';
import { openTrip, skipTours } from '../trips';

journey('when one of several add-ons is refused, only that one is paid for again', async (traveller) => {
  const { page, open, press, sees, equal, picture } = traveller;
  await skipTours(traveller);
  const lines: number[] = [];
  page.on('request', (request) => {
    if (/PurchaseAdditionalServices/i.test(request.url()))
      lines.push(request.postDataJSON().BookingPriceDetails.length);
  });
  const exp = 'selfserve_sit_together:variation';
  await open({ tab: 'trips', user: 'ines.moreau@mail.example', exp, case: 'addOnRefused=10' });
  await openTrip(traveller, 4102801);
  await press('Choose seats');
  await press('Select seats');
  await press('Next flight');
  await press('Next flight');
  await press('Take these seats');
  // Which seats are free changes with the day.
  const free = page.getByRole('button', { name: /^\d+[A-K], (?!.* for )/, disabled: false }).first();
  const [seat] = (await free.getAttribute('aria-label'))!.split(',');
  await press(new RegExp(`^${seat},`));
  await page.getByRole('button', { name: new RegExp(`^${seat}, .* for Sam Rivera`) }).waitFor();
  await picture('seats');
  await press('Next flight');
  await press('No, thanks');
  await press('Add to cart');
  await press('Close');
  await press('Add bags');
  await press(/^Ana Rivera, Add checked bags, 1 bag/);
  await picture('bag');
  await press('Close');
  await press('Add Travel protection plan');
  await press('Add Lost baggage protection');
  await press('Check out');
  await picture('all');
  await press('Confirm and pay');
  await sees(/stays in your cart/);
  await page.evaluate(() => {
    // biome-ignore lint/suspicious/noDocumentCookie: sets one plain test cookie, which the stand-in services read
    document.cookie = 'case=; path=/';
  });
  await press('Check out');
  await picture('again');
  await press('Confirm and pay');
  await sees('Your add-ons are booked.');
  equal(lines, [2, 1]);
});

journey('lounges, a meal and assistance can be ordered for a trip on a small phone', async (traveller) => {
  const { page, open, press, sees, picture } = traveller;
  await page.setViewportSize({ width: 320, height: 568 });
  await skipTours(traveller);
  await open({ tab: 'trips', user: 'lea.moreau@mail.example', portal: 'KQ' });
  await openTrip(traveller, 4102801);
  await press('Relax in an airport lounge');
  await press(/^Sam Rivera, Horizon Lounge JFK/);
  await press('Choose a lounge for everyone');
  await picture('lounges');
  await press('Check out');
  await press('Confirm and pay');
  await sees('Your lounge access is booked.');
  await press('Close');
  await press('View details');
  await press(/^Travelers/);
  await press('Choose a meal');
  await press('Gluten-free');
  await picture('meal');
  await press('Submit');
  await page.getByRole('button', { name: 'Choose a meal, Gluten-free' }).waitFor();
  await press('Ask for assistance');
  await press('Wheelchair for long distances');
  await press('Submit');
  await page.getByRole('button', { name: /^Ask for assistance, / }).waitFor();
  await picture('travelers');
});
