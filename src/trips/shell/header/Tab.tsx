/*
 * Draws one tab of a tab bar in one of three looks. `Tab` holds no state: the parent says whether
 * it is active and where it stands in the row, and gets presses back through `onPress`. The theme
 * colours go through `looks`, whose entry for the tab type is layered over the shared `styles`,
 * with the active variant on top.
 */
import { StyleSheet, View } from 'react-native';
import { named } from '../../../common/records/named';
import { tabStop } from '../../../common/ui/keys';
import { Mark } from '../../../common/ui/Mark';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';

/** Styles of tabs: a segmented control, chips, or plain text on the header. */
export const TabbarType = named('PRIMARY', 'SECONDARY', 'UNDERLINED');
/**
 * `Tab` uses this value as a key into `looks`, so a name added to the constant needs an entry
 * there too. Without one, `look` would be undefined and reading `look.tab` would throw.
 */
export type TabbarType = keyof typeof TabbarType;

type TabProps = {
  title: string;
  active: boolean;
  /** Shows a check mark, for example once a traveller's details are complete. */
  verified?: boolean;
  tabbarType: TabbarType;
  /**
   * Position in the row, which matters only for `PRIMARY`, where just the outer corners are
   * rounded. A single tab is both first and last and gets all four corners.
   */
  isFirst?: boolean;
  isLast?: boolean;
  onPress: () => void;
  testID?: string;
};

/**
 * The radius of 9 is half of the side of 18, which makes the box a circle. Change both together.
 */
export const CheckIcon = () => (
  <View style={styles.check}>
    <Mark name="tick" size={normalize(12)} color="#FFFFFF" weight={3} />
  </View>
);

export function Tab({ title, active, verified, tabbarType, isFirst, isLast, onPress, testID }: TabProps) {
  // The order of the style arrays below matters, since later entries win: the look overrides the
  // shared border and radius, and the active style overrides the look.
  const look = looks(useKitColors())[tabbarType];
  return (
    <View
      style={[
        styles.tab,
        look.tab,
        active && look.activeTab,
        tabbarType === 'PRIMARY' && isFirst && styles.roundLeft,
        tabbarType === 'PRIMARY' && isLast && styles.roundRight,
      ]}
    >
      <Touchable
        haptics
        onPress={onPress}
        accessibilityRole="tab"
        aria-selected={active}
        {...tabStop(active)}
        style={styles.touchable}
        testID={testID}
      >
        {verified && <CheckIcon />}
        <ResponsiveText style={[look.title, active && look.activeTitle]}>{title}</ResponsiveText>
      </Touchable>
      {active && tabbarType === 'UNDERLINED' && <View style={look.underline} />}
    </View>
  );
}

/**
 * The tab is at least 44 high however small the screen scale is: if `normalizeHeight(42)` gave 38,
 * the result would be 44, and if it gave 50, the result would be 50.
 */
const styles = StyleSheet.create({
  tab: { minHeight: Math.max(44, normalizeHeight(42)), borderWidth: 1, borderRadius: 4, overflow: 'hidden' },
  touchable: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeWidth(6),
    paddingHorizontal: normalizeWidth(12),
  },
  roundLeft: { borderTopLeftRadius: 4, borderBottomLeftRadius: 4 },
  roundRight: { borderTopRightRadius: 4, borderBottomRightRadius: 4 },
  check: {
    width: normalize(18),
    height: normalize(18),
    borderRadius: normalize(9),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#008A04',
  },
});

/**
 * The three entries share the same keys, so `Tab` can read any of them without checking the type
 * first. That is why `UNDERLINED` has an empty `activeTab`.
 */
const looks = kitThemed((colors) => {
  const title = {
    flexShrink: 1,
    fontSize: 14,
    lineHeight: 18,
    fontWeight: 'bold',
    textAlign: 'center',
  } as const;
  // Positioned absolutely, so showing the line doesn't move the title or change the tab's height.
  // `Tab` draws it only for the active `UNDERLINED` tab.
  const underline = {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    width: '80%',
    height: normalizeHeight(4),
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    backgroundColor: colors.Light,
  } as const;
  return {
    PRIMARY: StyleSheet.create({
      tab: { borderRadius: 0, borderColor: colors.InActiveBorder },
      activeTab: { backgroundColor: colors.Primary, borderColor: colors.Primary },
      title: { ...title, color: colors.Text.InActive },
      activeTitle: { color: colors.Light },
      underline,
    }),
    SECONDARY: StyleSheet.create({
      tab: { borderColor: colors.Border },
      activeTab: { borderColor: colors.Primary, backgroundColor: colors.PrimaryBackground },
      title: { ...title, color: colors.Text.Unfocused },
      activeTitle: { color: colors.Primary },
      underline,
    }),
    UNDERLINED: StyleSheet.create({
      tab: { borderWidth: 0, backgroundColor: 'transparent' },
      activeTab: {},
      title: { ...title, fontWeight: '600', color: '#FFFFFF8C' },
      activeTitle: { color: colors.Light },
      underline,
    }),
  };
});
