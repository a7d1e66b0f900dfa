import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  AccessibilityInfo,
  Animated,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { normalizeHeight } from '../../../../common/normalize';
import { isIOS } from '../../../../common/platformValues';
import { ConfirmIcon } from '../../../domain/icons/feedbackIcons';
import { getCartUpdatedSelector } from '../../../domain/state/tripsSelectors';
import { tripsState } from '../../../domain/state/tripsState';
import { hasSeatInCart } from '../../../services/seatMap/seatMapSelectors';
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
  /** Words about money stay until they are closed. A short notice only covers them for its time. */
  isLasting?: boolean;
  /** For this notice alone. */
  textStyle?: StyleProp<TextStyle>;
  backgroundStyle?: StyleProp<ViewStyle>;
};

export type SnackbarHandle = {
  /** `getHeight` tells how far the bar rises at the moment, in design units. */
  show: (options: SnackbarOptions & { getHeight: () => number }) => void;
};

/** Where the bar waits, out of sight, below its place. */
export const SNACKBAR_Y_START = 120;
export const SNACKBAR_DISPLAY_DURATION = 4000;
export const SNACKBAR_IN_DURATION = 250;
export const SNACKBAR_OUT_DURATION = 250;

type Notice = SnackbarOptions & { text: string; isHeard?: boolean };

const firstNotice = (): Notice => ({
  text: `${globalThis.iLn.SelfServeResources.BillingDetailsFeedback} - ${getUserSelector(tripsState())?.Email ?? ''}`,
  icon: <ConfirmIcon height={28} width={28} />,
});

/** The cart may come and go below a notice that stays. */
function FollowCart({ onChange }: { onChange: () => void }) {
  const isUpdated = useTripsSelector(getCartUpdatedSelector);
  const isSeatInCart = useTripsSelector(hasSeatInCart);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the cart counts
  useEffect(onChange, [isUpdated, isSeatInCart]);
  return null;
}

/** Where a screen's notices slide in, from below. It takes no room. */
export function SnackbarWrapper({ ref }: { ref: Ref<SnackbarHandle> }) {
  const [notice, setNotice] = useState<Notice>();
  const [isVisible, setVisible] = useState(false);
  const offset = useRef(new Animated.Value(normalizeHeight(SNACKBAR_Y_START))).current;
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const lasting = useRef<Notice>(undefined);
  const height = useRef((): number => 0);
  useEffect(() => () => clearTimeout(leaving.current), []);

  const slide = (toValue: number, duration: number, easing?: (value: number) => number) =>
    Animated.timing(offset, { toValue, duration, easing, useNativeDriver: Platform.OS !== 'web' });

  const rise = () =>
    slide(-normalizeHeight(height.current()), SNACKBAR_IN_DURATION, (value) => value).start();
  const leave = () =>
    slide(normalizeHeight(SNACKBAR_Y_START), SNACKBAR_OUT_DURATION).start(
      ({ finished }) => finished && setVisible(false),
    );
  const close = () => {
    lasting.current = undefined;
    leave();
  };

  useImperativeHandle(ref, () => ({
    show({ getHeight, snackbarDisplayDuration = SNACKBAR_DISPLAY_DURATION, ...options }) {
      setNotice((last = firstNotice()) => ({
        ...options,
        text: options.text || last.text,
        icon: options.icon ?? last.icon,
      }));
      setVisible(true);
      if (isIOS && options.text) AccessibilityInfo.announceForAccessibility(options.text);
      height.current = getHeight;
      rise();
      // The notice before must not take this one along when its own time is up.
      clearTimeout(leaving.current);
      if (options.isLasting && options.text) {
        lasting.current = { ...options, text: options.text, isHeard: true };
        return;
      }
      leaving.current = setTimeout(() => {
        if (lasting.current) setNotice(lasting.current);
        else leave();
      }, snackbarDisplayDuration);
    },
  }));

  return (
    <View style={styles.host}>
      {isVisible && notice && (
        <Snackbar
          {...notice}
          icon={(notice.showIcon ?? true) && notice.icon}
          offset={offset}
          onClose={notice.isLasting ? close : undefined}
        />
      )}
      {isVisible && notice?.isLasting && <FollowCart onChange={rise} />}
    </View>
  );
}

const styles = StyleSheet.create({ host: { zIndex: 100, elevation: 100 } });
