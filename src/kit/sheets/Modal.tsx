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
  /** Also the sheet's name for screen readers. */
  title: string;
  isModalVisible: boolean;
  /** Called whenever the traveller closes the sheet. The owner then has to hide it. */
  closeModal: () => void;
  /** These two replace `closeModal` for a press on the backdrop or the back button. */
  onBackdropPress?: (event: GestureResponderEvent) => void;
  onBackButtonPress?: () => void;
  onModalWillShow?: () => void;
  /** Called when the sheet is fully open. */
  onModalShown?: () => void;
  onModalHide?: () => void;
  onDismiss?: () => void;
  swipeDirection?: readonly SwipeDirection[];
  style?: StyleProp<ViewStyle>;
  modalContentStyle?: StyleProp<ViewStyle>;
  transparent?: boolean;
  avoidKeyboard?: boolean;
  showHeader?: boolean;
  /** Shows a separate row with a drag bar, below the header or instead of it. */
  showSecondaryHeader?: boolean;
  onChildrenLayout?: (event: LayoutChangeEvent) => void;
  hasBackdrop?: boolean;
  animationIn?: EntryAnimation;
  animationOut?: ExitAnimation;
  presentationStyle?: PlatformModalProps['presentationStyle'];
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
  // The sheet starts raised each time it opens. Re-renders while it is open do not move it.
  useLayoutEffect(() => {
    if (!isModalVisible) return;
    lift.setValue(-TRANSLATE_Y);
    willShow.current?.();
  }, [isModalVisible, lift]);
  const handleShown = () => {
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
      onShown={handleShown}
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
