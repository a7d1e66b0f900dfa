import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logFailure } from '../../../common/safeLog';
import { ErrorBoundary } from '../../../common/ui/ErrorBoundary';
import { FallbackCard } from '../../../kit/pictures/FallbackCard';

type ErrorBoundaryWrapperProps = {
  children?: ReactNode;
  /** True for one part of a page. The other parts stay visible. */
  isPagePart?: boolean;
  /** The rendered record. When this value changes, the failed part is rendered again automatically. */
  shown?: unknown;
  /** Reloads the rendered data. Rendering the same data again would fail again. */
  onReload?: () => void;
};

export function ErrorBoundaryWrapper({ children, isPagePart, shown, onReload }: ErrorBoundaryWrapperProps) {
  const [attempt, setAttempt] = useState(0);
  const retry = () => {
    onReload?.();
    setAttempt(attempt + 1);
  };
  const failed = () => {
    // Parts of a page use the default text for content that could not be loaded.
    const description = isPagePart ? undefined : globalThis.iLn.SelfServeResources.FallbackForAppFailure;
    return (
      <View style={!isPagePart && styles.page}>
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
