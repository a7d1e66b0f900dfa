/*
 * Describes the booking page as an ordered table of sections. For each row, isShown decides
 * whether it appears, view supplies the component and props picks that component's values out of
 * one shared SectionInput. The rows hold no state: conditions and data come mostly from page,
 * callbacks from handlers, and the elements the tour points at from tourMarks. Moving a row moves
 * the section on the page, while its place key stays the same.
 */
import type { ComponentType } from 'react';
import { normalize, normalizeWidth } from '../../../common/ui/normalize';
import { getTheme } from '../../../kit/theme/theme';
import { showActions } from '../../domain/offers/offerRules';
import { TripAddExtras } from '../addOns/tripAdd/TripAddExtras';
import { TripCard } from '../card/TripCard';
import type { ShowSnackbar } from '../kit/snackbar/withSnackbarWrapper';
import type { CartSlide } from '../kit/useCartSlide';
import { ActionCard } from './actions/ActionCard';
import { ActionCardList, type BookingAction } from './actions/ActionCardList';
import { VisaIcon } from './bookingIcons';
import { DpList } from './connected/DpList';
import { CrossSellItems } from './crossSell/CrossSellItems';
import type { BookingHandlers } from './handlers/bookingHandlers';
import { KnowBeforeYouGo } from './KnowBeforeYouGo';
import type { Offer } from './offers/ServiceCard';
import { ServiceCardList } from './offers/ServiceCardList';
import type { BookingPage } from './page/useBookingPage';
import { sectionKeys } from './sectionKeys';
import type { TourMarks } from './tourMarks';
import type { SectionPlaces } from './useScrollToSection';

/**
 * Everything a row may draw on. Rows should pass on single fields and not this whole object,
 * because a section renders again when one of its props changes.
 */
export type SectionInput = {
  page: BookingPage;
  handlers: BookingHandlers;
  tourMarks: TourMarks;
  actions: BookingAction[];
  cartSlide: CartSlide;
  dataSourceCords: SectionPlaces;
  showSnackbar: ShowSnackbar;
};

/**
 * Props is inferred from view alone, since NoInfer keeps the props function from taking part. A
 * missing or wrongly typed prop is therefore reported in the row's props function and does not
 * widen the type.
 */
export type Section<Props extends object> = {
  /** Name of the section in the profiler. */
  id: string;
  /** Key for the position of the section, if the page has to scroll to it. */
  place?: number | string;
  /**
   * Decides from the input without touching view, so a hidden section does not need its component.
   */
  isShown: (input: SectionInput) => boolean;
  /**
   * Returns the component of the section. Only called when the section is rendered, so that its module does not run
   * earlier.
   */
  view: () => ComponentType<Props>;
  /** The section renders again if one of these props changes. */
  props: (input: SectionInput) => NoInfer<Props>;
};

/**
 * Checks a row against its own Props first and then drops that type. The cast is needed because a
 * component that requires certain props is not assignable to one that accepts any object, so
 * differing rows could not share an array. At run time the row is returned unchanged.
 */
const section = <Props extends object>(row: Section<Props>) => row as unknown as Section<object>;

/**
 * A function and not a constant, because the table is built when the module loads. Reading the
 * global on each call gives the texts that are current when the props are made.
 */
const texts = () => globalThis.iLn.SelfServeResources;

/** Sections of the booking page, from top to bottom. */
export const sections: readonly Section<object>[] = [
  section({
    id: 'TripCard',
    // Shown even while the booking loads; the card receives the loading flags and can react to
    // them.
    isShown: () => true,
    view: () => TripCard,
    // The values are spelled out one by one so that the card depends only on the fields it uses.
    // hasAddonsToBePurchased is derived here: two recommended add-ons give true, an empty list
    // gives false.
    props: ({ page, handlers, tourMarks: { coachMarkRefs, coachMarkDefaultValues } }) => ({
      trip: page.booking,
      guid: page.guid,
      tid: page.tid,
      loader: page.isLoading,
      ancillaryLoader: page.ancillaryLoader,
      boardingPassAvailabilityLoader: page.boardingPassAvailabilityLoader,
      confirmationTrip: page.confirmationTrip,
      flowType: page.flowType,
      tripType: page.tripType,
      isCCD: page.isCCD,
      isCCV: page.isCCV,
      seatMapResponse: page.seatMapResponse,
      showPurchaseBaggage: page.showPurchaseBaggage,
      showBaggagePolicyTripOption: page.showBaggagePolicyTripOption,
      showInsurance: page.showInsurance,
      showBoardingPass: page.showBoardingPass,
      showLoungeOption: page.showLoungeOption,
      travelAssistClassicAvailable: page.travelAssistClassicAvailable,
      blueRibbonBagAvailable: page.blueRibbonBagAvailable,
      isExtraBaggageAvailable: page.isExtraBaggageAvailable,
      seatPurchased: page.seatPurchased,
      baggagePurchased: page.baggagePurchased,
      insurancePurchased: page.insurancePurchased,
      insuranceUpgradePurchased: page.insuranceUpgradePurchased,
      automatedCheckInPurchased: page.automatedCheckInPurchased,
      isAllLoungePurchased: page.isAllLoungePurchased,
      travelAssistClassicPurchased: page.travelAssistClassicPurchased,
      blueRibbonBagPurchased: page.blueRibbonBagPurchased,
      hasAddonsToBePurchased: page.recommendedAncillaries.length > 0,
      purchasesAndRecommendationsAllowed: page.purchasesAndRecommendationsAllowed,
      showNewWhatCanWeHelpSection: page.showNewWhatCanWeHelpSection,
      coachMarkRefs,
      coachMarkDefaultValues,
      onReloadTrip: handlers.onReloadTrip,
      setTripDetailsModal: handlers.setTripDetailsModal,
      onCCD: handlers.onCCD,
      onScheduleChange: handlers.onScheduleChange,
      onOpenChatbot: handlers.onOpenChatbot,
      onLoungeAccess: handlers.onLoungeAccess,
      onBaggagePolicyTripOptionInfo: handlers.onBaggagePolicyTripOptionInfo,
      onOpenEmailItineraryModal: handlers.onOpenEmailItineraryModal,
    }),
  }),
  section({
    id: 'DpList',
    place: sectionKeys.connected,
    // Without connected bookings the whole section is left out, so DpList is not rendered with an
    // empty list.
    isShown: ({ page }) => page.dpBookings.length > 0,
    view: () => DpList,
    // dataSourceCords is handed down because connected bookings have positions of their own,
    // stored under their own keys and relative to this list.
    props: ({ page, dataSourceCords }) => ({
      dpBookings: page.dpBookings,
      tripType: page.tripType,
      isPackage: page.isPackage,
      confirmationTrip: page.confirmationTrip,
      confirmationLoader: page.confirmationLoader,
      showDisclaimer: page.showDisclaimer,
      dataSourceCords,
    }),
  }),
  section({
    id: 'ActionCardList',
    place: sectionKeys.actions,
    // Unlike most rows, this one asks a rule directly instead of reading a ready flag, because the
    // decision also depends on the actions, which arrive beside page.
    isShown: ({ page, actions }) =>
      showActions(page.booking, page.tripType, page.flowType, page.isLoading, actions, page.user),
    view: () => ActionCardList,
    // The CROSS_SELL ref may belong to one element only. With showNewWhatCanWeHelpSection on, the
    // separate CrossSellItems section takes it and this list gets undefined; with it off, the
    // offers are rows of this list and the ref goes here.
    props: ({ page, actions, tourMarks: { coachMarkRefs, coachMarkDefaultValues, onLayoutOf } }) => ({
      legend: texts().ActionCardListTitle,
      actions,
      loader: page.isLoading || page.actionsLoader,
      makeChangesRef: coachMarkRefs.WHAT_CAN_WE_HELP_YOU_WITH,
      onMakeChangesLayout: onLayoutOf.WHAT_CAN_WE_HELP_YOU_WITH,
      crossSellRef: page.showNewWhatCanWeHelpSection ? undefined : coachMarkRefs.CROSS_SELL,
      onCrossSellLayout: onLayoutOf.CROSS_SELL,
      coachMarkDefaultValues,
    }),
  }),
  section({
    id: 'CrossSellItems',
    place: sectionKeys.crossSell,
    // Needs the new layout and at least one offer. With the layout on and only showAirportTaxi
    // true, the section appears; with all three offers false it stays away, even in the new
    // layout.
    isShown: ({ page }) =>
      page.showNewWhatCanWeHelpSection && (page.showHotel || page.showCar || page.showAirportTaxi),
    view: () => CrossSellItems,
    // Uses tourMarks.onCrossSellLayout and not onLayoutOf.CROSS_SELL: it first sets the added
    // height and top to 0 for this block and then runs the common handler. Swapping the two would
    // leave the settings for this step untouched.
    props: ({ page, handlers, tourMarks }) => ({
      showHotel: page.showHotel,
      showCar: page.showCar,
      showAirportTaxi: page.showAirportTaxi,
      onBookHotelPress: handlers.onBookHotelPress,
      onBookCarPress: handlers.onBookCarPress,
      onBookTaxiPress: handlers.onOpenTaxiModal,
      crossSellRef: tourMarks.coachMarkRefs.CROSS_SELL,
      onCrossSellLayout: tourMarks.onCrossSellLayout,
    }),
  }),
  section({
    id: 'UnpurchasedAncillaryList',
    place: sectionKeys.addOns,
    // The flag already covers payment for add-ons and the exception for bought insurance, so no
    // further condition belongs here.
    isShown: ({ page }) => page.showAddOns,
    view: () => ServiceCardList,
    // ServiceCardList also serves hotels and cars, and type tells it which kind it shows. The
    // const assertion keeps the literal type, which would otherwise widen to string. The loader
    // stays on until both the confirmation and the add-ons have arrived.
    props: ({ page, handlers, tourMarks, showSnackbar }) => ({
      type: 'ANCILLARY' as const,
      title: `${texts().Recommended} ${texts().AddOns}`,
      list: page.recommendedAncillaries,
      loader: page.confirmationLoader || page.ancillaryLoader,
      onCardPress: handlers.onRecommendedAddOnPress,
      onReloadConfirmation: handlers.onReloadConfirmation,
      trip: page.booking,
      confirmationTrip: page.confirmationTrip,
      flowType: page.flowType,
      showDisclaimer: page.showDisclaimer,
      showSingleInsuranceCard: page.showSingleInsuranceCard,
      insurancePurchased: page.insurancePurchased,
      showSnackbar,
      headerRef: tourMarks.coachMarkRefs.RECOMMENDED_ADDONS,
      onHeaderLayout: tourMarks.onLayoutOf.RECOMMENDED_ADDONS,
      testID: 'ancillary-list-touchable',
    }),
  }),
  section({
    id: 'TripAddExtras',
    isShown: ({ page }) => page.showTripAddExtras,
    view: () => TripAddExtras,
    // Only the offset of the cart slide is passed on, so the section does not depend on the rest
    // of that object.
    props: ({ page, handlers, cartSlide, showSnackbar }) => ({
      tid: page.tid,
      trip: page.booking,
      tripType: page.tripType,
      confirmationTrip: page.confirmationTrip,
      confirmationLoader: page.confirmationLoader,
      onAddNow: handlers.onAddNow,
      onDeleteFromCart: handlers.onDeleteFromCart,
      cartTranslateY: cartSlide.offset,
      showSnackbar,
    }),
  }),
  section({
    id: 'HotelList',
    place: sectionKeys.hotels,
    isShown: ({ page }) => page.showHotelRecommendations,
    view: () => ServiceCardList,
    // Has a body, unlike the other rows, because the title and toCity must name the same city.
    props: ({ page, handlers }) => {
      // The city of the hotel search wins, and the destination of the trip is the fallback. With
      // no search city and the destination Rome, both title and toCity use Rome. With a search
      // city but no destination, toCity is set and the title is undefined. The replacement is a
      // function so that a dollar sign in a name is inserted literally and not read as a pattern.
      const city = page.recommendationsLocation?.cityName || page.destinationCityName;
      return {
        type: 'HOTEL' as const,
        title: page.destinationCityName
          ? texts().HotelRecommendationsTitle.replace('{{destinationCity}}', () => city ?? '')
          : undefined,
        pin: texts().BestDeals,
        list: page.previewHotels,
        data: page.hotels,
        footer: texts().HotelListFooter,
        newFooterEnabled: true,
        enhancedCardEnabled: true,
        showMoreCardEnabled: true,
        onCardPress: handlers.onHotelPress,
        onSeeMorePress: handlers.onMoreHotelsCardPress,
        onPress: handlers.onHotelListPress,
        onReloadHotel: handlers.onReloadHotel,
        loader: page.hotelLoader || page.confirmationLoader,
        error: page.hotelError,
        toCity: city,
        recommendationsLocation: page.recommendationsLocation,
        trip: page.booking,
        flowType: page.flowType,
        showDisclaimer: page.showDisclaimer,
        testID: 'hotel-list-touchable',
      };
    },
  }),
  section({
    id: 'CarList',
    place: sectionKeys.cars,
    isShown: ({ page }) => page.showCarRecommendations,
    view: () => ServiceCardList,
    // The footer names the city only if the destination is known and otherwise uses the text
    // without a placeholder. The fallback inside the callback is there for the type checker, which
    // does not carry the outer check into a function.
    props: ({ page, handlers }) => ({
      type: 'CAR' as const,
      title: texts().CarRecommendationTitle,
      list: page.previewCars as Offer[],
      footer: page.destinationCityName
        ? texts().CarListFooterCity.replace('{{city}}', () => page.destinationCityName ?? '')
        : texts().CarListFooter,
      hasSmallFooterCTA: true,
      onCardPress: handlers.onCarPress,
      onPress: handlers.onCarListPress,
      onReloadCar: handlers.onReloadCar,
      loader: page.carLoader || page.confirmationLoader,
      error: page.carError,
      trip: page.booking,
      flowType: page.flowType,
      showDisclaimer: page.showDisclaimer,
      testID: 'car-list-touchable',
    }),
  }),
  section({
    id: 'knowBeforeYouGo',
    place: sectionKeys.travelBrief,
    // The details serve as both condition and content: without them there is nothing to show, so
    // no separate flag exists.
    isShown: ({ page }) => Boolean(page.knowBeforeYouGoDetails),
    view: () => KnowBeforeYouGo,
    props: ({ page, handlers }) => ({
      knowBeforeYouGoDetails: page.knowBeforeYouGoDetails,
      destinationAirportCode: page.destination.code,
      onKnowBeforeYouGoCardPress: handlers.onKnowBeforeYouGoCardPress,
      onKnowBeforeYouGoButtonPress: handlers.onKnowBeforeYouGoButtonPress,
    }),
  }),
  section({
    id: 'VisaRequirement',
    place: sectionKeys.visa,
    isShown: ({ page }) => page.showVisaRequirements,
    // VisaCard is declared below the table. This works because function declarations are hoisted
    // and the name is read only when view is called.
    view: () => VisaCard,
    props: ({ page, handlers }) => ({
      loader: page.isLoading,
      onPress: handlers.onVisaRequirementAction,
    }),
  }),
];

/**
 * Adapts the general ActionCard to the visa offer. One loading flag drives both loader and
 * showSkeleton, and the press handler is wrapped so that it is called without arguments. Texts and
 * theme are read during rendering, so each render uses the current ones.
 */
function VisaCard({ loader, onPress }: { loader: boolean; onPress: () => void }) {
  const { VisaRequirements, HelpForVisaRequirements } = globalThis.iLn.SelfServeResources;
  return (
    <ActionCard
      title={VisaRequirements}
      description={HelpForVisaRequirements}
      icon={<VisaIcon />}
      loader={loader}
      showSkeleton={loader}
      onPress={() => onPress()}
      titleStyle={{ fontWeight: '700' }}
      style={{
        backgroundColor: getTheme().Colors.Light,
        borderRadius: normalize(8),
        paddingHorizontal: normalizeWidth(8),
      }}
    />
  );
}
