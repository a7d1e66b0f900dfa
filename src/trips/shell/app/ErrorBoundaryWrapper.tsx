import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logFailure } from '../../../common/safeLog';
import { ErrorBoundary } from '../../../common/ui/ErrorBoundary';
import { FallbackCard } from '../../../kit/pictures/FallbackCard';

type ErrorBoundaryWrapperProps = {
  children?: ReactNode;
  /** One part of a page, whose other parts stay. */
  isPart?: boolean;
  /** The record that is drawn. With another one the part gets a new try by itself. */
  shown?: unknown;
  /** Loads what is drawn anew: the same record would fail again. */
  onReload?: () => void;
};

/** Keeps a failing screen, or a part of one, from taking the rest down, and offers to draw it anew. */
export function ErrorBoundaryWrapper({ children, isPart, shown, onReload }: ErrorBoundaryWrapperProps) {
  const [attempt, setAttempt] = useState(0);
  const retry = () => {
    onReload?.();
    setAttempt(attempt + 1);
  };
  const failed = () => {
    // A part says what every part says that could not be loaded.
    const description = isPart ? undefined : globalThis.iLn.SelfServeResources.FallbackForAppFailure;
    return (
      <View style={!isPart && styles.page}>
        <FallbackCard description={description} onPress={retry} />
      </View>
    );
  };
  return (
    <ErrorBoundary
      key={attempt}
      shown={shown}
      onError={(error) => logFailure('A Trips screen failed', error)}
      fallback={failed}
    >
      {children}
    </ErrorBoundary>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
});
