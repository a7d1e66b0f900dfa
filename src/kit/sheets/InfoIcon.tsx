import { type ReactNode, useRef } from 'react';
import {
  type GestureResponderEvent,
  StatusBar,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../common/normalize';
import { isAndroid, isIOS, screenHeight, screenWidth } from '../../common/platformValues';
import { InfoDrawing } from '../controls/controlDrawings';
import { Touchable } from '../controls/Touchable';
import { kitThemed, useKitColors } from '../theme/look';
import { AlertModal, arrowSize } from './AlertModal';
import type { TooltipPosition } from './modalSettings';

/** Where the icon was touched: within itself and on the page. */
type TouchPosition = { locationX: number; locationY: number; pageX: number; pageY: number };
export type TooltipState = { visible: boolean; payload?: Partial<TouchPosition> };

type InfoIconV2Props = {
  /** In design units. */
  height?: number;
  width?: number;
  /** Held by the screen, which sets it in `onPress`. */
  showTooltip?: TooltipState;
  setShowTooltip: (change: (state?: TooltipState) => TooltipState) => void;
  tooltipTitle?: string;
  tooltipContent?: string;
  onPress?: (event: GestureResponderEvent) => void;
  showAbove?: boolean;
  tooltipPosition?: TooltipPosition;
  /** A dot that marks a stop on a flight's line, with nothing to press. */
  isStopsToolTip?: boolean;
  stopDisabled?: boolean;
  children?: ReactNode;
  toolTipStyle?: StyleProp<ViewStyle>;
  modalStyle?: StyleProp<ViewStyle>;
  modalArrowStyle?: StyleProp<ViewStyle>;
  modalBodyStyle?: StyleProp<ViewStyle>;
  modalContentStyle?: TextStyle;
  modalCloseStyle?: StyleProp<ViewStyle>;
};

/** Around the drawing, within what is pressed. */
const iconPadding = () => normalize(5);

type Corner = { left: number; top: number };

/** Of what was pressed. A browser does not tell where within it that was. */
function cornerOf(touch: Partial<TouchPosition> = {}, measured?: Corner): Corner {
  const { locationX, locationY = 0, pageX = 0, pageY = 0 } = touch;
  if (locationX === undefined && measured) return measured;
  return { left: pageX - (locationX ?? 0), top: pageY - locationY };
}

/** Where the tooltip of an icon of this height stands: above or below it. */
function placeTooltip(
  { top }: Corner,
  height: number,
  { showAbove, isStopsToolTip }: Pick<InfoIconV2Props, 'showAbove' | 'isStopsToolTip'>,
): ViewStyle {
  if (showAbove)
    return {
      bottom: screenHeight - (StatusBar.currentHeight ?? 0) - top + height + normalize(isAndroid ? 17 : 5),
    };
  const belowStop = isIOS ? 14 : -14;
  return { top: top + height + normalizeHeight(isStopsToolTip ? belowStop : isAndroid ? -14 : 20) };
}

const size = (value: unknown): number => (typeof value === 'number' ? value : 0);

/** The arrow's place within its box, so that it points at the middle of an icon of this width. */
function pointAt({ left }: Corner, width: number, box: ViewStyle): ViewStyle {
  const middle = left + iconPadding() + width / 2;
  return { left: middle - size(box.left) - size(box.paddingHorizontal) - arrowSize() / 2 };
}

/** A small icon that explains itself in a tooltip beside it. */
export function InfoIconV2({ height = 11, width = 11, showTooltip, ...props }: InfoIconV2Props) {
  const styles = sheet(useKitColors());
  const drawn = { height: normalize(height), width: normalize(width) };
  const icon = useRef<View>(null);
  const measured = useRef<Corner>(undefined);
  const corner = cornerOf(showTooltip?.payload, measured.current);
  const box = StyleSheet.flatten([
    styles.tooltip,
    placeTooltip(corner, drawn.height, props),
    props.modalStyle,
    props.isStopsToolTip && styles.stopTooltip,
  ]);
  const stop = [styles.stop, props.stopDisabled && styles.stopDisabled];
  return (
    <View ref={icon} style={[styles.icon, props.isStopsToolTip && stop, props.toolTipStyle]}>
      {!props.isStopsToolTip && (
        <Touchable
          haptics
          onPress={(event) => {
            measured.current = icon.current?.getBoundingClientRect?.();
            props.onPress?.(event);
          }}
          style={styles.press}
          hitSlop={12}
          accessibilityLabel={props.tooltipTitle || globalThis.iLn.SelfServeResources.MoreInformation}
          testID="info-icon-v2"
        >
          {/* A touch is placed within what takes it: that is always the whole icon. */}
          <View style={styles.drawing}>
            <InfoDrawing {...drawn} />
          </View>
        </Touchable>
      )}
      <AlertModal
        visible={Boolean(showTooltip?.visible)}
        onClose={() => props.setShowTooltip((state) => ({ visible: false, payload: state?.payload }))}
        title={props.tooltipTitle}
        content={props.tooltipContent}
        hasBackdrop={false}
        hasArrow
        animationIn="fadeIn"
        animationOut="fadeOut"
        tooltipPosition={props.tooltipPosition}
        modalStyle={box}
        arrowStyle={[pointAt(corner, drawn.width, box), props.modalArrowStyle]}
        bodyStyle={[styles.body, props.modalBodyStyle]}
        closeStyle={[styles.close, props.modalCloseStyle]}
        titleStyle={styles.title}
        contentStyle={{ ...styles.content, ...props.modalContentStyle }}
      >
        {props.children}
      </AlertModal>
    </View>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    icon: { borderRadius: 12, zIndex: 1 },
    stop: {
      width: normalize(11),
      height: normalize(11),
      borderRadius: normalize(11),
      backgroundColor: '#1565FF',
    },
    stopDisabled: { backgroundColor: '#6E7A9A' },
    stopTooltip: { right: 'auto', left: Math.floor(screenWidth / 4) },
    press: { padding: iconPadding(), borderRadius: 12, overflow: 'hidden' },
    drawing: { pointerEvents: 'none' },
    tooltip: {
      position: 'absolute',
      flex: 0,
      left: normalizeWidth(10),
      right: normalizeWidth(10),
      padding: normalize(10),
      paddingHorizontal: normalize(10),
      borderRadius: 4,
      borderWidth: isAndroid ? 0.5 : 0,
      borderColor: colors.InfoBackground,
      backgroundColor: colors.Light,
      shadowColor: colors.Shadow,
      shadowOpacity: 0.8,
      shadowOffset: { width: 3, height: 3 },
      shadowRadius: 4,
      elevation: 50,
      pointerEvents: 'auto',
    },
    body: { paddingHorizontal: normalizeWidth(25), paddingVertical: normalizeHeight(10) },
    close: { top: -normalize(10), right: -normalize(10), padding: normalize(3) },
    title: { fontSize: 15, fontWeight: '500', color: colors.Text.Secondary, textAlign: 'left' },
    content: { textAlign: 'left' },
  }),
);
