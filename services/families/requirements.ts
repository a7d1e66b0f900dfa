/*
 * Serves two scripts that each add one function to a global object. Both start with the same
 * shared text, which creates the object and a helper, and then append a function that turns its
 * options into lines for that helper to display.
 */
import { Reply, route } from '../router';

// Scripts of the partner that lists the documents needed for a trip. These stand-ins display their input.

const script = (text: string) => new Reply(text, 200, { 'content-type': 'text/javascript; charset=utf-8' });

/**
 * Keeps an object that already exists, so a page can load both scripts without losing the first
 * function. Clearing the box first means that a second call replaces the earlier list.
 */
const write = `
window.travelRequirements = window.travelRequirements || {};
function write(box, language, lines) {
  box.textContent = '';
  box.appendChild(document.createElement('h1')).textContent = 'Travel requirements (' + language + ')';
  var list = box.appendChild(document.createElement('ul'));
  lines.forEach(function (line) { list.appendChild(document.createElement('li')).textContent = line; });
}`;

route('GET', '/requirements/trip.js', ({ query, complain }) => {
  if (!query.appid && !query.appId) complain('the appid of the widget is missing');
  return script(`${write}
travelRequirements.showTrip = function (box, options) {
  write(box, options.language, options.segments.map(function (segment) {
    return segment.origin.airportCode + ' to ' + segment.destination.airportCode + ': a passport' +
      (segment.segmentSubType ? ' to change planes' : '') + '.';
  }));
};`);
});

// The first ten characters of the arrival are its date: "2030-05-04T17:30" is shown as
// "2030-05-04".
route('GET', '/requirements/flight.js', () =>
  script(`${write}
travelRequirements.showFlight = function (box, options) {
  write(box, options.language, [
    options.originAirportCode + ' to ' + options.destinationAirportCode + ': a passport.',
    'Arrival ' + options.arrivalDate.slice(0, 10)
  ]);
};`),
);
