import { BackHandler } from 'react-native';

/** Takes the presses of the hardware's back button from the host; returns how to stop. */
export function watchBackButton(onPress: () => void): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    onPress();
    return true;
  });
  return () => subscription.remove();
}
