/*
 * Draws an info icon, or a dot for a stop, together with the tooltip that belongs to it. A press
 * first measures the icon and then calls `onPress`, where the screen stores the touch in
 * `showTooltip`. The render that follows turns the touch or the measurement into the icon's
 * corner, places the box from that corner, and places the arrow from the corner and the finished
 * box style. `AlertModal` shows the result, and closing goes back through `setShowTooltip`.
 */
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
import { isAndroid, isIOS, screenHeight, screenWidth } from '../../common/platformValues';
import { normalize, normalizeHeight, normalizeWidth } from '../../common/ui/normalize';
import { InfoDrawing } from '../controls/controlDrawings';
import { Touchable } from '../controls/Touchable';
import { kitThemed, useKitColors } from '../theme/look';
import { AlertModal, arrowSize } from './AlertModal';
import type { TooltipPosition } from './modalSettings';

/**
 * The location is counted from the icon's own corner, the page position from the corner of the
 * page, so their difference is where the icon starts.
 */
type TouchPosition = { locationX: number; locationY: number; pageX: number; pageY: number };
export type TooltipState = { visible: boolean; payload?: Partial<TouchPosition> };

type InfoIconV2Props = {
  /** Size of the icon, in design units. */
  height?: number;
  width?: number;
  /** The screen owns this state and sets it in `onPress`. */
  showTooltip?: TooltipState;
  /**
   * Gets a function of the previous state, not a state. On closing, that function keeps the
   * payload, so the tooltip stays in place while it fades out.
   */
  setShowTooltip: (change: (state?: TooltipState) => TooltipState) => void;
  tooltipTitle?: string;
  tooltipContent?: string;
  onPress?: (event: GestureResponderEvent) => void;
  /**
   * Moves only the box. The arrow changes sides through `tooltipPosition`, so a tooltip above the
   * icon needs both.
   */
  showAbove?: boolean;
  tooltipPosition?: TooltipPosition;
  /** Shows a dot that marks a stop on a flight's line. The dot cannot be pressed. */
  isStopsToolTip?: boolean;
  stopDisabled?: boolean;
  children?: ReactNode;
  /**
   * Styles the icon's wrapper. The tooltip itself takes `modalStyle`.
   */
  toolTipStyle?: StyleProp<ViewStyle>;
  modalStyle?: StyleProp<ViewStyle>;
  modalArrowStyle?: StyleProp<ViewStyle>;
  modalBodyStyle?: StyleProp<ViewStyle>;
  /**
   * Styles the text of `tooltipContent`, not the box. It is spread into an object, so it has to be
   * a plain style and not an array.
   */
  modalContentStyle?: TextStyle;
  modalCloseStyle?: StyleProp<ViewStyle>;
};

/** Padding around the drawing, inside the touch area. */
const iconPadding = () => normalize(5);

type Corner = { left: number; top: number };

/**
 * Returns the top left corner of the pressed icon. It is measured in browsers, which do not report the position within
 * the icon.
 */
function cornerOf(touch: Partial<TouchPosition> = {}, measured?: Corner): Corner {
  // A touch at page 200, 400 and location 8, 6 gives left 192 and top 394. Without a location or a
  // measurement, the page position itself is the corner.
  const { locationX, locationY = 0, pageX = 0, pageY = 0 } = touch;
  if (locationX === undefined && measured) return measured;
  return { left: pageX - (locationX ?? 0), top: pageY - locationY };
}

/**
 * Above the icon, the box is set by its distance from the bottom of the screen, so it grows
 * upwards with its text. With a screen of 800, a status bar of 24, a top of 394, a height of 11
 * and a scale of 1, Android gets 800 - 24 - 394 + 11 + 17 = 410. `StatusBar.currentHeight` exists
 * only on Android, hence the 0 elsewhere. `isStopsToolTip` matters only below the icon.
 */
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

/**
 * A style may also hold 'auto' or a percentage, which cannot be subtracted and counts as 0.
 */
const size = (value: unknown): number => (typeof value === 'number' ? value : 0);

/** Returns the position within the tooltip's box at which the arrow points to the middle of the icon. */
function placeArrow({ left }: Corner, width: number, box: ViewStyle): ViewStyle {
  // At a scale of 1, a left of 192 and a width of 11 put the middle at 192 + 5 + 5.5 = 202.5. With
  // the box's left and padding at 10 each and half an arrow of 10, the arrow's left is 172.5.
  const middle = left + iconPadding() + width / 2;
  return { left: middle - size(box.left) - size(box.paddingHorizontal) - arrowSize() / 2 };
}

export function InfoIconV2({ height = 11, width = 11, showTooltip, ...props }: InfoIconV2Props) {
  const styles = sheet(useKitColors());
  // Scaled once here, so that the drawing and both placements use the same size.
  const drawn = { height: normalize(height), width: normalize(width) };
  const icon = useRef<View>(null);
  // Writing a ref does not render, so a new measurement takes effect only when the screen updates
  // `showTooltip`.
  const measured = useRef<Corner>(undefined);
  const corner = cornerOf(showTooltip?.payload, measured.current);
  // Flattened because `placeArrow` has to read the final `left` and `paddingHorizontal`, including
  // those from `modalStyle`. Later entries win, so a stop's tooltip keeps its own left and right.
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
            // Has to come before `onPress`, which makes the screen render with this corner.
            measured.current = icon.current?.getBoundingClientRect?.();
            props.onPress?.(event);
          }}
          style={styles.press}
          hitSlop={12}
          accessibilityLabel={props.tooltipTitle || globalThis.iLn.SelfServeResources.MoreInformation}
          testID="info-icon-v2"
        >
          {/* The drawing ignores touches, since their position has to be relative to the whole icon. */}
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
        arrowStyle={[placeArrow(corner, drawn.width, box), props.modalArrowStyle]}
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

/**
 * `placeArrow` reads `left` and `paddingHorizontal` of `tooltip`, so the arrow follows when they
 * change. `stopTooltip` sets right to 'auto' to end the stretch between both sides; on a screen
 * 390 wide it starts at 97.
 */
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
