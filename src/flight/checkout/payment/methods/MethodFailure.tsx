import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { NoticeBox } from '../../../../common/ui/NoticeBox';
import type { PaymentPanelProps } from '../page/paymentPanel';

type MethodFailureProps = Pick<PaymentPanelProps, 'scrollTo'> & {
  /** Empty if there is no failure to show. */
  text: string | null | undefined;
  title?: string;
};

/**
 * Notice that a payment method has failed. The page scrolls to a new notice, because the button was pressed further
 * down.
 */
export function MethodFailure({ text, title, scrollTo }: MethodFailureProps) {
  const view = useRef<View>(null);
  const lastText = useRef(text);
  useEffect(() => {
    if (text && text !== lastText.current) scrollTo(view.current);
    lastText.current = text;
  }, [text, scrollTo]);
  return (
    <View ref={view} collapsable={false}>
      {Boolean(text) && (
        <NoticeBox kind="error" title={title}>
          {text}
        </NoticeBox>
      )}
    </View>
  );
}
