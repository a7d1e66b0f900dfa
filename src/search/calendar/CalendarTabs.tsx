import { StyleSheet, Text, View } from 'react-native';
import { fromStamp } from '../../common/time/dates';
import { writeDate } from '../../common/time/moments';
import { useColors } from '../../common/ui/colors';
import { Icon } from '../../common/ui/Icon';
import { tabStop } from '../../common/ui/keys';
import { PressArea } from '../../common/ui/PressArea';
import { useIsCrowded } from '../../common/ui/useIsCrowded';
import { useFormSkin } from '../skins/widgetSkin';
import { widgetCommonStyles } from '../styles/widgetCommonStyles';
import { spokenDate, type WidgetTexts } from './calendarTexts';

type TabProps = {
  title: string;
  /** Read by screen readers instead of the title. */
  name: string;
  date?: number | null | '';
  isFocused: boolean;
  texts: WidgetTexts;
  /** Text of a one-way search that offers to add a return flight. Shown instead of the return date. */
  offer?: string | false;
  onPress(): void;
};

export function CalendarTab({ title, name, date, isFocused, texts, offer, onPress }: TabProps) {
  const isCrowded = useIsCrowded();
  const { textSoft } = useColors();
  const skin = useFormSkin();
  const color = isFocused ? skin.focusedColor : { color: textSoft };
  const unset = [isFocused && texts.Select, texts.Date].filter(Boolean).join(' ');
  return (
    <View style={[styles.cell, isFocused && skin.tabCellContainerFocused]}>
      <PressArea
        onPress={onPress}
        role="tab"
        aria-selected={isFocused}
        accessibilityLabel={offer || `${name}, ${date ? spokenDate(date, texts) : unset}`}
        style={styles.tab}
        {...tabStop(isFocused)}
      >
        {offer ? (
          <Text style={[skin.ChooseReturnText, widgetCommonStyles.textBold]}>{offer}</Text>
        ) : (
          <>
            <Text numberOfLines={isCrowded ? undefined : 1} style={[widgetCommonStyles.textSM, color]}>
              {title}
            </Text>
            <View style={styles.date}>
              {date ? (
                <>
                  <Text style={[styles.day, color]}>{writeDate(fromStamp(date), 'DD')}</Text>
                  <View>
                    <Text style={[widgetCommonStyles.textSM, color]}>
                      {writeDate(fromStamp(date), 'MMM')}
                    </Text>
                    <Text style={[widgetCommonStyles.textSM, color]}>
                      {writeDate(fromStamp(date), 'ddd')}
                    </Text>
                  </View>
                </>
              ) : (
                <Text style={[widgetCommonStyles.textBase, widgetCommonStyles.textBold, color]}>{unset}</Text>
              )}
            </View>
          </>
        )}
      </PressArea>
    </View>
  );
}

export const RemoveReturn = ({ label, onPress }: { label?: string; onPress: () => void }) => (
  <PressArea onPress={onPress} accessibilityLabel={label} style={styles.remove}>
    <Icon iconName="close" iconSize={18} iconColor="#9b9b9b" />
  </PressArea>
);

export function TabDivider() {
  const { seperator } = useFormSkin();
  return <View style={[styles.divider, seperator]} />;
}

const styles = StyleSheet.create({
  cell: {
    flex: 1,
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    // As wide as the line under the focused tab, so that the text does not move when the tab gets the focus.
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  tab: { flex: 1, alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 14 },
  date: { minHeight: 38, flexDirection: 'row', alignItems: 'center', gap: 6 },
  day: { fontSize: 35, lineHeight: 38 },
  remove: {
    position: 'absolute',
    right: 0,
    top: 10,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  divider: { width: 2, height: 45, alignSelf: 'center' },
});
