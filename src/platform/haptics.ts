import { AndroidHaptics, ImpactFeedbackStyle, impactAsync, performAndroidHapticsAsync } from 'expo-haptics';
import { Platform } from 'react-native';

/**
 * A firm tick under the finger; resolves once it has been asked for. Android gives it only to those who left touch
 * feedback on, and vibrates where there is nothing finer.
 */
export async function impactFeedback(): Promise<void> {
  try {
    await (Platform.OS === 'android'
      ? performAndroidHapticsAsync(AndroidHaptics.Context_Click)
      : impactAsync(ImpactFeedbackStyle.Medium));
  } catch {
    // A device that cannot give one stays still.
  }
}
