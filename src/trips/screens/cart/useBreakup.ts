import { useState } from 'react';

/**
 * Which of a cart's two sheets is open: its lines, or the payment. They never cross: the payment waits until the lines
 * have gone.
 */
export function useBreakup() {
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
