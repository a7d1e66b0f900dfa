import type { ReactNode } from 'react';
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { withColon } from '../text/withColon';
import { LiveText } from './LiveRegion';
import { PressArea } from './PressArea';

export type CounterOption<Name extends string = string> = {
  name: Name;
  value: number;
  /** Defaults to 0. */
  minVal?: number;
  maxVal: number;
  label: ReactNode;
  /** Name of the row for screen readers. Needed if `label` is not a string. */
  spokenLabel?: string;
  /** Text below the row. */
  info?: string;
};

export type CounterLook = {
  row?: StyleProp<ViewStyle>;
  box?: StyleProp<ViewStyle>;
  boxDisabled?: StyleProp<ViewStyle>;
  caption?: StyleProp<TextStyle>;
  sign?: StyleProp<TextStyle>;
  signDisabled?: StyleProp<TextStyle>;
  count?: StyleProp<TextStyle>;
  info?: StyleProp<TextStyle>;
};

type CounterListProps<Name extends string> = {
  options: readonly CounterOption<Name>[];
  onChange(name: Name, count: number): void;
  look: CounterLook;
  /** Screen reader labels of the "-" and "+" buttons. */
  buttonLabels: { fewer: string; more: string };
};

type CounterButtonProps = {
  sign: string;
  label: string;
  disabled: boolean;
  look: CounterLook;
  onPress(): void;
};

function CounterButton({ sign, label, disabled, look, onPress }: CounterButtonProps) {
  // The rows may be inside another pressable area.
  const press = (event?: GestureResponderEvent) => {
    event?.stopPropagation?.();
    onPress();
  };
  return (
    <PressArea
      disabled={disabled}
      onPress={press}
      accessibilityLabel={label}
      accessibilityState={{ disabled }}
      style={styles.control}
    >
      <View style={[look.box, disabled && look.boxDisabled]}>
        <Text style={[look.sign, disabled && look.signDisabled]}>{sign}</Text>
      </View>
    </PressArea>
  );
}

export function CounterList<Name extends string>({
  options,
  onChange,
  look,
  buttonLabels,
}: CounterListProps<Name>) {
  return options.map(({ name, value, minVal = 0, maxVal, label, spokenLabel, info }) => {
    const caption = spokenLabel ?? (typeof label === 'string' ? label : '');
    return (
      <View key={name} style={look.row}>
        <View style={styles.row}>
          <View style={styles.caption}>
            {typeof label === 'string' ? <Text style={look.caption}>{label}</Text> : label}
          </View>
          <View style={styles.controls}>
            <CounterButton
              sign="-"
              label={`${withColon(buttonLabels.fewer)} ${caption}`}
              disabled={value <= minVal}
              look={look}
              onPress={() => onChange(name, value - 1)}
            />
            <LiveText
              role="status"
              style={look.count}
              accessibilityLabel={`${value} ${caption}`}
              testID={`count-${name}`}
            >
              {value}
            </LiveText>
            <CounterButton
              sign="+"
              label={`${withColon(buttonLabels.more)} ${caption}`}
              disabled={value >= maxVal}
              look={look}
              onPress={() => onChange(name, value + 1)}
            />
          </View>
        </View>
        {Boolean(info) && <Text style={look.info}>{info}</Text>}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  caption: { flex: 1, paddingRight: 4 },
  controls: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  // Touch area. The visible box inside is smaller than a fingertip.
  control: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
