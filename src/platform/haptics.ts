import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

/** A light tick under the finger. A device that cannot give one stays still. */
export function tapFeedback(): void {
  impactAsync(ImpactFeedbackStyle.Light).catch(() => {});
}
