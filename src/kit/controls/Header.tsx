import { type ComponentType, useState } from 'react';
import { StatusBar, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { isIOS } from '../../common/platformValues';
import { normalizeHeight, normalizeWidth } from '../../common/ui/normalize';
import { statusBarHeight } from '../../platform/deviceInfo';
import { ResponsiveText } from '../text/ResponsiveText';
import { Theme } from '../theme/carTheme';
import { Button } from './Button';
import type { DrawingProps } from './controlDrawings';
import { BackIcon, MoreVertIcon } from './icons';

type HeaderProps = {
  navigation?: { canGoBack(): boolean; goBack(): void };
  stackSize?: number;
  showBack?: boolean;
  /** Called instead of going back. */
  onBack?: () => void;
  title?: string;
  TitleIcon?: ComponentType<DrawingProps>;
  headerTitleStyle?: StyleProp<TextStyle>;
  showBottomBorder?: boolean;
  showButton?: boolean;
  showButtonIcon?: boolean;
  ButtonIcon?: ComponentType<DrawingProps>;
  buttonTitle?: string;
  buttonLoader?: boolean;
  buttonStyle?: StyleProp<TextStyle>;
  buttonContainerStyle?: StyleProp<ViewStyle>;
  showMoreVert?: boolean;
  /** The screen's own menu. The button with three dots opens and closes it. */
  MoreVertComponent?: ComponentType;
};

/** Header of the car add-on's screens when the add-on runs as an app of its own. */
export function Header({ stackSize = 1, ...props }: HeaderProps) {
  const { navigation, title, TitleIcon, MoreVertComponent } = props;
  const [menuOpen, setMenuOpen] = useState(false);
  const styles = (sheet ??= makeStyles());

  const goBack = () => {
    if (props.onBack) props.onBack();
    else if (stackSize > 1 && navigation?.canGoBack()) navigation.goBack();
  };
  const paddingTop = isIOS ? statusBarHeight() : StatusBar.currentHeight;

  return (
    <View style={[styles.bar, { paddingTop }, props.showBottomBorder && styles.border]}>
      {props.showBack && (
        <View style={styles.back}>
          <BackIcon onPress={goBack} />
        </View>
      )}
      {Boolean(title?.trim()) && (
        <View style={styles.titleRow}>
          {TitleIcon && <TitleIcon width={20} height={20} />}
          <ResponsiveText numberOfLines={1} style={[styles.title, props.headerTitleStyle as TextStyle]}>
            {title}
          </ResponsiveText>
          {props.showButton && <HeaderButton {...props} />}
        </View>
      )}
      {props.showMoreVert && (
        <View style={styles.more}>
          <MoreVertIcon onPress={() => setMenuOpen(!menuOpen)} />
        </View>
      )}
      {menuOpen && MoreVertComponent && (
        <View style={styles.menu}>
          <MoreVertComponent />
        </View>
      )}
    </View>
  );
}

/** Button beside the title. It has no action yet, and no screen shows it. */
function HeaderButton({ ButtonIcon, buttonTitle, ...props }: HeaderProps) {
  const styles = (sheet ??= makeStyles());
  return (
    <>
      <View style={styles.spacer} />
      <Button
        loader={props.buttonLoader}
        style={props.buttonStyle}
        containerStyle={[styles.pill, props.buttonContainerStyle]}
        accessibilityLabel={buttonTitle}
      >
        {props.showButtonIcon && ButtonIcon && <ButtonIcon width={20} height={20} />}
        {Boolean(buttonTitle?.trim()) && (
          <ResponsiveText style={styles.pillTitle}>{buttonTitle}</ResponsiveText>
        )}
      </Button>
    </>
  );
}

// Created when the first header renders, since design sizes depend on the window.
let sheet: ReturnType<typeof makeStyles> | undefined;

const makeStyles = () =>
  StyleSheet.create({
    bar: {
      width: '100%',
      height: normalizeHeight(100),
      paddingHorizontal: normalizeWidth(16),
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: Theme.Colors.Light,
      // Lets the menu overlap the screen below.
      zIndex: 100,
    },
    border: { borderBottomWidth: 0.5, borderBottomColor: '#E0E0E0' },
    back: { position: 'absolute', left: normalizeWidth(16), bottom: normalizeHeight(16), zIndex: 1 },
    titleRow: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: normalizeHeight(14),
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: normalizeWidth(4),
      // Leaves room for the back button and the menu.
      paddingHorizontal: normalizeWidth(16) + 32,
      pointerEvents: 'box-none',
    },
    title: { flexShrink: 1, fontSize: 18, fontWeight: '500', lineHeight: 22, color: '#1B1B1B' },
    spacer: { width: normalizeWidth(5) },
    pill: {
      borderRadius: 19,
      borderWidth: 2,
      borderColor: Theme.Colors.Primary,
      backgroundColor: Theme.Colors.Light,
      height: normalizeHeight(36),
      paddingHorizontal: normalizeWidth(16),
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
    },
    pillTitle: { fontSize: 14, fontWeight: '500', lineHeight: 16.71, color: Theme.Colors.Primary },
    more: { position: 'absolute', right: normalizeWidth(16), bottom: normalizeHeight(16), zIndex: 1 },
    menu: {
      position: 'absolute',
      bottom: normalizeHeight(-44),
      right: normalizeWidth(10),
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 4,
      borderWidth: 0.5,
      borderColor: '#ccc',
      shadowColor: '#ccc',
      shadowRadius: 20,
      shadowOffset: { width: 0, height: normalizeHeight(4) },
      shadowOpacity: 1,
      elevation: 100,
      zIndex: 100,
    },
  });
