import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Touchable } from '../../../../kit/controls/Touchable';

type FoldingAreaProps = {
  canFold: boolean;
  isFolded: boolean;
  onToggle: () => void;
  /** What stays when it is folded. */
  head: ReactNode;
  /** What a screen reader calls the head. */
  label?: string;
  headStyle: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  opacity?: number;
  children?: ReactNode;
  testID?: string;
};

/**
 * A card that folds wherever it is pressed. For a keyboard and a screen reader its head alone is the control, so that
 * the links and buttons below stay controls of their own.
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
