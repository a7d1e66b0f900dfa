import { type ReactNode, useRef } from 'react';
import {
  type ModalProps,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import {
  type Edge,
  initialWindowMetrics,
  SafeAreaProvider,
  SafeAreaView,
} from 'react-native-safe-area-context';
import { themed, useColors } from './colors';
import { useLiveRegion } from './LiveRegion';
import { Mark } from './Mark';
import { ModalLayer } from './ModalLayer';
import { NamedModal } from './NamedModal';
import { PressArea } from './PressArea';
import { CLOSE_ID, useSheetFocus } from './sheetFocus';

type SheetProps = {
  /** Screen reader name of the sheet. Also its heading, unless `header` replaces that. */
  title: string;
  /**
   * Called by every way to close the sheet: close button, backdrop, back button and Escape. The caller must then hide
   * the sheet.
   */
  onRequestClose: () => void;
  /** Replaces `onRequestClose` for presses on the backdrop of a "bottom" or "middle" sheet. */
  onBackdropPress?: () => void;
  visible?: boolean;
  /**
   * "bottom" is at the bottom of the screen, "middle" is a box in its centre, "page" slides over the current page, and
   * "screen" covers the whole screen.
   */
  place?: 'bottom' | 'middle' | 'page' | 'screen';
  /** Height as a fraction of the window's, for "bottom" and "middle". Defaults to the height of the content. */
  height?: number;
  /** Replaces the heading and its close button. Null removes them. */
  header?: ReactNode;
  /** Stays below the content while that scrolls. */
  footer?: ReactNode;
  /**
   * Puts the whole content into a scroll view. Defaults to true for "bottom" and "middle". Turn it off for content that
   * has a scroll view of its own.
   */
  scrolls?: boolean;
  /** Animation of a "page" or "screen". */
  animation?: ModalProps['animationType'];
  /** Colour of the backdrop behind a "bottom" or "middle" sheet. */
  backdrop?: string;
  /** Safe area edges that a "page" or "screen" respects. */
  edges?: Edge[];
  /** Identifies the page inside the sheet. When it changes, a browser's focus moves to the start of the new page. */
  page?: string;
  /**
   * Called when the sheet has left the screen, so that another modal can open. On Android, never called for a "page" or
   * "screen".
   */
  onHidden?: () => void;
  style?: StyleProp<ViewStyle>;
  overlay?: ReactNode;
  children?: ReactNode;
  testID?: string;
};

const NO_INSETS = {
  frame: { x: 0, y: 0, width: 0, height: 0 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};
const MOVING_MS = 300;

export function SheetHeading({ title, onClose }: { title?: string; onClose: () => void }) {
  const colors = useColors();
  const styles = sheet(colors);
  return (
    <View style={styles.header}>
      <Text accessibilityRole="header" {...useLiveRegion('status', title ?? '')} style={styles.title}>
        {title}
      </Text>
      <PressArea
        onPress={onClose}
        accessibilityLabel={globalThis.iLn?.HomeResources?.Close}
        style={styles.close}
        testID={CLOSE_ID}
      >
        <Mark name="cross" color={colors.textSoft} />
      </PressArea>
    </View>
  );
}

/** Anything that opens over a page and closes again: pickers, breakdowns, questions, whole screens. */
export function Sheet(props: SheetProps) {
  const { title, onRequestClose, visible = true, place = 'bottom', header, footer, testID } = props;
  const isLayer = place === 'bottom' || place === 'middle';
  const { scrolls = isLayer } = props;
  const colors = useColors();
  const styles = sheet(colors);
  const window = useWindowDimensions();
  const height = props.height && window.height * props.height;
  const content = useRef<View>(null);
  useSheetFocus(content, visible, props.page ?? title);

  const inside = (
    <>
      {header === undefined ? <SheetHeading title={title} onClose={onRequestClose} /> : header}
      {scrolls ? (
        <ScrollView
          style={height ? styles.fill : styles.scroll}
          keyboardShouldPersistTaps="handled"
          overScrollMode="never"
        >
          {props.children}
        </ScrollView>
      ) : (
        props.children
      )}
      {footer}
    </>
  );

  if (isLayer) {
    return (
      <ModalLayer
        visible={visible}
        onRequestClose={onRequestClose}
        onBackdropPress={props.onBackdropPress}
        onHidden={props.onHidden}
        animationIn={place === 'middle' ? 'fadeIn' : 'slideInUp'}
        animationOut={place === 'middle' ? 'fadeOut' : 'slideOutDown'}
        duration={MOVING_MS}
        backdropDuration={MOVING_MS}
        backdropColor={props.backdrop ?? colors.backdrop}
        backdropOpacity={1}
        avoidKeyboard
        style={styles[place]}
        label={title}
        closeLabel={globalThis.iLn?.HomeResources?.Close}
        overlay={props.overlay}
        testID={testID}
      >
        <View ref={content} style={[styles.card, styles[`${place}Card`], { height }, props.style]}>
          {inside}
        </View>
      </ModalLayer>
    );
  }
  return (
    <NamedModal
      label={title}
      visible={visible}
      onRequestClose={onRequestClose}
      onDismiss={props.onHidden}
      animationType={props.animation ?? 'slide'}
      presentationStyle={place === 'page' ? 'pageSheet' : 'fullScreen'}
      testID={testID}
    >
      <SafeAreaProvider initialMetrics={initialWindowMetrics ?? NO_INSETS}>
        <SafeAreaView edges={props.edges} style={[styles.whole, props.style]}>
          <View ref={content} style={styles.fill}>
            {inside}
          </View>
        </SafeAreaView>
      </SafeAreaProvider>
      {props.overlay}
    </NamedModal>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    bottom: { justifyContent: 'flex-end', paddingTop: 44 },
    middle: { justifyContent: 'center', padding: 16 },
    card: { backgroundColor: colors.card, flexShrink: 1, overflow: 'hidden' },
    bottomCard: {
      borderTopLeftRadius: 12,
      borderTopRightRadius: 12,
      borderTopWidth: 1,
      borderTopColor: colors.sheetEdge,
      paddingBottom: initialWindowMetrics?.insets.bottom ?? 0,
    },
    middleCard: { width: '100%', maxWidth: 480, alignSelf: 'center', borderRadius: 12 },
    whole: { flex: 1, backgroundColor: colors.card },
    fill: { flex: 1 },
    scroll: { flexGrow: 0, flexShrink: 1 },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 52,
      paddingLeft: 16,
      paddingRight: 4,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.border,
    },
    title: { flex: 1, fontSize: 16, fontWeight: 'bold', color: colors.text },
    close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  }),
);
