import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logFailure } from '../../../common/safeLog';
import { ErrorBoundary } from '../../../common/ui/ErrorBoundary';
import { FallbackCard } from '../../../kit/pictures/FallbackCard';

/** Keeps a failing screen from taking the app down, and offers to draw it anew. */
export function ErrorBoundaryWrapper({ children }: { children?: ReactNode }) {
  const [attempt, setAttempt] = useState(0);
  const failed = () => (
    <View style={styles.page}>
      <FallbackCard
        description={globalThis.iLn.SelfServeResources.FallbackForAppFailure}
        onPress={() => setAttempt(attempt + 1)}
      />
    </View>
  );
  return (
    <ErrorBoundary
      key={attempt}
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
