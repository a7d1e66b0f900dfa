import { journey, type Traveller } from '../journey';

/** The name that the calendar gives a day, so many days from today. */
const day = (days: number) =>
  new Date(Date.now() + days * 86_400_000).toLocaleDateString('en-US', {
    weekday: 'long',
    month: 'long',
    day: 'numeric',
    year: 'numeric',
    timeZone: 'America/New_York',
  });

async function chooseDestination({ press, type }: Traveller, typed: string, place: RegExp): Promise<void> {
  await press('Where to?');
  await type('Enter a city or airport', typed);
  await press(place);
}

journey('search a round trip from the home screen', async (traveller) => {
  const { open, press, sees, told, waitsFor, equal, picture } = traveller;
  await open();
  await chooseDestination(traveller, 'new york', /John F\. Kennedy/);
  await picture('calendar');
  await press(day(10));
  await press(day(17));
  await picture('form');
  await press('Search flights');
  await waitsFor(() => globalThis.HOST_EVENTS.some(({ to }) => to === 'pushAirHistory'));
  const [[location]] = (await told('pushAirHistory')) as [[{ pathname: string; search: string }]];
  equal(location.pathname, '/air/listing');
  equal(/segments=LAXJFK\d{8}-JFKLAX\d{8}/.test(location.search), true);
  await press('Back to the home screen');
  await sees('Pick up where you left off');
  await picture('home');
});
