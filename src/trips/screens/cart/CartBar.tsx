import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  type StyleProp,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useLiveRegion } from '../../../common/ui/LiveRegion';
import { Skeleton } from '../../../common/ui/Skeleton';
import { Button } from '../../../kit/controls/Button';
import { lineDrawing } from '../../../kit/controls/controlDrawings';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../kit/theme/look';
import { getPriceDisplay } from '../../domain/prices/priceDisplay';
import { UpIcon } from '../kit/arrows';
import { amountWidth, type CartLook, cartStyles } from './cartLook';

export type CartBarHandle = {
  /** True if a press hit the checkout button, even if a transparent layer above the button received the press. */
  isOnCheckout: (event?: GestureResponderEvent) => boolean;
};

export type CartBarProps = {
  look: CartLook;
  title: string;
  /** Icons of the items in the cart. `moreAncillaries` is the number of items without an icon. */
  icons: ReactNode;
  moreAncillaries?: number;
  /** Undefined while the prices load, and if they could not be loaded. */
  totalPrice?: number;
  isPriceMissing?: boolean;
  /** The cart is empty and the bar is sliding out, so screen readers no longer announce its total. */
  isEmpty?: boolean;
  isPaying?: boolean;
  isOpen: boolean;
  /** Rotation of the arrow, in radians. */
  rotation: number;
  translateY?: Animated.Value | number;
  style?: StyleProp<ViewStyle>;
  onToggleBreakup: (from: { fromCart?: true; fromArrow?: true }) => void;
  onCheckoutPress: () => void;
  /**
   * Called with the height from the bar's upper edge to the window's bottom. What opens above the bar leaves it free.
   */
  onHeightChange?: (height: number) => void;
  ref?: Ref<CartBarHandle>;
  testID?: string;
  touchableTestID?: string;
};

const Chevron = lineDrawing('M4 16L12 8L20 16', '#FFFFFF', 2.5);

export function CartBar({ look, testID = 'cart', translateY = 0, ref, ...props }: CartBarProps) {
  const styles = cartStyles[look](useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const checkout = useRef<View>(null);
  const bar = useRef<View>(null);
  const frame = useRef({ x: 0, y: 0, width: 0, height: 0 });
  const { height: windowHeight } = useWindowDimensions();
  // Called only when the positions are needed, because the bar may still be sliding before.
  const measure = () => {
    checkout.current?.measureInWindow((x, y, width, height) => {
      frame.current = { x, y, width, height };
    });
    bar.current?.measureInWindow((_, y) => props.onHeightChange?.(windowHeight - y));
  };
  useImperativeHandle(ref, () => ({
    isOnCheckout: (event) => {
      const { pageX = -1, pageY = -1 } = event?.nativeEvent ?? {};
      const { x, y, width, height } = frame.current;
      return pageX > x && pageX < x + width && pageY > y && pageY < y + height;
    },
  }));
  const toggle = (from: { fromCart?: true; fromArrow?: true }) => {
    measure();
    props.onToggleBreakup(from);
  };

  const { moreAncillaries = 0 } = props;
  const totalText = getPriceDisplay(props.totalPrice);
  const note = props.isPaying ? texts.PaymentUnderWay : texts.InclusiveAllTaxes;
  const shownTotal = props.isPriceMissing ? texts.NoPrice : totalText;
  const live = useLiveRegion('status', shownTotal && !props.isEmpty ? `${shownTotal} ${note}` : '');
  // In the dark bar, a long amount takes the place of the icons.
  const hasRoom = look === 'light' || totalText.length <= 10;
  const title = (
    <ResponsiveText style={styles.title} accessibilityRole="header">
      {props.title}
    </ResponsiveText>
  );
  const icons = (
    <View style={styles.icons}>
      {hasRoom && props.icons}
      {hasRoom && moreAncillaries > 0 && (
        <ResponsiveText style={styles.more} testID="cart-more-ancillaries">
          {`+${moreAncillaries}`}
        </ResponsiveText>
      )}
      <Touchable
        haptics
        onPress={() => toggle({ fromArrow: true })}
        accessibilityLabel={props.isOpen ? texts.HideCartDetails : texts.ShowCartDetails}
        aria-expanded={props.isOpen}
        style={[styles.arrow, { transform: [{ rotate: `${props.rotation}rad` }] }]}
        testID="cart-toggle-breakup-button"
      >
        {look === 'light' ? <UpIcon height={12} width={12} /> : <Chevron height={12} width={12} />}
      </Touchable>
    </View>
  );
  const payment = (
    <>
      <View
        style={[styles.sums, look === 'dark' && amountWidth(totalText)]}
        accessible
        {...(!props.isEmpty && live)}
      >
        {props.isPriceMissing ? (
          <ResponsiveText style={styles.sum}>{texts.NoPrice}</ResponsiveText>
        ) : props.totalPrice === undefined ? (
          <Skeleton width={72} height={20} />
        ) : (
          <ResponsiveText style={styles.sum} testID="cart-sub-total">
            {totalText}
          </ResponsiveText>
        )}
        <ResponsiveText style={styles.note}>{note}</ResponsiveText>
      </View>
      <View ref={checkout} collapsable={false} style={styles.checkout}>
        <Button
          type="PRIMARY"
          haptics
          loader={props.isPaying}
          disabled={props.isPaying}
          onPress={props.onCheckoutPress}
          containerStyle={styles.button}
          testID="cart-continue-button"
        >
          {texts.CartCheckout}
        </Button>
      </View>
    </>
  );

  return (
    <Animated.View
      ref={bar}
      collapsable={false}
      style={[styles.bar, props.style, { transform: [{ translateY }] }]}
      testID={testID}
    >
      <Touchable
        haptics
        // For presses beside the controls. Keyboards and screen readers use the arrow, which does the same.
        accessible={false}
        accessibilityRole="none"
        tabIndex={-1}
        onPress={() => toggle({ fromCart: true })}
        style={styles.body}
        testID={props.touchableTestID ?? `${testID}-touchable`}
      >
        {look === 'light' ? (
          <>
            <View style={styles.row}>
              {title}
              {icons}
            </View>
            <View style={styles.row}>{payment}</View>
          </>
        ) : (
          <>
            {title}
            <View style={[styles.row, !hasRoom && styles.long]}>
              {icons}
              {payment}
            </View>
          </>
        )}
      </Touchable>
    </Animated.View>
  );
}
