/*
 * Passes the search forms' colours to its children through context, and reads them again on each
 * refresh.
 */
import type { ReactNode } from 'react';
import { ColorsProvider } from '../../common/ui/colors';
import { useRefresh } from '../../common/ui/mountedRoots';
import { searchColors } from './widgetSkin';

export function FormColors({ children }: { children: ReactNode }) {
  useRefresh();
  return <ColorsProvider value={searchColors()}>{children}</ColorsProvider>;
}
