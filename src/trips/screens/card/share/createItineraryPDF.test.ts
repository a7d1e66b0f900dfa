import { CDN_PORTAL_URL } from '../../../../kit/addresses/pictureAddresses';
import { cleanItinerary } from './createItineraryPDF';

const logo = `<a href="https://site.example"><img alt="" src='${CDN_PORTAL_URL}/92/images/confirmation-email/logo.png' width="1"></a>`;
const button =
  'width:20%;background-color:#056ba8;color:#ffffff;font-family:Arial,Helvetica,sans-serif;font-size:14px;border-radius:0px;text-align:center;text-decoration:none;font-weight:bold;margin:0;';

test.each([
  [
    'links are removed with their text',
    'See <a href="x">your trip</a>, <a>here</a> and <abbr>JFK</abbr>',
    'See ,  and <abbr>JFK</abbr>',
  ],
  ['a link over two lines is kept', '<a href="x">your\ntrip</a>', '<a href="x">your\ntrip</a>'],
  ["the agency's logo is kept", `${logo}<a href="x"><img src="other.png"></a>`, logo],
  [
    'a lone "or" is removed, but not a city that starts with it',
    '<span>or</span><span>Orlando (MCO)</span><span>for</span>',
    '<span>Orlando (MCO)</span><span>for</span>',
  ],
  [
    'airline notes are removed if they fill a table cell',
    '<td class="a">Check airline for fees</td><td><b>Check airline</b></td>',
    '<td><b>Check airline</b></td>',
  ],
  ['button styles are removed', `<td style="${button}">Passes</td>`, '<td style="">Passes</td>'],
])('the itinerary is cleaned up for printing: %s', (_, html, expected) => {
  expect(cleanItinerary(html)).toBe(expected);
});
