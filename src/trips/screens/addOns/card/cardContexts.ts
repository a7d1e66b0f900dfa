/*
 * Decides how the newer card looks and behaves depending on where it is shown. `contextOf` turns
 * the place flags into one set of sizes, a name for analytics and a choice of sub-header texts.
 * The result is then handed to `iconSizeIn` and `getSubHeaderMessage`, so these need not know the
 * flags themselves.
 */
import { getParsedData } from '../../../../common/storage/parsedData';
import { FlowType } from '../../../domain/vocabulary/bookingKinds';
import type { CardPlace } from './ancillaryCardProps';

type SubHeaderText =
  'AncillaryListSubHeaderPoints' | 'ServiceCardListSubHeaderPoints' | 'ShowMoreModalSubHeaderPoints';

type CardContext = {
  /** Name of the place in analytics events. */
  name: string;
  /** Name of the text that contains the lines below the titles. */
  subHeaders?: SubHeaderText;
  titleSize: number;
  price: { fontSize: number; lineHeight: number };
  cents: { fontSize: number; lineHeight: number };
  hasSmallIcon: boolean;
  /** The card shows all its points at once, without a link to show more. */
  showsAllPoints: boolean;
};

const sheetSizes = {
  titleSize: 18,
  price: { fontSize: 18, lineHeight: 21.7 },
  cents: { fontSize: 10, lineHeight: 12 },
  hasSmallIcon: false,
  showsAllPoints: true,
};
/**
 * Leaves out `hasSmallIcon` because its two users differ: the service card list sets it, a card
 * without a place does not.
 */
const rowSizes = {
  titleSize: 16,
  price: { fontSize: 14, lineHeight: 16.94 },
  cents: { fontSize: 8, lineHeight: 10 },
  showsAllPoints: false,
};

/**
 * The first flag that is set wins, so the order would matter if a card ever had two.
 */
const contexts: readonly [place: keyof CardPlace, CardContext][] = [
  [
    'fromAncillaryList',
    {
      name: 'ancillary-list',
      subHeaders: 'AncillaryListSubHeaderPoints',
      titleSize: 18,
      price: { fontSize: 16, lineHeight: 19.36 },
      cents: { fontSize: 9, lineHeight: 11 },
      hasSmallIcon: true,
      showsAllPoints: false,
    },
  ],
  [
    'fromServiceCardList',
    {
      name: 'service-card-list',
      subHeaders: 'ServiceCardListSubHeaderPoints',
      ...rowSizes,
      hasSmallIcon: true,
    },
  ],
  [
    'fromShowMoreModal',
    { name: 'show-more-modal', subHeaders: 'ShowMoreModalSubHeaderPoints', ...sheetSizes },
  ],
  [
    'fromInsuranceIcon',
    { name: 'insurance-icon', subHeaders: 'AncillaryListSubHeaderPoints', ...sheetSizes },
  ],
];
/**
 * Has no `subHeaders`, so no line appears below the title. `AncillaryCardV2` recognizes this
 * context by its empty name.
 */
const nowhere: CardContext = { name: '', ...rowSizes, hasSmallIcon: false };

export const contextOf = (place: CardPlace): CardContext =>
  contexts.find(([flag]) => place[flag])?.[1] ?? nowhere;

/**
 * Typed as unknown so that `includes` accepts any flow type, also null or undefined, which then
 * count as not a flight.
 */
const flights: readonly unknown[] = [FlowType.AIR, FlowType.DYNAMIC_PACKAGE, FlowType.BREVASSA];

/**
 * The value of `iconSize` is only tested, never used: 20 and 60 both give 32, while 0 counts as
 * not given.
 */
export function iconSizeIn(context: CardContext, flowType: unknown, iconSize?: number): number {
  if (iconSize || context.hasSmallIcon) return 32;
  return flights.includes(flowType) ? 45 : 30;
}

/** A line split into pieces that are alternately normal and bold. */
type SubHeaderMessage = { startBold?: boolean; textContent?: string[] };

/**
 * Parsed texts can have any shape, so a result that is not a list, an empty entry or an unknown id
 * all lead to the empty message, for which `SubHeader` renders nothing.
 */
export function getSubHeaderMessage(id: number | undefined, { subHeaders }: CardContext): SubHeaderMessage {
  const text = subHeaders && globalThis.iLn.SelfServeResources?.[subHeaders];
  const lines = getParsedData<{ id?: number; value?: SubHeaderMessage }[] | null>(text, []);
  const found = Array.isArray(lines) ? lines.find((line) => line?.id === id) : undefined;
  return found?.value ?? { startBold: false, textContent: [] };
}
