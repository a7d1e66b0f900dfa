import { getParsedData } from '../../../../common/parsedData';
import { mailboxes } from '../../../../data/tripsAddresses';
import { getUrls } from '../../../../kit/addresses/siteAddresses';
import type { AncillaryContent } from '../../../domain/ancillaries/ancillaryContent';
import { type AncillaryPoint, filled, fixedAmount } from '../../../domain/ancillaries/ancillaryPoints';
import { BundleIds, BundleInLineUrlMap } from '../../../services/ancillaries/bundles';

/** What a card shows, of an add-on or of a bundle. */
export type CardContent = Omit<AncillaryContent, 'id'> & {
  id?: number | string;
  /** Which placeholders of the points are links, and to what. */
  urlMap?: Readonly<Record<string, string | undefined>>;
  /** The description is as small as a point. */
  descriptionSameAsBulletPoint?: boolean;
};

type BundleDetails = Pick<CardContent, 'points' | 'urlMap' | 'description'>;
type Texts = Partial<typeof globalThis.iLn.SelfServeResources>;

const withAmount = (points: AncillaryPoint[] | undefined, placeholder: string, amount: number) =>
  filled(points, 'text', placeholder, fixedAmount(amount));

const baggageCover = ({ points, urlMap }: BundleDetails) => ({
  points: withAmount(points, '{{baggageReimbursementAmount}}', 1000),
  urlMap,
});

const contents: Readonly<Record<string, (texts: Texts, details: BundleDetails) => CardContent>> = {
  [BundleIds.BRASTOW_PACK]: (texts, details) => ({
    title: texts.AncillaryTypeBrastowPack,
    ...baggageCover(details),
  }),
  [BundleIds.BRASTOW_PLUS_PACK]: (texts, details) => ({
    title: texts.AncillaryTypeBrastowPlusPack,
    ...baggageCover(details),
  }),
  [BundleIds.BRASTOW_PRO_PACK]: (texts, details) => ({
    title: texts.AncillaryTypeBrastowProPack,
    ...baggageCover(details),
  }),
  [BundleIds.FLEXIBLE_TICKET]: (texts, { points, urlMap }) => ({
    title: texts.BundleTypeFlexibleTicket,
    points,
    urlMap,
    disclaimer: texts.FlexibleTicketDisclaimer,
    learnMore: globalThis.torvikSetting?.LinkSettings?.OndrevoUrl,
  }),
  [BundleIds.LUMIVO_PACK]: (texts, { points }) => ({
    title: texts.AncillaryTypeLumivoPack,
    points: withAmount(points, '{{flightDiscountAmount}}', 50),
    disclaimer: texts.LumivoPackDisclaimer,
  }),
  [BundleIds.LUMIVO_PLUS_PACK]: (texts, { points }) => ({
    title: texts.AncillaryTypeLumivoPlusPack,
    points: withAmount(points, '{{flightDiscount}}', 50),
    disclaimer: texts.LumivoPackDisclaimer,
  }),
  [BundleIds.SUPPORT_PACKAGE_PREMIUM]: (texts, { points }) => ({
    title: texts.AncillaryTypePremiumSupportPackage,
    points,
  }),
  [BundleIds.SUPPORT_PACKAGE_PLATINUM]: (texts, { points }) => ({
    title: texts.AncillaryTypeSupremeSupportPackage,
    points,
  }),
  [BundleIds.FLEXIBLE_TICKET_WITHOUT_FLIGHT_ONDREVO]: (texts, { points, description }) => ({
    title: texts.AncillaryTypeFlexibleTicket,
    points,
    description,
    descriptionSameAsBulletPoint: true,
  }),
};

/** What the card of a bundle shows. */
export function getBundleData(id = ''): CardContent {
  const content = contents[id];
  if (!content) return { id: 0, title: '', show: false, points: [], urlMap: {} };
  const texts: Texts = globalThis.iLn.SelfServeResources ?? {};
  const all = getParsedData<Record<string, BundleDetails | undefined> | null>(texts.BundleDetails, {});
  return { id, show: true, ...content(texts, all?.[id] ?? {}) };
}

/** Where a link inside a point leads. */
export function generateBundleInlineUrl(key?: string): string | undefined {
  if (key === BundleInLineUrlMap.info_blueribbonbags) return mailboxes.blueRibbonBags;
  if (key === BundleInLineUrlMap.no_additional_agency_fees) return getUrls().POST_TICKETING_FEES_INFO;
  return undefined;
}
