import { getParsedData } from '../../../common/storage/parsedData';

/** Returns whether the list of upcoming trips includes those from the agency's other sites. */
export const showsOtherPortals = (): boolean =>
  Boolean(globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableCrossPortalListing);

type Regions = Readonly<Record<string, string | undefined>> | null;

/** Returns the name of a portal's country. Portals of the same country count as one site. */
export const regionOf = (portalId?: number): string =>
  getParsedData<Regions>(globalThis.iLn.SelfServeResources.CrossPortalListingPortalCountryMap, {})?.[
    String(portalId)
  ] ?? '';

export const isOtherRegion = (portalId?: number): boolean =>
  regionOf(portalId) !== regionOf(globalThis.PORTAL_ID);
