import { Text } from 'react-native';
import { ButtonSpinner } from '../../common/ui/ButtonSpinner';
import { useColors } from '../../common/ui/colors';
import { PressArea } from '../../common/ui/PressArea';
import { searchWidgetStyles } from '../styles/searchWidgetStyles';

type SearchButtonProps = {
  text?: string;
  onPress(): void;
  /** True while the search is being prepared. */
  isBusy?: boolean;
};

export function SearchButton({ text, onPress, isBusy }: SearchButtonProps) {
  const { action } = useColors();
  return (
    <PressArea
      onPress={onPress}
      accessibilityLabel={text}
      aria-busy={isBusy || undefined}
      style={[searchWidgetStyles.searchButtonContainer, { marginTop: 16, backgroundColor: action }]}
    >
      {isBusy ? (
        <ButtonSpinner color="white" />
      ) : (
        <Text style={searchWidgetStyles.searchButtonTextStyles}>{text}</Text>
      )}
    </PressArea>
  );
}
