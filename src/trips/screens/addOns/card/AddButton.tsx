import { Button } from '../../../../kit/controls/Button';

type AddButtonProps = {
  isInCart: boolean;
  /** What is added. */
  name?: string;
  onPress: () => void;
  /** The button that takes out is only framed. */
  framesRemove?: boolean;
  disabled?: boolean;
  disabledText?: string;
  block?: boolean;
  testID?: string;
};

/** Puts something into the cart, or takes it out again. */
export function AddButton({ isInCart, name = '', framesRemove, disabledText, ...props }: AddButtonProps) {
  const { AddNow, Remove } = globalThis.iLn.SelfServeResources;
  const text = (props.disabled && disabledText) || (isInCart ? Remove : AddNow);
  return (
    <Button
      type={isInCart && framesRemove ? 'PRIMARY_INVERSION' : 'PRIMARY'}
      haptics
      accessibilityLabel={`${text} ${name}`.trim()}
      containerStyle={{ minHeight: 44, borderRadius: 4 }}
      {...props}
    >
      {text}
    </Button>
  );
}
