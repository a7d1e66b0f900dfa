import { fillPage } from '../../../common/links/scriptPage';

const REPORT = `function report(type, msg) {
  window.ReactNativeWebView.postMessage(JSON.stringify({ type: type, msg: msg }));
}`;

const CHECK = `<!doctype html>
<html><body><script>
var FRAUD_DATA = #FRAUD_DATA#;
${REPORT}
var script = document.createElement('script');
script.src = #SCRIPT#;
script.onerror = function () { report('error', 'The script did not load'); };
document.body.appendChild(script);
</script></body></html>`;

/**
 * Returns a page that passes `data` to the script of the fraud checks. The script calls `report` with the id from each
 * check.
 */
export const fraudCheckPage = (data: unknown): string =>
  fillPage(CHECK, {
    FRAUD_DATA: data,
    SCRIPT: globalThis.torvikSetting.ApplicationSettings.FraudCheckScript,
  });

const BEACON = `<!doctype html>
<html><body>FORTER LOADER WEBVIEW<script>
var FRAUD_DATA = #FRAUD_DATA#;
${REPORT}
function startBeacon(sessionId) {
  if (document.getElementById('beacon')) return;
  var tell = function () {
    if (window.RISKX && RISKX.client_info) report('forterToken', RISKX.client_info.cart_id);
  };
  var script = document.createElement('script');
  script.id = 'beacon';
  script.src = (location.protocol === 'https:' ? 'https://' : 'http://') + #HOST# +
    '?shop=' + encodeURIComponent(#SHOP#) + '&sid=' + encodeURIComponent(sessionId);
  script.onload = function () {
    if (!window.RISKX) return;
    RISKX.onClientInfo = tell;
    setTimeout(tell, 2000);
  };
  document.body.appendChild(script);
}
if (FRAUD_DATA && FRAUD_DATA.SessionId) startBeacon(FRAUD_DATA.SessionId);
</script></body></html>`;

const withoutScheme = (address = '') => address.replace(/^https?:\/\//, '');

/** Returns a page that runs the beacon, which recognises the device, and reports the beacon's cart id. */
export function beaconPage(data: unknown): string {
  const { RiskifiedBeacon, RiskifiedShop } = globalThis.torvikSetting.ApplicationSettings;
  return fillPage(BEACON, { FRAUD_DATA: data, HOST: withoutScheme(RiskifiedBeacon), SHOP: RiskifiedShop });
}
