/**
 * Passes session identifiers to three fraud-detection services through scripts added to the page.
 * Two of them read a global command queue, which is created on demand and filled before the script
 * is requested. The third has no queue and gets its values in the script's address.
 */
type Command = [name: string, ...values: unknown[]];

declare global {
  /** Command queues that the fraud services' scripts read from the page. */
  var _cc: Command[] | undefined;
  var _sift: Command[] | undefined;
}

function asyncScript(address: string): HTMLScriptElement {
  const script = document.createElement('script');
  script.async = true;
  script.src = address;
  return script;
}

function addFirstScript(address: string): void {
  const first = document.getElementsByTagName('script')[0];
  // If the page has no script element yet, nothing is inserted.
  first?.parentNode?.insertBefore(asyncScript(address), first);
}

export function pushAccertifyJsData(sid: string, tid: string, address: string): void {
  const queue = (globalThis._cc ??= []);
  // Slot 0 is replaced, so a repeated call updates the ids and keeps the command name already
  // there.
  queue[0] = [queue[0]?.[0] ?? 'ci', { sid, tid }];
  queue.push(['run', address]);
  addFirstScript(`${address}/cc.js?ts=${Date.now()}`);
}

export function pushSiftScienceData(sessionId: string, accountKey: string): void {
  const queue = (globalThis._sift ??= []);
  queue.push(
    ['_setAccount', accountKey],
    ['_setUserId', ''],
    ['_setSessionId', sessionId],
    ['_trackPageview'],
  );
  // Commands are queued on each call, but the script is added once, recognised by its id.
  if (document.getElementById('sftscience')) return;
  const script = asyncScript('https://cdn.sift.com/s.js');
  script.id = 'sftscience';
  document.body.appendChild(script);
}

export function pushRiskifiedData(sessionId: string, shop: string): void {
  const query = `shop=${encodeURIComponent(shop)}&sid=${encodeURIComponent(sessionId)}`;
  addFirstScript(`https://beacon.riskified.com/?${query}`);
}

export const fraudValidation = { pushAccertifyJsData, pushSiftScienceData, pushRiskifiedData };
