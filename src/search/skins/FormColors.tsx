import type { ReactNode } from 'react';
import { useRefresh } from '../../common/mountedRoots';
import { ColorsProvider } from '../../common/ui/colors';
import { searchColors } from './widgetSkin';

export function FormColors({ children }: { children: ReactNode }) {
  useRefresh();
  return <ColorsProvider value={searchColors()}>{children}</ColorsProvider>;
}
