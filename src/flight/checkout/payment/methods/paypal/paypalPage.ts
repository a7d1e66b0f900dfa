import { fillPage } from '../../../../../common/links/scriptPage';
import { PAGE_HEAD } from '../ScriptPage';

const BRAINTREE_PATH = '/web/3.87.0/js';

/** Returns the addresses of the wallet's scripts, which load one after the other in this order. */
function scripts(): string[] {
  const from = (host: string, path: string) => `${globalThis.SERVICE_ORIGIN ?? host}${path}`;
  const kit = ['client', 'data-collector', 'paypal-checkout'].map((part) =>
    from('https://js.braintreegateway.com', `${BRAINTREE_PATH}/${part}.min.js`),
  );
  return [from('https://www.paypal.com', '/sdk/js'), ...kit];
}

const PAGE = `${PAGE_HEAD}
<style>
#paypal-button { position: fixed; left: 50%; top: 30%; width: 90%; transform: translate(-50%, -50%); }
</style></head>
<body><div id="paypal-button"></div><script>
document.body.style.background = #GROUND#;
function tell(msg, data) { report({ msg: msg, data: data }); }
function fail() { tell('error'); }

function start() {
  var deviceData = '', checkout;
  braintree.client.create({ authorization: #KEY# })
    .then(function (client) {
      // Not awaited, because the payment also works without the device data.
      braintree.dataCollector.create({ client: client })
        .then(function (collector) { deviceData = JSON.stringify(collector.deviceData); })
        .catch(function () {});
      return braintree.paypalCheckout.create({ client: client });
    })
    .then(function (made) {
      checkout = made;
      return checkout.loadPayPalSDK({ vault: true, intent: 'capture', currency: #CURRENCY#, commit: false });
    })
    .then(function () {
      tell('loaded');
      return paypal.Buttons({
        fundingSource: paypal.FUNDING.PAYPAL,
        style: { color: 'gold', label: 'pay' },
        createBillingAgreement: function () {
          tell('expand');
          return checkout.createPayment({
            flow: 'vault',
            amount: #AMOUNT#,
            currency: #CURRENCY#,
            intent: 'capture',
            enableBillingAddress: true
          });
        },
        onApprove: function (approval) {
          return checkout.tokenizePayment(approval).then(function (payload) {
            payload.orderID = approval.orderID;
            payload.deviceData = deviceData;
            tell('approve', payload);
          }).catch(fail);
        },
        onCancel: function () { tell('cancel'); },
        onError: fail
      }).render('#paypal-button');
    })
    .catch(fail);
}

function loadAll(addresses) {
  if (!addresses.length) return start();
  load(addresses[0], function () { loadAll(addresses.slice(1)); }, fail);
}
loadAll(#SCRIPTS#);
</script></body></html>`;

/**
 * Returns the page with the wallet's button. The button asks the traveller to approve the amount, in the site's default
 * currency.
 */
export const paypalPage = (amount: number, tokenizationKey: string | undefined, ground: string): string =>
  fillPage(PAGE, {
    KEY: tokenizationKey,
    AMOUNT: amount,
    CURRENCY: globalThis.appSettings.DefaultCurrency,
    GROUND: ground,
    SCRIPTS: scripts(),
  });
