/*
 * Shows the details of one extra in a sheet and lets the user add or remove it there. The category
 * from the parent both picks the product out of the bundle and builds the cart item, so the text
 * and the button concern the same extra. If a cart component is available, it is placed below the
 * scrolling part and gets the booking's data and callbacks, along with `onModalClose` so that it
 * can close the sheet.
 */
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { Modal } from '../../../../kit/sheets/Modal';
import { modalSettings } from '../../../../kit/sheets/modalSettings';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { getCartItems } from '../../../domain/cart/cart';
import type { TripAddBundle } from '../../../domain/records/tripAddProducts';
import { getTripAddCategoryDetails } from '../../../domain/tripAdd/tripAddOffer';
import { CartItemType } from '../../../domain/vocabulary/additionalServices';
import { sheetParts } from '../../details/sheetParts';
import { Disclaimer } from '../../kit/Disclaimer';
import { ModalScrollViewWrapper } from '../../kit/ModalScrollViewWrapper';
import { AddButton } from '../card/AddButton';
import { useInCart } from '../useInCart';
import { tripAddItem } from './TripAddCard';
import { TripAddDescription } from './TripAddDescription';
import type { TripAddExtrasProps } from './TripAddExtras';
import { TripAddHead } from './TripAddHead';

/**
 * `fromAddOnsTab` is left out because the sheet looks the same wherever it is opened from: its
 * head is never the plain one.
 */
type TripAddDetailsModalProps = Omit<TripAddExtrasProps, 'fromAddOnsTab'> & {
  onModalClose: () => void;
  tripAddDetails?: TripAddBundle | null;
  /**
   * If this is undefined, the sheet counts as hidden and has no category.
   */
  tripAddDetailsModalContent?: { isModalVisible?: boolean; tripAddCategory?: string };
  /**
   * Handed to the disclaimer's `urlMap` under the key `trip_add_terms_and_conditions`.
   */
  termsUrl?: string;
  testID?: string;
};

/** The extra can be added to the cart and paid for here. */
export function TripAddDetailsModal({
  tid,
  onModalClose,
  tripAddDetailsModalContent: { isModalVisible = false, tripAddCategory } = {},
  testID = 'trip-add-details-modal',
  ...props
}: TripAddDetailsModalProps) {
  const styles = tripAddDetailsStyles(useKitColors());
  const product = getTripAddCategoryDetails(props.tripAddDetails, tripAddCategory);
  const cartItem = tripAddItem(tripAddCategory);
  const isInCart = useInCart(tid, CartItemType.TRIP_ADD_EXTRAS, cartItem);
  // Read straight from the cart during the render, so it stays current only because `useInCart`
  // above renders the sheet again when the cart changes.
  const showCart = getCartItems(tid).length > 0;
  // The optional call leaves `Cart` undefined when `sheetParts` has no such part; the sheet then
  // works without a cart, and the scroll view is told that none is shown. The call has to return
  // the same component each time, or React would remount the cart on every render.
  const Cart = sheetParts.Cart?.();
  const { TripAddDisclaimer } = globalThis.iLn.SelfServeResources;
  return (
    <Modal
      title={product.ProductName ?? ''}
      isModalVisible={isModalVisible}
      closeModal={onModalClose}
      showHeader={false}
      showSecondaryHeader
      modalContentStyle={styles.sheet}
      testID={testID}
    >
      <ModalScrollViewWrapper
        style={styles.scroll}
        contentContainerStyle={styles.body}
        showCart={showCart && Boolean(Cart)}
        showCartInModal
      >
        <TripAddHead product={product} />
        {Boolean(product.Description) && (
          <View>
            <TripAddDescription Description={product.Description} style={styles.point} />
          </View>
        )}
        {Boolean(TripAddDisclaimer) && (
          <Disclaimer
            disclaimer={TripAddDisclaimer}
            disclaimerStyles={{ underlineLink: true }}
            urlMap={{ trip_add_terms_and_conditions: props.termsUrl }}
          />
        )}
        <AddButton
          isInCart={isInCart}
          isRemoveOutlined
          name={product.ProductName}
          onPress={() => props.onAddNow?.(cartItem)}
          block
          testID={`${testID}-button`}
        />
      </ModalScrollViewWrapper>
      {Cart && (
        <Cart
          trip={props.trip}
          tripType={props.tripType}
          showCart={showCart}
          transactionId={tid}
          confirmationTrip={props.confirmationTrip}
          onDeletePress={props.onDeleteFromCart}
          confirmationLoader={props.confirmationLoader}
          translateY={props.cartTranslateY}
          showSnackbar={props.showSnackbar}
          insideModal
          closeTripAddDetailsModal={onModalClose}
          style={styles.cart}
        />
      )}
    </Modal>
  );
}

const { EXTREME_HEIGHT, TRANSLATE_Y } = modalSettings;

/**
 * The sheet is as high as its content, up to `EXTREME_HEIGHT`. The scroll view may shrink but not
 * grow, so a long description scrolls within that limit and a short one leaves no empty space.
 */
const tripAddDetailsStyles = kitThemed(({ Text }) =>
  StyleSheet.create({
    sheet: {
      height: 'auto',
      maxHeight: EXTREME_HEIGHT,
      borderTopLeftRadius: 16,
      borderTopRightRadius: 16,
      paddingBottom: normalizeHeight(60),
    },
    scroll: { flexGrow: 0, flexShrink: 1 },
    body: { gap: normalizeHeight(16), paddingHorizontal: normalizeWidth(20) },
    point: { fontSize: 12, lineHeight: 18, color: Text.SecondaryHeading },
    cart: { paddingBottom: normalizeHeight(TRANSLATE_Y) },
  }),
);
