import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { NoticeBox } from '../../../../common/ui/NoticeBox';
import { useAppSelector } from '../../../store/hooks';
import { useIsStill } from '../../frame/stillPage';
import { OUTCOME_UNKNOWN } from '../callBookingService';
import { TOTAL_CHANGED } from '../shownTotal';
import { CARD_NOT_CHANGED } from '../updateCardDetails';
import type { ScrollTo } from './paymentPanel';
import { paymentTexts } from './paymentTexts';

/** What the service said of the last booking, if it did not make it. Who misses travellers shows the page to add them. */
export function lastRefusal(): string {
  const error = globalThis.BookResponseError;
  const { TechnicalError, IR_INSUFFICIENT_POINTS, BookingNotKnownYet, CardNotChanged, TotalChanged } =
    paymentTexts();
  if (!error || error === 'PAX_DETAILS_MISSING') return '';
  if (error === 'INSUFFICIENT_POINTS') return IR_INSUFFICIENT_POINTS;
  if (error === CARD_NOT_CHANGED) return CardNotChanged;
  if (error === TOTAL_CHANGED) return TotalChanged;
  return error === OUTCOME_UNKNOWN ? BookingNotKnownYet : TechnicalError;
}

/** Tells what became of the last press, once it has been answered. */
export function BookAnswer({ scrollTo }: { scrollTo: ScrollTo }) {
  const isStill = useIsStill();
  const isBooking = useAppSelector((state) => state.airPayment.addLoadingClass);
  const wasBooking = useRef(isBooking);
  const view = useRef<View>(null);
  // A page that books too leads here when it was refused.
  const [message, setMessage] = useState(() => (isBooking ? '' : lastRefusal()));
  useEffect(() => {
    if (isStill || wasBooking.current === isBooking) return;
    wasBooking.current = isBooking;
    if (isBooking) globalThis.BookResponseError = null;
    setMessage(isBooking ? '' : lastRefusal());
  }, [isBooking, isStill]);
  useEffect(() => {
    if (message) scrollTo(view.current);
  }, [message, scrollTo]);
  return (
    <View ref={view} collapsable={false}>
      {Boolean(message) && (
        <NoticeBox kind="error" testID="book-answer">
          {message}
        </NoticeBox>
      )}
    </View>
  );
}
