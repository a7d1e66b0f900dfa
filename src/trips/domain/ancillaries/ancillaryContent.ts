/*
 * Builds what the card of an add-on service shows: title, points, links, notes and the flags that
 * decide whether it is listed. `contentOf` finds the entry of `contents` for a kind, gathers
 * texts, links and parsed points into a `Source`, and passes that to the entry's function. Both
 * exported functions go through it and differ in `isNew`, which selects the text with the points
 * and the branches inside some entries. Texts and settings are read from globals on every call, so
 * nothing is cached here.
 */
import { getParsedData } from '../../../common/storage/parsedData';
import { AdditionalServiceType as code } from '../vocabulary/additionalServices';
import { type AncillaryKind, AncillaryType } from '../vocabulary/ancillaryNames';
import { FlowType } from '../vocabulary/bookingKinds';
import { type AncillaryPoint, fillPlaceholder, fixedAmount, withOwnValues } from './ancillaryPoints';
import { purchasedItemsText } from './purchasedItemsText';

/**
 * Every field is optional, because an unknown kind can give an empty record and insurance for
 * another kind of booking gives only `show: false`.
 */
export type AncillaryContent = {
  /** The service's code. */
  id?: number;
  title?: string;
  description?: string;
  points?: AncillaryPoint[];
  /** Address of the page behind "learn more". `learnMoreText` replaces the label of that link. */
  learnMore?: string;
  learnMoreText?: string;
  planSummaryUrl?: string;
  /** Shown until the service is bought. */
  footerText?: string;
  disclaimer?: string;
  note?: string;
  /** True if the points state the limit of each benefit. */
  conditions?: boolean;
  viewDetails?: boolean;
  /**
   * `getModifiedAncillaryList` drops a service whose flag is false or missing.
   */
  show?: boolean;
  showInRecommendedSection?: boolean;
};

type Flow = number | null | undefined;

type Source = {
  /** True for the newer cards, which have longer notes and fewer links. */
  isNew: boolean;
  flowType: Flow;
  /**
   * Only car insurance reads this, to choose its link.
   */
  isPurchased: boolean;
  texts: Partial<typeof globalThis.iLn.SelfServeResources>;
  links: NonNullable<typeof globalThis.torvikSetting>['LinkSettings'];
  /**
   * The points by service code. A code without an entry gives undefined, which `fillPlaceholder`
   * passes through.
   */
  points: Readonly<Record<number, AncillaryPoint[] | undefined>>;
};

const offered = { show: true, showInRecommendedSection: true };
/** Shown, but not recommended. The newer cards never read the flag, so they do not get one. */
const notRecommended = (isNew: boolean) => ({
  show: true,
  ...(!isNew && { showInRecommendedSection: false }),
});

/**
 * The three kinds of booking share one `id` but not their sources. Flights take their points from
 * the list by service code, while hotels and cars each parse a text of their own, whose lines
 * carry the values for their placeholders.
 */
function insuranceContent({ isNew, flowType, isPurchased, texts, links, points }: Source): AncillaryContent {
  const id = code.Insurance_Basic;
  switch (flowType) {
    case FlowType.AIR:
      return {
        id,
        title: texts.AncillaryTypeTravelProtectionPlanBasic,
        ...offered,
        points: points[id],
        ...(isNew
          ? { disclaimer: texts.TravelProtectionDisclaimerV2 }
          : { learnMore: links.InsuranceLearnMore }),
      };
    case FlowType.HOTEL:
      return {
        id,
        title: texts.HotelInsuranceTitle,
        planSummaryUrl: links.HotelPlanURL,
        ...offered,
        points: withOwnValues(getParsedData(texts.HotelInsuranceDetails, [])),
      };
    case FlowType.CAR:
      return {
        id,
        title: texts.CarInsuranceTitle,
        learnMore: isPurchased ? links.CarProtection_Link : links.CarPlanURL,
        learnMoreText: texts.PlanSummaryForTermsAndCondition,
        footerText: texts.CarInsuranceFooter,
        ...offered,
        points: withOwnValues(getParsedData(texts.CarInsuranceDetails, [])),
      };
    // Also reached with a `flowType` of null, since the default value of the exported functions
    // replaces only undefined.
    default:
      return { show: false };
  }
}

/**
 * Keeps the code and title available to a direct lookup, while `show: false` keeps the service out
 * of the lists.
 */
const notSold = (id: number, title?: string): AncillaryContent => ({ id, title, points: [], show: false });

/**
 * Holds functions rather than finished records, so that only the requested kind is built, from the
 * texts of that moment. A kind may have no entry, and then has no content.
 */
const contents: { readonly [Kind in AncillaryKind]?: (source: Source) => AncillaryContent } = {
  TRAVEL_ASSIST_CLASSIC: ({ texts, links, points }) => ({
    id: code.Travel_Assist_Classic,
    title: texts.AncillaryTypeTravelAssistClassic,
    points: fillPlaceholder(
      points[code.Travel_Assist_Classic],
      'text',
      '{{travelSavingCouponAmount}}',
      fixedAmount(50),
    ),
    learnMore: links.TACLearnMore,
    ...offered,
    disclaimer: texts.TravelAssistClassicDisclaimer,
  }),
  // The `id` here can differ from the code by which a booking lists the service, so callers that
  // need the booking's code must not take it from this record.
  BAGGAGE_ASSISTANCE: ({ texts, links, points }) => ({
    id: code.Baggage_Ancillary,
    title: texts.AncillaryTypeBaggageProtection,
    points: fillPlaceholder(
      points[code.Baggage_Ancillary],
      'text',
      '{{baggageProtectionAmount}}',
      fixedAmount(1000),
    ),
    learnMore: links.BRBServiceAgreementURL,
    ...offered,
    conditions: true,
  }),
  // The older cards get no recommendation flag. `getModifiedAncillaryList` reads the older
  // content, so it leaves check-in out when only recommended services are wanted.
  AUTOMATED_CHECKIN: ({ isNew, texts, points }) => ({
    id: code.Automated_CheckIn,
    title: texts.BoardingPass,
    description: texts.BoardingPassFrontDescription,
    points: points[code.Automated_CheckIn],
    show: true,
    ...(isNew && { showInRecommendedSection: true }),
    note: texts.BoardingPassDisclaimer,
  }),
  INSURANCE_BASIC: insuranceContent,
  // The placeholder is in `condition` here, not in `text`. Points without a condition stay as they
  // are.
  INSURANCE_UPGRADE: ({ isNew, texts, links, points }) => ({
    id: code.Insurance_Upgrade,
    title: texts.AncillaryTypeTravelProtectionPlanUpgrade,
    points: fillPlaceholder(
      points[code.Insurance_Upgrade],
      'condition',
      '{{accidentalDeathAndDismembermentCost}}',
      fixedAmount(100000),
    ),
    conditions: true,
    ...offered,
    ...(isNew
      ? { disclaimer: texts.TravelProtectionUpgradeDisclaimerV2 }
      : { learnMore: links.InsuranceBenefitsURL }),
  }),
  BLUE_RIBBON_BAG: ({ isNew, texts, links, points }) => ({
    id: code.Blue_Ribbon_Bag,
    title: texts.AncillaryTypeBlueRibbonBag,
    points: fillPlaceholder(
      points[code.Blue_Ribbon_Bag],
      'text',
      '{{baggageProtectionAmount}}',
      fixedAmount(1000),
    ),
    ...offered,
    ...(isNew
      ? { disclaimer: texts.BlueRibbonBagDisclaimerV2 }
      : { disclaimer: texts.BlueRibbonBagsDisclaimer, learnMore: links.BRBServiceAgreementURL }),
  }),
  FLIGHT_ONDREVO: ({ isNew, texts, links, points }) => ({
    id: code.Flight_Ondrevo,
    title: texts.AncillaryTypeOndrevo,
    points: points[code.Flight_Ondrevo],
    learnMore: links.OndrevoUrl,
    ...notRecommended(isNew),
    disclaimer: texts.OndrevoDisclaimer,
  }),
  // Unlike the other entries, this one depends on the open booking, through `purchasedItemsText`.
  // It also depends on the order of the points: the one at index 2 must hold both the `contentMap`
  // and the placeholder.
  CANCEL_ANYTIME: ({ isNew, texts, links, points }) => {
    const cancelAnytimePoints = points[code.Cancel_Anytime];
    const bought = purchasedItemsText(cancelAnytimePoints?.[2]?.contentMap);
    // With an empty `bought`, `slice(0, 2)` keeps the first two points. Otherwise `slice(0, 3)`
    // keeps three, so a fourth point would not be shown in either case.
    return {
      id: code.Cancel_Anytime,
      title: texts.AncillaryTypeCancelAnyTime,
      // The third point lists the purchases that are not refunded. Without any, that point is left out.
      points: fillPlaceholder(cancelAnytimePoints, 'text', '{{purchased_seats_bags_addons}}', bought)?.slice(
        0,
        bought ? 3 : 2,
      ),
      learnMoreText: texts.AncillaryTermsAndConditions,
      learnMore: links.MirrellUrl,
      ...notRecommended(isNew),
    };
  },
  // Shown only if the setting is on. A missing setting counts as off.
  PELLMORA: ({ texts, points }) => ({
    id: code.Pellmora,
    title: texts.AncillaryTypePellmora,
    points: points[code.Pellmora],
    viewDetails: true,
    show: globalThis.torvikSetting?.ServiceModeConfigurationSettings?.ShowPellmoraAddon ?? false,
    showInRecommendedSection: false,
  }),
  CARBON_OFFSET: ({ texts }) => notSold(code.Carbon_OffSet, texts.AncillaryTypeCarbonOffset),
  TRAVEL_ASSIST_SEATMAP: ({ texts }) =>
    notSold(code.Travel_Assist_SeatMap, texts.AncillaryTypeTravelAssistSeatmap),
  TRAVEL_ASSIST_BASIC: ({ texts }) => notSold(code.Travel_Assist_Basic, texts.AncillaryTypeTravelAssistBasic),
};

function contentOf(isNew: boolean, kind: string, flowType: Flow, isPurchased: boolean) {
  // `kind` is a value of `AncillaryType`, but `contents` is keyed by its names, so the name is
  // looked up by value. If two names had the same value, the first one in `contents` would win.
  const found = (Object.keys(contents) as AncillaryKind[]).find((name) => AncillaryType[name] === kind);
  const texts = globalThis.iLn.SelfServeResources ?? {};
  return (
    found &&
    contents[found]?.({
      isNew,
      flowType,
      isPurchased,
      texts,
      links: globalThis.torvikSetting?.LinkSettings ?? {},
      points:
        getParsedData<Source['points'] | null>(
          isNew ? texts.AncillaryDetailsV2 : texts.AncillaryDetails,
          {},
        ) ?? {},
    })
  );
}

/** Returns the content of the older cards for a kind of service. `kind` is a value of `AncillaryType`. */
export const getAncillaryData = (
  kind?: string,
  flowType: Flow = FlowType.AIR,
  isPurchased = false,
): AncillaryContent | undefined => (kind ? contentOf(false, kind, flowType, isPurchased) : {});

/** Like `getAncillaryData`, for the newer cards. Returns an empty record for an unknown kind. */
export const getAncillaryDataV2 = (
  kind?: string,
  flowType: Flow = FlowType.AIR,
  isPurchased = false,
): AncillaryContent => (kind && contentOf(true, kind, flowType, isPurchased)) || {};
