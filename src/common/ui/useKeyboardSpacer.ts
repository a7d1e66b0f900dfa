import { useEffect, useRef, useState } from 'react';
import { Dimensions, Keyboard, type LayoutChangeEvent } from 'react-native';

const SETTLE_MS = 100;
const SHRUNK_BY = 100;

/**
 * Returns the height to leave free for the keyboard on a page whose window does not shrink for it. The page must pass
 * its layout events to `measure`.
 */
export function useKeyboardSpacer(enabled: boolean) {
  const [height, setHeight] = useState(0);
  const areaHeight = useRef(0);
  useEffect(() => {
    if (!enabled) return;
    const screenHeight = Dimensions.get('screen').height;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const showListener = Keyboard.addListener('keyboardDidShow', (event) => {
      timer = setTimeout(() => {
        if (areaHeight.current > screenHeight - SHRUNK_BY) setHeight(event.endCoordinates.height);
      }, SETTLE_MS);
    });
    const hideListener = Keyboard.addListener('keyboardDidHide', () => {
      clearTimeout(timer);
      setHeight(0);
    });
    return () => {
      clearTimeout(timer);
      showListener.remove();
      hideListener.remove();
    };
  }, [enabled]);
  const measure = (event: LayoutChangeEvent) => {
    areaHeight.current = event.nativeEvent.layout.height;
  };
  return { height, measure };
}
