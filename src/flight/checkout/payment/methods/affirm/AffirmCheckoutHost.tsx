import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useColors } from '../../../../../common/ui/colors';
import { NoticeBox } from '../../../../../common/ui/NoticeBox';
import { Sheet } from '../../../../../common/ui/Sheet';
import { useIsSnapshot } from '../../../../../common/ui/snapshotPage';
import { paymentTexts } from '../../../paymentTexts';
import type { AffirmCheckoutRecord, VirtualCard } from '../../affirmCheckout';
import { ScriptPage } from '../ScriptPage';
import { affirmCheckoutPage } from './affirmPages';

type Report = { card?: VirtualCard; reason?: string };

type AffirmWebViewProps = {
  affirmData: AffirmCheckoutRecord;
  /** Called with null once the checkout has ended. */
  setAffirmData: (record: null) => void;
};

/** Shows the lender's checkout and passes its result to `affirmData.success` or `affirmData.error`. */
function AffirmWebView({ affirmData, setAffirmData }: AffirmWebViewProps) {
  const { link } = useColors();
  const [isLoaded, setLoaded] = useState(false);
  const handleReport = (message: unknown) => {
    if (message === 'loaded') {
      setLoaded(true);
      return;
    }
    const { card, reason = 'not_available' } = (message === 'failed' ? {} : message) as Report;
    setAffirmData(null);
    if (card) affirmData.success(card);
    else affirmData.error({ reason });
  };
  return (
    <View style={styles.page}>
      <ScriptPage
        title="Affirm"
        html={affirmCheckoutPage(affirmData.checkout_data)}
        onPageMessage={handleReport}
      />
      {!isLoaded && (
        <View style={[StyleSheet.absoluteFill, styles.waiting]}>
          <ActivityIndicator size="large" color={link} />
        </View>
      )}
    </View>
  );
}

/**
 * Makes the lender's checkout available while mounted. If several are mounted, the newest one shows the checkout. Set
 * `showsRefusal` on pages that do not report a refusal themselves.
 */
export function AffirmCheckoutHost({ showsRefusal = false }: { showsRefusal?: boolean }) {
  const isSnapshot = useIsSnapshot();
  const [isRefused, setRefused] = useState(false);
  const [affirmData, setState] = useState<AffirmCheckoutRecord | null>(null);
  const open = useRef<AffirmCheckoutRecord>(null);
  const setAffirmData = (record: AffirmCheckoutRecord | null) => {
    open.current = record;
    setState(record);
  };
  /** Reports a closed window as cancelled, after which the traveller may press again. */
  const cancel = () => {
    const record = open.current;
    setAffirmData(null);
    record?.error({ reason: 'canceled' });
  };

  const latest = useRef({ setAffirmData, cancel });
  latest.current = { setAffirmData, cancel };
  useEffect(() => {
    if (isSnapshot) return;
    const show = (record: AffirmCheckoutRecord) => {
      const error = (failure: { reason: string }) => {
        setRefused(failure.reason !== 'canceled');
        record.error(failure);
      };
      setRefused(false);
      latest.current.setAffirmData({ ...record, error });
    };
    globalThis.AffirmCheckout = show;
    return () => {
      if (globalThis.AffirmCheckout === show) globalThis.AffirmCheckout = null;
      latest.current.cancel();
    };
  }, [isSnapshot]);

  if (!affirmData) {
    if (!showsRefusal || !isRefused) return null;
    return <NoticeBox kind="error">{paymentTexts().PaymentWithAffirmWasUnsuccessful}</NoticeBox>;
  }
  return (
    <Sheet place="screen" title="Affirm" onRequestClose={cancel} testID="affirm-checkout">
      <AffirmWebView affirmData={affirmData} setAffirmData={setAffirmData} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  waiting: { alignItems: 'center', justifyContent: 'center' },
});
