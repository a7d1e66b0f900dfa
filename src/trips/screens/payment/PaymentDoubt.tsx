import { useEffect, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeHeight } from '../../../common/ui/normalize';
import { payAgainDelay } from '../../../common/unansweredPurchase';
import { Button } from '../../../kit/controls/Button';
import { Fallback } from '../../../kit/pictures/Fallback';
import { getConfirmationLoaderSelector } from '../../domain/state/tripsSelectors';
import { dispatchTrips, tripsState } from '../../domain/state/tripsState';
import { ChatbotFlowType } from '../../domain/vocabulary/chat';
import {
  findDoubt,
  getPaymentDoubtsSelector,
  type PaymentDoubt as PaymentDoubtRecord,
} from '../../services/purchase/paymentDoubts';
import { dropPaymentDoubt } from '../../services/purchase/purchaseActions';
import { openChatbot } from '../../shell/chatState/openChat';
import { getModalItem, getModalListSelector, setModalItem } from '../../shell/modals/modalCalls';
import { useTripsSelector } from '../../shell/store/hooks';

/** Goods that must not be paid for twice, and how to find out whether they were bought. */
export type PaidOnce = {
  guid?: string;
  goods: readonly string[];
  onCheckAgain: () => void;
  /** Closes the payment sheet, because the chat opens below it. */
  closeModal?: () => void;
};

export function usePaymentDoubt({ guid, goods }: Pick<PaidOnce, 'guid' | 'goods'>) {
  return findDoubt(useTripsSelector(getPaymentDoubtsSelector), guid, goods);
}

/**
 * Returns whether the partner has had enough time to confirm the purchase. Timers pause while the app sleeps, so
 * `lookAgain` has to be called on each press.
 */
function useIsOverdue(doubt: PaymentDoubtRecord) {
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    const timer = setTimeout(rerender, payAgainDelay(doubt.since));
    return () => clearTimeout(timer);
  }, [doubt]);
  return { isOverdue: payAgainDelay(doubt.since) === 0, lookAgain: rerender };
}

type PaymentDoubtProps = PaidOnce & { doubt: PaymentDoubtRecord; isChecking?: boolean };

/** Shown instead of the payment while it is unknown whether the last one went through. */
export function PaymentDoubt({ guid, goods, doubt, ...props }: PaymentDoubtProps) {
  const isLoading = useTripsSelector(getConfirmationLoaderSelector);
  const isChecking = props.isChecking || isLoading;
  const texts = globalThis.iLn.SelfServeResources;
  const { isOverdue, lookAgain } = useIsOverdue(doubt);
  const getHelp = () => {
    props.closeModal?.();
    // The details sheet reopens when the chat is minimised.
    if (getModalItem('TRIP_DETAILS', getModalListSelector(tripsState())).modalState === 'OPEN')
      setModalItem('TRIP_DETAILS', 'PENDING');
    openChatbot({ guid, type: ChatbotFlowType.GENERAL });
  };
  return (
    <View style={styles.box} testID="payment-doubt">
      <Fallback
        isAlert
        header={isOverdue ? texts.PayAgainTitle : texts.PaymentDoubtTitle}
        text={isOverdue ? texts.PayAgainText : texts.PaymentDoubtText}
      />
      <Button
        type="PRIMARY"
        block
        haptics
        loader={isChecking}
        disabled={isChecking}
        onPress={() => {
          lookAgain();
          props.onCheckAgain();
        }}
        containerStyle={styles.button}
        testID="payment-doubt-check"
      >
        {texts.CheckPaymentAgain}
      </Button>
      {isOverdue && (
        <Button
          type="OUTLINE"
          block
          haptics
          disabled={isChecking}
          onPress={() => dispatchTrips(dropPaymentDoubt({ guid, goods }))}
          containerStyle={styles.button}
          testID="payment-doubt-pay-again"
        >
          {texts.PayAgain}
        </Button>
      )}
      <Button
        type="CLEAR"
        block
        haptics
        onPress={getHelp}
        containerStyle={styles.button}
        testID="payment-doubt-help"
      >
        {texts.GetHelpWithPayment}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: normalizeHeight(10) },
  button: { minHeight: 44 },
});
