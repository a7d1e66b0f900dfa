import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { QuietWhile } from '../../../common/ui/LiveRegion';

type ScreenFocusProps = { title?: string; children: ReactNode };

/**
 * On a phone, the screen reader moves to a new screen, and back, by itself. Covered screens stay mounted, but make no
 * announcements.
 */
export const ScreenFocus = ({ children }: ScreenFocusProps) => (
  <QuietWhile isCovered={!useIsFocused()}>{children}</QuietWhile>
);
