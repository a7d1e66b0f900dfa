import type { ReactNode } from 'react';

/** The player for browsers would load its code from a stranger's server, so a browser shows what stands in. */
export const AnimationFile = ({ children }: { uri: string; style?: unknown; children: ReactNode }) =>
  children;
