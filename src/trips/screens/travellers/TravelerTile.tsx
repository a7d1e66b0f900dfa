import { StyleSheet, View } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { useIsCrowded } from '../../../common/ui/useIsCrowded';
import { Touchable } from '../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { MAX_VISIBLE_CHARACTERS } from '../../services/optionalServices/serviceCodes';
import { CheckIconV2 } from '../card/cardIcons';
import type { TravelerAction } from './travelerActions';
import { DiagonalArrowIcon } from './travellerIcons';

const shortened = (text: string) =>
  text.length > MAX_VISIBLE_CHARACTERS ? `${text.slice(0, MAX_VISIBLE_CHARACTERS)}...` : text;

/**
 * The tile of an unavailable service can still be pressed. For an upcoming trip, the traveller's card then shows a
 * notice.
 */
export function TravelerTile({ action, onPress }: { action: TravelerAction; onPress: () => void }) {
  const isCrowded = useIsCrowded();
  const { id, icon, label, value, checked, disabled, service } = action;
  const styles = sheet(useKitColors());
  const name = label.replaceAll('_', ' ');
  const done = checked && globalThis.iLn.SelfServeResources.TravelersTabDone;
  return (
    <Touchable
      haptics
      onPress={onPress}
      disabled={disabled && !service}
      accessibilityLabel={[name, value ?? done].filter(Boolean).join(', ')}
      style={[styles.tile, isCrowded && styles.half, disabled && styles.disabled]}
      testID={`${id}-touchable`}
    >
      <View>
        {icon}
        {checked && (
          <View style={styles.check}>
            <CheckIconV2 />
          </View>
        )}
      </View>
      <View>
        <ResponsiveText style={styles.text}>
          {value ? shortened(value) : label.replaceAll('_', '\n')}
        </ResponsiveText>
        {!service && (
          <View style={styles.arrow}>
            <DiagonalArrowIcon />
          </View>
        )}
      </View>
    </Touchable>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    tile: {
      flex: 1,
      minHeight: Math.max(normalizeHeight(70), 70),
      alignItems: 'center',
      gap: normalizeHeight(3),
      paddingTop: normalizeHeight(6),
      borderRadius: 4,
    },
    half: { flexBasis: '40%' },
    disabled: { opacity: 0.5 },
    check: { position: 'absolute', top: -3, right: -3 },
    text: { fontSize: 11, lineHeight: 13.31, textAlign: 'center', color: colors.Gray },
    arrow: { position: 'absolute', right: -normalizeWidth(12), bottom: 1 },
  }),
);
