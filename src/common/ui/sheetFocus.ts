import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Of the way out, which is the last thing that a sheet offers to do. */
export const CLOSE_ID = 'closeIcon';

/** A phone moves its screen reader into a sheet and back out of it by itself. */
export function useSheetFocus(_content: RefObject<View | null>, _isOpen: boolean, _page: string): void {}
