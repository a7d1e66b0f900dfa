import { MAIN_PORTAL, portalOfCode } from '../../common/tables/portals';
import { service } from './appServices';

export { DEFAULT_CURRENCY, PORTAL_ID, PORTALS } from '../../common/tables/portals';

/** The home widgets follow portal changes only. */
export function updateSettings(kind: string, code?: string): void {
  if (kind !== 'portal') return;
  const portal = portalOfCode(code);
  globalThis.CONSOLE_LOG?.('current portal:', portal);
  service('updateWidgetStyles')(portal ?? MAIN_PORTAL);
  service('initWidgetClient')();
}

/** Switches on what the widgets offer, and gives code that looks at the page's address an empty one on the phone. */
export function setfeatures(): void {
  globalThis.FEATURES ??= {};
  Object.assign(globalThis.FEATURES, {
    isRecentSearchAutoSuggest: true,
    displayDefaultSuggestion: true,
    isGeoLocAutoSuggest: true,
    /** Another place leaves the chosen cabin as it is. */
    PreservingClassType: true,
  });
  globalThis.DEBUG_OPTIONS = {};
  // A browser has both, and so has the address of a phone that runs from a development server. Neither may be
  // written to: a browser would leave the page, the phone throws.
  const emptyText = { split: () => [] };
  globalThis.history ??= {
    pushState: () => undefined,
    push: () => [],
    location: { search: emptyText },
  } as unknown as History;
  globalThis.location ??= { href: emptyText, search: emptyText, hash: [] } as unknown as Location;
}
