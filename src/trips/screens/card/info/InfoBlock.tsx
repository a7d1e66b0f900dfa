import type { ReactNode } from 'react';
import { Image, type ImageResizeMode, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { formatUrl } from '../../../../kit/addresses/pictureAddresses';
import { Touchable } from '../../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import type { MaybeTrip } from '../../../domain/records/confirmationTrip';
import type { TripListItem } from '../../../domain/records/tripListItem';
import type { TripType } from '../../../domain/vocabulary/bookingKinds';

export type InfoProps = {
  guid?: string;
  trip?: TripListItem;
  tripType?: keyof typeof TripType;
  confirmationTrip?: MaybeTrip;
  disabled?: boolean;
  collapse?: boolean;
  onPress?: () => void;
};

type InfoBlockProps = Pick<InfoProps, 'disabled' | 'onPress'> & {
  /** Texts for screen readers: first the start, then the end. On the screen they are side by side. */
  spokenTexts: (string | number | undefined)[];
  children: ReactNode;
};

/** Summary of a booking. A press anywhere opens the details. */
export const InfoBlock = ({ disabled, onPress, spokenTexts, children }: InfoBlockProps) => (
  <Touchable
    haptics
    disabled={disabled}
    onPress={() => onPress?.()}
    accessibilityLabel={spokenTexts.filter(Boolean).join(', ')}
    style={styles.block}
  >
    {children}
  </Touchable>
);

export const InfoGroup = ({ children }: { children: ReactNode }) => (
  <View style={styles.group}>{children}</View>
);

type EndsProps = {
  start?: ReactNode;
  end?: ReactNode;
  textStyle: StyleProp<TextStyle>;
  /** Shown between the start and the end. */
  children?: ReactNode;
};

/** Line with the start on the left and the end on the right. */
export const Ends = ({ start, end, textStyle, children }: EndsProps) => (
  <View style={styles.ends}>
    <ResponsiveText style={[textStyle, styles.end]}>{start}</ResponsiveText>
    {children}
    <ResponsiveText style={[textStyle, styles.end, styles.right]}>{end}</ResponsiveText>
  </View>
);

export const DashIcon = () => <View style={[styles.dash, { width: normalizeWidth(10) }]} />;
export const LongDash = () => <View style={[styles.dash, styles.middle, { width: normalizeWidth(28) }]} />;

type HeadProps = {
  picture?: string;
  resizeMode: ImageResizeMode;
  title?: string;
  text?: string;
  badge?: string;
};

/** Head of the enhanced form, with a picture. */
export function InfoHead({ picture, resizeMode, title, text, badge }: HeadProps) {
  const looks = infoStyles(useKitColors());
  return (
    <View style={styles.headRow}>
      <View style={looks.picture}>
        {Boolean(picture) && (
          <Image
            key={picture}
            source={{ uri: formatUrl(picture) }}
            resizeMode={resizeMode}
            style={StyleSheet.absoluteFill}
            aria-hidden
          />
        )}
      </View>
      <View style={styles.headTexts}>
        <ResponsiveText style={looks.title}>{title}</ResponsiveText>
        <ResponsiveText style={looks.text}>{text}</ResponsiveText>
      </View>
      {Boolean(badge) && (
        <View style={looks.badge}>
          <ResponsiveText style={looks.badgeText}>{badge}</ResponsiveText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: normalizeHeight(12), paddingVertical: normalizeHeight(4) },
  group: { gap: normalizeHeight(2) },
  ends: { flexDirection: 'row', justifyContent: 'space-between', gap: normalizeWidth(8) },
  end: { flex: 1 },
  right: { textAlign: 'right' },
  dash: { height: 1, alignSelf: 'center', backgroundColor: '#A6B2CC' },
  middle: { marginHorizontal: normalizeWidth(4) },
  headRow: { flexDirection: 'row', alignItems: 'flex-start', gap: normalizeWidth(10) },
  headTexts: { flex: 1 },
});

/** Styles for the summaries of hotels, cars and transfers: first for the plain form, then for the enhanced one. */
export const infoStyles = kitThemed((colors) => {
  const { Text } = colors;
  const text = { fontSize: 12, lineHeight: 16, fontWeight: '400' } as const;
  return StyleSheet.create({
    name: { fontSize: 16, lineHeight: 20, fontWeight: '600', color: Text.Primary },
    label: { ...text, color: Text.Secondary },
    value: { ...text, color: Text.Primary },
    strong: { ...text, fontWeight: '700', color: Text.Primary },
    count: { fontSize: 14, lineHeight: 18, fontWeight: '700', color: Text.Primary },

    title: { fontSize: 24, lineHeight: 30, fontWeight: '700', color: Text.Highlight2 },
    text: { ...text, color: Text.Label },
    textStrong: { ...text, fontWeight: '700', color: Text.Label },
    place: { fontSize: 16, lineHeight: 22, fontWeight: '700', color: Text.Highlight2 },
    date: { fontSize: 14, lineHeight: 17, fontWeight: '700', color: Text.Highlight2 },
    picture: {
      width: normalize(41),
      height: normalize(41),
      overflow: 'hidden',
      borderRadius: 4,
      backgroundColor: colors.Gray2,
    },
    badge: {
      paddingHorizontal: normalizeWidth(6),
      paddingVertical: normalizeHeight(3),
      borderRadius: 4,
      backgroundColor: colors.WarningBackground3,
    },
    badgeText: { fontSize: 10, lineHeight: 13, fontWeight: '700', color: Text.Label },
  });
});
