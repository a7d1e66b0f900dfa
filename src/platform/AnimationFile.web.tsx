import type { ReactNode } from 'react';

/** The player for browsers would load code from a third-party server, so browsers show the replacement instead. */
export const AnimationFile = ({ children }: { uri: string; style?: unknown; children: ReactNode }) =>
  children;
