import { getParsedData } from '../../../common/parsedData';

/** Whether the list holds the trips of the agency's other sites too. */
export const showsOtherPortals = (): boolean =>
  Boolean(globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableCrossPortalListing);

type Regions = Readonly<Record<string, string | undefined>> | null;

/** The country of a portal, as travellers read it. Portals of one country count as one site. */
export const regionOf = (portalId?: number): string =>
  getParsedData<Regions>(globalThis.iLn.SelfServeResources.CrossPortalListingPortalCountryMap, {})?.[
    String(portalId)
  ] ?? '';

export const isOtherRegion = (portalId?: number): boolean =>
  regionOf(portalId) !== regionOf(globalThis.PORTAL_ID);
