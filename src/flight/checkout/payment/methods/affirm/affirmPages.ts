import { fillPage } from '../../../../../common/links/scriptPage';
import { PAGE_HEAD } from '../ScriptPage';

/** Start of the lender's pages. Calls to the lender are queued until its script has loaded. */
const LENDER = `${PAGE_HEAD}
<script>
var _affirm_config = {
  public_api_key: #KEY#,
  script: #SCRIPT#,
  session_id: '3d9f1c7a-8e2b-4d5f-a1c9-6b4e2f8a7d15'
};
(function (config) {
  var affirm = (window.affirm = {});
  function later(part, call) {
    return function () { affirm[part]._.push([call, arguments]); };
  }
  affirm.checkout = later('checkout', 'set');
  affirm.checkout._ = [];
  affirm.ui = { _: [] };
  ['set', 'add', 'save', 'post', 'open', 'open_vcn', 'on', 'off', 'ready', 'reset'].forEach(function (call) {
    affirm.checkout[call] = later('checkout', call);
  });
  ['ready', 'refresh', 'set'].forEach(function (call) { affirm.ui[call] = later('ui', call); });
  affirm.checkout(config);
  load(config.script, null, function () { report('failed'); });
})(_affirm_config);
</script>`;

const settings = () => globalThis.torvikSetting.ApplicationSettings;
const lender = () => ({ KEY: settings().AffirmApiKey, SCRIPT: settings().AffirmApiUrl });

export const promoId = (offer: string): string | undefined =>
  (settings().EnabledOmbrixCodes?.includes(offer) &&
    globalThis.torvikSetting.NativeSettings.AffirmPromoCode) ||
  undefined;

const LEARN_MORE = `${LENDER}
<style>
body { margin: 0; font: 14px Arial, sans-serif; }
p { margin: 0; font-weight: bold; }
p a { text-decoration: underline; }
</style></head>
<body><div id="affirmLink"></div><script>
var LOOK = #LOOK#, LINE = #LINE#, IS_EXPANDED = #IS_EXPANDED#, IS_REVIEW = #IS_REVIEW#;
// The expanded page shows the lender's own window, which keeps the lender's colours.
if (!IS_EXPANDED) {
  document.body.style.background = LOOK.ground;
  document.head.appendChild(document.createElement('style')).textContent =
    'html, body { height: 100% } body { display: flex; align-items: center; color: ' + (IS_REVIEW ? LOOK.link : LOOK.text) + ' } a { color: ' + LOOK.link + ' }';
}

var box = document.getElementById('affirmLink');
var line = document.createElement(IS_REVIEW ? 'p' : 'div');
line.className = IS_REVIEW ? 'affirm-as-low-as' : 'affirm-as-low-as affirm-info_bookings';
Object.keys(LINE.data).forEach(function (name) { line.setAttribute('data-' + name, LINE.data[name]); });
line.textContent = LINE.text;
box.appendChild(line);
if (IS_EXPANDED) box.style.display = 'none';

affirm.ui.ready(function () {
  affirm.ui.refresh();
  if (!IS_EXPANDED) {
    // Stops the lender's link from opening its window in this page, which is only one line high.
    box.addEventListener('click', function (event) {
      event.preventDefault();
      event.stopPropagation();
      report('link');
    }, true);
    return;
  }
  affirm.events.on('prequal:close', function () { report('close'); });
  setTimeout(function () {
    var link = document.querySelector('a');
    if (link) link.click();
    report('loaded');
  }, 2000);
});
</script></body></html>`;

type Look = { ground: string; text: string; link: string };
type LineOptions = { amount: number; isExpanded: boolean; isReviewPage: boolean; look: Look };

/** Returns the page with the lender's offer for an amount in cents, styled for the review page or the payment page. */
export function affirmLearnMorePage({ amount, isExpanded, isReviewPage, look }: LineOptions): string {
  const promo = promoId('affirm_zero_apr');
  const data = {
    ...(isReviewPage
      ? { 'page-type': 'cart' }
      : { 'affirm-type': 'text', 'affirm-color': 'black', 'page-type': 'payment' }),
    amount: String(amount),
    ...(promo && { 'promo-id': promo }),
  };
  const text = isReviewPage ? '' : globalThis.iLn.PaymentResources.LearnMore;
  return fillPage(LEARN_MORE, {
    ...lender(),
    LOOK: look,
    LINE: { data, text },
    IS_EXPANDED: isExpanded,
    IS_REVIEW: isReviewPage,
  });
}

const CHECKOUT = `${LENDER}</head>
<body><script>
affirm.ui.ready(function () {
  report('loaded');
  affirm.checkout.open_vcn({
    success: function (card) { report({ card: card }); },
    error: function (failure) { report({ reason: (failure && failure.reason) || 'unknown' }); },
    checkout_data: #CHECKOUT_DATA#
  });
});
</script></body></html>`;

/** Returns the page that asks the lender for a card that is valid for this booking only. */
export const affirmCheckoutPage = (checkoutData: object): string =>
  fillPage(CHECKOUT, { ...lender(), CHECKOUT_DATA: checkoutData });
