import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useColors } from '../../common/ui/colors';
import { Icon } from '../../common/ui/Icon';
import { TapArea } from '../../common/ui/TapArea';
import { useFormSkin } from '../skins/widgetSkin';
import { dateFieldStyles } from '../styles/dateFieldStyles';
import { widgetCommonStyles } from '../styles/widgetCommonStyles';

type SearchInputViewProps = {
  /** The field's value, empty if none is set. */
  title?: ReactNode;
  placeholder?: ReactNode;
  /**
   * The field's icon. Fields with the travellers' ("user1") or the rooms' icon ("hotel2") always show the placeholder.
   */
  iconName?: string;
  /** Text for screen readers. Defaults to the visible text. */
  label?: string;
  containerStyle?: StyleProp<ViewStyle>;
  onInputPressed?: () => void;
  isDate?: boolean;
  isHotel?: boolean;
  isTime?: boolean;
  isLoc?: boolean;
  isRoom?: boolean;
};

const ICON_SIZE = 24;

/** The box of one form field. A press opens the field's picker. */
export function SearchInputView(props: SearchInputViewProps) {
  const { link, text, textSoft } = useColors();
  const { searchInputV2 } = useFormSkin();
  const { title = '', placeholder = '', iconName, isDate, isHotel, isTime, isLoc, isRoom } = props;
  const isSummary = iconName === 'user1' || iconName === 'hotel2';
  const hasValue = Boolean(title) || isSummary;
  return (
    <TapArea
      onPress={() => props.onInputPressed?.()}
      accessibilityRole="button"
      accessibilityLabel={props.label}
      style={[
        isDate ? dateFieldStyles.dateContainer : dateFieldStyles.container,
        props.containerStyle,
        searchInputV2,
      ]}
    >
      {iconName !== undefined && (
        <View style={styles.icon}>
          <Icon
            iconName={iconName}
            iconSize={isDate && !isRoom ? ICON_SIZE * 0.8 : ICON_SIZE}
            iconColor={link}
          />
        </View>
      )}
      <Text
        style={[
          widgetCommonStyles.textBase,
          isTime ? widgetCommonStyles.wid80 : styles.text,
          isHotel || isDate ? widgetCommonStyles.paddingHorizontal4 : widgetCommonStyles.paddingHorizontal8,
          isDate && !isLoc && styles.indented,
          iconName !== undefined && styles.besideIcon,
          { color: hasValue ? text : textSoft },
        ]}
      >
        {title && !isSummary ? title : placeholder}
      </Text>
      {isTime && (
        <View style={styles.timeMarker}>
          <Icon iconName="chevron-down" iconSize={16} iconColor={link} />
        </View>
      )}
    </TapArea>
  );
}

const styles = StyleSheet.create({
  /** Fixed width, so that icons of both sizes and the texts beside them line up. */
  icon: { width: 36, alignItems: 'center' },
  text: { flex: 1 },
  indented: { paddingLeft: 9, paddingRight: 0 },
  besideIcon: { paddingLeft: 0 },
  timeMarker: { position: 'absolute', right: 12 },
});
