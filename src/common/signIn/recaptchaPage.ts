/** In development, a stand-in service provides the script. */
export const recaptchaScript = () =>
  `${globalThis.SERVICE_ORIGIN ?? 'https://www.google.com'}/recaptcha/api.js`;

// The callback must be defined before the service's script loads, so it comes first.
const TEMPLATE = `<!doctype html>
<html>
<head>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>body { margin: 0; background: transparent }</style>
<script>
function onRecaptchaLoadCallback() {
  var check = grecaptcha.render('inline-badge', { sitekey: '[SITEKEY]', badge: 'inline', size: 'invisible' });
  grecaptcha.ready(function () {
    grecaptcha.execute(check, { action: 'React_Signin' }).then(function (token) {
      window.ReactNativeWebView.postMessage(token);
    });
  });
}
</script>
<script src="[SCRIPT]?render=explicit&onload=onRecaptchaLoadCallback" async defer></script>
</head>
<body><div id="inline-badge"></div></body>
</html>`;

export const recaptchaPage = (siteKey: string): string =>
  TEMPLATE.replace('[SITEKEY]', () => siteKey).replace('[SCRIPT]', recaptchaScript);
