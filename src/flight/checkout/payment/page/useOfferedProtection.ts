import { useEffect, useState } from 'react';
import { askExperiment } from '../../../../common/askExperiment';
import { useIsStill } from '../../../../common/ui/stillPage';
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

/** What the page was last answered: its copies show the same, and ask nobody. */
const answers = new Map<string, boolean>();

/** What an experiment answered since the page was opened; pending until it is asked and has answered. */
function useTest(name: string, isWanted: boolean): boolean | undefined {
  const isStill = useIsStill();
  const [isOn, setOn] = useState(() => (isStill && isWanted ? answers.get(name) : undefined));
  const isPending = isOn === undefined;
  useEffect(() => {
    if (!isWanted || !isPending || isStill || !globalThis.Ombrix?.assignToTest) return;
    let isOpen = true;
    void askExperiment(name, 'control').then((variation) => {
      if (!isOpen) return;
      answers.set(name, variation === 'variation');
      setOn(variation === 'variation');
    });
    return () => {
      isOpen = false;
    };
  }, [name, isWanted, isPending, isStill]);
  return isOn;
}

/** Whether the consent to other airports or dates stands among the terms, as an experiment has it. */
export function useNearbyTest(): boolean {
  const isStill = useIsStill();
  const contract = useAppSelector(selectContract);
  const isOn = useTest(
    'alt_nearby_bookstep_msg',
    Boolean(contract?.IsNearByAirport || contract?.alternateDate),
  );
  useEffect(() => {
    if (isOn && !isStill) logEvent({ Category: 'air_payment', Action: 'near_alt_displayed', Label: '' });
  }, [isOn, isStill]);
  return isOn === true;
}

/** Which protection the page offers: one at a time, and none for a booking that is already made. */
export function useOfferedProtection() {
  const isCardChange = useAppSelector((state) => selectDeclinedCardBooking(state).IsCcd);
  const hasPellmora = useAppSelector((state) => selectPayment(state).showPellmora);
  const isPellmoraChosen = useAppSelector((state) => state.airPayment.pellmoraData?.IsSelected === true);
  const method = useAppSelector((state) => selectPaymentMethods(state).selectedPaymentMethod);
  const services = useAppSelector(selectOptionalServices);
  const cancelAnytime = getOptionalService(services, 'CancelAnytime');
  const isPellmora = useTest('pellmora_book', hasPellmora) === true;
  const isCfar = useTest('cfar_book', showService(cancelAnytime)) === true;

  // The sum of an approval can't grow any more.
  const isCfarOpen = !isPellmora && isCfar && method !== 'paypal';
  // What was chosen here can be taken out here alone, whatever the experiments answer by now.
  return {
    showsInsurance: !isCardChange && !isPellmora && !isCfar,
    cancelAnytime: !isCardChange && (isCfarOpen || cancelAnytime?.Selected) ? cancelAnytime : null,
    showsPellmora: !isCardChange && (isPellmora || isPellmoraChosen),
  };
}
