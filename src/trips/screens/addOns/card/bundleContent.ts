/*
 * Builds the content of bundle cards and resolves the links inside their points. Titles and
 * disclaimers are separate resources, while points, link keys and descriptions come from one JSON
 * resource keyed by bundle id. `getBundleData` picks the maker for an id and hands it both, and
 * the maker fills in the amounts. When the points are rendered, the values in `urlMap` are the
 * keys that `generateBundleInlineUrl` turns into addresses.
 */
import { getParsedData } from '../../../../common/storage/parsedData';
import { mailboxes } from '../../../../data/tripsAddresses';
import { getUrls } from '../../../../kit/addresses/siteAddresses';
import type { AncillaryContent } from '../../../domain/ancillaries/ancillaryContent';
import {
  type AncillaryPoint,
  fillPlaceholder,
  fixedAmount,
} from '../../../domain/ancillaries/ancillaryPoints';
import { BundleIds, BundleInLineUrlMap } from '../../../services/ancillaries/bundles';

export type CardContent = Omit<AncillaryContent, 'id'> & {
  id?: number | string;
  /** For each placeholder in the points that is a link: the key that `generateBundleInlineUrl` needs. */
  urlMap?: Readonly<Record<string, string | undefined>>;
  /** Shows the description in the small font of the points. */
  descriptionSameAsBulletPoint?: boolean;
};

type BundleDetails = Pick<CardContent, 'points' | 'urlMap' | 'description'>;
/**
 * All texts are optional here because the resources may not be loaded yet, in which case
 * `getBundleData` passes an empty object.
 */
type Texts = Partial<typeof globalThis.iLn.SelfServeResources>;

/**
 * The placeholder has to match the text exactly, including its braces. Missing points are allowed
 * and stay undefined.
 */
const withAmount = (points: AncillaryPoint[] | undefined, placeholder: string, amount: number) =>
  fillPlaceholder(points, 'text', placeholder, fixedAmount(amount));

const baggageCover = ({ points, urlMap }: BundleDetails) => ({
  points: withAmount(points, '{{baggageReimbursementAmount}}', 1000),
  urlMap,
});

/**
 * A bundle without an entry here counts as unknown and gets hidden, empty content, so each new id
 * in `BundleIds` needs a maker.
 */
const contentMakers: Readonly<Record<string, (texts: Texts, details: BundleDetails) => CardContent>> = {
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
  // The link comes from the global settings. If they are absent `learnMore` is undefined, and the
  // card shows no link for it.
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
  // Uses `{{flightDiscount}}`, whereas the maker above uses `{{flightDiscountAmount}}`. Each name
  // belongs to the text of its own bundle, so the two can't be swapped.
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
  // The only maker that passes on the description, which it shows in the font of the points.
  [BundleIds.FLEXIBLE_TICKET_WITHOUT_FLIGHT_ONDREVO]: (texts, { points, description }) => ({
    title: texts.AncillaryTypeFlexibleTicket,
    points,
    description,
    descriptionSameAsBulletPoint: true,
  }),
};

export function getBundleData(id = ''): CardContent {
  const content = contentMakers[id];
  if (!content) return { id: 0, title: '', show: false, points: [], urlMap: {} };
  const texts: Texts = globalThis.iLn.SelfServeResources ?? {};
  // Valid JSON can also be `null`, which is why the result is read with `?.` below. An id without
  // details gives an empty object, so the maker still returns its title.
  const detailsById = getParsedData<Record<string, BundleDetails | undefined> | null>(
    texts.BundleDetails,
    {},
  );
  return { id, show: true, ...content(texts, detailsById?.[id] ?? {}) };
}

/**
 * An unknown or missing key gives undefined, so its placeholder has no target.
 */
export function generateBundleInlineUrl(key?: string): string | undefined {
  if (key === BundleInLineUrlMap.info_blueribbonbags) return mailboxes.blueRibbonBags;
  if (key === BundleInLineUrlMap.no_additional_agency_fees) return getUrls().POST_TICKETING_FEES_INFO;
  return undefined;
}
