import { callService, ServiceState } from '.';

const link =
  '/airsearchapi/deeplink/parsedeeplink?tripType=2&ad=2&class=1&segments=LAXJFK20991115-JFKLAX20991122';
type Fare = {
  PriceDetails: { DisplayPrice: number };
  trips: { ListOfFlight: { DepartureAirport: string }[] }[];
};
type Listing = {
  Data: {
    contracts: Fare[];
    TotalResult: number;
    IsSearchCompleted: boolean;
    DefaultFlightFilter: { NewStops: { Code: string; Price: number }[] };
  };
};

async function search(cases?: string) {
  const state = new ServiceState();
  const { data } = await callService<{ SID: number }>('GET', link, { state });
  const ask = () =>
    callService<Listing>('POST', '/airsearchapi/listing/listing', { state, body: { sid: data.SID }, cases });
  await ask();
  return (await ask()).data.Data;
}

it('finds the same fares for the same search, cheapest first, on the way that was asked for', async () => {
  const [first, second] = await Promise.all([search(), search()]);
  expect(first).toEqual(second);
  expect(first).toMatchObject({ TotalResult: 150, IsSearchCompleted: true });
  const prices = first.contracts.map((fare) => fare.PriceDetails.DisplayPrice);
  expect(prices).toEqual([...prices].sort((a, b) => a - b));
  const starts = first.contracts[0]?.trips.map((trip) => trip.ListOfFlight[0]?.DepartureAirport);
  expect(starts).toEqual(['LAX', 'JFK']);
});

it('names the stops that can be chosen by their codes, with the lowest price of each', async () => {
  const { DefaultFlightFilter, contracts } = await search();
  expect(DefaultFlightFilter).toMatchObject({ NewStops: [{ Code: '0' }, { Code: '2' }] });
  const prices = DefaultFlightFilter.NewStops.map(({ Price }) => Price);
  expect(prices).toContain(contracts[0]!.PriceDetails.DisplayPrice);
});

it('takes a search out of every form of link', async () => {
  const texts = [
    'd1=lax&r1=jfk&dt1=11/15/2099&triptype=oneway&cl=economy&ad=1',
    'from=LAX&to=JFK&fromDt=11/15/2099&rt=false&class=1&ad=1',
    'tripType=1&ad=1&class=1&segments=LAXJFK20991115',
  ];
  const answers = await Promise.all(
    texts.map((text) =>
      callService<{ RedirectURL: string }>('GET', `/au/airsearchapi/deeplink/parsedeeplink?${text}`),
    ),
  );
  const found = answers.map(({ data }) => data.RedirectURL.replace(/sid=\d+&/, ''));
  expect(new Set(found)).toEqual(
    new Set([
      'listing?tripType=1&ad=1&se=0&ch=0&infs=0&infl=0&class=1&airpref=&curr=&segments=LAXJFK20991115',
    ]),
  );
});

it.each([
  ['status503', 503],
  ['status503@airsearchapi', 503],
  ['status503@profiles', 200],
])('answers %s with %i', async (cases, status) => {
  expect(await callService('GET', link, { cases })).toMatchObject({ status });
});

it('says which path nobody answers', async () => {
  const answer = await callService('GET', '/airsearchapi/nothing');
  expect(answer).toEqual({ status: 404, data: { Message: 'No service answers GET /airsearchapi/nothing.' } });
});

it('gives a visitor back the notes that name him', async () => {
  const state = new ServiceState();
  const path = '/profiles/PublicApi/V2/PersonNote';
  for (const [Id, NoteCategory] of [
    ['u1', 'recentsearchairv2'],
    ['u1', 'airlistingpageabandon'],
    ['u2', 'recentsearchairv2'],
  ]) {
    await callService('POST', path, { state, body: { Id, NoteCategory } });
  }
  const query = '/profiles/publicapi/v1/personnote/?&category_=recentsearchairv2&take_=10';
  const { data } = await callService('GET', query, { state, headers: { 'x-aid': 'u1' } });
  expect(data).toEqual([{ Id: 'u1', NoteCategory: 'recentsearchairv2' }]);
});
