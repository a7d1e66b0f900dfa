/*
 * Writes a booking as plain lines of text and wraps the same lines in HTML for the page to print
 * or e-mail. The lines start with the booking number, go on with flights, hotel, car and taxi, and
 * end with the travellers and the total. The total comes from the invoice, so both show the same
 * amount. Escaping happens only when the lines become HTML.
 */
import { escapeHtml } from '../html';
import { translateTo } from '../languages';
import { waysOf } from './flights';
import { invoiceOf } from './invoice';
import type { Texts } from './texts';
import type { TripBooking } from './tripBooking';

/**
 * Takes a local time without an offset. Reading it as UTC and formatting it as UTC prints the same
 * clock time whatever the server's time zone is. Without `timeZone`, the server's offset would
 * shift it.
 */
const day = (time: string, { locale }: Texts) =>
  new Date(`${time}Z`)
    .toLocaleString(locale, {
      weekday: 'short',
      month: 'short',
      day: 'numeric',
      hour: 'numeric',
      minute: '2-digit',
      timeZone: 'UTC',
    })
    // Non-breaking spaces keep "15 h 23" on one line.
    .replace(/ h /, '\u00a0h\u00a0');

/**
 * Each product adds its lines only if it was booked, so a package lists several and the others
 * just one kind. Flights get one line each, across all directions, after waysOf has merged
 * technical stops.
 */
function linesOf(trip: TripBooking, texts: Texts): string[] {
  const { flight, hotel, car, taxi } = trip;
  const flights = flight ? waysOf(trip, texts).flatMap((way) => way.flights) : [];
  return [
    ...flights.map(
      (one) =>
        `${one.sourceCityName} (${one.sourceCity}) – ${one.destinationCityName} (${one.destinationCity}), ` +
        `${one.airlineName} ${one.flightNumber}, ${day(one.departureDateTime, texts)}`,
    ),
    ...(hotel ? [`${hotel.name}, ${day(hotel.checkIn, texts)} – ${day(hotel.checkOut, texts)}`] : []),
    ...(car
      ? [`${translateTo(texts.locale, car.model)}, ${day(car.pickUp, texts)} – ${day(car.dropOff, texts)}`]
      : []),
    ...(taxi ? [`${taxi.from} – ${taxi.to}, ${day(taxi.at, texts)}`] : []),
  ];
}

export function itineraryLines(trip: TripBooking, texts: Texts): string[] {
  const { totalPrice, currency } = invoiceOf(trip);
  // Formatted in the booking's own currency, not in the quoted one that the invoice may name for
  // display.
  const total = totalPrice.toLocaleString(texts.locale, { style: 'currency', currency });
  const people = trip.people.map(({ FirstName, LastName }) => `${FirstName} ${LastName}`).join(', ');
  return [
    `${texts.bookingNumber} ${trip.number}`,
    ...linesOf(trip, texts),
    `${texts.travelers}: ${people}`,
    `${texts.total}: ${total}`,
  ];
}

/**
 * Lines can hold names typed by customers, so a "<" or "&" has to be escaped before it is put
 * between tags. itineraryLines leaves them as they are, because plain text would otherwise show
 * the entities.
 */
export const itineraryHtml = (trip: TripBooking, texts: Texts): string =>
  itineraryLines(trip, texts)
    .map((line) => `<p>${escapeHtml(line)}</p>`)
    .join('\n');

/**
 * The style is written into each element, as many e-mail programs ignore style sheets. Only the
 * width differs between the buttons.
 */
const buttonLook = (width: string) =>
  `width:${width};background-color:#056ba8;color:#ffffff;font-family:Arial,Helvetica,sans-serif;font-size:14px;` +
  'border-radius:0px;text-align:center;text-decoration:none;font-weight:bold;margin:0;';

/** Returns the page that the app prints or e-mails. It also contains parts that only make sense on a screen. */
export const printPage = (trip: TripBooking, texts: Texts): string => `<!doctype html>
<html lang="${texts.locale}"><meta charset="utf-8"><title>${trip.number}</title>
<body style="font-family: Arial">
<a href="https://www.zentaro.example"><img src="https://content.zentaro.example/n/portals/92/images/confirmation-email/logo.png" alt="" width="120"></a>
<h1>${texts.booked}</h1>
${itineraryHtml(trip, texts)}
<table><tr><td style="${buttonLook('100%')}"><a href="https://www.zentaro.example/managemytrip?guid=${trip.guid}">Manage my booking</a></td></tr>
<tr><td style="${buttonLook('20%')}">Boarding passes</td><td>Check airline for baggage rules</td></tr></table>
<p><a href="https://www.zentaro.example/chatbot/?source=ztr_cf_em">Chat with us</a> <span>or</span> call us for help & support</p>
<p><span>Orlando (MCO)</span> and 200 other places are on sale this week.</p>
<table cellspacing="0" cellpadding="0" width="650" border="0" align="center" style="font-family: Arial; font-size: 14px; color: #666"><tr><td>You get this e-mail because you booked with us.</td></tr></table>
</body></html>`;
