import { getParsedData } from '../../common/parsedData';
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

/** A host as the development host serves it. */
const servedHost = (name: string) => hostOf(withServiceOrigin(`https://${name}`));
const isWithin = (host: string, domain: string) => host === domain || host.endsWith(`.${domain}`);
/** The settings write ".partner.example" as well as "partner.example". */
const withoutDot = (domain: string) => domain.replace(/^\./, '');

const isStringPresentInUrl = (list: readonly string[] = [], address = ''): boolean =>
  list.some((entry) => address.includes(entry));

/** A host's name counts in the address's host alone: in a query anyone can write it. */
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

/** The site's domain without its first label, where that leaves more than the ending that all sites share. */
function siteDomain(): string {
  const name = globalThis.torvikSetting?.ProfileSettings?.DomainId;
  if (!name) return hostOf(globalThis.DOMAIN);
  const host = servedHost(name);
  const rest = host.slice(host.indexOf('.') + 1);
  return rest.includes('.') ? rest : host;
}

/** The site's, and where its host has it and its searches. */
const ownDomains = () =>
  [siteDomain(), hostOf(globalThis.URL_PREFIX), hostOf(globalThis.RSHUrl)].filter(Boolean);

/**
 * Whether a page may stand inside the app, under the agency's name: one of the site's own, or one that the settings
 * allow. Ask it of each address that a link, a route or another page brings. A script may name the site as its host, too.
 */
export const isTrustedPage = (address: string): boolean =>
  /^https?:/i.test(address) &&
  (ownDomains().some((domain) => isWithin(hostOf(address), domain)) || isInAllowedStrings(address)) &&
  !isInRestrictedStrings(address);

/** Hands the address to the system's browser; a page without one stays in place. Tells whether it may load there. */
export function leaveToBrowser(address: string): boolean {
  if (address.startsWith('about:')) return true;
  globalThis.openLink?.(address);
  return false;
}

/** The same for addresses that the settings name for the system's browser. All others may load in place. */
export function openUrlsExternally(address = ''): boolean {
  const page = address.replace(/\/?[?#].*$/s, '').replace(/\/$/, '');
  return Object.values(getUrlsToBeOpenedExternally() ?? {}).includes(page) ? leaveToBrowser(address) : true;
}
