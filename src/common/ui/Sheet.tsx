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
  /** What a screen reader calls the sheet, and its heading unless `header` draws another. */
  title: string;
  /** Every way out calls it: the cross, the backdrop, the phone's back button, Escape. The owner then hides the sheet. */
  onRequestClose: () => void;
  visible?: boolean;
  /** At the bottom of the screen, as a box in its middle, as a page that slides over it, or on the whole of it. */
  place?: 'bottom' | 'middle' | 'page' | 'screen';
  /** Share of the window's height, for a sheet at the bottom or in the middle. By default its content decides. */
  height?: number;
  /** In place of the heading with its cross; null for none. */
  header?: ReactNode;
  /** Stays below the content while that scrolls. */
  footer?: ReactNode;
  /** The content scrolls as one. Not for content that scrolls by itself: one finger would move two things. */
  scrolls?: boolean;
  /** Of a page or a screen. */
  animation?: ModalProps['animationType'];
  /** Colour over the page behind a sheet at the bottom or in the middle. */
  backdrop?: string;
  /** Sides of a page or a screen that keep clear of the phone's own signs. */
  edges?: Edge[];
  /** Changes when another page takes the place of the one shown, and the focus begins anew. */
  page?: string;
  /** The sheet has gone from the screen: the moment to open something else. */
  onHidden?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Over everything in the sheet. */
  overlay?: ReactNode;
  children?: ReactNode;
  testID?: string;
};

const NO_INSETS = {
  frame: { x: 0, y: 0, width: 0, height: 0 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};
const MOVING_MS = 300;

/** Heading and cross of a sheet. */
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

/** What opens over a page and closes again: pickers, breakdowns, questions, whole screens. */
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
