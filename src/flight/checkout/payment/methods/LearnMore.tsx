import { useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { withColon } from '../../../../common/text/withColon';
import { useColors } from '../../../../common/ui/colors';
import { Sheet } from '../../../../common/ui/Sheet';
import { useIsSnapshot } from '../../../../common/ui/snapshotPage';
import { paymentTexts } from '../../paymentTexts';
import { ScriptPage } from './ScriptPage';

type LearnMoreProps = {
  lender: string;
  /**
   * Returns the page with the lender's one-line offer for the amount or, if expanded, with the window that explains the
   * loans.
   */
  makePage: (isExpanded: boolean) => string;
  /** Reserves the space for the line, once the line has loaded. */
  style: StyleProp<ViewStyle>;
  /** Allows the lender's script to open windows by itself. */
  opensWindows?: boolean;
  onOpen: () => void;
};

/** One-line offer of a lender. A press on its link opens the lender's own window. */
export function LearnMore({ lender, makePage, style, opensWindows, onOpen }: LearnMoreProps) {
  const colors = useColors();
  const isSnapshot = useIsSnapshot();
  const [isExpanded, setExpand] = useState(false);
  const [isLoaded, setLoaded] = useState(false);
  const [isSized, setSized] = useState(false);
  const collapse = () => {
    setExpand(false);
    setLoaded(false);
  };
  const handleReport = (message: unknown) => {
    if (message === 'loaded') setLoaded(true);
    if (message === 'close' || message === 11 || message === 'failed') collapse();
    if (message !== 'link') return;
    onOpen();
    setExpand(true);
  };
  const title = `${withColon(lender)} ${paymentTexts().LearnMore}`;
  if (isSnapshot) return <View style={style} />;
  const page = { title, onPageMessage: handleReport, javaScriptCanOpenWindowsAutomatically: opensWindows };
  return (
    <>
      <View style={isSized && style}>
        {!isExpanded && (
          <ScriptPage
            {...page}
            html={makePage(false)}
            onNavigationStateChange={({ loading }) => !loading && setSized(true)}
            style={styles.line}
          />
        )}
      </View>
      {isExpanded && (
        <Sheet place="screen" title={title} onRequestClose={collapse}>
          <View style={styles.window}>
            <ScriptPage {...page} html={makePage(true)} onLeave={collapse} />
            {!isLoaded && (
              <View style={[StyleSheet.absoluteFill, styles.waiting]}>
                <ActivityIndicator size="large" color={colors.link} />
              </View>
            )}
          </View>
        </Sheet>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  line: { backgroundColor: 'transparent' },
  window: { flex: 1 },
  waiting: { alignItems: 'center', justifyContent: 'center' },
});
