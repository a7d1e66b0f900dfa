import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { NoticeBox } from '../../../../common/ui/NoticeBox';
import type { PaymentPanelProps } from '../page/paymentPanel';

type MethodFailureProps = Pick<PaymentPanelProps, 'scrollTo'> & {
  /** Nothing while there is nothing to tell. */
  text: string | null | undefined;
  title?: string;
};

/** Why a payment was not made. The button was pressed further down, so the page goes to what is new. */
export function MethodFailure({ text, title, scrollTo }: MethodFailureProps) {
  const view = useRef<View>(null);
  const told = useRef(text);
  useEffect(() => {
    if (text && text !== told.current) scrollTo(view.current);
    told.current = text;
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
