/*
 * Draws an info icon or a stop's dot and explains it in a tooltip. The component holds no state
 * and measures nothing: `onPress` hands the touch event to the screen, which passes the position
 * back in `showTooltip`. From that position alone, `placeTooltip` derives the place of the box and
 * of the arrow in each render, and `AlertModal` shows them. Closing asks the screen, through
 * `setShowTooltip`, to hide the tooltip.
 */
import type { ReactNode } from 'react';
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
import { AlertModal } from './AlertModal';
import type { TooltipPosition } from './modalSettings';

/** Where the icon was touched: within itself and on the page. */
export type TouchPosition = { locationX: number; locationY: number; pageX: number; pageY: number };
/**
 * The payload outlives the closing. Without it the position would fall back to zeros and the box
 * would jump while it fades out.
 */
export type TooltipState = { visible: boolean; payload?: Partial<TouchPosition> };

type InfoIconV2Props = {
  /** In design units. */
  height?: number;
  width?: number;
  /** Held by the screen, which sets it in `onPress`. */
  showTooltip?: TooltipState;
  /**
   * Takes an updater, as a React state setter does. The previous state can be undefined if the
   * tooltip has not been shown yet.
   */
  setShowTooltip: (change: (state?: TooltipState) => TooltipState) => void;
  /**
   * Also the icon's label for screen readers. If it is empty, a general text is used.
   */
  tooltipTitle?: string;
  tooltipContent?: string;
  onPress?: (event: GestureResponderEvent) => void;
  /**
   * Affects the box alone; the arrow's side comes from `tooltipPosition`, so the two have to be
   * set to match.
   */
  showAbove?: boolean;
  tooltipPosition?: TooltipPosition;
  /** A dot that marks a stop on a flight's line, with nothing to press. */
  isStopsToolTip?: boolean;
  stopDisabled?: boolean;
  /** The note on a seat's fee: its arrow stands right under the icon. */
  isESATooltip?: boolean;
  children?: ReactNode;
  /**
   * Meant for the wrapper of the icon or dot, whereas `modalStyle` is for the tooltip.
   */
  toolTipStyle?: StyleProp<ViewStyle>;
  modalStyle?: StyleProp<ViewStyle>;
  /**
   * Applied after the computed position. The arrow does not follow a `left` given in `modalStyle`,
   * so a caller that moves the box sideways has to correct the arrow here.
   */
  modalArrowStyle?: StyleProp<ViewStyle>;
  modalBodyStyle?: StyleProp<ViewStyle>;
  /**
   * A plain style object for the text of `tooltipContent`, since it is merged by spreading.
   */
  modalContentStyle?: TextStyle;
  modalCloseStyle?: StyleProp<ViewStyle>;
};

type TooltipForm = Pick<InfoIconV2Props, 'showAbove' | 'isStopsToolTip' | 'isESATooltip'>;

/** Where the tooltip of an icon of this size stands, and where in it the arrow. */
function placeTooltip(
  touch: Partial<TouchPosition> = {},
  height: number,
  width: number,
  { showAbove, isStopsToolTip, isESATooltip }: TooltipForm,
) {
  // Missing fields count as 0, so without a payload the icon is taken to be at the top left of the
  // page. That does no harm while the tooltip is hidden.
  const { locationX = 0, locationY = 0, pageX = 0, pageY = 0 } = touch;
  // Subtracting the location gives the icon's edge wherever the finger landed: page 400 and
  // location 6 give 394, and so do 402 and 8.
  const top = pageY - locationY;
  const left = pageX - locationX;
  // Distance from the bottom of the screen to the icon's top edge. The box above the icon is
  // anchored to it and so grows upwards. With a screen of 800, a status bar of 24 and a top of 394
  // it is 382; a height of 11 and Android's gap of 17 raise the box to 410 at a scale of 1.
  const bottom = screenHeight - (StatusBar.currentHeight ?? 0) - top;
  const belowStop = isIOS ? 14 : -14;
  // The arrow's `left` counts from inside the box, so the icon's page position has to be moved
  // back. At a scale of 1, a left of 192 and a width of 11 give 192 + 10.5 - 25 = 177.5, or 77.5
  // for a stop on iOS. With `isESATooltip` the shift is not used, and the result is 192 - 5.5 - 5
  // = 181.5.
  const shift = isStopsToolTip ? (isIOS ? -125 : -122) : -25;
  return {
    box: showAbove
      ? { bottom: bottom + height + normalize(isIOS ? 5 : 17) }
      : { top: top + height + normalizeHeight(isStopsToolTip ? belowStop : isAndroid ? -14 : 20) },
    arrow: {
      left: isESATooltip
        ? left - width / 2 - normalize(5)
        : left + (width + normalizeWidth(10)) / 2 + normalizeWidth(shift),
    },
  };
}

/** A small icon that explains itself in a tooltip beside it. */
export function InfoIconV2({ height = 11, width = 11, showTooltip, ...props }: InfoIconV2Props) {
  const styles = sheet(useKitColors());
  // `placeTooltip` expects these scaled sizes, not the design units of the props.
  const drawn = { height: normalize(height), width: normalize(width) };
  const place = placeTooltip(showTooltip?.payload, drawn.height, drawn.width, props);
  // Used only with `isStopsToolTip`. The disabled colour comes second, so it replaces the normal
  // one.
  const stop = [styles.stop, props.stopDisabled && styles.stopDisabled];
  return (
    <View style={[styles.icon, props.isStopsToolTip && stop, props.toolTipStyle]}>
      {!props.isStopsToolTip && (
        <Touchable
          haptics
          onPress={props.onPress}
          style={styles.press}
          hitSlop={12}
          accessibilityLabel={props.tooltipTitle || globalThis.iLn.SelfServeResources.MoreInformation}
          testID="info-icon-v2"
        >
          <InfoDrawing {...drawn} />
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
        modalStyle={[styles.tooltip, place.box, props.modalStyle, props.isStopsToolTip && styles.stopTooltip]}
        arrowStyle={[place.arrow, props.modalArrowStyle]}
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
 * The shifts in `placeTooltip` are fixed numbers, so a change to the `left` or padding of
 * `tooltip`, or to `stopTooltip`, needs a matching change there. `stopTooltip` is applied after
 * `modalStyle`, which therefore cannot move a stop's box sideways by `left` or `right`.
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
    press: { padding: normalize(5), borderRadius: 12, overflow: 'hidden' },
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
