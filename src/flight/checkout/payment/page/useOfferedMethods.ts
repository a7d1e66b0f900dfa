import { useEffect, useState } from 'react';
import { askExperiment } from '../../../../common/askExperiment';
import { isAndroid } from '../../../../common/platformValues';
import { MAIN_PORTAL } from '../../../../common/tables/portals';
import { useIsStill } from '../../../../common/ui/stillPage';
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

/** What the experiments answered; nobody is asked twice while the app runs. */
const answers: Variations = {};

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

/** Only the second brand still tries out the first two. */
const isTested = (method: TestedMethod): boolean =>
  method === 'venmo' || method === 'applepay' || globalThis.brand === 'kq';

async function askFor({ method, test, displayed }: Omit<Offer, 'isEnabled'>): Promise<string> {
  const variation = await askExperiment(test, 'control');
  answers[method] = variation;
  if (variation === OFFERED) logEvent(displayed);
  return variation;
}

/** The methods of payment that this booking can be paid with, in the order of the page. */
export function useOfferedMethods(isCcdOnApps = false): OfferedMethod[] {
  const isStill = useIsStill();
  const settings = useAppSelector((state) => selectPaymentMethods(state).paymentMethodSettings);
  const chosen = useAppSelector((state) => selectPaymentMethods(state).selectedPaymentMethod);
  const hasCards = useAppSelector((state) =>
    Boolean(selectPaymentMethods(state).profileCreditCardList?.length),
  );
  const [variations, setVariations] = useState<Variations>(() => ({
    ...answers,
    ...(!globalThis.isHomeReactNative && { paybright: OFFERED }),
  }));

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once, when the page opens
  useEffect(() => {
    if (isStill || isCcdOnApps || !globalThis.Ombrix) return;
    let isOpen = true;
    const set = (method: TestedMethod, variation: string) => {
      if (isOpen) setVariations((others) => ({ ...others, [method]: variation }));
    };
    for (const offer of offersOf(settings)) {
      if (answers[offer.method] || !offer.isEnabled) continue;
      if (isTested(offer.method)) void askFor(offer).then((variation) => set(offer.method, variation));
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
    if (isStill || !globalThis.isHomeReactNative || !hasApplePay()) return;
    const stop = onApplePay('checkApplePay', async (count) => {
      if (!(Number(count) > 0) || answers.applepay) return;
      const offer = {
        method: 'applepay',
        test: 'applepaymentv2',
        displayed: analyticsEvents.applePayDisplayed,
      } as const;
      if (globalThis.PORTAL_ID === MAIN_PORTAL) {
        answers.applepay = OFFERED;
        logEvent(offer.displayed);
      } else await askFor(offer);
      setVariations((others) => ({ ...others, applepay: answers.applepay }));
    });
    if (!isAndroid && applePay?.IsEnabled) checkApplePay();
    return stop;
  }, [applePay, isStill]);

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
  // A copy of the page can't ask what is offered, but the method in use must have been.
  return (Object.keys(methodPanels) as OfferedMethod[]).filter(
    (method) => (isOffered[method] || (isStill && method === chosen)) && methodPanels[method],
  );
}
