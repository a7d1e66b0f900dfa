import { Text } from 'react-native';
import { BusyMark } from '../../common/ui/BusyMark';
import { useColors } from '../../common/ui/colors';
import { PressArea } from '../../common/ui/PressArea';
import { searchWidgetStyles } from '../styles/searchWidgetStyles';

type SearchButtonProps = {
  text?: string;
  onPress(): void;
  /** The search is on its way. */
  isBusy?: boolean;
};

/** Ends every search form. */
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
        <BusyMark color="white" />
      ) : (
        <Text style={searchWidgetStyles.searchButtonTextStyles}>{text}</Text>
      )}
    </PressArea>
  );
}
