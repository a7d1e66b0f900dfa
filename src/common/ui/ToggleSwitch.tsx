import { useEffect, useRef } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { themed, useColors } from './colors';
import { PressArea } from './PressArea';

type ToggleSwitchProps = {
  isOn: boolean;
  onToggle: () => void;
  /** Screen reader label of the switch. */
  label: string;
  /** Colour of the track while the switch is on. */
  color?: string;
  testID?: string;
};

const TRAVEL = 22;
const MOVING_MS = 120;

/** A large switch that looks the same on every platform. */
export function ToggleSwitch({ isOn, onToggle, label, color, testID }: ToggleSwitchProps) {
  const colors = useColors();
  const styles = sheet(colors);
  const place = useRef(new Animated.Value(isOn ? TRAVEL : 0)).current;
  useEffect(() => {
    Animated.timing(place, {
      toValue: isOn ? TRAVEL : 0,
      duration: MOVING_MS,
      useNativeDriver: true,
    }).start();
  }, [isOn, place]);
  const ground = color ?? colors.success;
  return (
    <PressArea
      role="switch"
      aria-checked={isOn}
      accessibilityLabel={label}
      onPress={onToggle}
      style={styles.area}
      testID={testID}
    >
      <Animated.View style={[styles.track, isOn && { backgroundColor: ground, borderColor: ground }]}>
        <Animated.View style={[styles.thumb, { transform: [{ translateX: place }] }]} />
      </Animated.View>
    </PressArea>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    area: { minWidth: 52, minHeight: 44, justifyContent: 'center', alignItems: 'flex-end' },
    track: {
      width: 52,
      height: 30,
      padding: 2,
      borderWidth: 1,
      borderRadius: 15,
      borderColor: colors.controlBorder,
      backgroundColor: '#dbdbdb',
    },
    thumb: {
      width: 24,
      height: 24,
      borderRadius: 12,
      backgroundColor: 'white',
      boxShadow: '0 1px 3px rgba(0, 0, 0, 0.35)',
    },
  }),
);
