import { StyleSheet, Text, View } from 'react-native';
import { Choices } from '../../common/ui/Choices';
import { useIsCrowded } from '../../common/ui/useIsCrowded';
import { searchWidgetStyles } from '../styles/searchWidgetStyles';
import { widgetCommonStyles } from '../styles/widgetCommonStyles';

type SegmentedTabsProps = {
  /** Names the choice for screen readers. */
  label: string;
  values?: readonly string[];
  selectedIndex: number;
  /** Returns the press handler of a tab. */
  onTabPress(index: number): () => void;
};

export function SegmentedTabs({ label, values = [], selectedIndex, onTabPress }: SegmentedTabsProps) {
  const isCrowded = useIsCrowded();
  return (
    <Choices
      kind="tab"
      label={label}
      choices={values.map((text, index) => ({ value: index, label: text }))}
      value={selectedIndex}
      onChange={(index) => onTabPress(index)()}
      style={[widgetCommonStyles.flexRow, isCrowded && styles.wrapping]}
      choiceStyle={() => [styles.area, isCrowded && styles.wide]}
      draw={(choice, isSelected) => (
        <View style={[searchWidgetStyles.tripTypeTabStyle, styles.tab, isSelected && styles.selected]}>
          <Text style={[styles.text, isSelected && widgetCommonStyles.textBold]}>{choice.label}</Text>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, paddingHorizontal: 4, paddingVertical: 2 },
  wrapping: { flexWrap: 'wrap' },
  wide: { flexBasis: 'auto' },
  tab: { flexGrow: 1, padding: 4, borderWidth: 1, borderColor: '#fff4', backgroundColor: '#fff0' },
  selected: { backgroundColor: '#fff3' },
  text: { color: 'white', textAlign: 'center', fontSize: 14 },
});
