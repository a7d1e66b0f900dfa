import type { Ref } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { arrowsBetween } from '../../../common/ui/keys';
import { normalizeWidth } from '../../../common/ui/normalize';
import { useIsCrowded } from '../../../common/ui/useIsCrowded';
import { animateLayout } from '../../../kit/animateLayout';
import { Tab, TabbarType } from './Tab';

export { TabbarType } from './Tab';

type TabRecord = { id: string; title: string };
type Key = string | number;

type TabbarProps<Record extends TabRecord> = {
  tabs?: readonly Record[];
  /** Without a key, the first tab is selected. */
  activeTabId?: Key | null;
  onTabPress: (key: Key) => void;
  /** Returns whether the tab gets a check mark because its task is done. */
  onCheckVerification?: (key: Key) => boolean | undefined;
  scrollable?: boolean;
  showsHorizontalScrollIndicator?: boolean;
  centerAligned?: boolean;
  tabbarType?: TabbarType;
  /** By default, the key is the tab's id. */
  keyExtractor?: (tab: Record) => Key;
  style?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  /** Tells screen readers what the tabs choose between. */
  accessibilityLabel?: string;
  testID?: string;
  tabbarRef?: Ref<ScrollView>;
  /** Filled with the offset of each tab, for callers that scroll to one. */
  dataSourceCords?: number[];
};

const sharesWidth = (type: TabbarType, scrollable: boolean) =>
  type === TabbarType.PRIMARY || (type === TabbarType.SECONDARY && !scrollable);

/** The caller stores which tab is selected. */
export function Tabbar<Record extends TabRecord>({
  tabs = [],
  activeTabId,
  onTabPress,
  onCheckVerification,
  scrollable: alwaysScrolls = false,
  tabbarType = TabbarType.SECONDARY,
  keyExtractor = ({ id }) => id,
  dataSourceCords,
  testID = 'tabbar',
  ...props
}: TabbarProps<Record>) {
  // With very large text, the tabs would not fit into equal shares of the width, so they become scrollable.
  const isCrowded = useIsCrowded() && tabbarType === TabbarType.PRIMARY;
  const scrollable = alwaysScrolls || isCrowded;
  // 0 can be the key of the first traveller or flight, but can also mean that no tab is selected.
  const hasActiveTab = tabs.some((tab) => keyExtractor(tab) === activeTabId);
  const activeKey = hasActiveTab || activeTabId ? activeTabId : tabs[0] && keyExtractor(tabs[0]);
  const press = (key: Key) => {
    animateLayout();
    onTabPress(key);
  };

  return (
    <View testID={testID} role="tablist" aria-label={props.accessibilityLabel} {...arrowsBetween(['tab'])}>
      <ScrollView
        ref={props.tabbarRef}
        horizontal
        scrollEnabled={scrollable}
        showsHorizontalScrollIndicator={props.showsHorizontalScrollIndicator ?? false}
        contentContainerStyle={[
          styles.content,
          props.centerAligned && styles.centered,
          tabbarType === TabbarType.SECONDARY && styles.spaced,
          scrollable && styles.natural,
          isCrowded && styles.whole,
          props.style,
        ]}
      >
        {tabs.map((tab, index) => {
          const key = keyExtractor(tab);
          return (
            <View
              key={key}
              style={[
                sharesWidth(tabbarType, scrollable) && (isCrowded ? styles.filling : styles.growing),
                props.itemStyle,
              ]}
              onLayout={({ nativeEvent }) => {
                if (dataSourceCords) dataSourceCords[index] = nativeEvent.layout.x;
              }}
            >
              <Tab
                title={tab.title}
                active={key === activeKey}
                verified={onCheckVerification?.(key)}
                tabbarType={tabbarType}
                isFirst={index === 0}
                isLast={index === tabs.length - 1}
                onPress={() => press(key)}
                testID={`${tab.id}-pin`}
              />
            </View>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%' },
  centered: { justifyContent: 'center', flexGrow: 1 },
  spaced: { gap: normalizeWidth(10) },
  natural: { width: 'auto' },
  whole: { minWidth: '100%' },
  growing: { flex: 1 },
  filling: { flexGrow: 1 },
});
