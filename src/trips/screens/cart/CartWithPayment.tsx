import { type ReactNode, useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { CartBar, type CartBarHandle, type CartBarProps } from './CartBar';
import { type BreakupLine, BreakupSheet, type BreakupSheetProps } from './CartLinesSheet';
import { totalOfLines } from './CartList';
import type { useBreakup } from './useBreakup';

type PaymentSheet = { isModalVisible: boolean; closeModal: () => void };

type CartWithPaymentProps<Line extends BreakupLine> = {
  /**
   * Held by the component that renders the cart, so that opening a sheet re-renders the cart with its current content.
   */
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
  /** Removes the bar, also for keyboards and screen readers. */
  isBarHidden?: boolean;
  lines: Pick<
    BreakupSheetProps<Line>,
    'title' | 'groups' | 'onDeletePress' | 'drawIcon' | 'style' | 'deleteActionTestID'
  >;
  /** Called to log the press. `isOpen` is whether the lines were open before the press. */
  onToggle?: (from: { fromCart?: true; fromArrow?: true }, isOpen: boolean) => void;
  onCheckout?: () => void;
  onClose?: () => void;
  onLinesHidden?: () => void;
  payment: (sheet: PaymentSheet) => ReactNode;
};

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
  // The backdrop of the open sheet covers the bar, so it also receives the presses on the checkout button.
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
