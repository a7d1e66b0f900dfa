import { useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useColors } from '../../../../common/ui/colors';
import { Sheet } from '../../../../common/ui/Sheet';
import { useIsStill } from '../../../../common/ui/stillPage';
import { withColon } from '../../../../common/withColon';
import { paymentTexts } from '../../paymentTexts';
import { ScriptPage } from './ScriptPage';

type LearnMoreProps = {
  lender: string;
  /** The lender's line for the amount or, expanded, the window that explains the loans. */
  makePage: (isExpanded: boolean) => string;
  /** The room of the line on the page, once there is a line. */
  style: StyleProp<ViewStyle>;
  /** The lender's script may open windows by itself. */
  opensWindows?: boolean;
  onOpen: () => void;
};

/** What a lender says of its loans, in a line that opens into the lender's own window. */
export function LearnMore({ lender, makePage, style, opensWindows, onOpen }: LearnMoreProps) {
  const colors = useColors();
  const isStill = useIsStill();
  const [isExpanded, setExpand] = useState(false);
  const [isLoaded, setLoaded] = useState(false);
  const [isSized, setSized] = useState(false);
  const collapse = () => {
    setExpand(false);
    setLoaded(false);
  };
  const take = (message: unknown) => {
    if (message === 'loaded') setLoaded(true);
    if (message === 'close' || message === 11 || message === 'failed') collapse();
    if (message !== 'link') return;
    onOpen();
    setExpand(true);
  };
  const title = `${withColon(lender)} ${paymentTexts().LearnMore}`;
  if (isStill) return <View style={style} />;
  const page = { title, onReport: take, javaScriptCanOpenWindowsAutomatically: opensWindows };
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
