import { StyleSheet } from 'react-native';
import { named } from '../../common/records/named';
import { normalize, normalizeHeight, normalizeWidth } from '../../common/ui/normalize';
import {
  BackDrawing,
  DefaultCloseDrawing,
  GrayHelpDrawing,
  HelpDrawing,
  MoreVertDrawing,
  PreviousDrawing,
  PrimaryCloseDrawing,
  RoundCloseDrawing,
  SecondaryCloseDrawing,
} from './controlDrawings';
import { Touchable } from './Touchable';

type IconProps = {
  height?: number;
  width?: number;
  color?: string;
  onPress?: () => void;
  testID?: string;
};

/** Additional touch area around the icons, which are smaller than a finger. */
const REACH = 10;

export const BackIcon = ({ height = 28, width = 28, color, onPress, testID = 'back-action' }: IconProps) => (
  <Touchable
    haptics
    onPress={onPress}
    style={[styles.icon, { borderRadius: 8, paddingHorizontal: normalizeWidth(2) }]}
    hitSlop={REACH}
    accessibilityLabel={globalThis.iLn.SelfServeResources.GoBack}
    testID={testID}
  >
    <BackDrawing height={normalizeHeight(height)} width={normalizeWidth(width)} color={color} />
  </Touchable>
);

export const MoreVertIcon = ({ height = 24, width = 24, onPress }: Omit<IconProps, 'testID' | 'color'>) => (
  <Touchable
    onPress={onPress}
    style={[styles.icon, { width: normalize(24), height: normalize(24) }]}
    hitSlop={REACH}
    accessibilityLabel={globalThis.iLn.SelfServeResources.MoreOptions}
  >
    <MoreVertDrawing height={normalizeHeight(height)} width={normalizeWidth(width)} />
  </Touchable>
);

export const PreviousIcon = ({ height = 22, width = 22, onPress }: Omit<IconProps, 'testID' | 'color'>) => (
  <Touchable
    haptics
    onPress={onPress}
    style={{ padding: normalize(5) }}
    hitSlop={REACH}
    accessibilityLabel={globalThis.iLn.SelfServeResources.GoBack}
  >
    <PreviousDrawing height={normalize(height)} width={normalize(width)} />
  </Touchable>
);

type HelpIconProps = Omit<IconProps, 'color'> & { isGray?: boolean; disabled?: boolean };

/** Button that starts the tour of a screen or sheet. */
export function HelpIcon({
  height = 26,
  width = 26,
  isGray,
  testID = 'help-action',
  ...props
}: HelpIconProps) {
  const Drawing = isGray ? GrayHelpDrawing : HelpDrawing;
  return (
    <Touchable
      {...props}
      haptics
      testID={testID}
      style={[styles.icon, { minHeight: 44, minWidth: 36, borderRadius: 8 }]}
      accessibilityLabel={globalThis.iLn.SelfServeResources.ShowMeAround}
    >
      <Drawing height={normalizeHeight(height)} width={normalizeWidth(width)} />
    </Touchable>
  );
}

export const CloseButtonType = named('PRIMARY', 'SECONDARY', 'ROUND', 'DEFAULT');
export type CloseButtonType = keyof typeof CloseButtonType;

type CloseIconProps = {
  type?: CloseButtonType;
  onPress?: () => void;
  haptics?: boolean;
  disabled?: boolean;
  /** Only for the types `PRIMARY` and `SECONDARY`. */
  color?: string;
  testID?: string;
};

function CloseDrawing({ type, color }: Pick<CloseIconProps, 'type' | 'color'>) {
  if (type === 'PRIMARY') return <PrimaryCloseDrawing color={color} />;
  if (type === 'SECONDARY') return <SecondaryCloseDrawing color={color} />;
  return type === 'ROUND' ? <RoundCloseDrawing /> : <DefaultCloseDrawing />;
}

export const CloseIcon = ({ type, color, ...props }: CloseIconProps) => (
  <Touchable
    {...props}
    style={[styles.icon, { padding: normalize(10) }]}
    hitSlop={REACH}
    accessibilityLabel={globalThis.iLn.SelfServeResources.Close}
  >
    <CloseDrawing type={type} color={color} />
  </Touchable>
);

const styles = StyleSheet.create({
  // Clips the ripple at the rounded corners.
  icon: { alignItems: 'center', justifyContent: 'center', borderRadius: 4, overflow: 'hidden' },
});
