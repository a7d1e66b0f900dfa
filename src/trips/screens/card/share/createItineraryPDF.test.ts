import { CDN_PORTAL_URL } from '../../../../kit/addresses/pictureAddresses';
import { cleanItinerary } from './createItineraryPDF';

const logo = `<a href="https://site.example"><img alt="" src='${CDN_PORTAL_URL}/92/images/confirmation-email/logo.png' width="1"></a>`;
const button =
  'width:20%;background-color:#056ba8;color:#ffffff;font-family:Arial,Helvetica,sans-serif;font-size:14px;border-radius:0px;text-align:center;text-decoration:none;font-weight:bold;margin:0;';

test.each([
  [
    'a link and what it says',
    'See <a href="x">your trip</a>, <a>here</a> and <abbr>JFK</abbr>',
    'See ,  and <abbr>JFK</abbr>',
  ],
  ['a link over two lines stays', '<a href="x">your\ntrip</a>', '<a href="x">your\ntrip</a>'],
  ['the sign of the agency stays', `${logo}<a href="x"><img src="other.png"></a>`, logo],
  [
    'a lone "or", but no city',
    '<span>or</span><span>Orlando (MCO)</span><span>for</span>',
    '<span>Orlando (MCO)</span><span>for</span>',
  ],
  [
    'notes on airlines in cells of their own',
    '<td class="a">Check airline for fees</td><td><b>Check airline</b></td>',
    '<td><b>Check airline</b></td>',
  ],
  ['the looks of buttons', `<td style="${button}">Passes</td>`, '<td style="">Passes</td>'],
])('an itinerary on paper: %s', (_, html, expected) => {
  expect(cleanItinerary(html)).toBe(expected);
});
