import { type ReactNode, useLayoutEffect, useRef } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  Platform,
  type ModalProps as PlatformModalProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { type EntryAnimation, type ExitAnimation, ModalLayer } from '../../common/ui/ModalLayer';
import type { SwipeDirection } from '../../common/ui/useSwipe';
import { useKitLook } from '../theme/look';
import { modalSettings } from './modalSettings';
import { BareHeader, SheetHeader, type SheetHeaderProps } from './SheetHeader';

type ModalProps = SheetHeaderProps & {
  /** Also what a screen reader calls the sheet. */
  title: string;
  isModalVisible: boolean;
  /** Every way out of the sheet calls it; the owner then hides the sheet. */
  closeModal: () => void;
  /** In place of `closeModal`, for one way out alone. */
  onBackdropPress?: (event: GestureResponderEvent) => void;
  onBackButtonPress?: () => void;
  /** The sheet is about to come. */
  onModalWillShow?: () => void;
  /** It stands in its place. */
  onModalShown?: () => void;
  onModalHide?: () => void;
  onDismiss?: () => void;
  swipeDirection?: readonly SwipeDirection[];
  style?: StyleProp<ViewStyle>;
  modalContentStyle?: StyleProp<ViewStyle>;
  transparent?: boolean;
  avoidKeyboard?: boolean;
  showHeader?: boolean;
  /** A drag bar of its own, below the header or in its place. */
  showSecondaryHeader?: boolean;
  onChildrenLayout?: (event: LayoutChangeEvent) => void;
  hasBackdrop?: boolean;
  animationIn?: EntryAnimation;
  animationOut?: ExitAnimation;
  presentationStyle?: PlatformModalProps['presentationStyle'];
  /** The sheet settles with a small spring once it is open. */
  hasBounce?: boolean;
  children?: ReactNode;
};

const { TRANSLATE_Y, HEIGHT, SWIPE_DIRECTION, BACKDROP_OPACITY, ANIMATION_IN_TIMING } = modalSettings;

/** A sheet that slides up from the bottom of the screen. */
export function Modal({ testID = 'bottom-modal-close-touchable', hasBounce = true, ...props }: ModalProps) {
  const { isModalVisible, closeModal, showHeader = true, hasBackdrop = true, children } = props;
  const look = useKitLook();
  const colors = look.palette();
  const lift = useRef(new Animated.Value(0)).current;
  const willShow = useRef(props.onModalWillShow);
  willShow.current = props.onModalWillShow;
  // Each showing begins with the sheet lifted; drawing it again meanwhile moves nothing.
  useLayoutEffect(() => {
    if (!isModalVisible) return;
    lift.setValue(-TRANSLATE_Y);
    willShow.current?.();
  }, [isModalVisible, lift]);
  const settle = () => {
    props.onModalShown?.();
    if (!hasBounce) return;
    Animated.spring(lift, {
      toValue: 0,
      stiffness: 100,
      mass: 1,
      damping: 15,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  };

  return (
    <ModalLayer
      visible={isModalVisible}
      onRequestClose={closeModal}
      onBackdropPress={props.onBackdropPress}
      onBackButtonPress={props.onBackButtonPress}
      onShown={settle}
      onHidden={props.onModalHide}
      onDismiss={props.onDismiss}
      animationIn={props.animationIn ?? 'slideInUp'}
      animationOut={props.animationOut ?? 'slideOutDown'}
      duration={ANIMATION_IN_TIMING}
      backdropDuration={look.backdropFade}
      backdropColor={hasBackdrop ? colors.Dark : 'transparent'}
      backdropOpacity={BACKDROP_OPACITY}
      swipeDirections={props.swipeDirection ?? SWIPE_DIRECTION}
      avoidKeyboard={props.avoidKeyboard}
      presentationStyle={props.presentationStyle}
      transparent={props.transparent}
      style={[styles.layer, props.style]}
      label={props.title}
      closeLabel={globalThis.iLn.SelfServeResources.Close}
      testID={testID}
    >
      <Animated.View
        onLayout={props.onChildrenLayout}
        style={[
          styles.content,
          { backgroundColor: colors.Light },
          hasBounce && { marginBottom: -TRANSLATE_Y, transform: [{ translateY: lift }] },
          props.modalContentStyle,
        ]}
      >
        {showHeader && <SheetHeader {...props} testID={testID} />}
        {props.showSecondaryHeader && <BareHeader showDragBar={props.showDragBar} />}
        {children}
      </Animated.View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  layer: { justifyContent: 'flex-end', margin: 0 },
  content: { height: HEIGHT, flexShrink: 1, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
});
