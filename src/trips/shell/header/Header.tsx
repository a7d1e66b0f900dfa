/*
 * Draws the coloured band at the top of a Trips screen: back button and bell on the left, logo and
 * title in the middle, action buttons on the right, and a chat box or list tabs underneath. What
 * appears depends on the `show...` options together with the route name, the user, the chat state
 * and a global setting, so equal options can give different headers on two screens. Back and close
 * presses end in `goBack`, which picks one way out, unless the web view can step back by itself.
 * The bell, help and chat icons call `headerActions`, and the hamburger opens the navigation
 * drawer.
 */
import { DrawerActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BrandLogo } from '../../../common/ui/BrandLogos';
import { GradientBox } from '../../../common/ui/GradientBox';
import { normalize, normalizeWidth } from '../../../common/ui/normalize';
import { logEvent } from '../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../kit/analytics/tripsEventNames';
import { BackIcon, CloseButtonType, CloseIcon, HelpIcon } from '../../../kit/controls/icons';
import { screenMap } from '../../../kit/redirection/vocabulary';
import { useKitColors } from '../../../kit/theme/look';
import type { TripsScreenOptions } from '../../../kit/web/tripsScreens';
import { statusBarHeight } from '../../../platform/deviceInfo';
import { dispatchTrips } from '../../domain/state/tripsState';
import { isMainApp } from '../app/isMainApp';
import { getChatbotPayloadSelector, getChatbotVisibleSelector } from '../chatState/chatSelectors';
import { resetWebViewActiveTab, setActiveWebView } from '../global/globalActions';
import { updateFromDeeplink } from '../routing/routingActions';
import { useTripsSelector } from '../store/hooks';
import { getShowBookingDetailsCoachMarkIconSelector } from '../tours/coachMarksSelectors';
import { getUserSelector } from '../user/userSelectors';
import { AppTitle } from './AppTitle';
import { BookingChatBox } from './BookingChatBox';
import { onChatIconPress, onHelpIconPress, onNotificationPress } from './headerActions';
import { SearchDrawing } from './headerDrawings';
import {
  HamburgerIcon,
  HeaderChatIcon,
  HeaderChatIconV3,
  MinimizeIcon,
  NotificationIcon,
} from './headerIcons';
import { ListingTabbar } from './ListingTabbar';

/** Header options that a screen can change while it is open. */
export type HeaderOptions = TripsScreenOptions & {
  description?: string;
  showMinimise?: boolean;
  showSearch?: boolean;
  /**
   * Only an explicit `false` turns the gradient off. When it is left out, the gradient stays,
   * unlike the options that are off by default.
   */
  showGradient?: boolean;
  /** Disables the close and minimise buttons, and keeps the back button from calling `onClose`. */
  closeDisabled?: boolean;
  headerStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Called instead of going back to the previous screen. */
  onClose?: () => void;
  /**
   * Used by `goBack` when `onClose` is absent or disabled. It replaces the navigation, so the
   * handler itself has to leave the screen.
   */
  onBack?: () => void;
};

type HeaderProps = HeaderOptions & {
  route?: { name: string };
  /**
   * Number of screens on the stack, this one included. `goBack` takes a missing value as 1, which
   * means there is nothing to return to.
   */
  stackSize?: number;
  navigation?: Pick<NavigationProp<ParamListBase>, 'goBack' | 'dispatch'>;
  onMinimize?: () => void;
  /**
   * When true, the back button calls `WebViewGoBack` and skips `goBack`, so no back event is
   * logged and no state is reset. The close button ignores this flag.
   */
  WebViewCanGoBack?: boolean;
  WebViewGoBack?: () => void;
};

/**
 * Decides both whether the list tabs appear and which chat icon is drawn, so the two change
 * together. It is a function so that the global is read at each render, and a missing setting at
 * any level counts as off.
 */
const hasListingTabs = () =>
  Boolean(globalThis.torvikSetting?.ServiceModeConfigurationSettings?.EnableTripsListingEnhancementV2);

/**
 * Leaves the screen by the first way that applies: `onClose` unless disabled, then `onBack`, then
 * the navigation. With `closeDisabled` set and a `stackSize` of 3, for example, `onClose` is
 * passed over and, without `onBack`, the navigation goes back one screen.
 */
function goBack({ onClose, closeDisabled, onBack, stackSize = 1, navigation }: HeaderProps) {
  // Dispatched before any of the returns below, so the active web view is updated and the press is
  // logged even when a handler takes over or the stack has no earlier screen.
  dispatchTrips(setActiveWebView());
  logEvent(EventNames.BACK_BUTTON_PRESS);
  if (onClose && !closeDisabled) return onClose();
  if (onBack) return onBack();
  if (stackSize <= 1) return;
  navigation?.goBack();
  // These two resets belong to a real step back in the stack. A caller that passes `onClose` or
  // `onBack` doesn't get them and must do its own cleanup.
  dispatchTrips(resetWebViewActiveTab());
  dispatchTrips(updateFromDeeplink(false));
}

/** Header of all Trips screens and of the chat. Each screen chooses which parts are shown. */
export function Header(props: HeaderProps) {
  const colors = useKitColors();
  const isSignedIn = Boolean(useTripsSelector(getUserSelector));
  const isChatVisible = useTripsSelector(getChatbotVisibleSelector);
  const chatPayload = useTripsSelector(getChatbotPayloadSelector);
  // Both conditions count: a payload from the main app has no effect on the colours while the chat
  // is hidden.
  const isChatFromHost = isChatVisible && chatPayload?.fromMainApp;
  const { GradientColor1, GradientColor2, ...chat } = colors.Header;
  const isScreen = (screen: string) => props.route?.name === screen;

  // The chat gradient has three colours and the other has two, so `locations` switches on the same
  // condition to keep one stop for each colour. The left box gets its minimum width only beside a
  // logo; it then matches the right box, which keeps the logo centred.
  return (
    <GradientBox
      disableGradient={props.showGradient === false}
      angle={314}
      colors={
        isChatFromHost
          ? [chat.ChatGradientColor1, chat.ChatGradientColor2, chat.ChatGradientColor3]
          : [GradientColor1, GradientColor2]
      }
      locations={isChatFromHost ? [0.1, 1, 1] : [0, 1]}
      style={[styles.band, { backgroundColor: colors.Primary }, props.headerStyle]}
    >
      <View style={[styles.row, props.containerStyle]}>
        <View style={props.showLogo && styles.side}>
          {props.showBack && (
            <BackIcon
              color={colors.Light}
              onPress={() => (props.WebViewCanGoBack ? props.WebViewGoBack?.() : goBack(props))}
            />
          )}
          {props.showNotification && isScreen(screenMap.TRIPS) && <Notifications />}
        </View>
        <View style={styles.middle}>
          {props.showLogo && (
            <View testID="app-header-logo">
              <BrandLogo portal={globalThis.PORTAL_ID} color={colors.Light} />
            </View>
          )}
          {props.showTitle !== false && <AppTitle title={props.title} description={props.description} />}
        </View>
        <RightSide {...props} />
      </View>
      {isScreen(screenMap.BOOKING) && <BookingChatBox />}
      {isSignedIn && props.showListingTabbar && hasListingTabs() && <ListingTabbar />}
    </GradientBox>
  );
}

const Notifications = () => (
  <NotificationIcon onPress={onNotificationPress} testID="app-header-notification" />
);

function RightSide(props: HeaderProps) {
  const colors = useKitColors();
  const hasTour = useTripsSelector(getShowBookingDetailsCoachMarkIconSelector);
  // The bell is drawn on the left on this screen and on the right elsewhere. The two conditions
  // are opposites, so it can't appear twice.
  const isTripsScreen = props.route?.name === screenMap.TRIPS;
  // Both candidates are created once at module level, so choosing here doesn't produce a new
  // component type at each render, which would make React remount the icon.
  const ChatIcon = hasListingTabs() ? HeaderChatIconV3 : HeaderChatIcon;
  const drawingSize = hasListingTabs() ? 20 : 17;
  return (
    <View style={[styles.side, styles.right]}>
      {props.showClose && (
        <CloseIcon
          type={CloseButtonType.SECONDARY}
          color={colors.Light}
          haptics
          disabled={props.closeDisabled}
          onPress={() => goBack(props)}
          testID="close-icon"
        />
      )}
      {props.showMinimise && (
        <MinimizeIcon
          height={32}
          width={32}
          haptics
          disabled={props.closeDisabled}
          onPress={props.onMinimize}
          testID="minimize-button"
        />
      )}
      {props.showNotification && !isTripsScreen && <Notifications />}
      {props.showHelpIcon && hasTour && <HelpIcon onPress={onHelpIconPress} testID="app-header-help-icon" />}
      {isTripsScreen && (
        <ChatIcon
          height={32}
          width={32}
          svgHeight={drawingSize}
          svgWidth={drawingSize}
          iconColor={colors.Light}
          onPress={onChatIconPress}
          testID="app-header-chat-icon"
        />
      )}
      {props.showHamburger && !isMainApp() && (
        <HamburgerIcon onPress={() => props.navigation?.dispatch(DrawerActions.openDrawer())} />
      )}
      {props.showSearch && (
        <View testID="app-header-search">
          <SearchDrawing width={normalize(24)} height={normalize(24)} />
        </View>
      )}
    </View>
  );
}

/**
 * `statusBarHeight()` is read once, when the module loads, and pushes the row below the status
 * bar. The `minWidth` of `side` is what balances the row around `middle`, so a change to it shifts
 * the logo.
 */
const styles = StyleSheet.create({
  band: { width: '100%', paddingTop: statusBarHeight() },
  row: {
    height: 54,
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalizeWidth(10),
    paddingHorizontal: normalizeWidth(12),
  },
  side: { minWidth: 60, flexDirection: 'row', alignItems: 'center' },
  right: { justifyContent: 'flex-end' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
