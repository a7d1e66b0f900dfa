import { Reply, route } from '../router';

// Behaves like the real script on the app's check page: renders its badge and answers every check with a token.
const script = `
(function () {
  var query = new URLSearchParams((document.currentScript && document.currentScript.src.split('?')[1]) || '');
  window.grecaptcha = {
    ready: function (then) { then(); },
    render: function (id) {
      document.getElementById(id).innerHTML =
        '<small style="font:12px system-ui;color:#888">protected by reCAPTCHA</small>';
      return 0;
    },
    execute: function () { return Promise.resolve('token-' + Date.now()); }
  };
  var loaded = window[query.get('onload')];
  if (loaded) loaded();
})();`;

route(
  'GET',
  '/recaptcha/api.js',
  () => new Reply(script, 200, { 'content-type': 'text/javascript; charset=utf-8' }),
);
