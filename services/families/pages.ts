import { standInPage, titleOf } from '../html';
import { Reply, route, type ServiceRequest } from '../router';

const sitePage = ({ params }: ServiceRequest): Reply => standInPage(titleOf(params.name));

route('GET', '/info/:name', sitePage);
route('GET', '/info/fr-ca/:name', sitePage);

// The consent service responds with a script that contains the visitor's location.
route('GET', '/consent/geo/location', () => {
  const type = { 'content-type': 'text/javascript; charset=utf-8' };
  return new Reply('jsonFeed({"country":"US","state":"CA"});', 200, type);
});
