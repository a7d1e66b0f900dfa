import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  Animated,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { normalizeHeight } from '../../../../common/ui/normalize';
import { ConfirmIcon } from '../../../domain/icons/feedbackIcons';
import { getFrontBookingSelector } from '../../../domain/state/tripsSelectors';
import { tripsState } from '../../../domain/state/tripsState';
import { rememberOpenedBooking } from '../../../services/frame/bookingInFront';
import { useTripsSelector } from '../../../shell/store/hooks';
import { getUserSelector } from '../../../shell/user/userSelectors';
import { Snackbar } from './Snackbar';

export type SnackbarOptions = {
  /** Defaults to the previous notice's text. The same applies to `icon`. */
  text?: string;
  icon?: ReactNode;
  showIcon?: boolean;
  /** Time from the call until the bar starts to disappear, in ms. */
  snackbarDisplayDuration?: number;
  /** Styles for this notice only. */
  textStyle?: StyleProp<TextStyle>;
  backgroundStyle?: StyleProp<ViewStyle>;
};

export type SnackbarHandle = {
  /** `transitionHeight` is how far the bar rises, in design units. */
  show: (options: SnackbarOptions & { transitionHeight: number }) => void;
};

/** How far below its place the hidden bar waits, in design units. */
export const SNACKBAR_Y_START = 120;
/** Minimum time that a notice stays, in ms. A longer text stays for as long as it takes to read. */
export const SNACKBAR_DISPLAY_DURATION = 4000;
const READING_MS_PER_LETTER = 60;
export const SNACKBAR_IN_DURATION = 250;
export const SNACKBAR_OUT_DURATION = 250;

type NoticeContent = Pick<SnackbarOptions, 'icon'> & { text: string };
/** `isBookingOpen` returns whether the booking that the notice was shown for is still open. */
type Notice = SnackbarOptions & NoticeContent & { isBookingOpen: () => boolean };

const defaultContent = (): NoticeContent => ({
  text: `${globalThis.iLn.SelfServeResources.BillingDetailsFeedback} - ${getUserSelector(tripsState())?.Email ?? ''}`,
  icon: <ConfirmIcon height={28} width={28} />,
});

/** Place where the notices of a screen slide in from below. Takes up no space in the layout. */
export function SnackbarWrapper({ ref }: { ref: Ref<SnackbarHandle> }) {
  const [notice, setNotice] = useState<Notice>();
  const [isVisible, setVisible] = useState(false);
  // Re-renders when another booking is opened on the same page.
  useTripsSelector(getFrontBookingSelector);
  const offset = useRef(new Animated.Value(normalizeHeight(SNACKBAR_Y_START))).current;
  const hideTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(hideTimer.current), []);

  const slide = (toValue: number, duration: number, easing?: (value: number) => number) =>
    Animated.timing(offset, { toValue, duration, easing, useNativeDriver: Platform.OS !== 'web' });

  useImperativeHandle(ref, () => ({
    show({ transitionHeight, snackbarDisplayDuration, ...options }) {
      const readingTime = (options.text?.length ?? 0) * READING_MS_PER_LETTER;
      setNotice((last: NoticeContent = defaultContent()) => ({
        ...options,
        text: options.text || last.text,
        icon: options.icon ?? last.icon,
        isBookingOpen: rememberOpenedBooking(),
      }));
      setVisible(true);
      slide(-normalizeHeight(transitionHeight), SNACKBAR_IN_DURATION, (value) => value).start();
      // The timer of the previous notice must not hide this one.
      clearTimeout(hideTimer.current);
      hideTimer.current = setTimeout(
        () =>
          slide(normalizeHeight(SNACKBAR_Y_START), SNACKBAR_OUT_DURATION).start(
            ({ finished }) => finished && setVisible(false),
          ),
        snackbarDisplayDuration ?? Math.max(SNACKBAR_DISPLAY_DURATION, readingTime),
      );
    },
  }));

  return (
    <View style={styles.host}>
      {isVisible && notice?.isBookingOpen() && (
        <Snackbar {...notice} icon={(notice.showIcon ?? true) && notice.icon} offset={offset} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ host: { zIndex: 100, elevation: 100 } });
