import { type ReactNode, useState } from 'react';
import { Dimensions, type StyleProp, View, type ViewStyle } from 'react-native';
import { isAndroid } from '../../common/platformValues';
import { useColors } from '../../common/ui/colors';
import { Icon } from '../../common/ui/Icon';
import { Popover, usePopover } from '../../common/ui/Popover';
import { PressArea } from '../../common/ui/PressArea';
import { useSkin } from './skins/airSkin';
import { commonStyles } from './styles/commonStyles';

/** Closes the popover and calls `then` once it has disappeared. */
export type ClosePopover = (then: () => void) => void;

type CustomPopoverProps = {
  popoverLink: ReactNode;
  /** Icon at the end of a longer link. The popover points at the icon instead of the middle of the link. */
  popoverIcon?: ReactNode;
  popoverText?: ReactNode;
  /** A function receives `closeThen`, for links in the popover that open another page. */
  popoverContent?: ReactNode | ((closeThen: ClosePopover) => ReactNode);
  popoverStyle?: StyleProp<ViewStyle>;
  arrowStyle?: StyleProp<ViewStyle>;
  frequentVal?: unknown;
  closeLabel?: string;
  /** Accessibility label of the link, for links that have a text of their own. */
  openLabel?: string;
  onClick?: () => void;
  /** May be called twice for one closing. */
  onClose?: () => void;
};

const HIT_SLOP = { top: 20, right: 20, bottom: 20, left: 20 };
const ROOM_FOR_BUBBLE = 300;
const GONE_AFTER_MS = 500;

// On Android, `commonStyles` moves the popover and its arrow up by this amount. Without this correction they would
// cover the anchor.
const SHEET_LIFT = isAndroid ? 23 : 0;

/** Small text or icon that opens a popover with an explanation. */
export function CustomPopover(props: CustomPopoverProps) {
  const { popoverLink, popoverIcon, popoverText, popoverContent, frequentVal, onClick, onClose } = props;
  const { textSoft } = useColors();
  const { popoverContentLeftBorder } = useSkin();
  const { anchor, rectangle, visible, open, close } = usePopover();
  const [infoPos, setInfoPos] = useState<number>();
  const nearBottom = infoPos !== undefined && Dimensions.get('window').height - infoPos < ROOM_FOR_BUBBLE;
  const frequentStyle = Boolean(frequentVal) && commonStyles.popverarrowStyleFrequent;
  const handleClose = () => {
    close();
    onClose?.();
  };
  const closeThen: ClosePopover = (then) => {
    close();
    setTimeout(then, GONE_AFTER_MS);
  };

  return (
    <>
      {popoverText}
      <PressArea
        ref={popoverIcon ? undefined : anchor}
        style={props.popoverStyle}
        hitSlop={HIT_SLOP}
        onPress={(event) => {
          onClick?.();
          open();
          setInfoPos(event.nativeEvent.pageY);
        }}
        accessibilityLabel={props.openLabel ?? globalThis.iLn.ShellResources.OpenPopover}
        testID="popover-button"
      >
        {popoverLink}
        {popoverIcon && (
          <View ref={anchor} collapsable={false}>
            {popoverIcon}
          </View>
        )}
      </PressArea>
      <Popover
        label={globalThis.iLn.WidgetResources.MoreInformation}
        visible={visible}
        from={rectangle && { ...rectangle, height: rectangle.height + SHEET_LIFT }}
        placement={nearBottom ? 'top' : 'bottom'}
        onRequestClose={handleClose}
        onDismissed={handleClose}
        contentStyle={[commonStyles.popoverContent, frequentStyle, popoverContentLeftBorder]}
        arrowStyle={props.arrowStyle ?? [commonStyles.popverarrowStyle, frequentStyle]}
        testID="popover"
      >
        <PressArea
          style={commonStyles.popupclosebtnposition}
          hitSlop={HIT_SLOP}
          onPress={close}
          accessibilityLabel={props.closeLabel ?? globalThis.iLn.ShellResources.Close}
        >
          <Icon iconName="close" iconSize={17} iconColor={textSoft} />
        </PressArea>
        {typeof popoverContent === 'function' ? popoverContent(closeThen) : popoverContent}
      </Popover>
    </>
  );
}
