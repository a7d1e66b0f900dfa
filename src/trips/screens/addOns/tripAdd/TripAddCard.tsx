/*
 * Shows one extra as a bordered card with its head, an optional link to more details and a button
 * that hands the extra's cart item to the parent. The card keeps no state of its own: the tap and
 * the cart lookup use the same item, built from the product's category alone, and the button's
 * look follows from that lookup.
 */
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import type { CartItem } from '../../../domain/cart/cartItems';
import type { TripAddProduct } from '../../../domain/records/tripAddProducts';
import { CartItemType } from '../../../domain/vocabulary/additionalServices';
import { AddButton } from '../card/AddButton';
import { CardLink } from '../card/CardLink';
import { useInCart } from '../useInCart';
import { TripAddHead } from './TripAddHead';

/** Returns the cart item of an extra, used both to add the extra and to find it in the cart. */
export const tripAddItem = (tripAddCategory?: string): CartItem => ({
  cartItemType: CartItemType.TRIP_ADD_EXTRAS,
  tripAddCategory,
});

type TripAddCardProps = {
  item?: TripAddProduct;
  tid?: string | number;
  onAddNow?: (item: CartItem) => void;
  onKnowMorePress: (category?: string) => void;
  fromAddOnsTab?: boolean;
  testID?: string;
};

/**
 * Without an `item`, an empty product is used, so the card still renders, but with no link to
 * details because `Description` is missing.
 */
export function TripAddCard({
  item = {},
  tid,
  onAddNow,
  testID = 'trip-add-card',
  ...props
}: TripAddCardProps) {
  const styles = tripAddCardStyles(useKitColors());
  const cartItem = tripAddItem(item.ProductCategory);
  // The hook also subscribes the card to cart changes, so the button can switch after a tap
  // although no prop has changed.
  const isInCart = useInCart(tid, CartItemType.TRIP_ADD_EXTRAS, cartItem);
  return (
    <View style={styles.card} testID={testID}>
      <TripAddHead product={item} isPlain={props.fromAddOnsTab} />
      {Boolean(item.Description) && (
        <CardLink
          onPress={() => props.onKnowMorePress(item.ProductCategory)}
          label={item.ProductName}
          testID={`${testID}_know_more`}
        >
          {globalThis.iLn.SelfServeResources.KnowMore}
        </CardLink>
      )}
      <AddButton
        isInCart={isInCart}
        isRemoveOutlined
        name={item.ProductName}
        onPress={() => onAddNow?.(cartItem)}
        block
        testID={`${testID}-button`}
      />
    </View>
  );
}

const tripAddCardStyles = kitThemed((colors) =>
  StyleSheet.create({
    card: {
      gap: normalizeHeight(6),
      padding: normalizeWidth(16),
      borderWidth: 1,
      borderColor: colors.Border,
      borderRadius: 10,
    },
  }),
);
