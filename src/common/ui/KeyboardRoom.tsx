import { KeyboardAvoidingView, Platform, type ViewProps } from 'react-native';

/**
 * Around a page with fields, and above the buttons that the keyboard may cover. Android makes a scroll view scroll to its
 * field only when it gets smaller; iOS has `automaticallyAdjustKeyboardInsets`.
 */
export const KeyboardRoom = (props: ViewProps) => (
  <KeyboardAvoidingView behavior="padding" enabled={Platform.OS === 'android'} {...props} />
);
