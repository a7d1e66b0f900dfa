import { journey } from '../journey';
import { skipTours } from '../trips';

const user = 'sam.rivera@mail.example';
const hotelStay = '0b6f2d1e-7c43-4a58-9d0f-3e8a5b7c0003';

journey('the home screen shows the next trip and opens its seats and its chat', async (traveller) => {
  const { page, open, press, sees, told, equal, pictures } = traveller;
  await open({ user, case: 'only=2' });
  await sees('4102802');
  await sees('Choose your seats');
  await page.getByTestId('upcoming-trip-card').scrollIntoViewIfNeeded();
  await pictures('card');
  await press('Choose: Choose your seats');
  const [[, , link] = []] = (await told('openAgentApp')) as [unknown, unknown, Record<string, unknown>][];
  equal([link?.deepLinkType, link?.url], ['seatmap', '?sourceOfOpening=upcoming_booking_card']);
  await sees('Select seats');
  await sees('MIA - CUN');

  await open({ user, case: 'only=2' });
  await press('Cancel');
  const chat = page.frameLocator('iframe').getByText('Chat · Booking 4102802');
  await chat.waitFor({ timeout: 30_000 });
});

journey('opening another trip by link or tap closes everything of the previous one', async (traveller) => {
  const { page, open, press, sees, misses } = traveller;
  await skipTours(traveller);
  await open({ tab: 'trips', user: 'ida.moss@mail.example' });
  await sees(/4102801/);
  const followLink = () =>
    page.evaluate(
      (guid) => globalThis.openSelfServDeeplink?.({ deepLinkType: 'confirmation', guid }),
      hotelStay,
    );
  await followLink();
  await sees('Hotel stay protection');
  await press('Go back');
  await page.getByRole('button', { name: /4102804/ }).click();
  await sees('Rental car protection');
  await misses('Hotel stay protection');

  // A sheet must close when a link opens another trip. Otherwise it would sell bags for the wrong one.
  await press('Go back');
  await page.getByRole('button', { name: /4102801/ }).click();
  await press('Add bags');
  await sees('What your fare includes');
  await followLink();
  await sees('Hotel stay protection');
  await misses('What your fare includes');
});

journey(
  'the home screen also shows a hotel, a car or a ride as the next trip',
  async ({ open, press, sees, pictures }) => {
    for (const [row, title] of [
      ['3', 'Desert Palm Hotel'],
      ['4', 'Nissan Versa or similar'],
      ['5', 'Standard car'],
    ] as const) {
      await open({ user, case: `only=${row}` });
      await sees(title);
      await pictures(`row-${row}`);
    }
    await press('View car details');
    await sees('4102805');
  },
);

journey('a guest can find bookings by email and have an itinerary sent', async (traveller) => {
  const { open, press, type, sees, pictures } = traveller;
  await open({ tab: 'account' });
  await press('Find a booking by email');
  await press('Send itinerary');
  await sees('Please enter your email address');
  await type('Email address', 'Sam.Rivera@mail.example');
  await press('Send itinerary');
  await press('Send itinerary, 4102802');
  await sees('Itinerary sent');
  await pictures('list');
  await press('Back from Your itineraries');
  await type('Email address', 'one@mail.example');
  await press('Send itinerary');
  await sees('Your itinerary has been sent to your email address!');
});

journey("a guest's booking search reports when nothing is found and when it fails", async (traveller) => {
  const { open, press, type, sees, misses, pictures } = traveller;
  await open({ tab: 'account', case: 'noBookings' });
  await press('Find a booking by email');
  await type('Email address', 'new@mail.example');
  await press('Send itinerary');
  await sees("We couldn't find a booking with this email address.");
  await pictures('none');
  await type('Email address', 'newer@mail.example');
  await misses("We couldn't find a booking with this email address.");
  await open({ tab: 'account', case: 'status500@GetBookingsByEmail' });
  await press('Find a booking by email');
  await type('Email address', user);
  await press('Send itinerary');
  await sees(/couldn't send your itinerary/);
});

journey('all bookings of a member are listed and can be opened', async ({ open, press, sees, picture }) => {
  await open({ tab: 'account', user, case: 'trips=8' });
  await press('All my bookings');
  await sees('Completed Trips');
  await picture('lists');
  await press(/Desert Palm Hotel/);
  await sees('4102803');
  await open({ tab: 'account', user: 'new.traveler@mail.example' });
  await press('All my bookings');
  await sees('You have no scheduled trips');
  await picture('none');
  await press('Start a new search');
  await sees('Search flights');
});
