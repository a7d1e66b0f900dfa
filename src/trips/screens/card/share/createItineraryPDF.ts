import { CDN_PORTAL_URL } from '../../../../kit/addresses/pictureAddresses';
import { htmlToPdf } from '../../../../platform/htmlToPdf';

const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\/]/g, '\\$&');

const FOOTER_TABLE =
  'cellspacing="0" cellpadding="0" width="650" border="0" align="center" style="font-family: Arial; font-size: 14px; color: #666"';
const HELP_TEXT = 'for help & support';
const buttonLook = (width: string) =>
  `width:${width};background-color:#056ba8;color:#ffffff;font-family:Arial,Helvetica,sans-serif;font-size:14px;` +
  'border-radius:0px;text-align:center;text-decoration:none;font-weight:bold;margin:0;';

/** Matches the logo at the top of the page. It is a link as well, but has to stay. */
const logoLink = () => {
  const address = `${escaped(CDN_PORTAL_URL)}/92/images/confirmation-email/logo\\.png`;
  return new RegExp(`^<a\\b[^>]*>\\s*<img\\b[^>]*\\bsrc=(["'])${address}\\1[^>]*>\\s*</a>$`);
};

/**
 * Removes what only makes sense on a screen or in an email. The patterns must stay case-sensitive, or they would also
 * remove names of cities and people.
 */
export function cleanItinerary(html: string): string {
  const logo = logoLink();
  return html
    .replaceAll(FOOTER_TABLE, 'style="display: none;"')
    .replace(/<a(?:\s[^>\n]*)?>.*?<\/a>/g, (link) => (logo.test(link) ? link : ''))
    .replaceAll(HELP_TEXT, '')
    .replace(/<span(?:\s[^>]*)?>or.*?<\/span>/g, '')
    .replace(/<td(?:\s[^>]*)?>[^<]*Check airline[^<]*<\/td>/g, '')
    .replaceAll(buttonLook('100%'), '')
    .replaceAll(buttonLook('20%'), '');
}

/** Returns the itinerary as a PDF in Base64. */
export const createItineraryPDF = (html: string): Promise<string> => htmlToPdf(cleanItinerary(html));
