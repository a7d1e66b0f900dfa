import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Touchable } from '../../../../kit/controls/Touchable';

type FoldingAreaProps = {
  canFold: boolean;
  isFolded: boolean;
  onToggle: () => void;
  /** Stays visible when the area is collapsed. */
  head: ReactNode;
  /** Name of the head for screen readers. */
  label?: string;
  headStyle: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  opacity?: number;
  children?: ReactNode;
  testID?: string;
};

/**
 * Card that collapses or expands wherever it is pressed. For keyboards and screen readers only its head is a control,
 * so that the links and buttons below remain separate controls.
 */
export function FoldingArea({ canFold, isFolded, onToggle, head, children, ...props }: FoldingAreaProps) {
  return (
    <Touchable
      disabled={!canFold}
      accessible={false}
      accessibilityRole="none"
      tabIndex={-1}
      haptics
      opacity={props.opacity}
      onPress={onToggle}
      style={props.style}
      testID={props.testID}
    >
      {canFold ? (
        <Touchable
          type="WITHOUT_FEEDBACK"
          haptics
          onPress={onToggle}
          aria-expanded={!isFolded}
          accessibilityLabel={props.label}
          style={props.headStyle}
        >
          {head}
        </Touchable>
      ) : (
        <View style={props.headStyle}>{head}</View>
      )}
      {children}
    </Touchable>
  );
}
