import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { QuietWhile } from '../../../common/ui/LiveRegion';

type ScreenFocusProps = { title?: string; children: ReactNode };

/** A phone leads its screen reader into a new screen, and back, by itself. The screens below are kept, and say nothing. */
export const ScreenFocus = ({ children }: ScreenFocusProps) => (
  <QuietWhile isCovered={!useIsFocused()}>{children}</QuietWhile>
);
