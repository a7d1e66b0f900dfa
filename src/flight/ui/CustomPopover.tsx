import { type ReactNode, useState } from 'react';
import { Dimensions, type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';
import { Popover, usePopover } from '../../common/ui/Popover';
import { Icon } from './icons/Icon';
import { isAndroid } from './platformValues';
import { skinStyles } from './skins/airSkin';
import { commonStyles } from './styles/commonStyles';

type CustomPopoverProps = {
  popoverLink: ReactNode;
  popoverText?: ReactNode;
  popoverContent?: ReactNode;
  popoverStyle?: StyleProp<ViewStyle>;
  arrowStyle?: StyleProp<ViewStyle>;
  frequentVal?: unknown;
  onClick?: () => void;
  /** May be called twice for one closing. */
  onClose?: () => void;
};

const REACH = { top: 20, right: 20, bottom: 20, left: 20 };
const ROOM_FOR_BUBBLE = 300;

// The shared sheet lifts bubble and arrow by as much on Android, where it would put them over the anchor.
const SHEET_LIFT = isAndroid ? 23 : 0;

/** A small text or icon that opens a bubble with an explanation. */
export function CustomPopover(props: CustomPopoverProps) {
  const { popoverLink, popoverText, popoverContent, frequentVal, onClick, onClose } = props;
  const { anchor, rectangle, visible, open, close } = usePopover();
  const [infoPos, setInfoPos] = useState<number>();
  const nearBottom = infoPos !== undefined && Dimensions.get('window').height - infoPos < ROOM_FOR_BUBBLE;
  const frequentStyle = Boolean(frequentVal) && commonStyles.popverarrowStyleFrequent;
  const closed = () => {
    close();
    onClose?.();
  };

  return (
    <>
      {popoverText}
      <TouchableOpacity
        ref={anchor}
        style={props.popoverStyle}
        activeOpacity={globalThis.CTA_OPACITY}
        hitSlop={REACH}
        onPress={(event) => {
          onClick?.();
          open();
          setInfoPos(event.nativeEvent.pageY);
        }}
        accessibilityRole="button"
        accessibilityLabel="Open Popover"
        testID="popover-button"
      >
        {popoverLink}
      </TouchableOpacity>
      <Popover
        visible={visible}
        from={rectangle && { ...rectangle, height: rectangle.height + SHEET_LIFT }}
        placement={nearBottom ? 'top' : 'bottom'}
        onRequestClose={closed}
        onDismissed={closed}
        contentStyle={[commonStyles.popoverContent, frequentStyle, skinStyles.popoverContentLeftBorder]}
        arrowStyle={props.arrowStyle ?? [commonStyles.popverarrowStyle, frequentStyle]}
        testID="popover"
      >
        <TouchableOpacity
          style={commonStyles.popupclosebtnposition}
          activeOpacity={globalThis.CTA_OPACITY}
          hitSlop={REACH}
          onPress={close}
          accessibilityRole="button"
          accessibilityLabel="Close"
        >
          <Icon iconName="close" iconSize={17} iconColor={skinStyles.tooltipColor.color as string} />
        </TouchableOpacity>
        {popoverContent}
      </Popover>
    </>
  );
}
