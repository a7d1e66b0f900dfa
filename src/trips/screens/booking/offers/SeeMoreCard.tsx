/*
 * Renders the card at the end of a row of offers that leads to more of them, or just a strip of
 * empty space when its flag is off. The card measures itself after its first layout and keeps that
 * width in state; only then is the street drawn, scaled to fit. Title and location text come from
 * the global resources, and the colours of both card and drawing come from the kit theme.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { Touchable } from '../../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { NextIcon } from '../../kit/tripIcons';

/** Drawing of a street with hotels in the evening. */
function Street({ width }: { width: number }) {
  const { Primary, PrimaryBackground, SecondaryBorder } = useKitColors();
  // The height factor matches the viewBox: 250 wide gives 150 high, so the drawing scales without
  // distortion or empty bands. Change one and the other has to follow.
  return (
    <Svg width={width} height={width * 0.6} viewBox="0 0 250 150" aria-hidden>
      <Rect width={250} height={150} fill={PrimaryBackground} />
      <Circle cx={205} cy={34} r={16} fill="#FFDE80" />
      <Path d="M0 150V92H40V70H84V150ZM170 150V84H214V104H250V150Z" fill={SecondaryBorder} />
      <Path d="M92 150V38H162V150Z" fill={Primary} />
      <Path
        d="M102 50H114V62H102ZM121 50H133V62H121ZM140 50H152V62H140ZM102 72H114V84H102ZM121 72H133V84H121ZM140 72H152V84H140ZM102 94H114V106H102ZM121 94H133V106H121ZM140 94H152V106H140ZM120 122H134V150H120Z"
        fill="#FFFFFF"
      />
    </Svg>
  );
}

type SeeMoreCardProps = {
  location?: string;
  maxHeight?: number;
  onPress?: () => void;
  showSeeMoreCard: boolean;
};

export const SeeMoreCard = memo(function SeeMoreCard({
  location = '',
  maxHeight,
  ...props
}: SeeMoreCardProps) {
  const styles = seeMoreCardStyles(useKitColors());
  // Stays 0 until the first layout event, which keeps the picture area empty until there is a real
  // width to draw with.
  const [width, setWidth] = useState(0);
  // This return has to stay below the hooks, since the flag can change between renders. The spacer
  // is as wide as the card's right margin, so the row ends with the same gap in both cases.
  if (!props.showSeeMoreCard) return <View style={styles.end} />;
  // The location goes in through a function because a plain replacement string would give
  // sequences such as `$&` a special meaning. Without a location the placeholder becomes an empty
  // text.
  const { MoreOptionsTitle, MoreOptionsLocation } = globalThis.iLn.SelfServeResources;
  return (
    <Touchable
      type="OPACITY"
      onPress={props.onPress}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width - normalize(4))}
      style={[styles.card, Boolean(maxHeight) && { height: maxHeight }]}
      testID="see-more-card"
    >
      <View style={styles.words}>
        <ResponsiveText style={styles.title}>{MoreOptionsTitle}</ResponsiveText>
        <View style={styles.row}>
          <ResponsiveText style={styles.location}>
            {MoreOptionsLocation.replace('{{location}}', () => location)}
          </ResponsiveText>
          <View style={styles.next}>
            <NextIcon height={9} width={6} />
          </View>
        </View>
      </View>
      <View style={styles.picture}>{width > 0 && <Street width={width} />}</View>
    </Touchable>
  );
});

/**
 * `overflow: 'hidden'` clips the drawing to the rounded corners. The picture takes the height left
 * under the words and sits at the bottom of it.
 */
export const seeMoreCardStyles = kitThemed((colors) =>
  StyleSheet.create({
    end: { width: normalizeWidth(18) },
    card: {
      width: normalizeWidth(258),
      marginLeft: normalizeWidth(12),
      marginRight: normalizeWidth(18),
      borderWidth: 1,
      borderRadius: 8,
      borderColor: colors.Border,
      backgroundColor: colors.Light,
      overflow: 'hidden',
    },
    words: { padding: normalizeWidth(14), gap: normalizeHeight(4) },
    title: { fontSize: 16, lineHeight: 22, fontWeight: '700', color: colors.Text.Primary },
    row: { flexDirection: 'row', alignItems: 'center', gap: normalizeWidth(8) },
    location: { flex: 1, fontSize: 13, lineHeight: 18, color: colors.Text.Secondary },
    next: {
      width: normalize(28),
      height: normalize(28),
      borderRadius: normalize(14),
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.PrimaryBackground,
    },
    picture: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  }),
);
