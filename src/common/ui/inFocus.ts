import { TextInput } from 'react-native';

/** What takes the traveller's typing now, if anything does. */
export const inFocus = (): unknown => TextInput.State.currentlyFocusedInput();
