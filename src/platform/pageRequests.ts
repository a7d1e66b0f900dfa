type PageRequest = { url?: string };

/** What a page loads by itself. */
const isForPages = (address: string): boolean => /^(https?|about|data|blob):/i.test(address);

/**
 * Whether a page may load an address, after its own rule. Every other address would start an app: it is left to
 * `openLink`, which knows the few that may.
 */
export const mayLoadAfter =
  <Request extends PageRequest>(rule?: (request: Request) => boolean) =>
  (request: Request): boolean => {
    if (!request.url || isForPages(request.url)) return rule?.(request) ?? true;
    globalThis.openLink?.(request.url);
    return false;
  };
