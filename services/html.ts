/*
 * Builds simple HTML pages as replies. standInPage puts together a title, paragraphs and actions,
 * and adds a script that handles clicks: it posts a button's message to the app's web view, or
 * sends a booking change and then opens the next address. The script finds its data in the
 * attributes that action writes, so the two must agree.
 */
import { page, type Reply } from './router';

/**
 * Escapes both kinds of quotes too, so the result also fits into attributes: & becomes &#38;. A
 * single pass keeps the new & signs from being escaped again.
 */
export const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
export const titleOf = (name = '') => name.charAt(0).toUpperCase() + name.slice(1).replaceAll('-', ' ');

/**
 * A link (`href`), a button that posts a message to the app (`message`), or a button that changes a booking (`change`).
 * The latter then opens `href`, in which "{guid}" stands for the guid of the booking that is valid after the change.
 */
export type PageAction = { label: string; href?: string; message?: string | object; change?: object };

/**
 * A change takes precedence over a message, and a message over a link. An empty message still
 * makes a button, since only undefined counts as absent.
 */
function action({ label, href = '', message, change }: PageAction): string {
  if (change) {
    const sent = escapeHtml(JSON.stringify(change));
    return `<button type="button" data-change="${sent}" data-next="${escapeHtml(href)}">${escapeHtml(label)}</button>`;
  }
  if (message === undefined) return `<a href="${escapeHtml(href)}">${escapeHtml(label)}</a>`;
  const text = typeof message === 'string' ? message : JSON.stringify(message);
  return `<button type="button" data-message="${escapeHtml(text)}">${escapeHtml(label)}</button>`;
}

export const forTesting = (actions: PageAction[]): string =>
  `<details><summary>For testing</summary>${actions.map(action).join('')}</details>`;

const pageStyles =
  'body{font:16px/1.5 system-ui;margin:24px;color:#1c2430;background:#fff;overflow-wrap:anywhere}' +
  'a,button{display:block;box-sizing:border-box;width:100%;margin:12px 0;padding:12px;font:inherit;' +
  'text-align:center;color:#0a58ca;background:#fff;border:1px solid #0a58ca;border-radius:6px}' +
  '.dark body{color:#e0e0e0;background:#1a1a1a}' +
  '.dark a,.dark button{color:#478fff;background:#292929;border-color:#478fff}';
/** Takes the theme from the URL, like the site. */
const themeScript = "if(/[?&]theme=dark/.test(location.search))document.documentElement.className='dark'";
/**
 * Outside the app's web view a message does nothing. changeTrip is global, so scripts in the
 * markup that follows can call it.
 */
const post =
  "document.addEventListener('click',function(e){var m=e.target.dataset&&e.target.dataset.message;" +
  'if(m&&window.ReactNativeWebView)window.ReactNativeWebView.postMessage(m);' +
  'var c=e.target.dataset&&e.target.dataset.change;if(c)changeTrip(c,function(guid){' +
  "location.href=e.target.dataset.next.replace('{guid}',guid)})});" +
  'function changeTrip(c,then){fetch("/hostapi/trip",{method:"POST",headers:{"content-type":"application/json"},' +
  'body:c}).then(function(r){return r.json()}).then(function(r){then(r.guid)})}';

/**
 * Title, text and labels are escaped, but more is inserted as it is and has to be finished HTML.
 */
export const standInPage = (
  title: string,
  text: string | string[] = 'This page stands in for one of the agency’s web site.',
  actions: PageAction[] = [],
  more = '',
): Reply =>
  page(
    `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">` +
      `<title>${escapeHtml(title)}</title><style>${pageStyles}</style><script>${themeScript}</script><h1>${escapeHtml(title)}</h1>` +
      `${[text]
        .flat()
        .map((line) => `<p>${escapeHtml(line)}</p>`)
        .join('')}` +
      `${actions.map(action).join('')}<script>${post}</script>${more}</html>`,
  );
