import { airHistory } from '../../../config/airHistory';
import { checkExternalRoute } from './ChangeMyTrip';
import { checkChangeMyTripRoute } from './confirmationLinks';

let opened: string[];
beforeEach(() => {
  opened = [];
  globalThis.openLink = (address: string) => void opened.push(address);
  globalThis.openURL = (address) => void opened.push(address ?? '');
  globalThis.PORTAL_ID = 92;
  globalThis.URL_PREFIX = 'https://m.site.example';
  airHistory.push('/confirmationnext?guid=A');
});
const place = () => airHistory.location.pathname + airHistory.location.search;

const site = 'https://m.site.example';
const other = 'http://other.example/m.site.example';

test.each([
  [`${site}/ChangeMyTrip?PortalID=311&x=1`, `/changemytrip?${site}/ChangeMyTrip?PortalID=92&x=1`, []],
  [`${site}/remotesearch?lst=HTL`, `/webview/hotel?${site}/remotesearch?lst=HTL`, []],
  [`${site}/confirmation?guid=B`, '/confirmationnext?guid=A', []],
  ['/info/fees', '/confirmationnext?guid=A', [`${site}/info/fees`]],
  ['//m.site.example/ChangeMyTrip', `/changemytrip?${site}/ChangeMyTrip`, []],
  ['https://other.example/A', '/confirmationnext?guid=A', ['https://other.example/A']],
  [`${other}/changemytrip`, '/confirmationnext?guid=A', [`${other}/changemytrip`]],
  [`${other}/remotesearch?lst=HTL`, '/confirmationnext?guid=A', [`${other}/remotesearch?lst=HTL`]],
])('a link on the confirmation to %s leads to %s and opens %j outside the app', (address, path, outside) => {
  checkChangeMyTripRoute(address);
  expect([place(), opened]).toEqual([path, outside]);
});

test.each([
  [`${site}/My-Trips`, '/mytrips/mybookings', [], false],
  [`${site}/ConfirmationNext?guid=Ab1`, '/confirmationnext?guid=Ab1', [], false],
  [`${site}/post-ticketing-fees`, '/confirmationnext?guid=A', [`${site}/post-ticketing-fees`], false],
  [`${site}/changemytrip/seats`, '/confirmationnext?guid=A', [], true],
])('a link to %s while a trip is being changed leads to %s', (address, path, outside, mayLoad) => {
  expect(checkExternalRoute(address)).toBe(mayLoad);
  expect([place(), opened]).toEqual([path, outside]);
});
