import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { themed, useColors } from '../../../common/ui/colors';
import { Mark } from '../../../common/ui/Mark';

/** Replaces only the first placeholder. */
export const withDiscount = (text: string): string =>
  text.replace('{{carDiscountPercentage}}', () => globalThis.iLn.CarResources.CarDiscountPercentage || '10');

const BODY =
  'M4 27V20L8.5 10.5A4 4 0 0 1 12 8H28A4 4 0 0 1 31.5 10.5L36 20V27A2 2 0 0 1 34 29H32.5V32A1.5 1.5 0 0 1 31 33.5H28.5A1.5 1.5 0 0 1 27 32V29H13V32A1.5 1.5 0 0 1 11.5 33.5H9A1.5 1.5 0 0 1 7.5 32V29H6A2 2 0 0 1 4 27Z';

/** Hidden from screen readers, because the text next to it says the same. */
export function CarPicture({ isChosen }: { isChosen: boolean }) {
  const colors = useColors();
  const styles = sheet(colors);
  return (
    <View style={styles.picture}>
      <Svg width={40} height={42} viewBox="0 0 40 42" aria-hidden>
        <Path d={BODY} fill={colors.accent} />
        <Path d="M8.5 19L12 11.5H28L31.5 19Z" fill={colors.card} />
        <Path
          d="M8 24.5A2 2 0 1 0 12 24.5A2 2 0 1 0 8 24.5M28 24.5A2 2 0 1 0 32 24.5A2 2 0 1 0 28 24.5"
          fill={colors.card}
        />
      </Svg>
      {isChosen && (
        <View style={styles.badge}>
          <Mark name="tick" size={14} weight={3} color={colors.card} />
        </View>
      )}
    </View>
  );
}

export function MemberPill() {
  const colors = useColors();
  const styles = sheet(colors);
  return (
    <View style={styles.pill}>
      <Svg width={14} height={14} viewBox="0 0 14 14" aria-hidden>
        <Path
          d="M7 .8L8.9 4.7L13.2 5.3L10.1 8.3L10.8 12.6L7 10.6L3.2 12.6L3.9 8.3L.8 5.3L5.1 4.7Z"
          fill={colors.info}
        />
      </Svg>
      <Text style={styles.pillText}>{globalThis.iLn.CarResources.CarBannerTitleTag}</Text>
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    picture: { width: 44, height: 42 },
    badge: {
      position: 'absolute',
      top: -2,
      right: -4,
      width: 20,
      height: 20,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 10,
      backgroundColor: colors.success,
    },
    pill: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 4,
      paddingHorizontal: 8,
      paddingVertical: 2,
      borderRadius: 12,
      backgroundColor: colors.infoGround,
    },
    pillText: { fontSize: 12, lineHeight: 18, fontWeight: 'bold', color: colors.info },
  }),
);
