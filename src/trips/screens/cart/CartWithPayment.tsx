import { type ReactNode, useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { CartBar, type CartBarHandle, type CartBarProps } from './CartBar';
import { CartLinesSheet, type CartLinesSheetProps, type CartSheetLine } from './CartLinesSheet';
import { totalOfLines } from './CartList';
import type { useCartSheets } from './useCartSheets';

type PaymentSheet = { isModalVisible: boolean; closeModal: () => void };

type CartWithPaymentProps<Line extends CartSheetLine> = {
  /**
   * Held by the component that renders the cart, so that opening a sheet re-renders the cart with its current content.
   */
  sheets: ReturnType<typeof useCartSheets>;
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
    CartLinesSheetProps<Line>,
    'title' | 'groups' | 'onDeletePress' | 'drawIcon' | 'style' | 'deleteActionTestID'
  >;
  /** Called to log the press. `isOpen` is whether the lines were open before the press. */
  onToggle?: (from: { fromCart?: true; fromArrow?: true }, isOpen: boolean) => void;
  onCheckout?: () => void;
  onClose?: () => void;
  onLinesHidden?: () => void;
  payment: (sheet: PaymentSheet) => ReactNode;
};

export function CartWithPayment<Line extends CartSheetLine>({
  sheets,
  bar,
  lines,
  payment,
  ...props
}: CartWithPaymentProps<Line>) {
  const handle = useRef<CartBarHandle>(null);
  const [room, setRoom] = useState<number>();
  const checkOut = () => {
    props.onCheckout?.();
    sheets.checkOut();
  };
  // The backdrop of the open sheet covers the bar, so it also receives the presses on the checkout button.
  const closeLines = (event?: GestureResponderEvent) => {
    if (!bar.isPaying && handle.current?.isOnCheckout(event)) return checkOut();
    sheets.close();
    props.onClose?.();
  };
  return (
    <>
      {!props.isBarHidden && (
        <CartBar
          {...bar}
          totalPrice={bar.totalPrice === undefined ? undefined : totalOfLines(bar.totalPrice, lines.groups)}
          ref={handle}
          isOpen={sheets.isOpen}
          rotation={sheets.rotation}
          onHeightChange={setRoom}
          onToggleBreakup={(from) => {
            props.onToggle?.(from, sheets.isOpen);
            sheets.toggle();
          }}
          onCheckoutPress={checkOut}
        />
      )}
      {!sheets.isPaymentOpen && (
        <CartLinesSheet<Line>
          {...lines}
          look={bar.look}
          isModalVisible={sheets.isOpen}
          closeModal={closeLines}
          onModalHide={() => {
            props.onLinesHidden?.();
            sheets.onHidden();
          }}
          room={room}
        />
      )}
      {payment({ isModalVisible: sheets.isPaymentOpen, closeModal: sheets.closePayment })}
    </>
  );
}
