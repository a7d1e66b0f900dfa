import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { parameterizedString } from '../../../../common/text/placeholders';
import { NoticeBox } from '../../../../common/ui/NoticeBox';
import { useIsSnapshot } from '../../../../common/ui/snapshotPage';
import type { FlightState } from '../../../store';
import { useAppSelector, useAppStore } from '../../../store/hooks';
import { selectPaymentMethods } from '../../../store/payment/paymentSelectors';
import { selectUserActivity } from '../../../store/userActivity';
import { setBookError } from '../../bookError';
import { paymentTexts } from '../../paymentTexts';
import { NOT_CONNECTED, PRICE_MISSING, TOTAL_CHANGED, TRAVELLERS_UNSAVED } from '../agreedTotal';
import { type BookButtonPlace, bookLabel } from '../bookLabel';
import { OUTCOME_UNKNOWN } from '../callBookingService';
import { writeTotal } from '../ensurePriceKnown';
import { CARD_CHANGE_UNKNOWN, CARD_NOT_CHANGED } from '../replaceDeclinedCard';
import { APPROVED_NOT_BOOKED } from '../unusedApproval';
import type { ScrollTo } from './paymentPanel';

type Reason =
  | 'TechnicalError'
  | 'IR_INSUFFICIENT_POINTS'
  | 'BookingNotKnownYet'
  | 'CardNotChanged'
  | 'CardChangeNotKnownYet'
  | 'TotalChanged'
  | 'PriceMissing'
  | 'NotConnected'
  | 'TravelersNotSaved'
  | 'ApprovedPressAgain';

const reasons: Partial<Record<string, Reason>> = {
  INSUFFICIENT_POINTS: 'IR_INSUFFICIENT_POINTS',
  [OUTCOME_UNKNOWN]: 'BookingNotKnownYet',
  [CARD_NOT_CHANGED]: 'CardNotChanged',
  [CARD_CHANGE_UNKNOWN]: 'CardChangeNotKnownYet',
  [TOTAL_CHANGED]: 'TotalChanged',
  [PRICE_MISSING]: 'PriceMissing',
  [NOT_CONNECTED]: 'NotConnected',
  [TRAVELLERS_UNSAVED]: 'TravelersNotSaved',
  [APPROVED_NOT_BOOKED]: 'ApprovedPressAgain',
};

/**
 * Returns why the last press made no booking. "%s" stands for the label of the book button. Missing travellers need no
 * message, because their page opens by itself.
 */
export function bookErrorText(state: FlightState): string {
  const error = selectUserActivity(state).bookError;
  if (!error || error === 'PAX_DETAILS_MISSING') return '';
  const text = paymentTexts()[reasons[error] ?? 'TechnicalError'];
  // Include the new total: it is shown far below, and the next press agrees to it.
  return error === TOTAL_CHANGED ? parameterizedString(text, writeTotal(state)) : text;
}

/** Space above the notice, because the pointer of the active step tab hangs over the page. */
const ROOM_ABOVE = 12;

type BookErrorNoticeProps = { scrollTo: ScrollTo } & Pick<BookButtonPlace, 'isCardChange' | 'isRecommended'>;

/** Shows why the last press made no booking, once the attempt has ended. */
export function BookErrorNotice({ scrollTo, ...place }: BookErrorNoticeProps) {
  const isSnapshot = useIsSnapshot();
  const { dispatch, getState } = useAppStore();
  const isBooking = useAppSelector((state) => state.airPayment.addLoadingClass);
  const wasBooking = useRef(isBooking);
  const method = useAppSelector((state) => selectPaymentMethods(state).selectedPaymentMethod);
  const view = useRef<View>(null);
  // The traveller may come from another page that sends bookings, after a refusal there.
  const [message, setMessage] = useState(() => (isBooking ? '' : bookErrorText(getState())));
  useEffect(() => {
    if (isSnapshot || wasBooking.current === isBooking) return;
    wasBooking.current = isBooking;
    if (isBooking) dispatch(setBookError(null));
    setMessage(isBooking ? '' : bookErrorText(getState()));
  }, [isBooking, isSnapshot, dispatch, getState]);
  useEffect(() => {
    if (message) scrollTo(view.current, -ROOM_ABOVE);
  }, [message, scrollTo]);
  return (
    <View ref={view} collapsable={false}>
      {Boolean(message) && (
        <NoticeBox kind="error" style={place.isRecommended && { margin: 12 }} testID="book-answer">
          {parameterizedString(message, bookLabel({ method, ...place }))}
        </NoticeBox>
      )}
    </View>
  );
}
