/**
 * Replaces `window.open`, so that the app gets the address and opens it outside. The app ignores these requests from
 * hotel pages.
 */
const OPEN_OUTSIDE = `
window.open = function (url, title) {
  window.ReactNativeWebView.postMessage(JSON.stringify({ msg: 'open', url: String(url), title: title }));
};`;

/** Sends every change of the page's title to the app. Starts 3 s after the page has loaded. */
const WATCH_TITLE = `
(function () {
  function tell() {
    window.ReactNativeWebView.postMessage(JSON.stringify({ msg: 'title', title: document.title }));
  }
  function watch() {
    setTimeout(function () {
      try {
        var changes = { subtree: true, characterData: true, childList: true };
        new MutationObserver(tell).observe(document.querySelector('title'), changes);
      } catch (error) {}
    }, 3000);
  }
  if (document.readyState === 'complete') watch();
  else window.addEventListener('load', watch);
})();`;

/** Returns the script that the home screen's web view injects into each page. */
export function pageScript(): string {
  const isTitleOff = globalThis.torvikSetting?.VersionSettings?.Codes?.includes('dynamic_title_disabled');
  return `${OPEN_OUTSIDE}${isTitleOff ? '' : WATCH_TITLE}\ntrue;`;
}
