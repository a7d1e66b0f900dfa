import { standInPage, titleOf } from '../html';
import { Reply, route, type ServiceRequest } from '../router';

/** A page of the agency's web site, as the app shows it in a web view. */
const sitePage = ({ params }: ServiceRequest): Reply => standInPage(titleOf(params.name));

route('GET', '/info/:name', sitePage);
route('GET', '/info/fr-ca/:name', sitePage);

// The consent service answers with a script that tells the page where its visitor is.
route('GET', '/consent/geo/location', () => {
  const type = { 'content-type': 'text/javascript; charset=utf-8' };
  return new Reply('jsonFeed({"country":"US","state":"CA"});', 200, type);
});
