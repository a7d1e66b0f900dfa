import type { ReactElement, Ref } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { normalize } from '../../../../common/ui/normalize';
import { Touchable } from '../../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { CarIconV2, CompleteTripIcon, HotelIcon, TaxiIconV2 } from './crossSellIcons';

type CrossSellItemProps = { title: string; icon: ReactElement; onPress?: () => void };

export function CrossSellItem({ title, icon, onPress }: CrossSellItemProps) {
  const styles = crossSellItemsStyles(useKitColors());
  return (
    <Touchable haptics onPress={() => onPress?.()} style={styles.tile}>
      {icon}
      <ResponsiveText style={styles.title}>{title}</ResponsiveText>
    </Touchable>
  );
}

type CrossSellItemsProps = {
  showHotel?: boolean;
  showCar?: boolean;
  showAirportTaxi?: boolean;
  onBookHotelPress?: () => void;
  onBookCarPress?: () => void;
  onBookTaxiPress?: () => void;
  /** The tour of the page points at this block. */
  crossSellRef?: Ref<View>;
  onCrossSellLayout?: (event: LayoutChangeEvent) => void;
};

/** Offers of a hotel, a car and an airport taxi for the trip, side by side. */
export function CrossSellItems({ crossSellRef, onCrossSellLayout, ...props }: CrossSellItemsProps) {
  const styles = crossSellItemsStyles(useKitColors());
  const texts = globalThis.iLn.SelfServeResources;
  return (
    <View ref={crossSellRef} onLayout={onCrossSellLayout} collapsable={false} style={styles.card}>
      <View style={styles.head}>
        <CompleteTripIcon />
        <ResponsiveText style={styles.heading} accessibilityRole="header">
          {texts.CrossSellSectionHeading}
        </ResponsiveText>
      </View>
      <View style={styles.tiles}>
        {props.showHotel && (
          <CrossSellItem
            title={texts.CrossSellSectionBookHotel}
            icon={<HotelIcon />}
            onPress={props.onBookHotelPress}
          />
        )}
        {props.showCar && (
          <CrossSellItem
            title={texts.CrossSellSectionBookCar}
            icon={<CarIconV2 />}
            onPress={props.onBookCarPress}
          />
        )}
        {props.showAirportTaxi && (
          <CrossSellItem
            title={texts.CrossSellSectionBookAirportTaxi}
            icon={<TaxiIconV2 />}
            onPress={props.onBookTaxiPress}
          />
        )}
      </View>
    </View>
  );
}

const crossSellItemsStyles = kitThemed((colors) =>
  StyleSheet.create({
    card: { gap: normalize(12), padding: normalize(12), borderRadius: 8, backgroundColor: colors.Light },
    head: { flexDirection: 'row', alignItems: 'center', gap: normalize(10) },
    heading: { flex: 1, fontSize: 16, lineHeight: 22, fontWeight: '700', color: colors.Text.Primary },
    tiles: { flexDirection: 'row', gap: normalize(14) },
    tile: {
      flex: 1,
      alignItems: 'center',
      gap: normalize(8),
      minHeight: 44,
      padding: normalize(10),
      borderRadius: 8,
      overflow: 'hidden',
      backgroundColor: colors.PrimaryBackground,
    },
    title: { fontSize: 12, lineHeight: 16, textAlign: 'center', color: colors.Text.Primary },
  }),
);
