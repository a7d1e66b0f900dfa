import { useEffect, useRef, useState } from 'react';
import { Animated, Platform, StyleSheet, Text } from 'react-native';
import { useLiveRegion } from '../../../common/ui/LiveRegion';
import { useSkin } from '../../ui/skins/airSkin';

type ToastProps = { message: string; isVisible: boolean };

const FADE_MS = 200;
const SHOWN_MS = 5000;
/** How long the confirmation of a copied promo code is shown, in ms. */
export const CODE_COPIED_MS = 2000;

/** State of a toast that hides by itself. */
export function useToast() {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => setShown(false), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [isShown]);
  return [isShown, setShown] as const;
}

/** Short notice at the bottom of the page. The caller has to hide it again, for example with `useToast`. */
export function Toast({ message, isVisible }: ToastProps) {
  const opacity = useRef(new Animated.Value(0)).current;
  const { toast } = useSkin();
  const [isDrawn, setDrawn] = useState(isVisible);
  if (isVisible && !isDrawn) setDrawn(true);
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      toValue: isVisible ? 1 : 0,
      duration: FADE_MS,
      useNativeDriver: Platform.OS !== 'web',
    });
    fade.start(({ finished }) => {
      if (finished && !isVisible) setDrawn(false);
    });
    return () => fade.stop();
  }, [isVisible, opacity]);

  const live = useLiveRegion('alert', isDrawn ? message : '');
  if (!isDrawn) return null;
  return (
    <Animated.View role="alert" {...live} style={[styles.bar, toast, { opacity }]}>
      <Text style={styles.text}>{message}</Text>
    </Animated.View>
  );
}

export default Toast;

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 20,
    left: 0,
    right: 0,
    zIndex: 30,
    marginHorizontal: 26,
    borderLeftWidth: 0,
    borderRadius: 5,
    paddingHorizontal: 16,
    paddingVertical: 14,
    pointerEvents: 'none',
  },
  text: { color: 'white', fontSize: 14 },
});
