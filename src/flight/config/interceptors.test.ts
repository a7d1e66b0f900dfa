import { connectServices } from '../../../test/standIn';
import { pause } from '../../../test/waiting';
import { airHistory } from './airHistory';
import { saveInLocalStorage } from './airStorage';
import { flightSearchApi } from './apiClients';

test('a session that expires after returning to the search form does not reopen the former search', async () => {
  let release = () => {};
  const held = new Promise((done) => {
    release = () => done({ IsSession: false });
  });
  connectServices({ intercept: () => held });
  await saveInLocalStorage('listing_deeplink', 'sid=1');
  airHistory.push('/air/listing?sid=1');
  void flightSearchApi(true).post('refreshresult', { sid: 1 });
  await pause();
  airHistory.push('/');
  release();
  await pause();
  expect(airHistory.location.pathname).toBe('/');
});
