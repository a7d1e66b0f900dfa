import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import { isIOS } from '../../common/platformValues';
import { useColors } from '../../common/ui/colors';
import { Icon } from '../../common/ui/Icon';
import { Sheet } from '../../common/ui/Sheet';
import { CLOSE_ID } from '../../common/ui/sheetFocus';
import { TapArea } from '../../common/ui/TapArea';
import { sizes } from './sizes';

export type PresentedScreenProps<Model = unknown, Result = unknown> = {
  refViewModel: Model;
  onSelection: (result: Result) => void;
  onTitleUpdate: (title: string) => void;
  testID: string;
};

type PresentScreenProps<Model, Result> = {
  ScreenName: ComponentType<PresentedScreenProps<Model, Result>>;
  title: string;
  subTitle?: string;
  onClosePressed: () => void;
  resultData?: (result: Result) => void;
  refViewModel: Model;
  isDark?: boolean;
  setPaddingHeaderStyle?: boolean;
};

// On Android the status bar may cover the frame. On iOS the title bar's own margin avoids that.
const COVERED_EDGES: Edge[] = isIOS ? [] : ['top'];
const CLOSE_AREA = { top: 20, right: 20, bottom: 20, left: 20 };

/** Full-screen frame with a title bar. The screen inside can return a result, which also closes the frame. */
export function PresentScreen<Model, Result = unknown>(props: PresentScreenProps<Model, Result>) {
  const { ScreenName, title, subTitle, onClosePressed, resultData, refViewModel, isDark } = props;
  const colors = useColors();
  const [visible, setVisible] = useState(true);
  const [shownTitle, setShownTitle] = useState('');
  useEffect(() => setShownTitle(title), [title]);

  const select = (result: Result) => {
    resultData?.(result);
    setVisible(false);
  };
  const close = () => {
    onClosePressed();
    setVisible(false);
  };
  const ink = isDark ? 'white' : 'black';

  const titleBar = (
    <View
      style={[
        styles.titleBar,
        props.setPaddingHeaderStyle && styles.tallTitleBar,
        isDark && { backgroundColor: colors.raised },
      ]}
    >
      <Text style={[styles.title, { color: ink }]} accessibilityRole="header">
        {shownTitle}
      </Text>
      {Boolean(subTitle?.trim()) && <Text style={[styles.subTitle, { color: ink }]}>{subTitle}</Text>}
      <TapArea
        style={styles.close}
        hitSlop={CLOSE_AREA}
        android_ripple={{ color: 'white' }}
        onPress={close}
        accessibilityRole="button"
        accessibilityLabel={globalThis.iLn.HomeResources.Close}
        testID={CLOSE_ID}
      >
        <Icon iconName="close" iconSize={16} iconColor={colors.link} />
      </TapArea>
    </View>
  );

  return (
    <Sheet
      place="screen"
      visible={visible}
      title={shownTitle || title}
      page=""
      header={titleBar}
      onRequestClose={onClosePressed}
      edges={COVERED_EDGES}
      style={isDark ? styles.dark : styles.light}
      testID="presentScreen"
    >
      <View style={[styles.body, isDark && styles.dark]}>
        <ScreenName
          refViewModel={refViewModel}
          onSelection={select}
          onTitleUpdate={setShownTitle}
          testID="screenName"
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  light: { backgroundColor: 'white' },
  dark: { backgroundColor: 'black' },
  titleBar: {
    marginTop: isIOS ? 30 : 0,
    paddingTop: 10,
    borderBottomWidth: sizes.borderWidth1,
    borderBottomColor: '#d5dde5',
  },
  tallTitleBar: { paddingTop: 40 },
  title: { textAlign: 'center', fontSize: 16, lineHeight: 26, paddingBottom: 9, paddingHorizontal: 44 },
  subTitle: { textAlign: 'center', fontSize: 14, marginTop: -9, paddingBottom: 8 },
  close: { position: 'absolute', top: 15, right: 16, width: 20, height: 20 },
  body: { flex: 1, paddingHorizontal: 20, paddingTop: 20 },
});
