import { chooseFlight, fillBilling, fillCard, goToPayment, isAt, plainFares, totalOf } from '../checkout';
import { journey } from '../journey';

// The services also check the booking's total, and its car, against what was selected.
journey('a rental car added to one flight is not booked with another flight', async (traveller) => {
  const { page, press, sees, misses, waitsFor, equal, picture } = traveller;
  const booked: { SelectedCarDetails: unknown }[] = [];
  page.on('request', (request) => {
    if (/\/book$/.test(request.url())) booked.push(request.postDataJSON());
  });
  const isClosed = () => !globalThis.document.querySelector('[data-testid="carAddonModal"]');
  await goToPayment(traveller, { isRoundTrip: true, exp: 'app_car_in_path:variation' });
  const fare = await totalOf(traveller);

  await press('See car options');
  await sees('Nissan Versa or similar');
  await picture('cars');
  await press(/^Add to Trip: Nissan/);
  await waitsFor(isClosed);
  await press('Change car option');
  await press(/^Remove from Trip: Nissan/);
  await press(/^Add to Trip: Nissan/);
  await waitsFor(isClosed);
  await sees('Rental car (USD)');
  await picture('added');
  equal((await totalOf(traveller)) > fare, true);

  while (!(await page.evaluate(isAt('/air/listing')))) {
    await press('Back');
    await page.waitForTimeout(500);
  }
  await chooseFlight(traveller, plainFares(traveller).nth(1));
  // The travellers' details are still filled in.
  await page.getByTestId('continue-button').click();
  await waitsFor(isAt('/air/book'));
  await sees('See car options');
  await misses('Rental car (USD)');
  await fillCard(traveller);
  await page.waitForTimeout(1000);
  await fillBilling(traveller);
  await page.getByTestId('book-button').click();
  await waitsFor(isAt('/confirmationnext'));
  equal(
    booked.map(({ SelectedCarDetails }) => SelectedCarDetails),
    [null],
  );
});
