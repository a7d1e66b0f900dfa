/*
 * Draws one tab's content: an icon above a label, each of which can be absent. The tab's type
 * selects a drawing and its test id from a table, and the caller's colour is passed on to that
 * drawing. The label uses the same colour unless it is given its own.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { named } from '../../../common/records/named';
import type { DrawingProps } from '../../../kit/controls/controlDrawings';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import {
  CorvantaIcon,
  DealsIcon,
  KestrovaWalletIcon,
  ProfileIcon,
  RewardsIcon,
  SearchIcon,
  TripsIcon,
} from './tabDrawings';

export const BottomTabbarIconType = named(
  'CORVANTA',
  'BOOK_NOW',
  'TRIPS',
  'NOTIFICATION',
  'KESTROVA_WALLET',
  'SEARCH',
  'REWARDS',
  'DEALS',
  'TRIPS_V2',
  'KESTROVA_WALLET_V2',
  'CORVANTA_V2',
  'PROFILE',
);
/**
 * Shares its name with the constant above, so a single import serves both as the value and as the
 * union of its keys.
 */
export type BottomTabbarIconType = keyof typeof BottomTabbarIconType;

/** Types that are not listed here have a label but no icon. */
const drawings: {
  /**
   * The keys are optional, so a lookup can give undefined and has to be handled by the reader of
   * the table.
   */
  readonly [Kind in BottomTabbarIconType]?: readonly [Drawing: ComponentType<DrawingProps>, testID: string];
} = {
  SEARCH: [SearchIcon, 'search-icon'],
  CORVANTA_V2: [CorvantaIcon, 'corvanta-icon'],
  TRIPS_V2: [TripsIcon, 'trips-icon'],
  DEALS: [DealsIcon, 'deals-icon'],
  KESTROVA_WALLET_V2: [KestrovaWalletIcon, 'kestrova-wallet-icon'],
  REWARDS: [RewardsIcon, 'rewards-icon'],
  PROFILE: [ProfileIcon, 'profile-icon'],
};

type BottomTabIconProps = { type: BottomTabbarIconType; color: string; label?: string; labelColor?: string };

/**
 * The default for `labelColor` also applies when a caller passes undefined explicitly.
 */
export function BottomTabIcon({ type, color, label, labelColor = color }: BottomTabIconProps) {
  // For a type without an entry, such as 'BOOK_NOW', the empty array leaves both names undefined,
  // and only the label is rendered.
  const [Drawing, testID] = drawings[type] ?? [];
  return (
    <View style={styles.column} testID="bottom-tab-icon">
      {Drawing && (
        <View testID={testID}>
          <Drawing width={23} height={22} color={color} />
        </View>
      )}
      {label ? <ResponsiveText style={[styles.label, { color: labelColor }]}>{label}</ResponsiveText> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { height: '100%', alignItems: 'center', gap: 8 },
  label: { fontSize: 13, lineHeight: 16, textAlign: 'center' },
});
