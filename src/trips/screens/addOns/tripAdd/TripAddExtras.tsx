/*
 * Lists the extras held in the store, each as a card, and outside the add-ons tab also offers them
 * together through a checkbox if there is more than one. Cards, checkbox and details sheet change
 * the cart only by passing items to `onAddNow`; the result comes back through the cart's update
 * selector, which renders them again. The one piece of local state is the opened category, which
 * decides whether the details sheet is mounted.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckBox } from '../../../../common/ui/CheckBox';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { isInCart } from '../../../domain/cart/cart';
import type { CartItem } from '../../../domain/cart/cartItems';
import { getPriceDisplay } from '../../../domain/prices/priceDisplay';
import type { TripAddBundle } from '../../../domain/records/tripAddProducts';
import {
  getCartUpdatedSelector,
  getTripAddExtrasDetailsSelector,
} from '../../../domain/state/tripsSelectors';
import { checkIfTripAddBundleSelected } from '../../../domain/tripAdd/tripAddCart';
import { CartItemType } from '../../../domain/vocabulary/additionalServices';
import { useTripsSelector } from '../../../shell/store/hooks';
import type { TabProps } from '../../details/detailsRecords';
import { bundleSaving } from './bundleSaving';
import { TripAddCard, tripAddItem } from './TripAddCard';
import { TripAddDetailsModal } from './TripAddDetailsModal';

export type TripAddExtrasProps = Pick<
  TabProps,
  | 'tid'
  | 'trip'
  | 'tripType'
  | 'confirmationTrip'
  | 'confirmationLoader'
  | 'onDeleteFromCart'
  | 'cartTranslateY'
  | 'showSnackbar'
> & {
  /** Adds an extra to the cart, or removes it. */
  onAddNow?: (item: CartItem) => void;
  /**
   * Chooses the tab's spacing and plain names, and hides the bundle checkbox.
   */
  fromAddOnsTab?: boolean;
};

type BundleRowProps = Pick<TripAddExtrasProps, 'tid' | 'onAddNow'> & { offer: TripAddBundle };

/** Checkbox that adds all extras to the cart at once, which makes them cheaper, or removes them all. */
function BundleRow({ tid, offer, onAddNow }: BundleRowProps) {
  const styles = tripAddExtrasStyles(useKitColors());
  // The returned value is not needed: the subscription renders the row again on cart changes, so
  // that `isChecked` is worked out anew.
  useTripsSelector(getCartUpdatedSelector);
  const isChecked = checkIfTripAddBundleSelected(tid, offer);
  // This is 0 when a price is missing, and the badge is then hidden. For example, a `TotalPrice`
  // of 50 and a `TotalBundlePrice` of 40 are 5000 and 4000 cents, so (200 × 1000 + 5000) / 10000 =
  // 20.5, floored to 20.
  const saving = bundleSaving(offer);
  const { AddBundleAndSave } = globalThis.iLn.SelfServeResources;
  const press = () => {
    // Read once before the loop, because each `onAddNow` may change the cart. Checking again
    // inside the loop could turn a removal into an addition after the first item.
    const wasSelected = checkIfTripAddBundleSelected(tid, offer);
    for (const { ProductCategory } of offer.Products ?? []) {
      const item = tripAddItem(ProductCategory);
      // `onAddNow` toggles, so extras that are already in the cart are skipped when selecting, or
      // they would be removed. With A in the cart out of A, B and C, a tap sends only B and C; if
      // the bundle counts as selected, it sends all three to take them out.
      const shouldToggle = wasSelected || !isInCart(tid, CartItemType.TRIP_ADD_EXTRAS, item);
      // An extra without a category is passed over, since nothing else in its cart item would tell
      // it apart from another extra.
      if (ProductCategory && shouldToggle) onAddNow?.(item);
    }
    // The event depends on the state before the tap, as the cart may have changed by now.
    logEvent(
      wasSelected
        ? EventNames.TRIP_ADD_EXTRAS_BUY_AS_BUNDLE_CLICKED_TO_DESELECT
        : EventNames.TRIP_ADD_EXTRAS_BUY_AS_BUNDLE_CLICKED,
    );
  };
  return (
    <CheckBox
      isChecked={isChecked}
      onChange={press}
      label={AddBundleAndSave}
      testID="trip-add-extras-checkbox"
    >
      <View style={styles.bundle}>
        <ResponsiveText style={styles.bundleText}>{AddBundleAndSave}</ResponsiveText>
        {isChecked && saving > 0 && (
          <View style={styles.saving}>
            <ResponsiveText style={styles.savingText}>
              {`-${saving}%  ${getPriceDisplay(offer.TotalBundlePrice)}`}
            </ResponsiveText>
          </View>
        )}
      </View>
    </CheckBox>
  );
}

/** Extras that partners offer for the trip, such as an eSIM. */
function Extras({ fromAddOnsTab = false, ...props }: TripAddExtrasProps) {
  const styles = tripAddExtrasStyles(useKitColors());
  // While the store has no offer, an empty one takes its place, which leaves the title without
  // cards or checkbox.
  const offer = useTripsSelector(getTripAddExtrasDetailsSelector) ?? {};
  // Category of the extra whose details are shown; undefined means that the sheet is not mounted.
  const [opened, setOpened] = useState<string>();
  const products = offer.Products ?? [];
  const { tid, onAddNow } = props;
  return (
    <View style={fromAddOnsTab ? styles.inTab : styles.onPage} testID="trip-add-extras-card">
      <ResponsiveText style={styles.title} accessibilityRole="header">
        {globalThis.iLn.SelfServeResources.TripAddonsExtra}
      </ResponsiveText>
      {products.map((product, index) => (
        <TripAddCard
          key={product.ProductId ?? index}
          item={product}
          tid={tid}
          onAddNow={onAddNow}
          onKnowMorePress={setOpened}
          fromAddOnsTab={fromAddOnsTab}
        />
      ))}
      {!fromAddOnsTab && products.length > 1 && <BundleRow tid={tid} offer={offer} onAddNow={onAddNow} />}
      {opened !== undefined && (
        <TripAddDetailsModal
          {...props}
          onModalClose={() => setOpened(undefined)}
          tripAddDetails={offer}
          tripAddDetailsModalContent={{ isModalVisible: true, tripAddCategory: opened }}
          termsUrl={offer.TermsUrl}
        />
      )}
    </View>
  );
}

/**
 * The props that `TripAddExtras` compares. A further prop whose change alone must update the list
 * has to be added here. Changes in the store get through regardless, since `memo` does not hold
 * back a component's own subscriptions.
 */
const records = ['tid', 'trip', 'tripType', 'confirmationTrip', 'confirmationLoader'] as const;

/**
 * Ignores changes of all props except the booking's data. The callbacks read the current state, so new ones do not
 * matter.
 */
export const TripAddExtras = memo(Extras, (before, after) =>
  records.every((name) => before[name] === after[name]),
);

const tripAddExtrasStyles = kitThemed((colors) =>
  StyleSheet.create({
    inTab: {
      gap: normalizeHeight(10),
      paddingHorizontal: normalizeWidth(20),
      paddingBottom: normalizeHeight(30),
    },
    onPage: {
      gap: normalizeHeight(10),
      marginTop: normalizeHeight(10),
      padding: normalizeWidth(18),
      borderRadius: 8,
      backgroundColor: colors.Light,
    },
    title: { fontSize: 16, lineHeight: 22, fontWeight: '700', color: colors.Text.Primary },
    bundle: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: normalizeWidth(8) },
    bundleText: { fontSize: 14, lineHeight: 20, color: colors.Text.Primary },
    saving: {
      paddingHorizontal: normalizeWidth(8),
      paddingVertical: normalizeHeight(2),
      borderRadius: 4,
      backgroundColor: colors.AlertSuccess,
    },
    savingText: { fontSize: 13, lineHeight: 18, fontWeight: '600', color: colors.Text.Success },
  }),
);
