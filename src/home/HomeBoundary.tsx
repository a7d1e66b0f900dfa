import { type ReactNode, useState } from 'react';
import { logFailure } from '../common/safeLog';
import { ErrorBoundary } from '../common/ui/ErrorBoundary';
import { FallbackCard } from '../kit/pictures/FallbackCard';

type HomeBoundaryProps = {
  children: ReactNode;
  /** Identifies what the part shows. When it changes, a failed part is rendered again. */
  shown?: unknown;
  /** Removes the possible cause of the failure before the part is rendered again. */
  onRetry?(): unknown;
};

/**
 * Error boundary for parts that a host mounts on its home screen. A failed part is replaced by a message with a retry
 * button.
 */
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
      onError={(error) => logFailure('Failed to render a part of the home screen', error)}
      fallback={() => <FallbackCard onPress={() => void retry()} />}
    >
      {children}
    </ErrorBoundary>
  );
}
