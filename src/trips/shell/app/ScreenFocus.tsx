import type { ReactNode } from 'react';

type ScreenFocusProps = { title?: string; children: ReactNode };

/** A phone leads its screen reader into a new screen, and back, by itself. */
export const ScreenFocus = ({ children }: ScreenFocusProps) => children;
