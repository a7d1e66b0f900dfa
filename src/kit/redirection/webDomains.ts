import { getParsedData } from '../../common/storage/parsedData';
import { withServiceOrigin } from '../../common/tables/addresses';
import { getUrlsToBeOpenedExternally } from '../addresses/siteAddresses';
import { hostOf } from './addressParts';

type DomainControl = {
  allowedStrings?: string[];
  restrictedStrings?: string[];
  chatbotAllowedStrings?: string[];
  chatbotRestrictedStrings?: string[];
};

const control = (): DomainControl =>
  getParsedData<DomainControl | null>(
    globalThis.torvikSetting?.LinkSettings?.SelfServe_DomainControlForWebView,
    {},
  ) ?? {};

/** Returns the host that serves a domain. In development, that is the development host. */
const servedHost = (name: string) => hostOf(withServiceOrigin(`https://${name}`));
const isWithin = (host: string, domain: string) => host === domain || host.endsWith(`.${domain}`);
/** The settings contain ".partner.example" as well as "partner.example". */
const withoutDot = (domain: string) => domain.replace(/^\./, '');

const isStringPresentInUrl = (list: readonly string[] = [], address = ''): boolean =>
  list.some((entry) => address.includes(entry));

/** Compares domains with the address's host only, since anyone can write a domain into a query. */
const isAllowed = (list: readonly string[] = [], address = ''): boolean =>
  list.some((entry) =>
    /^[^/?=]*\.[^/?=]*$/.test(entry)
      ? isWithin(hostOf(address), servedHost(withoutDot(entry)))
      : isStringPresentInUrl([entry], address),
  );

export const isInAllowedStrings = (address?: string) => isAllowed(control().allowedStrings, address);
export const isInRestrictedStrings = (address?: string) =>
  isStringPresentInUrl(control().restrictedStrings, address);
export const isInAllowedChatbotStrings = (address?: string) =>
  isAllowed(control().chatbotAllowedStrings, address);
export const isInRestrictedChatbotStrings = (address?: string) =>
  isStringPresentInUrl(control().chatbotRestrictedStrings, address);

/** Returns the site's domain without its first label, unless only a top-level domain would remain. */
function siteDomain(): string {
  const name = globalThis.torvikSetting?.ProfileSettings?.DomainId;
  if (!name) return hostOf(globalThis.DOMAIN);
  const host = servedHost(name);
  const rest = host.slice(host.indexOf('.') + 1);
  return rest.includes('.') ? rest : host;
}

const ownDomains = () =>
  [siteDomain(), hostOf(globalThis.URL_PREFIX), hostOf(globalThis.RSHUrl)].filter(Boolean);

/**
 * True if a page may be shown inside the app, under the agency's name: a page of the site, or one that the settings
 * allow. Check every address that comes from a link, a route or another page. Only HTTP(S) is accepted, as a
 * `javascript:` address can also name the site as its host.
 */
export const isTrustedPage = (address: string): boolean =>
  /^https?:/i.test(address) &&
  (ownDomains().some((domain) => isWithin(hostOf(address), domain)) || isInAllowedStrings(address)) &&
  !isInRestrictedStrings(address);

/**
 * Opens the address in the system's browser, except for `about:` pages. Returns whether the page may load the address
 * itself.
 */
export function openInSystemBrowser(address: string): boolean {
  if (address.startsWith('about:')) return true;
  globalThis.openLink?.(address);
  return false;
}

/**
 * Like `openInSystemBrowser`, but only for addresses that the settings assign to the system's browser. The page may load all
 * others itself.
 */
export function openUrlsExternally(address = ''): boolean {
  const page = address.replace(/\/?[?#].*$/s, '').replace(/\/$/, '');
  return Object.values(getUrlsToBeOpenedExternally() ?? {}).includes(page)
    ? openInSystemBrowser(address)
    : true;
}
