import { useState } from 'react';

/**
 * State of the cart's two sheets, the lines and the payment. The payment sheet opens only after the lines have closed,
 * so that the two never overlap.
 */
export function useCartSheets() {
  const [isOpen, setOpen] = useState(false);
  const [rotation, setRotation] = useState(0);
  const [payment, setPayment] = useState<'closed' | 'waiting' | 'open'>('closed');
  const close = () => {
    setOpen(false);
    setRotation(0);
  };
  return {
    isOpen,
    rotation,
    isPaymentOpen: payment === 'open',
    toggle: () => {
      setOpen(!isOpen);
      setRotation((angle) => angle + Math.PI);
    },
    close,
    checkOut: () => {
      close();
      setPayment(isOpen ? 'waiting' : 'open');
    },
    onHidden: () => setPayment((now) => (now === 'waiting' ? 'open' : now)),
    closePayment: () => setPayment('closed'),
  };
}
