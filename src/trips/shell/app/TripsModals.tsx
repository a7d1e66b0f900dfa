import { type ReactNode, useEffect, useState } from 'react';
import { QuietWhile } from '../../../common/ui/LiveRegion';
import { ModalsInFront } from '../../../common/ui/NamedModal';
import { tripsState } from '../../domain/state/tripsState';
import { getPaymentDoubtsSelector, isUnderWay } from '../../services/purchase/paymentDoubts';

const isPaying = () => Boolean(getPaymentDoubtsSelector(tripsState())?.some(isUnderWay));

type TripsModalsProps = { isShown: boolean; children: ReactNode };

/**
 * Sheets give way to the host's other screens, and are there again when the traveller comes back. While something is
 * paid for they stay, for they tell what comes of it.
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
