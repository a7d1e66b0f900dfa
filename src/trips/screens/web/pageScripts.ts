import { CDN_BASE_URL } from '../../../kit/addresses/pictureAddresses';

const withStyle = (rules: string) => `(function () {
  var style = document.createElement('style');
  style.textContent = ${JSON.stringify(rules)};
  document.head.appendChild(style);
})();`;

/** Hides the header of the self-service pages. They are rebuilt after each step, so the script watches for changes. */
export const HIDE_PAGE_CHROME = `(function () {
  function hide(selector) {
    document.querySelectorAll(selector).forEach(function (element) { element.style.display = 'none'; });
  }
  function hideChrome() {
    hide('header');
    hide('.header-block');
    hide('#chat-icon');
    document.querySelectorAll('.headNavSpace').forEach(function (element) {
      element.style.paddingTop = '0';
      element.style.marginTop = '0';
    });
  }
  hideChrome();
  new MutationObserver(hideChrome).observe(document.body, { childList: true, subtree: true });
})();`;

export const FARE_RULES_EVENT = 'ShowFareRulesEventListener';

/** Forwards the fare rules, which the page publishes in a custom event, to the app. */
export const FORWARD_FARE_RULES = `window.addEventListener('${FARE_RULES_EVENT}', function (event) {
  window.ReactNativeWebView.postMessage(JSON.stringify({
    type: '${FARE_RULES_EVENT}',
    data: { data: event.data }
  }));
});`;

const fareRulesLook = `
  .page__title { font-size: 40px; font-weight: bold; }
  #fareruletext { font-size: 32px; line-height: 1.8; margin: 24px; }
  ol { font-size: 32px; line-height: 1.8; }`;

/** The markup of the fare rules comes without styles. */
export const styleFareRules = () => `${withStyle(fareRulesLook)}
(function () {
  function link(href, integrity) {
    var sheet = document.createElement('link');
    sheet.rel = 'stylesheet';
    sheet.href = href;
    if (integrity) { sheet.integrity = integrity; sheet.crossOrigin = 'anonymous'; }
    document.head.appendChild(sheet);
  }
  link(
    'https://cdn.jsdelivr.net/npm/bootstrap@4.0.0/dist/css/bootstrap.min.css',
    'sha384-Gn5384xqQ1aoWXA+058RXPxPg6fy4IWvTNh0E263XmFcJlSAwiGgFAW/dAiS6JXm'
  );
  link(${JSON.stringify(`${CDN_BASE_URL}/n/common/fonts/fonts.css`)});
})();`;

const siteChrome = [
  '.header-section',
  '.header',
  '.cb-breadcrumbs',
  '.footer-section',
  '.cb-social-sharing',
  '.cb-tags',
  '.cb-sidebar',
  '.cb-mask',
  '#cb-related-posts',
  '#cb-container',
].join();

/** Reduces a page of the site to the article's picture and text, and disables all links. */
export const SHOW_ARTICLE_ONLY = `${withStyle(
  `${siteChrome} { display: none !important; }
   a { pointer-events: none; cursor: default; text-decoration: none; color: black; }`,
)}
(function () {
  var article = document.getElementById('cb-container');
  if (!article || document.getElementById('cb-container-copy')) return;
  var copy = article.cloneNode(true);
  copy.id = 'cb-container-copy';
  var picture = document.querySelector('#cb-standard-featured .cb-mask img');
  if (picture) document.body.appendChild(picture.cloneNode(true));
  document.body.appendChild(copy);
})();`;
