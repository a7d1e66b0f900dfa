import { Button } from '../../../../kit/controls/Button';

type AddButtonProps = {
  isInCart: boolean;
  /** Name of the item, for screen readers. */
  name?: string;
  onPress: () => void;
  /** Shows the Remove button as an outline instead of a filled button. */
  isRemoveOutlined?: boolean;
  disabled?: boolean;
  disabledText?: string;
  block?: boolean;
  testID?: string;
};

export function AddButton({ isInCart, name = '', isRemoveOutlined, disabledText, ...props }: AddButtonProps) {
  const { AddNow, Remove } = globalThis.iLn.SelfServeResources;
  const text = (props.disabled && disabledText) || (isInCart ? Remove : AddNow);
  return (
    <Button
      type={isInCart && isRemoveOutlined ? 'PRIMARY_INVERSION' : 'PRIMARY'}
      haptics
      accessibilityLabel={`${text} ${name}`.trim()}
      containerStyle={{ minHeight: 44, borderRadius: 4 }}
      {...props}
    >
      {text}
    </Button>
  );
}
