import { AndroidHaptics, ImpactFeedbackStyle, impactAsync, performAndroidHapticsAsync } from 'expo-haptics';
import { Platform } from 'react-native';

/**
 * Triggers firm haptic feedback and resolves once it was requested. Android gives none if touch feedback is turned off,
 * and vibrates if the device supports nothing finer.
 */
export async function impactFeedback(): Promise<void> {
  try {
    await (Platform.OS === 'android'
      ? performAndroidHapticsAsync(AndroidHaptics.Context_Click)
      : impactAsync(ImpactFeedbackStyle.Medium));
  } catch {
    // Devices without haptic feedback do nothing.
  }
}
