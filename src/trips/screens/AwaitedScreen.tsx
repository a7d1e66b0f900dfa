import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FallbackCard } from '../../kit/pictures/FallbackCard';

/** Says that a page is not to be had yet. It goes when the last of the Trips screens is there. */
export function AwaitedScreen() {
  const { PageAwaitedTitle, PageAwaited } = globalThis.iLn.SelfServeResources;
  return (
    <View style={styles.page}>
      <FallbackCard title={PageAwaitedTitle} description={PageAwaited} showButton={false} />
    </View>
  );
}

/** The app without what a wrapper will draw over it. */
export const AwaitedWrapper = ({ children }: { children?: ReactNode }) => children;

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: 16 },
});
