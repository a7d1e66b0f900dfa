import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { isIOS } from '../../common/platformValues';
import { createSpinnerRegistry } from '../../common/records/listeners';
import { useColors } from '../../common/ui/colors';

/** Switches every mounted page spinner on or off. */
export const spinner = createSpinnerRegistry();

/** Spinner over a page while its requests run. Another sub-app passes its own `registry`. */
export function Spinner({ registry = spinner }: { registry?: typeof spinner }) {
  const [animating, setAnimating] = useState(false);
  const { width, height } = useWindowDimensions();
  const { link } = useColors();
  useEffect(() => {
    registry.add(setAnimating);
    return () => registry.remove(setAnimating);
  }, [registry]);

  // On iOS the container blocks touches on the page below. On other platforms it lets them through.
  const placement = isIOS && animating ? StyleSheet.absoluteFill : { left: width / 2 - 18 };
  return (
    <View
      style={[styles.container, { top: height / 2 }, placement]}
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
