import { StyleSheet, Text, View } from 'react-native';
import { themed, useColors } from '../../common/ui/colors';
import { arrowsBetween, tabStop } from '../../common/ui/keys';
import { PressArea } from '../../common/ui/PressArea';
import { useAppDispatch } from '../store/hooks';
import { type DayZone, type TimeWindow, updateTimeAsSearch } from './dayTimes';
import type { TimeFilter } from './filterTables';
import { sendFilter } from './sendFilter';
import { ZoneDrawing } from './ZoneDrawing';

type TileProps = { item: DayZone; onPress: () => void; isTabStop: boolean };

function DayZoneTile({ item, onPress, isTabStop }: TileProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const { label, icon, isEnable, isSelected } = item;
  const times = `${item.displayTimeIn} - ${item.displayTimeOut}`;
  return (
    <PressArea
      role="checkbox"
      aria-checked={isSelected}
      aria-disabled={!isEnable}
      disabled={!isEnable}
      accessibilityLabel={`${label}, ${times}`}
      onPress={onPress}
      style={[styles.tile, isSelected && styles.selected, !isEnable && styles.disabled]}
      {...tabStop(isTabStop)}
    >
      <ZoneDrawing icon={icon} color={isEnable ? colors.link : colors.textFaint} />
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.times}>{times}</Text>
    </PressArea>
  );
}

type DayZoneProps = { title: string; filterType: TimeFilter; all: TimeWindow; chosen: TimeWindow };

/**
 * Filters one kind of time by the parts of the day. Pressing a part selects only that one. Pressing a selected part
 * clears the filter.
 */
export function DayZoneComponent({ title, filterType, all, chosen }: DayZoneProps) {
  const dispatch = useAppDispatch();
  const zones = updateTimeAsSearch(all, chosen);
  const firstEnabled = zones.findIndex(({ isEnable }) => isEnable);
  return (
    <View role="group" aria-label={title} style={layout.grid} {...arrowsBetween(['checkbox'])}>
      {zones.map((zone, index) => (
        <DayZoneTile
          key={zone.code}
          item={zone}
          onPress={() => {
            const values = zone.isSelected ? all : [zone.actualTimeIn, zone.actualTimeOut];
            void dispatch(sendFilter(filterType, [...values]));
          }}
          isTabStop={index === firstEnabled}
        />
      ))}
    </View>
  );
}

const layout = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 10 },
});

const sheet = themed((colors) =>
  StyleSheet.create({
    tile: {
      width: '48.5%',
      minHeight: 100,
      // The wider border of a chosen tile must not move the tile's content.
      padding: 4,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: colors.controlBorder,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 4,
    },
    selected: { padding: 3, borderWidth: 2, borderColor: colors.link },
    disabled: { backgroundColor: colors.skeleton, borderColor: colors.skeleton },
    label: { fontSize: 14, color: colors.text, textAlign: 'center' },
    times: { fontSize: 13, fontWeight: '600', color: colors.text, textAlign: 'center' },
  }),
);
