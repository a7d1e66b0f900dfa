/*
 * Builds the travel protection tabs and the tabs for a single add-on. The insurance state selects
 * entries from `plans`, and `useCards` turns an entry into card props by combining its flags with
 * the loaded services and the permission to buy. `Frame` puts the cards in a scrolling body, or a
 * spinner in their place. `InsuranceTabView` shows bought and open plans, `InsuranceTabViewV2`
 * only the open ones, and `SingleAddOn` bypasses `plans` with an entry made from its service code.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { FallbackCard } from '../../../../kit/pictures/FallbackCard';
import { Loader } from '../../../../kit/pictures/LoadingScreen';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { getIsAncillaryPurchased, isAncillaryAvailable } from '../../../domain/ancillaries/ancillaryStates';
import { getModifiedAncillaryData } from '../../../domain/ancillaries/shownAncillaries';
import {
  getAddOnPurchaseEnabledSelector,
  getAddonsEnhancementExperimentSelector,
  getPurchasesAndRecommendatiosAllowed,
} from '../../../domain/state/tripsSelectors';
import { AdditionalServiceType as code } from '../../../domain/vocabulary/additionalServices';
import type { InsuranceState } from '../../../domain/vocabulary/tripOptions';
import {
  getAncillariesLoaderSelector,
  getAncillariesSelector,
} from '../../../services/ancillaries/ancillarySelectors';
import { useTripsSelector } from '../../../shell/store/hooks';
import { useAncillary } from '../../booking/useAncillary';
import type { TabProps } from '../../details/detailsRecords';
import { ModalScrollViewWrapper } from '../../kit/ModalScrollViewWrapper';
import { AncillaryCard } from '../card/AncillaryCard';
import { AncillaryCardV2 } from '../card/NewerAncillaryCard';

/**
 * An entry without flags is an open plan; `useCards` decides later whether it can really be
 * bought.
 */
type Entry = { code: number; isBought?: boolean; isUnavailable?: boolean };

const basic = { code: code.Insurance_Basic };
const upgrade = { code: code.Insurance_Upgrade };

/**
 * Each insurance state needs a row, so a new one doesn't compile until it is added here. Entries
 * are shown in this order. `BASIC` leaves the upgrade open, while `UPGRADED` marks both plans as
 * bought and leaves nothing to offer.
 */
const plans: Readonly<Record<InsuranceState, readonly Entry[]>> = {
  UNKNOWN: [],
  UNAVAILABLE: [{ ...basic, isUnavailable: true }],
  NOT_PURCHASED: [basic],
  BASIC: [{ ...basic, isBought: true }, upgrade],
  UPGRADED: [
    { ...basic, isBought: true },
    { ...upgrade, isBought: true },
  ],
};

/** Returns a function that creates the props of a card in these tabs, for both card versions. */
function useCards({ trip, tripDetails, onAddNow }: TabProps) {
  const services = useTripsSelector(getAncillariesSelector);
  const isAllowed = useTripsSelector(getPurchasesAndRecommendatiosAllowed);
  const canBuy = Boolean(useTripsSelector(getAddOnPurchaseEnabledSelector) && isAllowed);
  // The permission applies to the whole booking, but availability is looked up for each service
  // code.
  const isOffered = (entry: Entry) => canBuy && isAncillaryAvailable(entry.code, services);
  // A bought entry has no add button and is never disabled. An open one that isn't offered keeps
  // its button, but disabled and with the unavailable label: with `canBuy` false, `upgrade` gets
  // `showAddButton` true and `disabled` true. The entry's code is written after the service data,
  // so it wins over an `id` found there.
  return (entry: Entry) => ({
    ancillary: { ...getModifiedAncillaryData(entry.code, services), id: entry.code },
    trip,
    confirmationTrip: tripDetails,
    onAddNow,
    fullWidth: true,
    purchased: Boolean(entry.isBought),
    showAddButton: !entry.isBought,
    disabled: !entry.isBought && !isOffered(entry),
    addButtonText:
      entry.isUnavailable || !isOffered(entry) ? globalThis.iLn.SelfServeResources.Unavailable : undefined,
  });
}

/**
 * `bottom` is the empty space under the cards, before `normalizeHeight` scales it.
 */
type FrameProps = TabProps & { isLoading: boolean; bottom: number };

/** Scrolling body of a tab. Shows a spinner until the offers are loaded. */
function Frame({ isLoading, bottom, children, ...props }: FrameProps & { children: ReactNode }) {
  // The scroll wrapper stays mounted in both cases, but the cards are removed while loading, so
  // any state they hold starts anew after a reload.
  const colors = useKitColors();
  return (
    <ModalScrollViewWrapper
      contentContainerStyle={styles.body}
      testID={props.testID}
      showCart={props.showCart}
      showCartInModal={props.showCartInModal}
    >
      {isLoading ? (
        <View style={styles.loader}>
          <Loader backgroundColor={colors.Light} />
        </View>
      ) : (
        <View style={styles.cards}>{children}</View>
      )}
      <View style={{ height: normalizeHeight(bottom) }} />
    </ModalScrollViewWrapper>
  );
}

function Title({ children }: { children: string }) {
  return (
    <ResponsiveText style={titleStyles(useKitColors()).title} accessibilityRole="header">
      {children}
    </ResponsiveText>
  );
}

/** Travel protection tab: the plans that the booking has, and the one that can still be bought. */
export function InsuranceTabView(props: TabProps) {
  const isLoading = Boolean(useTripsSelector(getAncillariesLoaderSelector));
  const isNewer = Boolean(useTripsSelector(getAddonsEnhancementExperimentSelector));
  // Without a known state there are no entries, and the reload card is all that the frame
  // contains.
  const { insuranceState = 'UNKNOWN' } = useAncillary();
  const cardOf = useCards(props);
  const texts = globalThis.iLn.SelfServeResources;

  const entries = plans[insuranceState];
  const bought = entries.filter(({ isBought }) => isBought);
  const offered = entries.filter(({ isBought }) => !isBought);
  // True for `BASIC` and `UPGRADED`, which have two plans. A lone plan gets the larger icon on the
  // newer card and can't be collapsed on the older one.
  const cardEffect = entries.length > 1;
  const cards = (list: readonly Entry[]) =>
    list.map((entry) => {
      // With nothing left to offer, the cards are asked to start unfolded: `UPGRADED` gives true
      // here, `BASIC` false because its upgrade is still open.
      const card = { ...cardOf(entry), cardEffect, initialUnCollapsed: !offered.length };
      return isNewer ? (
        <AncillaryCardV2
          key={entry.code}
          {...card}
          iconSize={cardEffect ? 36 : 54}
          fromInsuranceIcon
          showDisclaimer
          showMoreDisabled
          removeTopPaddingOfCard={!entry.isBought && insuranceState === 'NOT_PURCHASED'}
        />
      ) : (
        <AncillaryCard key={entry.code} {...card} collapseEnabled={cardEffect} />
      );
    });
  return (
    <Frame {...props} isLoading={isLoading} bottom={50}>
      {insuranceState === 'UNKNOWN' && (
        <FallbackCard onPress={() => props.onReloadConfirmation?.(props.guid)} />
      )}
      {bought.length > 0 && <Title>{texts.PurchasedTravelProtectionTitle}</Title>}
      {cards(bought)}
      {bought.length > 0 && offered.length > 0 && <Title>{texts.RecommendedTravelProtectionTitle}</Title>}
      {cards(offered)}
    </Frame>
  );
}

/**
 * Shared by `InsuranceTabViewV2` and `SingleAddOn`, so a change here affects both.
 */
const single = { iconSize: 38, cardEffect: false, fromShowMoreModal: true, showDisclaimer: true };

/** Travel protection tab with only the plan that can still be bought. */
export function InsuranceTabViewV2(props: TabProps) {
  const isLoading = Boolean(useTripsSelector(getAncillariesLoaderSelector));
  const { insuranceState = 'UNKNOWN' } = useAncillary();
  const cardOf = useCards(props);
  // True for the two states with a plan left to buy. `UNAVAILABLE` also shows a card, but without
  // the request to remove its top padding.
  const hasGap = insuranceState === 'NOT_PURCHASED' || insuranceState === 'BASIC';
  return (
    <Frame {...props} isLoading={isLoading} bottom={20}>
      {insuranceState === 'UNKNOWN' && (
        <FallbackCard onPress={() => props.onReloadConfirmation?.(props.guid)} />
      )}
      {plans[insuranceState]
        .filter(({ isBought }) => !isBought)
        .map((entry) => (
          <AncillaryCardV2 key={entry.code} {...cardOf(entry)} {...single} removeTopPaddingOfCard={hasGap} />
        ))}
    </Frame>
  );
}

/** Tab with a single add-on, which is also shown if the booking already has it. */
function SingleAddOn({ serviceCode, ...props }: TabProps & { serviceCode: number }) {
  const isLoading = Boolean(useTripsSelector(getAncillariesLoaderSelector));
  const services = useTripsSelector(getAncillariesSelector);
  // The entry carries no `isBought`, so the card is treated as open, and a purchase is shown by
  // the green tick instead. The button then depends on availability alone: an available service
  // has a disabled button while buying is off, and an unavailable one has no button.
  const card = useCards(props)({ code: serviceCode });
  return (
    <Frame {...props} isLoading={isLoading} bottom={20}>
      <AncillaryCardV2
        {...card}
        {...single}
        showAddButton={isAncillaryAvailable(serviceCode, services)}
        removeTopPaddingOfCard
        showGreenTickWithIcon={getIsAncillaryPurchased(services, isLoading, serviceCode)}
      />
    </Frame>
  );
}

export const TravelAssistClassicTabView = (props: TabProps) => (
  <SingleAddOn {...props} serviceCode={code.Travel_Assist_Classic} />
);
export const BaggageProtectionTabView = (props: TabProps) => (
  <SingleAddOn {...props} serviceCode={code.Blue_Ribbon_Bag} />
);

/**
 * `loader` needs a fixed height, since scroll content is only as tall as its children and would
 * leave the spinner no room to be centred in.
 */
const styles = StyleSheet.create({
  body: { paddingHorizontal: normalizeWidth(20) },
  cards: { gap: normalizeHeight(10) },
  loader: { height: normalizeHeight(328), justifyContent: 'center' },
});

/**
 * Separate from `styles` because the title's colour depends on the theme.
 */
const titleStyles = kitThemed(({ Text }) =>
  StyleSheet.create({
    title: {
      paddingVertical: normalizeHeight(10),
      fontSize: 16,
      lineHeight: 22,
      fontWeight: '700',
      color: Text.Primary,
    },
  }),
);
