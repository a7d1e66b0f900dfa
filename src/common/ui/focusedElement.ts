import { TextInput } from 'react-native';

export const focusedElement = (): unknown => TextInput.State.currentlyFocusedInput();
