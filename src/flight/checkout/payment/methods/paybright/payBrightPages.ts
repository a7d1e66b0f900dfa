import { fillPage } from '../../../../../common/links/scriptPage';
import { promoId } from '../affirm/affirmPages';
import { PAGE_HEAD } from '../ScriptPage';

const LEARN_MORE = `${PAGE_HEAD}
<style>
body { margin: 0; font: 14px Arial, sans-serif; }
a { font-weight: normal; }
#paybright-widget-container { font-weight: bold; }
#pbModal { padding-top: 0 !important; max-width: 100%; overflow-x: hidden; }
.paybright-class-modal-content { margin-bottom: 0 !important; }
</style></head>
<body><div id="paybright-widget-container"></div><script>
// Errors in the lender's script are only logged, since the traveller can do nothing about them.
window.onerror = function (message, source, line) {
  console.log(JSON.stringify({ message: message, line: line }));
};
var LOOK = #LOOK#, IS_EXPANDED = #IS_EXPANDED#, PROMO = #PROMO#;
// The expanded page shows the lender's own window, which keeps the lender's colours.
if (!IS_EXPANDED) {
  document.querySelector('meta').content = 'width=device-width, initial-scale=0.9';
  document.body.style.background = LOOK.ground;
  document.head.appendChild(document.createElement('style')).textContent =
    'html, body { height: 100% } body { display: flex; align-items: center; color: ' + LOOK.text + ' } a { color: ' + LOOK.link + ' }';
}

var box = document.getElementById('paybright-widget-container');
box.setAttribute('data-pb_financedamount', #AMOUNT#);
if (PROMO) box.setAttribute('data-promo-id', PROMO);
if (IS_EXPANDED) box.style.display = 'none';

function within(target, selector) { return target.closest && target.closest(selector); }
document.addEventListener('click', function (event) {
  if (!event.isTrusted) return;
  if (!IS_EXPANDED && within(event.target, '[href]')) {
    // Stops the lender's link from opening its window in this page, which is only one line high.
    event.preventDefault();
    event.stopPropagation();
    report('link');
  }
  if (IS_EXPANDED && within(event.target, '.paybright-class-modal')) report('close');
}, true);

/** Adds a close button to the lender's window, at its right edge. */
function addCross() {
  var content = document.querySelector('.paybright-class-modal-content');
  if (!content) return;
  var cross = document.createElement('button');
  cross.textContent = 'x';
  cross.setAttribute('aria-label', #CLOSE#);
  cross.style.cssText = 'float: right; width: 44px; height: 44px; border: 0; background: none; font-size: 20px';
  cross.onclick = function () { report(11); };
  content.insertBefore(cross, content.firstChild);
}

/** Opens the lender's window by a click on the lender's link. Tries again each second until the link exists. */
function openWindow(tries) {
  var link = document.querySelector('a');
  if (!link && tries) return setTimeout(openWindow, 1000, tries - 1);
  if (link) link.click();
  setTimeout(addCross, 3000);
  report('loaded');
}

load(#SCRIPT#, function () {
  window.pb_prequalify_init({
    triggerElement: 'link',
    triggerClass: 'my-class',
    triggerText: #LEARN_MORE#,
    lang: #LANGUAGE#,
    hideTriggerLeadText: false,
    noFiguresInModal: true,
    showDecimals: true
  });
  if (IS_EXPANDED) setTimeout(openWindow, 1000, 4);
}, function () { if (IS_EXPANDED) report('close'); });
</script></body></html>`;

/** Language in which the widget was first shown. The widget cannot change it later. */
let language: string | undefined;

type LineOptions = {
  amount: number;
  isExpanded: boolean;
  look: { ground: string; text: string; link: string };
  setting: { PayBrightPreAuthUrl: string; PayBrightAccountId: string };
};

/**
 * Returns the page with the lender's offer for an amount or, if `isExpanded`, with the lender's window that explains
 * it.
 */
export function payBrightLearnMorePage({ amount, isExpanded, look, setting }: LineOptions): string {
  const { PayBrightPreAuthUrl, PayBrightAccountId } = setting;
  language ??= globalThis.appSettings.selectedLanguage?.slice(0, 2) || 'en';
  return fillPage(LEARN_MORE, {
    LOOK: look,
    IS_EXPANDED: isExpanded,
    PROMO: promoId('affirm_paybright_apr'),
    AMOUNT: String(amount),
    SCRIPT: `${PayBrightPreAuthUrl}?public_key=${encodeURIComponent(PayBrightAccountId)}&financedamount=$${amount}`,
    LEARN_MORE: globalThis.iLn.PaymentResources.LearnMore,
    CLOSE: globalThis.iLn.HomeResources.Close,
    LANGUAGE: language,
  });
}

const CHECKOUT = `${PAGE_HEAD}</head>
<body><script>
var FIELDS = #FIELDS#;
var form = document.createElement('form');
form.method = 'post';
form.action = #ADDRESS#;
Object.keys(FIELDS).forEach(function (name) {
  var field = document.createElement('input');
  field.type = 'hidden';
  field.name = name;
  field.value = FIELDS[name];
  form.appendChild(field);
});
document.body.appendChild(form);
form.submit();
</script></body></html>`;

/** Returns the page that submits the signed fields to the lender's own site, which then replaces the page. */
export const payBrightCheckoutPage = (address: string, fields: Record<string, string>): string =>
  fillPage(CHECKOUT, { ADDRESS: address, FIELDS: fields });
