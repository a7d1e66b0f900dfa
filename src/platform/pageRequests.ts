type PageRequest = { url?: string };

/** True if a web view can load the address itself. */
const isForPages = (address: string): boolean => /^(https?|about|data|blob):/i.test(address);

/**
 * For web addresses, the view's own `rule` decides whether they may load. Any other address would start an app, so it
 * goes to `openLink`, which only opens permitted ones.
 */
export const createRequestFilter =
  <Request extends PageRequest>(rule?: (request: Request) => boolean) =>
  (request: Request): boolean => {
    if (!request.url || isForPages(request.url)) return rule?.(request) ?? true;
    globalThis.openLink?.(request.url);
    return false;
  };
