import { memo, useState } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { AccessibleSign, SeatIcon } from '../../../common/seats/SeatIcon';
import { asTitle } from '../../../common/text/language';
import { ColorsProvider } from '../../../common/ui/colors';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { animateLayout } from '../../../kit/animateLayout';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { capitalizeEachWord } from '../../../kit/text/textUtils';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { DownIcon, UpIcon } from '../kit/arrows';
import { seatColors } from './seatColors';
import { seatDrawing } from './seatDrawing';
import { SeatLegends, type SeatMapLegendTexts } from './seatMapCodes';

type SeatLegendProps = {
  seat: { SeatCode: number };
  isSelectedSeat?: boolean;
  isPurchased?: boolean;
  legend: string;
  showLabel?: boolean;
};

export function SeatLegend({ seat, isSelectedSeat, isPurchased, legend, showLabel = true }: SeatLegendProps) {
  const styles = sheet(useKitColors());
  return (
    <View style={styles.legend}>
      <View style={styles.sample} aria-hidden importantForAccessibility="no-hide-descendants">
        <SeatIcon {...seatDrawing(seat, { isChosen: isSelectedSeat || isPurchased })} />
      </View>
      {showLabel && (
        <ResponsiveText style={styles.text}>{asTitle(legend, capitalizeEachWord)}</ResponsiveText>
      )}
    </View>
  );
}

/** Height of the window below which the seats need all the space. */
export const LOW_WINDOW = 640;

type SeatMapLegendsProps = {
  seatMapLegends: SeatMapLegendTexts;
  showHandicapSeats: boolean;
  onToggleHandicapedSeats: () => void;
};

export const SeatMapLegends = memo(function SeatMapLegends({
  seatMapLegends,
  showHandicapSeats,
  onToggleHandicapedSeats,
}: SeatMapLegendsProps) {
  const colors = useKitColors();
  const styles = sheet(colors);
  const texts = globalThis.iLn.SelfServeResources;
  const [showlegends, setShown] = useState(() => Dimensions.get('window').height >= LOW_WINDOW);
  const toggleSeatMapLegends = () => {
    logEvent(EventNames.SEATMAP_LEGENDS_TOGGLED, { showlegends }, { showlegends });
    setShown(!showlegends);
    animateLayout();
  };
  const Arrow = showlegends ? UpIcon : DownIcon;
  return (
    <ColorsProvider value={seatColors(colors)}>
      <View style={styles.block}>
        <View style={styles.header}>
          <ResponsiveText style={styles.title}>{texts.SeatMapLegendTitle}</ResponsiveText>
          <Touchable
            onPress={toggleSeatMapLegends}
            style={styles.toggle}
            hitSlop={8}
            aria-expanded={showlegends}
            testID="seat-map-legends-toggle-button"
          >
            <ResponsiveText style={[styles.title, { color: colors.Text.Link }]}>
              {showlegends ? texts.SeatMapLegendHide : texts.SeatMapLegendShow}
            </ResponsiveText>
            <Arrow color={colors.Text.Link} />
          </Touchable>
        </View>
        {showlegends && (
          <View style={styles.items}>
            {SeatLegends.map(({ id, ...legend }) => {
              const text = seatMapLegends[id];
              return text ? <SeatLegend key={id} {...legend} legend={text} /> : null;
            })}
            <Touchable
              haptics
              opacity={0}
              onPress={onToggleHandicapedSeats}
              style={styles.switch}
              hitSlop={12}
              role="switch"
              aria-checked={showHandicapSeats}
              accessibilityLabel={texts.ShowAccessibleSeats}
              testID="handicapped-seat-toggle-button"
            >
              <View style={[styles.track, showHandicapSeats && styles.trackOn]} />
              <View style={[styles.knob, showHandicapSeats && styles.knobOn]}>
                <AccessibleSign size={normalize(14)} color={colors.Primary} />
              </View>
            </Touchable>
          </View>
        )}
      </View>
    </ColorsProvider>
  );
});

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    block: { paddingHorizontal: normalizeWidth(16), gap: normalizeHeight(6) },
    header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    title: { fontSize: 14, fontWeight: 'bold', color: colors.Text.SecondaryHeading },
    toggle: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 28 },
    items: { flexDirection: 'row', flexWrap: 'wrap' },
    legend: {
      width: '50%',
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalizeWidth(9),
      paddingRight: normalizeWidth(12),
      marginBottom: normalizeHeight(6),
    },
    sample: {
      width: normalize(20),
      height: normalize(20),
      alignItems: 'center',
      justifyContent: 'center',
      transform: [{ scale: normalize(20) / 35 }],
    },
    text: { flexShrink: 1, fontSize: 12, color: '#51555E' },
    switch: { width: normalizeWidth(48), height: normalize(24), justifyContent: 'center' },
    track: {
      width: normalizeWidth(40),
      height: normalizeHeight(18),
      borderRadius: 12,
      backgroundColor: '#9DA1AE',
    },
    trackOn: { backgroundColor: '#00AB53' },
    knob: {
      position: 'absolute',
      left: 0,
      width: normalize(22),
      height: normalize(22),
      borderRadius: 22,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: '#fff',
      boxShadow: `0 1px 3px ${colors.Shadow}`,
    },
    knobOn: { left: normalizeWidth(40) - normalize(22) + 4 },
  }),
);
