import type { ReactNode } from 'react';
import { withoutRequest } from '../../common/safeLog';
import { ErrorBoundary } from '../../common/ui/ErrorBoundary';

const Message = 'FallBackErrorBoundary';

function report(error: unknown): void {
  const stack = error instanceof Error ? error.stack : undefined;
  try {
    globalThis.aiLogger?.log({ Message: `${Message}${JSON.stringify(stack)}` });
    globalThis.aiLogger?.log({ Message }, withoutRequest(error));
    console.log('Fallback Error Boundary', withoutRequest(error), stack);
  } catch {
    globalThis.aiLogger?.log({ Message: `${Message}:: error in FallBackErrorBoundary class` });
  }
}

/** Leaves out a part of the page that fails to render. */
export function FallBackErrorBoundary({ children }: { children?: ReactNode }) {
  return <ErrorBoundary onError={report}>{children}</ErrorBoundary>;
}
