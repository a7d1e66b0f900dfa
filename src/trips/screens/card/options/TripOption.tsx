import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { shallowEqual } from 'react-redux';
import { normalize, normalizeHeight, normalizeWidth } from '../../../../common/ui/normalize';
import { Touchable } from '../../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { useKitColors } from '../../../../kit/theme/look';
import { CheckIconV2, GreenTickIcon } from '../cardIcons';

export type TripOptionEntry = {
  id: string;
  svg: ReactNode;
  title: string;
  purchased?: boolean;
  onPress: () => void;
};

type TripOptionProps = { option: TripOptionEntry; isNewer?: boolean; style?: StyleProp<ViewStyle> };

/** Ignores the picture, which is a new element at every render but only depends on the id. */
const isSame = (
  { option: { svg: _, ...before }, ...one }: TripOptionProps,
  { option: { svg: __, ...after }, ...other }: TripOptionProps,
): boolean => shallowEqual(before, after) && shallowEqual(one, other);

export const TripOption = memo(function TripOption({ option, isNewer = false, style }: TripOptionProps) {
  const { Text, Gray7, CardBackground } = useKitColors();
  const { id, svg, title, purchased, onPress } = option;
  const { TripOptionPurchased } = globalThis.iLn.SelfServeResources;
  return (
    <Touchable
      haptics
      // Must not pass on the event, because some handlers have optional parameters.
      onPress={() => onPress()}
      accessibilityLabel={purchased ? `${title}, ${TripOptionPurchased}` : title}
      style={[styles.tile, isNewer && { backgroundColor: CardBackground }, style]}
      testID={`trip-option-${id}-touchable`}
    >
      <View style={styles.picture}>
        {svg}
        {purchased && (
          <View style={isNewer ? styles.newerTick : styles.tick}>
            {isNewer ? <CheckIconV2 /> : <GreenTickIcon />}
          </View>
        )}
      </View>
      <ResponsiveText style={[styles.title, { color: isNewer ? Gray7 : Text.Secondary }]}>
        {title.replace(' ', '\n')}
      </ResponsiveText>
    </Touchable>
  );
}, isSame);

const styles = StyleSheet.create({
  tile: {
    minHeight: normalize(75),
    paddingVertical: normalizeHeight(4),
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalizeHeight(4),
    overflow: 'hidden',
    borderRadius: 4,
  },
  picture: { width: normalize(24), height: normalize(24), alignItems: 'center', justifyContent: 'center' },
  tick: { position: 'absolute', left: normalize(24) - normalizeWidth(4), top: -normalizeHeight(4) },
  newerTick: { position: 'absolute', left: normalize(24) - normalizeWidth(2), top: normalizeHeight(2) },
  title: { fontSize: 11, lineHeight: 13.31, textAlign: 'center' },
});
