import { KeyboardAvoidingView, Platform, type ViewProps } from 'react-native';

/**
 * Wraps a page with input fields, but not the fixed buttons below it, which the keyboard may cover. Android scrolls a
 * scroll view to the focused field only if the view gets smaller. iOS has `automaticallyAdjustKeyboardInsets`.
 */
export const KeyboardAvoidingArea = (props: ViewProps) => (
  <KeyboardAvoidingView behavior="padding" enabled={Platform.OS === 'android'} {...props} />
);
