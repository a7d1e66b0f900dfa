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
import { lines } from '../../../kit/controls/controlDrawings';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../kit/theme/look';
import { getPriceDisplay } from '../../domain/prices/priceDisplay';
import { UpIcon } from '../kit/arrows';
import { amountWidth, type CartLook, cartStyles } from './cartLook';

export type CartBarHandle = {
  /** Whether a press fell on the checkout button, also one that a transparent layer above it took. */
  isOnCheckout: (event?: GestureResponderEvent) => boolean;
};

export type CartBarProps = {
  look: CartLook;
  title: string;
  /** What the cart holds, as pictures, and how many more there are. */
  icons: ReactNode;
  moreAncillaries?: number;
  /** None while the prices are loaded anew, or when they could not be. */
  totalPrice?: number;
  isPriceMissing?: boolean;
  /** It is on its way out: nothing of it is told. */
  isEmpty?: boolean;
  /** What the cart holds is being paid for. */
  isPaying?: boolean;
  isOpen: boolean;
  /** How far the arrow is turned, in radians. */
  rotation: number;
  translateY?: Animated.Value | number;
  style?: StyleProp<ViewStyle>;
  onToggleBreakup: (from: { fromCart?: true; fromArrow?: true }) => void;
  onCheckoutPress: () => void;
  /** How much of the window lies below the bar's upper edge: what opens above it leaves that free. */
  onRoom?: (height: number) => void;
  ref?: Ref<CartBarHandle>;
  testID?: string;
  touchableTestID?: string;
};

const Chevron = lines('M4 16L12 8L20 16', '#FFFFFF', 2.5);

/** Sums up a cart at the foot of the screen, and leads to its lines and to the payment. */
export function CartBar({ look, testID = 'cart', translateY = 0, ref, ...props }: CartBarProps) {
  const styles = cartStyles[look](useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  const checkout = useRef<View>(null);
  const bar = useRef<View>(null);
  const frame = useRef({ x: 0, y: 0, width: 0, height: 0 });
  const { height: windowHeight } = useWindowDimensions();
  // Right before it matters: until then the bar may slide.
  const measure = () => {
    checkout.current?.measureInWindow((x, y, width, height) => {
      frame.current = { x, y, width, height };
    });
    bar.current?.measureInWindow((_, y) => props.onRoom?.(windowHeight - y));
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
  const sum = getPriceDisplay(props.totalPrice);
  const note = props.isPaying ? texts.PaymentUnderWay : texts.InclusiveAllTaxes;
  const shownSum = props.isPriceMissing ? texts.NoPrice : sum;
  const live = useLiveRegion('status', shownSum && !props.isEmpty ? `${shownSum} ${note}` : '');
  // In the dark strip a long amount stands in the place of the pictures.
  const hasRoom = look === 'light' || sum.length <= 10;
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
        style={[styles.sums, look === 'dark' && amountWidth(sum)]}
        accessible
        {...(!props.isEmpty && live)}
      >
        {props.isPriceMissing ? (
          <ResponsiveText style={styles.sum}>{texts.NoPrice}</ResponsiveText>
        ) : props.totalPrice === undefined ? (
          <Skeleton width={72} height={20} />
        ) : (
          <ResponsiveText style={styles.sum} testID="cart-sub-total">
            {sum}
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
        // For a finger beside the controls; the arrow does the same for everybody.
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
