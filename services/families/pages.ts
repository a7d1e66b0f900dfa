import { page, Reply, route, type ServiceRequest } from '../router';

const harmless = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);
const titleOf = (name = '') => name.charAt(0).toUpperCase() + name.slice(1).replaceAll('-', ' ');

/** A page of the agency's web site, as the app shows it in a web view. */
function sitePage({ params }: ServiceRequest): Reply {
  const title = harmless(titleOf(params.name));
  return page(
    `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">` +
      `<title>${title}</title><style>body{font:16px/1.5 system-ui;margin:24px;color:#1c2430}</style>` +
      `<h1>${title}</h1><p>This page stands in for one of the agency's web site.</p></html>`,
  );
}

route('GET', '/info/:name', sitePage);
route('GET', '/vacationpackages/:name', sitePage);

// The consent service answers with a script that tells the page where its visitor is.
route('GET', '/consent/geo/location', () => {
  const type = { 'content-type': 'text/javascript; charset=utf-8' };
  return new Reply('jsonFeed({"country":"US","state":"CA"});', 200, type);
});
