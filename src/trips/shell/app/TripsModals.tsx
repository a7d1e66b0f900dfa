import { type ReactNode, useEffect, useState } from 'react';
import { QuietWhile } from '../../../common/ui/LiveRegion';
import { ModalsInFront } from '../../../common/ui/NamedModal';
import { tripsState } from '../../domain/state/tripsState';
import { getPaymentDoubtsSelector, isUnderWay } from '../../services/purchase/paymentDoubts';

const isPaying = () => Boolean(getPaymentDoubtsSelector(tripsState())?.some(isUnderWay));

type TripsModalsProps = { isShown: boolean; children: ReactNode };

/**
 * Hides the sheets while the host shows another screen, and shows them again when the traveller returns. During a
 * payment they stay visible, because they report its result.
 */
export function TripsModals({ isShown, children }: TripsModalsProps) {
  const [isInFront, setInFront] = useState(true);
  useEffect(() => setInFront(isShown || isPaying()), [isShown]);
  return (
    <ModalsInFront value={isInFront}>
      <QuietWhile isCovered={!isInFront}>{children}</QuietWhile>
    </ModalsInFront>
  );
}
