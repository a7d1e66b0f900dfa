import { MAIN_PORTAL, portalOfCode } from '../../common/tables/portals';
import { service } from './appServices';

export { DEFAULT_CURRENCY, PORTAL_ID, PORTALS } from '../../common/tables/portals';

/** Applies a settings change from the host. The home widgets only follow portal changes. */
export function updateSettings(kind: string, code?: string): void {
  if (kind !== 'portal') return;
  const portal = portalOfCode(code);
  globalThis.CONSOLE_LOG?.('current portal:', portal);
  service('updateWidgetStyles')(portal ?? MAIN_PORTAL);
  service('initWidgetClient')();
}

/** Enables the widgets' features. On the phone, also sets an empty page address for code that reads one. */
export function setfeatures(): void {
  globalThis.FEATURES ??= {};
  Object.assign(globalThis.FEATURES, {
    isRecentSearchAutoSuggest: true,
    displayDefaultSuggestion: true,
    isGeoLocAutoSuggest: true,
    /** Keeps the chosen cabin when another place is selected. */
    PreservingClassType: true,
  });
  globalThis.DEBUG_OPTIONS = {};
  // Browsers have both objects, and so does a phone that runs from a development server. Existing ones must not be
  // overwritten: a browser would leave the page, and the phone throws.
  const emptyText = { split: () => [] };
  globalThis.history ??= {
    pushState: () => undefined,
    push: () => [],
    location: { search: emptyText },
  } as unknown as History;
  globalThis.location ??= { href: emptyText, search: emptyText, hash: [] } as unknown as Location;
}
