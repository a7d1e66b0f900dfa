import type { ReactNode } from 'react';

/** The app without what a wrapper will draw over it. */
export const AwaitedWrapper = ({ children }: { children?: ReactNode }) => children;
