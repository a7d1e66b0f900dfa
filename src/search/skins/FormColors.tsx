import type { ReactNode } from 'react';
import { useRefresh } from '../../common/mountedRoots';
import { ColorsProvider } from '../../common/ui/colors';
import { searchColors } from './widgetSkin';

/** The search forms' own colours, for what stands inside. */
export function FormColors({ children }: { children: ReactNode }) {
  useRefresh();
  return <ColorsProvider value={searchColors()}>{children}</ColorsProvider>;
}
