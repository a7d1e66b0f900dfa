import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../common/normalize';
import { type CloseButtonType, CloseIcon, PreviousIcon } from '../controls/icons';
import { ResponsiveText } from '../text/ResponsiveText';
import { themed, useColors } from '../theme/look';

export type SheetHeaderProps = {
  closeModal?: () => void;
  title?: string;
  subTitle?: string;
  subSubTitle?: string;
  headerStyle?: StyleProp<ViewStyle>;
  headerTextStyle?: TextStyle;
  subTitleStyle?: TextStyle;
  closeIconColor?: string;
  closeButtonType?: CloseButtonType;
  showBack?: boolean;
  onBack?: () => void;
  showTitle?: boolean;
  showDragBar?: boolean;
  testID?: string;
};

/** The top of a sheet: a way back, a bar to drag it by, and a way out. Beside a drag bar the title stands below. */
export function SheetHeader({ showTitle = true, showDragBar = true, ...props }: SheetHeaderProps) {
  const styles = sheet(useColors());
  const title = showTitle && props.title ? <TitleBlock {...props} /> : null;
  return (
    <View style={[styles.header, props.headerStyle]}>
      <View style={styles.row}>
        <View style={styles.cell} testID={props.showBack ? 'previous-action' : undefined}>
          {props.showBack && <PreviousIcon onPress={props.onBack} />}
        </View>
        <View style={[styles.cell, styles.middle]}>
          {showDragBar ? <View style={styles.dragBar} /> : title}
        </View>
        <View style={[styles.cell, styles.end]}>
          <CloseIcon
            type={props.closeButtonType}
            color={props.closeIconColor}
            haptics
            onPress={props.closeModal}
            testID={`${props.testID}-close`}
          />
        </View>
      </View>
      {showDragBar && title}
    </View>
  );
}

function TitleBlock({ title, subTitle, subSubTitle, headerTextStyle, subTitleStyle }: SheetHeaderProps) {
  const styles = sheet(useColors());
  return (
    <View style={styles.middle}>
      <ResponsiveText style={[styles.title, headerTextStyle]} accessibilityRole="header">
        {title}
      </ResponsiveText>
      {Boolean(subTitle) && (
        <ResponsiveText style={[styles.subTitle, subTitleStyle]}>
          {subTitle} <ResponsiveText style={styles.subSubTitle}>{subSubTitle}</ResponsiveText>
        </ResponsiveText>
      )}
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    header: { paddingHorizontal: normalizeWidth(16), paddingVertical: normalizeHeight(10) },
    row: { flexDirection: 'row', alignItems: 'center' },
    cell: { flex: 1, alignItems: 'flex-start' },
    middle: { alignItems: 'center' },
    end: { alignItems: 'flex-end' },
    dragBar: {
      width: normalizeWidth(85),
      height: normalizeHeight(5),
      borderRadius: 4,
      backgroundColor: colors.Border,
    },
    title: { fontSize: 14, fontWeight: 'bold', color: colors.Text.Primary, textAlign: 'center' },
    subTitle: { fontSize: 11, fontWeight: 'bold', color: colors.Text.Secondary, textAlign: 'center' },
    subSubTitle: { fontSize: 11, fontWeight: 'normal' },
  }),
);
