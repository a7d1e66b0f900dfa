import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { createSpinnerRegistry } from '../../common/listeners';
import { isIOS } from '../../common/platformValues';
import { useColors } from '../../common/ui/colors';

/** Switches every mounted page spinner on or off. */
export const spinner = createSpinnerRegistry();

export function Spinner() {
  const [animating, setAnimating] = useState(false);
  const { width, height } = useWindowDimensions();
  const { link } = useColors();
  useEffect(() => {
    spinner.add(setAnimating);
    return () => spinner.remove(setAnimating);
  }, []);

  // On iOS the container takes the touches meant for the page under it; elsewhere it only lies above.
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
