import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Test id of a sheet's close button. */
export const CLOSE_ID = 'closeIcon';

/** Does nothing on phones, which move the screen reader into and out of a sheet themselves. */
export function useSheetFocus(_content: RefObject<View | null>, _isOpen: boolean, _page: string): void {}
