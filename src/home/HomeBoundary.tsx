import { type ReactNode, useState } from 'react';
import { logFailure } from '../common/safeLog';
import { ErrorBoundary } from '../common/ui/ErrorBoundary';
import { FallbackCard } from '../kit/pictures/FallbackCard';

type HomeBoundaryProps = {
  children: ReactNode;
  /** What it shows: another one is drawn anew. */
  shown?: unknown;
  /** Takes away what may have been the reason, before the part is drawn again. */
  onRetry?(): unknown;
};

/** Around what a host mounts on its home screen: a part that fails is told of in its place, and can be tried again. */
export function HomeBoundary({ children, shown, onRetry }: HomeBoundaryProps) {
  const [attempt, setAttempt] = useState(0);
  const retry = async () => {
    await onRetry?.();
    setAttempt((count) => count + 1);
  };
  return (
    <ErrorBoundary
      key={attempt}
      shown={shown}
      onError={(error) => logFailure('A part of the home screen was not drawn', error)}
      fallback={() => <FallbackCard onPress={() => void retry()} />}
    >
      {children}
    </ErrorBoundary>
  );
}
