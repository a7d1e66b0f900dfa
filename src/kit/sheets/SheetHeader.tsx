import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../common/ui/normalize';
import { TapArea } from '../../common/ui/TapArea';
import { inertProps } from '../../platform/inertProps';
import { type CloseButtonType, CloseIcon, HelpIcon, PreviousIcon } from '../controls/icons';
import { ResponsiveText } from '../text/ResponsiveText';
import { kitThemed, useKitColors } from '../theme/look';

export type SheetHeaderProps = {
  closeModal?: () => void;
  title?: string;
  subTitle?: string;
  subSubTitle?: string;
  headerStyle?: StyleProp<ViewStyle>;
  headerTextContainerStyle?: StyleProp<ViewStyle>;
  headerTextStyle?: TextStyle;
  subTitleStyle?: TextStyle;
  closeIconColor?: string;
  closeButtonType?: CloseButtonType;
  showBack?: boolean;
  onBack?: () => void;
  showTitle?: boolean;
  showDragBar?: boolean;
  /** Shows a help icon before the close button. With `disableCoachMark`, the icon cannot be pressed. */
  showHelpIcon?: boolean;
  onHelpIconPress?: () => void;
  disableCoachMark?: boolean;
  /** A tour is shown over the sheet. The header is dimmed, and a press on the header ends the tour. */
  coachMarkShown?: boolean;
  onCloseCoachmarks?: () => void;
  testID?: string;
};

/** The title is shown below the drag bar, or in its place if there is none. */
export function SheetHeader({ showTitle = true, showDragBar = true, ...props }: SheetHeaderProps) {
  const styles = sheet(useKitColors());
  const title = showTitle && props.title ? <TitleBlock {...props} /> : null;
  return (
    <View style={[styles.header, props.headerStyle]}>
      <View {...inertProps(Boolean(props.coachMarkShown))} style={styles.row}>
        <View style={styles.cell} testID={props.showBack ? 'previous-action' : undefined}>
          {props.showBack && <PreviousIcon onPress={props.onBack} />}
        </View>
        {props.showHelpIcon && <View style={styles.cell} />}
        <View style={styles.centre}>{showDragBar ? <View style={styles.dragBar} /> : title}</View>
        {props.showHelpIcon && (
          <View style={[styles.cell, styles.end]}>
            <HelpIcon isGray disabled={props.disableCoachMark} onPress={props.onHelpIconPress} />
          </View>
        )}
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
      {props.coachMarkShown && (
        <TapArea
          style={[StyleSheet.absoluteFill, styles.dimmed]}
          onPress={props.onCloseCoachmarks}
          accessibilityRole="button"
          accessibilityLabel={globalThis.iLn.SelfServeResources.Close}
          testID="sheet-header-overlay"
        />
      )}
    </View>
  );
}

/** Second header row that contains only the drag bar. */
export function BareHeader({ showDragBar = true }: Pick<SheetHeaderProps, 'showDragBar'>) {
  const styles = sheet(useKitColors());
  return (
    <View style={styles.header}>
      <View style={styles.centre}>{showDragBar && <View style={styles.dragBar} />}</View>
    </View>
  );
}

function TitleBlock({
  title,
  subTitle,
  subSubTitle,
  headerTextContainerStyle,
  headerTextStyle,
  subTitleStyle,
}: SheetHeaderProps) {
  const styles = sheet(useKitColors());
  return (
    <View style={[styles.titleBlock, headerTextContainerStyle]}>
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

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    header: { paddingHorizontal: normalizeWidth(16), paddingVertical: normalizeHeight(10) },
    row: { flexDirection: 'row', alignItems: 'center' },
    // Same width at both ends, so that the centre is the centre of the sheet.
    cell: { width: 44, alignItems: 'flex-start' },
    centre: { flex: 1, alignItems: 'center' },
    titleBlock: { alignItems: 'center' },
    dimmed: { backgroundColor: colors.CoachMarks.Overlay },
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
