import { AndroidHaptics, ImpactFeedbackStyle, impactAsync, performAndroidHapticsAsync } from 'expo-haptics';
import { Platform } from 'react-native';

/** A light tick under the finger. A device that cannot give one stays still. */
export function tapFeedback(): void {
  impactAsync(ImpactFeedbackStyle.Light).catch(() => {});
}

/**
 * A firmer one; resolves once it has been asked for. Android gives it only to those who left touch feedback on,
 * and vibrates where there is nothing finer.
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
