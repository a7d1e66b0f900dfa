import { useEffect, useState } from 'react';
import { askExperiment } from '../../../../common/askExperiment';
import { useIsSnapshot } from '../../../../common/ui/snapshotPage';
import { logEvent } from '../../../analytics/logEvent';
import { selectDeclinedCardBooking } from '../../../store/ccdUpdateCard';
import { useAppSelector } from '../../../store/hooks';
import {
  selectContract,
  selectOptionalServices,
  selectPayment,
  selectPaymentMethods,
} from '../../../store/payment/paymentSelectors';
import { getOptionalService, showService } from '../../extras/optionalServices';

/** Latest result of each experiment, reused by copies of the page that are made for screenshots. */
const knownResults = new Map<string, boolean>();

/**
 * Returns whether the experiment is on, or undefined until it has responded. It runs again each time the page opens.
 */
function useExperiment(name: string, isWanted: boolean): boolean | undefined {
  const isSnapshot = useIsSnapshot();
  const [isOn, setOn] = useState(() => (isSnapshot && isWanted ? knownResults.get(name) : undefined));
  const isPending = isOn === undefined;
  useEffect(() => {
    if (!isWanted || !isPending || isSnapshot || !globalThis.Ombrix?.assignToTest) return;
    let isOpen = true;
    void askExperiment(name, 'control').then((variation) => {
      if (!isOpen) return;
      knownResults.set(name, variation === 'variation');
      setOn(variation === 'variation');
    });
    return () => {
      isOpen = false;
    };
  }, [name, isWanted, isPending, isSnapshot]);
  return isOn;
}

/** Returns whether an experiment shows its variant of the consent to nearby airports or other dates. */
export function useNearbyExperiment(): boolean {
  const isSnapshot = useIsSnapshot();
  const contract = useAppSelector(selectContract);
  const isOn = useExperiment(
    'alt_nearby_bookstep_msg',
    Boolean(contract?.IsNearByAirport || contract?.alternateDate),
  );
  useEffect(() => {
    if (isOn && !isSnapshot) logEvent({ Category: 'air_payment', Action: 'near_alt_displayed', Label: '' });
  }, [isOn, isSnapshot]);
  return isOn === true;
}

/** Offers one protection at a time, and none if only the declined card of a booking is replaced. */
export function useOfferedProtection() {
  const isCardChange = useAppSelector((state) => selectDeclinedCardBooking(state).IsCcd);
  const hasPellmora = useAppSelector((state) => selectPayment(state).showPellmora);
  const isPellmoraChosen = useAppSelector((state) => state.airPayment.pellmoraData?.IsSelected === true);
  const method = useAppSelector((state) => selectPaymentMethods(state).selectedPaymentMethod);
  const services = useAppSelector(selectOptionalServices);
  const isInsured = getOptionalService(services, 'Insurance')?.Selected;
  const cancelAnytime = getOptionalService(services, 'CancelAnytime');
  const isPellmora = useExperiment('pellmora_book', hasPellmora) === true;
  const isCfar = useExperiment('cfar_book', showService(cancelAnytime)) === true;

  // A PayPal approval covers a fixed amount, so nothing can be added after it.
  const isCfarOpen = !isPellmora && isCfar && method !== 'paypal';
  // Selected protection stays visible whatever the experiments return, so that the traveller can still remove it.
  return {
    showsInsurance: !isCardChange && (isInsured || (!isPellmora && !isCfar)),
    cancelAnytime: !isCardChange && (isCfarOpen || cancelAnytime?.Selected) ? cancelAnytime : null,
    showsPellmora: !isCardChange && (isPellmora || isPellmoraChosen),
  };
}
