/*
 * Draws a column of add-on cards under an optional title, with one experiment flag choosing the
 * card version for the whole list. Settings that are the same for all cards are gathered once in
 * `card`. Each row with an id reports where it was laid out, so that a parent can scroll to it.
 */
import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { getAddonsEnhancementExperimentSelector } from '../../../domain/state/tripsSelectors';
import { useTripsSelector } from '../../../shell/store/hooks';
import { AncillaryCard } from '../card/AncillaryCard';
import type { AncillaryCardProps } from '../card/ancillaryCardProps';
import { AncillaryCardV2 } from '../card/NewerAncillaryCard';

type AncillaryListProps = Pick<
  AncillaryCardProps,
  'trip' | 'confirmationTrip' | 'purchased' | 'showAddButton' | 'onAddNow' | 'onShowAddonsDetailsModal'
> & {
  title?: string;
  /** Add-ons by their codes, or bundles by their names. */
  list?: readonly NonNullable<AncillaryCardProps['ancillary']>[];
  /**
   * Marks the entries as bundles for both card versions; on the older card it also turns on the
   * disclaimer.
   */
  bundles?: boolean;
  addBottomSpace?: boolean;
  /** Called with the vertical position of each add-on's card in the list. */
  setDataSourceCords?: (id: number, top: number) => void;
};

export function AncillaryList({ title, list = [], bundles = false, ...props }: AncillaryListProps) {
  const styles = ancillaryListStyles(useKitColors());
  const isNewer = Boolean(useTripsSelector(getAddonsEnhancementExperimentSelector));
  // These two concern only the list and its rows, so they are taken out before the rest is spread
  // onto the cards.
  const { addBottomSpace, setDataSourceCords, ...cardProps } = props;
  const card = { ...cardProps, isBundle: bundles, fullWidth: true };
  return (
    <View style={styles.list}>
      {title ? (
        <View style={styles.header}>
          <ResponsiveText style={styles.title} accessibilityRole="header">
            {title}
          </ResponsiveText>
        </View>
      ) : (
        <View style={styles.gap} />
      )}
      {list.map((ancillary, index) => {
        // The key falls back from id to name to index, and an entry without an id reports no
        // position. The reported `y` is relative to this list, so a parent has to add the list's
        // own offset: a card at 120 in a list at 300 is reached by scrolling to 420.
        const { id, name } = ancillary;
        return (
          <View
            key={id ?? name ?? index}
            style={styles.row}
            onLayout={({ nativeEvent }) => id !== undefined && setDataSourceCords?.(id, nativeEvent.layout.y)}
          >
            {isNewer ? (
              <AncillaryCardV2
                {...card}
                ancillary={ancillary}
                iconSize={36}
                showDisclaimer
                fromAncillaryList
                showMoreDisabled
              />
            ) : (
              <AncillaryCard {...card} ancillary={ancillary} showDisclaimer={bundles} />
            )}
          </View>
        );
      })}
      {addBottomSpace && <View style={styles.bottom} />}
    </View>
  );
}

/**
 * An untitled list starts with `gap` in place of the header, so its first card keeps some distance
 * from what is above.
 */
const ancillaryListStyles = kitThemed(({ Text }) =>
  StyleSheet.create({
    list: { paddingHorizontal: normalizeWidth(20) },
    header: { paddingVertical: normalizeHeight(10) },
    title: { fontSize: 16, lineHeight: 22, fontWeight: '700', color: Text.Primary },
    gap: { height: normalizeHeight(10) },
    row: { marginBottom: normalizeHeight(10) },
    bottom: { height: normalizeHeight(40) },
  }),
);
