import { useEffect, useState } from 'react';
import { askExperiment } from '../../../../common/askExperiment';
import { isAndroid } from '../../../../common/platformValues';
import { MAIN_PORTAL } from '../../../../common/tables/portals';
import { useIsSnapshot } from '../../../../common/ui/snapshotPage';
import { checkApplePay, hasApplePay, onApplePay } from '../../../../platform/applePay';
import type { EventRecord } from '../../../../platform/globals';
import { analyticsEvents } from '../../../analytics/flightEvents';
import { logEvent } from '../../../analytics/logEvent';
import { useAppSelector } from '../../../store/hooks';
import { selectPaymentMethods } from '../../../store/payment/paymentSelectors';
import type { PaymentMethodSettings } from '../../../store/payment/records';
import { methodPanels, type OfferedMethod } from './methodPanels';

type TestedMethod = 'paybright' | 'paypal' | 'venmo' | 'applepay';
type Variations = Partial<Record<TestedMethod, string>>;

/** Variations that the experiments returned. Each experiment is requested once per app run. */
const knownVariations: Variations = {};

const OFFERED = 'variation';

type Offer = { method: TestedMethod; test: string; isEnabled: boolean; displayed: EventRecord };

function offersOf(settings: PaymentMethodSettings | null): Offer[] {
  const { paybrightDisplayed, paypalDisplayed, venmoDisplayed } = analyticsEvents;
  return [
    {
      method: 'paybright',
      test: 'paybright_v2',
      isEnabled: Boolean(settings?.PayBrightSetting?.IsPayBrightEnable),
      displayed: paybrightDisplayed,
    },
    {
      method: 'paypal',
      test: 'paypal_v2',
      isEnabled: Boolean(settings?.PaypalSetting?.IsEnabled),
      displayed: paypalDisplayed,
    },
    {
      method: 'venmo',
      test: 'venmo_pay_v2',
      isEnabled: Boolean(settings?.BrainTreeSetting?.IsEnabled),
      displayed: venmoDisplayed,
    },
  ];
}

/** PayBright and PayPal are still tested on the "kq" brand only. Other brands offer them without a test. */
const hasExperiment = (method: TestedMethod): boolean =>
  method === 'venmo' || method === 'applepay' || globalThis.brand === 'kq';

async function loadVariation({ method, test, displayed }: Omit<Offer, 'isEnabled'>): Promise<string> {
  const variation = await askExperiment(test, 'control');
  knownVariations[method] = variation;
  if (variation === OFFERED) logEvent(displayed);
  return variation;
}

export function useOfferedMethods(isCcdOnApps = false): OfferedMethod[] {
  const isSnapshot = useIsSnapshot();
  const settings = useAppSelector((state) => selectPaymentMethods(state).paymentMethodSettings);
  const chosen = useAppSelector((state) => selectPaymentMethods(state).selectedPaymentMethod);
  const hasCards = useAppSelector((state) =>
    Boolean(selectPaymentMethods(state).profileCreditCardList?.length),
  );
  const [variations, setVariations] = useState<Variations>(() => ({
    ...knownVariations,
    ...(!globalThis.isHomeReactNative && { paybright: OFFERED }),
  }));

  // biome-ignore lint/correctness/useExhaustiveDependencies: requested once, when the page opens
  useEffect(() => {
    if (isSnapshot || isCcdOnApps || !globalThis.Ombrix) return;
    let isOpen = true;
    const set = (method: TestedMethod, variation: string) => {
      if (isOpen) setVariations((others) => ({ ...others, [method]: variation }));
    };
    for (const offer of offersOf(settings)) {
      if (knownVariations[offer.method] || !offer.isEnabled) continue;
      if (hasExperiment(offer.method))
        void loadVariation(offer).then((variation) => set(offer.method, variation));
      else {
        set(offer.method, OFFERED);
        logEvent(offer.displayed);
      }
    }
    return () => {
      isOpen = false;
    };
  }, []);

  const applePay = settings?.ApplepaySetting;
  useEffect(() => {
    if (isSnapshot || !globalThis.isHomeReactNative || !hasApplePay()) return;
    const stop = onApplePay('checkApplePay', async (count) => {
      if (!(Number(count) > 0) || knownVariations.applepay) return;
      const offer = {
        method: 'applepay',
        test: 'applepaymentv2',
        displayed: analyticsEvents.applePayDisplayed,
      } as const;
      if (globalThis.PORTAL_ID === MAIN_PORTAL) {
        knownVariations.applepay = OFFERED;
        logEvent(offer.displayed);
      } else await loadVariation(offer);
      setVariations((others) => ({ ...others, applepay: knownVariations.applepay }));
    });
    if (!isAndroid && applePay?.IsEnabled) checkApplePay();
    return stop;
  }, [applePay, isSnapshot]);

  const isOffered: Record<OfferedMethod, boolean> = {
    savecard: hasCards,
    applepay: Boolean(applePay?.IsEnabled) && variations.applepay === OFFERED,
    paypal: Boolean(settings?.PaypalSetting?.IsEnabled) && variations.paypal === OFFERED,
    venmo: Boolean(settings?.BrainTreeSetting) && variations.venmo === OFFERED,
    affirmpay: Boolean(settings?.AffirmSettings?.IsEnabled),
    paybright: Boolean(settings?.PayBrightSetting?.IsPayBrightEnable) && variations.paybright === OFFERED,
    cardpay: true,
  };
  if (isCcdOnApps) return ['cardpay'];
  // A copy made for a screenshot runs no experiments, but the selected method must have been offered.
  return (Object.keys(methodPanels) as OfferedMethod[]).filter(
    (method) => (isOffered[method] || (isSnapshot && method === chosen)) && methodPanels[method],
  );
}
