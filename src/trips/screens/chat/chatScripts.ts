/** Injected into the chat page. Reports its events to the app, and hides its header because the app shows its own. */
export const BRIDGE_SCRIPT = `(function () {
  function post(type, data) {
    try {
      window.ReactNativeWebView.postMessage(JSON.stringify({ type: type, data: data }));
    } catch (notWritable) {
      // A record that contains itself cannot be sent, and must not stop the page.
    }
  }
  var viewport = document.createElement('meta');
  viewport.name = 'viewport';
  viewport.content = 'width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no';
  document.head.appendChild(viewport);

  var log = function (first) { post('log', first); };
  window.console = { log: log, debug: log, info: log, warn: log, error: log };
  window.addEventListener('selfserveEventListener', function (event) { post('selfserveEventListener', event); });
  post('cookie', document.cookie);

  function hide(name) {
    var element = document.querySelector(name);
    if (element) element.style.display = 'none';
  }
  hide('.header');
  new MutationObserver(function () {
    hide('.header');
    if (document.querySelector('.overLayer')) hide('.customOverlayer');
  }).observe(document.body, { childList: true, subtree: true });
})();
true;`;

/** Returns a text as a string literal that is safe to insert into a script. */
const quoted = (text: string) =>
  JSON.stringify(text).replace(
    /[\u2028\u2029<]/g,
    (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

/** Returns the script that passes a JSON record from the app to the chat page, as a `message` event. */
export const onSendCustomEvent = (json: string): string =>
  `window.dispatchEvent(new MessageEvent('message', { data: ${quoted(json)} })); true;`;
