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
import { normalizeHeight } from '../../../../common/normalize';
import { ConfirmIcon } from '../../../domain/icons/feedbackIcons';
import { getFrontBookingSelector } from '../../../domain/state/tripsSelectors';
import { tripsState } from '../../../domain/state/tripsState';
import { isStillInFront } from '../../../services/frame/bookingInFront';
import { useTripsSelector } from '../../../shell/store/hooks';
import { getUserSelector } from '../../../shell/user/userSelectors';
import { Snackbar } from './Snackbar';

export type SnackbarOptions = {
  /** Without one the bar repeats its last text, and without an icon its last icon. */
  text?: string;
  icon?: ReactNode;
  showIcon?: boolean;
  /** Milliseconds from the call until the bar begins to leave. */
  snackbarDisplayDuration?: number;
  /** For this notice alone. */
  textStyle?: StyleProp<TextStyle>;
  backgroundStyle?: StyleProp<ViewStyle>;
};

export type SnackbarHandle = {
  /** `transitionHeight` is how far the bar rises, in design units. */
  show: (options: SnackbarOptions & { transitionHeight: number }) => void;
};

/** Where the bar waits, out of sight, below its place. */
export const SNACKBAR_Y_START = 120;
/** At least; a longer text stays for as long as it takes to read. */
export const SNACKBAR_DISPLAY_DURATION = 4000;
const READING_MS_A_LETTER = 60;
export const SNACKBAR_IN_DURATION = 250;
export const SNACKBAR_OUT_DURATION = 250;

type Words = Pick<SnackbarOptions, 'icon'> & { text: string };
/** `isStill`: the booking that it was shown for is still the open one. */
type Notice = SnackbarOptions & Words & { isStill: () => boolean };

const firstWords = (): Words => ({
  text: `${globalThis.iLn.SelfServeResources.BillingDetailsFeedback} - ${getUserSelector(tripsState())?.Email ?? ''}`,
  icon: <ConfirmIcon height={28} width={28} />,
});

/** Where a screen's notices slide in, from below. It takes no room. */
export function SnackbarWrapper({ ref }: { ref: Ref<SnackbarHandle> }) {
  const [notice, setNotice] = useState<Notice>();
  const [isVisible, setVisible] = useState(false);
  // Draws anew when another booking is opened on the same page.
  useTripsSelector(getFrontBookingSelector);
  const offset = useRef(new Animated.Value(normalizeHeight(SNACKBAR_Y_START))).current;
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(leaving.current), []);

  const slide = (toValue: number, duration: number, easing?: (value: number) => number) =>
    Animated.timing(offset, { toValue, duration, easing, useNativeDriver: Platform.OS !== 'web' });

  useImperativeHandle(ref, () => ({
    show({ transitionHeight, snackbarDisplayDuration, ...options }) {
      const readingTime = (options.text?.length ?? 0) * READING_MS_A_LETTER;
      setNotice((last: Words = firstWords()) => ({
        ...options,
        text: options.text || last.text,
        icon: options.icon ?? last.icon,
        isStill: isStillInFront(),
      }));
      setVisible(true);
      slide(-normalizeHeight(transitionHeight), SNACKBAR_IN_DURATION, (value) => value).start();
      // The notice before must not take this one along when its own time is up.
      clearTimeout(leaving.current);
      leaving.current = setTimeout(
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
      {isVisible && notice?.isStill() && (
        <Snackbar {...notice} icon={(notice.showIcon ?? true) && notice.icon} offset={offset} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ host: { zIndex: 100, elevation: 100 } });
