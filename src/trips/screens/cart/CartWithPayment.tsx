import { type ReactNode, useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { CartBar, type CartBarHandle, type CartBarProps } from './CartBar';
import { type BreakupLine, BreakupSheet, type BreakupSheetProps } from './CartLinesSheet';
import { totalOfLines } from './CartList';
import type { useBreakup } from './useBreakup';

type PaymentSheet = { isModalVisible: boolean; closeModal: () => void };

type CartWithPaymentProps<Line extends BreakupLine> = {
  /** Belongs to whoever draws the cart: each sheet then opens with the cart as it is at that moment. */
  breakup: ReturnType<typeof useBreakup>;
  bar: Pick<
    CartBarProps,
    | 'look'
    | 'title'
    | 'icons'
    | 'moreAncillaries'
    | 'totalPrice'
    | 'isPriceMissing'
    | 'isEmpty'
    | 'isPaying'
    | 'translateY'
    | 'style'
    | 'testID'
  >;
  /** Out of sight, also for a keyboard and a screen reader. */
  isBarHidden?: boolean;
  lines: Pick<
    BreakupSheetProps<Line>,
    'title' | 'groups' | 'onDeletePress' | 'drawIcon' | 'style' | 'deleteActionTestID'
  >;
  /** For the events of the presses; `isOpen` tells how the lines were before. */
  onToggle?: (from: { fromCart?: true; fromArrow?: true }, isOpen: boolean) => void;
  onCheckout?: () => void;
  onClose?: () => void;
  onLinesHidden?: () => void;
  payment: (sheet: PaymentSheet) => ReactNode;
};

/** A cart's bar, the sheet with its lines, and the one that takes the payment: one of the two is open at a time. */
export function CartWithPayment<Line extends BreakupLine>({
  breakup,
  bar,
  lines,
  payment,
  ...props
}: CartWithPaymentProps<Line>) {
  const handle = useRef<CartBarHandle>(null);
  const [room, setRoom] = useState<number>();
  const checkOut = () => {
    props.onCheckout?.();
    breakup.checkOut();
  };
  // The layer around the open sheet lies over the bar and takes the presses on its button.
  const closeLines = (event?: GestureResponderEvent) => {
    if (!bar.isPaying && handle.current?.isOnCheckout(event)) return checkOut();
    breakup.close();
    props.onClose?.();
  };
  return (
    <>
      {!props.isBarHidden && (
        <CartBar
          {...bar}
          totalPrice={bar.totalPrice === undefined ? undefined : totalOfLines(bar.totalPrice, lines.groups)}
          ref={handle}
          isOpen={breakup.isOpen}
          rotation={breakup.rotation}
          onRoom={setRoom}
          onToggleBreakup={(from) => {
            props.onToggle?.(from, breakup.isOpen);
            breakup.toggle();
          }}
          onCheckoutPress={checkOut}
        />
      )}
      {!breakup.isPaymentOpen && (
        <BreakupSheet<Line>
          {...lines}
          look={bar.look}
          isModalVisible={breakup.isOpen}
          closeModal={closeLines}
          onModalHide={() => {
            props.onLinesHidden?.();
            breakup.onHidden();
          }}
          room={room}
        />
      )}
      {payment({ isModalVisible: breakup.isPaymentOpen, closeModal: breakup.closePayment })}
    </>
  );
}
