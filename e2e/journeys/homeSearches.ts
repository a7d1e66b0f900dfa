import { day } from '../days';
import { moveFocusTo, pressByKeys, waitForFocus } from '../focus';
import { journey, type Traveller, waitOutDoubleTap } from '../journey';

const [from, to] = [day(12), day(15)];
const days = `fromDt=${from.written}&toDt=${to.written}`;
const ANY_TIMES = '&fromTm=1100&toTm=1100';

async function choosePlace(traveller: Traveller, field: string | RegExp, typed: string, place: RegExp) {
  const { page, press } = traveller;
  await press(field);
  await page.getByRole('dialog').getByRole('textbox').fill(typed);
  await press(place);
}

async function chooseDays({ press }: Traveller, field: string): Promise<void> {
  await press(field);
  await press(from.label);
  await press(to.label);
}

/** Returns the path and query of the site's page that the home screen shows. */
async function readSiteAddress({ page }: Traveller): Promise<string> {
  const address = await page.getByTestId('site-address').textContent({ timeout: 30_000 });
  return (address ?? '').replace(/^https?:\/\/[^/]+/, '');
}

journey('a hotel search for a family is remembered at the next start', async (traveller) => {
  const { open, press, sees, equal, picture } = traveller;
  await open();
  await press('Hotels');
  await press('Search hotels');
  await sees('Please choose where you want to stay.');
  await picture('messages');
  await press('OK');
  await choosePlace(traveller, 'City, airport or landmark', 'las vegas', /^Las Vegas, NV/);
  await chooseDays(traveller, 'Check-in');
  await press(/1 Room, 2 Travelers/);
  await press('More: Child, 1 - 17 years, Room 1');
  await press('More: Child, 1 - 17 years, Room 1');
  await press('Age of child 2, Room 1: 7');
  await press('4');
  await press('Add another room');
  await press('Fewer: Adults, Room 2');
  await picture('rooms');
  await press('Confirm');
  await picture('form');
  await press('Search hotels');
  const expected = `/remotesearch?t=h&${days}&dest=LAS&R1=A2Ch2c1-7c2-4&R2=A1Ch0&ad=3&childs=2&rooms=2&Source=Home_Widget`;
  equal(await readSiteAddress(traveller), expected);
  await press('Back from the page');

  await open();
  await sees(/2 Rooms, 5 Travelers/);
  await press('Search hotels');
  equal(await readSiteAddress(traveller), expected);
});

journey('a rental car search can have a different drop-off place', async (traveller) => {
  const { open, press, equal, picture } = traveller;
  await open();
  await press('Cars');
  await choosePlace(traveller, 'Pick-up city, airport or ZIP', 'los angeles', /^Los Angeles, CA/);
  await press('Return the car to the same place');
  await choosePlace(traveller, 'Drop-off city, airport or ZIP', 'san fran', /^San Francisco, CA/);
  await chooseDays(traveller, 'Pick-up');
  await press('Drop-off time, 10:00 AM');
  await picture('hours');
  await press('02:00 PM');
  await picture('form');
  await press('Search cars');
  const address = await readSiteAddress(traveller);
  equal(
    address.replace(/=\d+\|/g, '=0|'),
    `/remotesearch?t=c&${days}&fromTm=1000A&toTm=0200P&cr=Default&ctyp=Default&isApt=City&to=0|City|CITY` +
      '&toname=Los%20Angeles%2C%20CA%2C%20United%20States&rc=0|City|CITY' +
      '&rcname=San%20Francisco%2C%20CA%2C%20United%20States&lang=en-US&Source=Home_Widget',
  );
});

journey('a hotel search can include a car with its own place and dates', async (traveller) => {
  const { open, press, equal, picture } = traveller;
  await open();
  await press('Packages');
  await press('Hotel + car');
  await choosePlace(traveller, 'Destination', 'miami', /^Miami, FL/);
  await chooseDays(traveller, 'Check-in');
  await press('Choose other places or dates for the car');
  await choosePlace(traveller, 'Pick-up city, airport or ZIP', 'orlando', /^Orlando, FL/);
  await chooseDays(traveller, 'Pick-up');
  await picture('form');
  await press('Search hotel + car');
  equal(
    await readSiteAddress(traveller),
    `/remotesearch/?&${days}&to=MIA|City|CITY&tloctype=City&R1=A2S0Ch0${ANY_TIMES}&pkgtype=3&hotelName=&rating=&rt=1` +
      '&crosssellv2=true&IsNS=true&type=dp&ctyp=Default&class=1&airpref=&preftyp=1&source=Vac_widget&t=pkg' +
      `&PickUpLocation=Orlando%2C%20FL%2C%20United%20States&DropOffLocation=` +
      `&PickUpDateTime=${from.written}10:00AM&DropOffDateTime=${to.written}10:00AM`,
  );
});

journey('a flight search can include a hotel or a car', async (traveller) => {
  const { open, page, press, sees, equal, picture } = traveller;
  await open();
  await press('Packages');
  await choosePlace(traveller, 'Where are you leaving from?', 'new york', /^New York, NY/);
  await page.getByRole('dialog').getByRole('textbox').fill('las vegas');
  await press(/^Las Vegas, NV/);
  await chooseDays(traveller, 'Depart');
  await press(/1 Room, 2 Travelers/);
  await press('Business');
  await press('More: Child, (0-17), Room 1');
  await press('Age of child 1, Room 1');
  await press('Infant on lap (Under 2)');
  await picture('rooms');
  await press('Confirm');
  await picture('form');
  await press('Search flight + hotel');
  equal(
    (await readSiteAddress(traveller)).replace(/from=[A-Z]{3}/, 'from=NYC'),
    `/vacationpackages/?&${days}${ANY_TIMES}&pkgtype=2&hotelName=&rating=0&rt=1&crosssellv2=true&IsNS=true&type=dp` +
      '&ctyp=Default&airpref=&preftyp=1&class=2&R1=A2S0Ch0IL1IS0&from=NYC&to=LAS',
  );
  await press('Back from the page');

  await press('Flight + car');
  await press('Search flight + car');
  await sees('Please specify the age of child 1 for room 1!');
  await press('OK');
  await press(/^3 Travelers/);
  await press('Age of child 1');
  await press('9');
  await press('Confirm');
  await press('Search flight + car');
  equal(
    (await readSiteAddress(traveller)).replace(/origin=[A-Z]{3}/, 'origin=NYC'),
    `/remotesearch?origin=NYC&floctype=&tloctype=&dest=LAS&pickLoc=LAS&dropLoc=LAS&${days}&class=2` +
      '&adults=2&seniors=0&il=0&is=0&child=1_9&pkgtype=4',
  );
});

journey("the site's search pages support going back, signing in and returning home", async (traveller) => {
  const { page, open, press, pressInFrame, type, sees } = traveller;
  const siteFrame = page.frameLocator('[data-testid="webviewscreen"] iframe');
  const isAt = (title: string) =>
    siteFrame.getByRole('heading', { name: title }).waitFor({ timeout: 30_000 });
  const next = () => pressInFrame(/hotel/i, 'Next');
  await open();
  await press('Hotels');
  await choosePlace(traveller, 'City, airport or landmark', 'las vegas', /^Las Vegas, NV/);
  await chooseDays(traveller, 'Check-in');
  await press('Search hotels');
  await isAt('Search: hotel');
  for (const step of [1, 2, 3, 4]) {
    await next();
    await isAt(`Hotel, page ${step}`);
  }
  await press('Back from the page');
  await isAt('Hotel, page 3');

  await pressInFrame(/hotel/i, 'Sign in');
  await type('Password', 'right');
  await press('Sign in');
  await isAt('Hotel, page 3');
  // The last page confirms the booking. "Back" must not return to its payment.
  for (const step of [4, 5]) {
    await next();
    await isAt(`Hotel, page ${step}`);
  }
  await press('Back from the page');
  await sees('Search hotels');
  // Searching again with the same form must open the page again.
  await press('Search hotels');
  await isAt('Search: hotel');
  await pressInFrame(/hotel/i, 'Home');
  await sees('Search hotels');
});

journey('hotels and cars can be searched with the keyboard alone', async (traveller) => {
  const { page, open, sees, equal } = traveller;
  const { keyboard } = page;
  const waitForFocusOn = (name: RegExp) => waitForFocus(traveller, name);
  const choose = (name: RegExp, key?: string) => pressByKeys(traveller, name, key);
  const enterPlace = async (field: RegExp, typed: string, place: RegExp) => {
    await choose(field);
    await page.getByRole('dialog').getByRole('textbox').and(page.locator(':focus')).waitFor();
    // Typed at once, since each single letter would reload the suggestions.
    await keyboard.insertText(typed);
    await sees(place);
    await choose(place, 'ArrowDown');
    await waitForFocusOn(field);
  };
  /** Selects the day two days after the one that the calendar focuses, then another two days later. */
  const enterDays = async (field: RegExp) => {
    await choose(field);
    for (const _ of ['from', 'to']) {
      await waitForFocusOn(/, 20\d\d/);
      await waitOutDoubleTap(page.locator(':focus'));
      await keyboard.press('ArrowRight');
      await keyboard.press('ArrowRight');
      await keyboard.press('Enter');
    }
  };

  await open();
  await sees('Search flights');
  await moveFocusTo(traveller, /^Flights/);
  await moveFocusTo(traveller, /^Hotels/, 'ArrowRight');
  await keyboard.press('Space');
  await enterPlace(/^City, airport or landmark/, 'las vegas', /^Las Vegas, NV/);
  await enterDays(/^Check-in/);
  await choose(/^1 Room/);
  await waitForFocusOn(/^Fewer/);
  await choose(/^More: Child/);
  await choose(/^Age of child 1/);
  await waitForFocusOn(/^Close/);
  await keyboard.press('Tab');
  await choose(/^8$/, 'ArrowDown');
  await choose(/^Confirm/);
  await choose(/^Search hotels/);
  const stay = await readSiteAddress(traveller);
  equal(stay.replace(/^.*&dest/, '&dest'), '&dest=LAS&R1=A2Ch1c1-8&ad=2&childs=1&rooms=1&Source=Home_Widget');
  await choose(/^Back from the page/);

  await moveFocusTo(traveller, /^Hotels/);
  await moveFocusTo(traveller, /^Cars/, 'ArrowRight');
  await keyboard.press('Space');
  await enterPlace(/^Pick-up city/, 'miami', /^Miami, FL/);
  await enterDays(/^Pick-up$/);
  await choose(/^Pick-up time/);
  await waitForFocusOn(/^10:00 AM/);
  await choose(/^11:00 AM/, 'ArrowDown');
  await choose(/^Search cars/);
  equal(/&fromTm=\w+&toTm=\w+/.exec(await readSiteAddress(traveller))?.[0], '&fromTm=1100A&toTm=1000A');
});
