import { Profiler, type ReactNode } from 'react';

const ignore = () => {};

/** Names a part of a screen in the profiler of the development tools. */
export const ProfilerMonitor = ({ id, children }: { id: string; name?: string; children?: ReactNode }) => (
  <Profiler id={id} onRender={ignore}>
    {children}
  </Profiler>
);
