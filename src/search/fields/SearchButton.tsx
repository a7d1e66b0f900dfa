import { Text } from 'react-native';
import { useColors } from '../../common/ui/colors';
import { PressArea } from '../../common/ui/PressArea';
import { searchWidgetStyles } from '../styles/searchWidgetStyles';

/** Ends every search form. */
export function SearchButton({ text, onPress }: { text?: string; onPress(): void }) {
  const { action } = useColors();
  return (
    <PressArea
      onPress={onPress}
      style={[searchWidgetStyles.searchButtonContainer, { marginTop: 16, backgroundColor: action }]}
    >
      <Text style={searchWidgetStyles.searchButtonTextStyles}>{text}</Text>
    </PressArea>
  );
}
