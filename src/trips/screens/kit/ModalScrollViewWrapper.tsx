import { type ReactNode, type RefObject, useEffect, useRef } from 'react';
import { Pressable, ScrollView, type ScrollViewProps, View } from 'react-native';
import { isIOS } from '../../../common/platformValues';
import { normalizeHeight } from '../../../common/ui/normalize';

type ModalScrollViewWrapperProps = Pick<
  ScrollViewProps,
  | 'style'
  | 'contentContainerStyle'
  | 'persistentScrollbar'
  | 'showsVerticalScrollIndicator'
  | 'testID'
  | 'horizontal'
  | 'scrollEnabled'
  | 'showsHorizontalScrollIndicator'
  | 'bounces'
  | 'keyboardShouldPersistTaps'
  | 'automaticallyAdjustKeyboardInsets'
  | 'scrollIndicatorInsets'
  | 'onLayout'
  | 'onMomentumScrollEnd'
  | 'onScroll'
  | 'scrollEventThrottle'
> & {
  children?: ReactNode;
  /** Scrolls to the end whenever the size of the content changes. */
  scrollToEnd?: boolean;
  /** Leaves room below the content for the cart's bar, if `showCart` is set as well. */
  showCartInModal?: boolean;
  showCart?: boolean;
  /** Called for presses that no control handles. */
  onPress?: () => void;
  /** Called once, with the ref of the scroll view. */
  setRef?: (scroll: RefObject<ScrollView | null>) => void;
};

export function ModalScrollViewWrapper({
  children,
  scrollToEnd = false,
  persistentScrollbar = false,
  showsVerticalScrollIndicator = false,
  showCartInModal,
  showCart,
  onPress,
  setRef,
  ...passedOn
}: ModalScrollViewWrapperProps) {
  const scroll = useRef<ScrollView>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only on mount
  useEffect(() => {
    setRef?.(scroll);
    if (!isIOS || !persistentScrollbar) return;
    const flash = setTimeout(() => scroll.current?.flashScrollIndicators(), 500);
    return () => clearTimeout(flash);
  }, []);

  const content = (
    <>
      {children}
      {showCartInModal && showCart && <View style={{ height: normalizeHeight(110) }} testID="cart-room" />}
    </>
  );
  return (
    <ScrollView
      {...passedOn}
      ref={scroll}
      persistentScrollbar={persistentScrollbar}
      showsVerticalScrollIndicator={showsVerticalScrollIndicator}
      onContentSizeChange={() => scrollToEnd && scroll.current?.scrollToEnd({ animated: true })}
    >
      {onPress ? (
        // Not a control: only touches reach this area, not keyboards or screen readers.
        <Pressable accessible={false} tabIndex={-1} onPress={onPress}>
          {content}
        </Pressable>
      ) : (
        content
      )}
    </ScrollView>
  );
}
