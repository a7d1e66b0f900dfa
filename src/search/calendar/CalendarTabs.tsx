import { StyleSheet, Text, View } from 'react-native';
import { formatDate } from '../../common/dates';
import { tabStop } from '../../common/ui/keys';
import { PressArea } from '../../common/ui/PressArea';
import { Icon } from '../../flight/ui/icons/Icon';
import { skinStyles } from '../../flight/ui/skins/widgetSkin';
import { widgetCommonStyles } from '../styles/widgetCommonStyles';
import { spokenDate, type WidgetTexts } from './calendarTexts';

type TabProps = {
  title: string;
  date?: number | null | '';
  isFocused: boolean;
  texts: WidgetTexts;
  onPress(): void;
  /** Takes the tab's date out of the trip. */
  onRemove?: () => void;
};

/** One of the dates that the calendar picks. */
export function CalendarTab({ title, date, isFocused, texts, onPress, onRemove }: TabProps) {
  const color = isFocused ? skinStyles.focusedColor : skinStyles.placeholderStyle;
  const unset = [isFocused && texts.Select, texts.Date].filter(Boolean).join(' ');
  return (
    <View style={[styles.cell, isFocused && skinStyles.tabCellContainerFocused]}>
      <PressArea
        onPress={onPress}
        role="tab"
        aria-selected={isFocused}
        accessibilityLabel={`${title}, ${date ? spokenDate(date, texts) : unset}`}
        style={styles.tab}
        {...tabStop(isFocused)}
      >
        <Text numberOfLines={1} style={[widgetCommonStyles.textSM, color]}>
          {title}
        </Text>
        <View style={styles.date}>
          {date ? (
            <>
              <Text style={[styles.day, color]}>{formatDate(date, 'dd')}</Text>
              <View>
                <Text style={[widgetCommonStyles.textSM, color]}>{texts[formatDate(date, 'mmm')]}</Text>
                <Text style={[widgetCommonStyles.textSM, color]}>{texts[formatDate(date, 'ddd')]}</Text>
              </View>
            </>
          ) : (
            <Text style={[widgetCommonStyles.textBase, widgetCommonStyles.textBold, color]}>{unset}</Text>
          )}
        </View>
      </PressArea>
      {onRemove && (
        <PressArea onPress={onRemove} accessibilityLabel={texts.RemoveReturnDate} style={styles.remove}>
          <Icon iconName="close" iconSize={18} iconColor="#9b9b9b" />
        </PressArea>
      )}
    </View>
  );
}

/** In place of the return tab of a one-way trip. */
export function ReturnOffer({ text, onPress }: { text?: string; onPress: () => void }) {
  return (
    <PressArea onPress={onPress} style={styles.cell}>
      <Text style={[styles.offer, skinStyles.ChooseReturnText, widgetCommonStyles.textBold]}>{text}</Text>
    </PressArea>
  );
}

export const TabDivider = () => <View style={[styles.divider, skinStyles.seperator]} />;

const styles = StyleSheet.create({
  cell: {
    flex: 1,
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    // As wide as the focused tab's line, so that no text moves when that comes.
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  tab: { flex: 1, alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 14 },
  date: { minHeight: 38, flexDirection: 'row', alignItems: 'center', gap: 6 },
  day: { fontSize: 35, lineHeight: 38 },
  remove: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  offer: { flex: 1, paddingHorizontal: 14 },
  divider: { width: 2, height: 45, alignSelf: 'center' },
});
