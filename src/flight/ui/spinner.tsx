import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { createSpinnerRegistry } from '../../common/listeners';
import { isIOS } from '../../common/platformValues';
import { useColors } from '../../common/ui/colors';

/** Switches every mounted page spinner on or off. */
export const spinner = createSpinnerRegistry();

/** Spinner over a page while its requests run. Another sub-app passes its own `switches`. */
export function Spinner({ switches = spinner }: { switches?: typeof spinner }) {
  const [animating, setAnimating] = useState(false);
  const { width, height } = useWindowDimensions();
  const { link } = useColors();
  useEffect(() => {
    switches.add(setAnimating);
    return () => switches.remove(setAnimating);
  }, [switches]);

  // On iOS the container blocks touches on the page below. On other platforms it lets them through.
  const cover = isIOS && animating ? StyleSheet.absoluteFill : { left: width / 2 - 18 };
  return (
    <View
      style={[styles.container, { top: height / 2 }, cover]}
      pointerEvents={isIOS && animating ? 'auto' : 'none'}
    >
      <ActivityIndicator
        size="large"
        animating={animating}
        color={link}
        accessibilityLabel={globalThis.iLn?.ShellResources.Loading}
        testID="page-spinner"
      />
    </View>
  );
}

export default Spinner;

const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    zIndex: 1000,
    elevation: 1000,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
