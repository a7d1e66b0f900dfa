import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalize, normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import {
  type DrawingProps,
  lineDrawing,
  ROUND_CLOSE,
  shapeDrawing,
} from '../../../kit/controls/controlDrawings';
import { kitThemed, useKitColors } from '../../../kit/theme/look';
import { PLANE } from '../kit/productIcons';

type IconProps = { height?: number; width?: number; testID?: string };

/** Creates an icon in the brand's colour. Its size is in design units. */
const icon =
  (Drawing: ComponentType<DrawingProps>, size = 24, standardId?: string) =>
  ({ height = size, width = size, testID = standardId }: IconProps) => {
    const { Primary } = useKitColors();
    return (
      <Drawing
        height={normalizeHeight(height)}
        width={normalizeWidth(width)}
        color={Primary}
        testID={testID}
      />
    );
  };

const BLUE = '#006EE3';

export const AirplaneIcon = icon(shapeDrawing(PLANE, BLUE), 22);
export const AirplaneIconV2 = icon(
  shapeDrawing(
    'M2.5 19h19v2h-19ZM3 10.5l2-.5l2 2l4.4-1.2L7.6 4.6l2.2-.6l5.8 5.7l4-1.1a1.6 1.6 0 0 1 .8 3.1L6 15.6Z',
    BLUE,
  ),
  22,
);
export const CancelIcon = icon(lineDrawing(ROUND_CLOSE, BLUE));
export const FutureCreditIcon = icon(
  lineDrawing('M3 7H21V18H3ZM3 11H21M6.5 15H10M16 3.5L18.5 6M13 3.5L10.5 6', BLUE),
  24,
  'future-credit-icon',
);
export const ViewRefundDetailsIcon = icon(
  lineDrawing(
    'M4 12A8 8 0 1 0 7 5.8M7 2.5V6H10.5M14 9.5C13.4 8.6 10.2 8.5 10.2 10.4C10.2 12.3 14 11.6 14 13.7C14 15.6 10.6 15.4 10 14.4M12 7.8V16.2',
    BLUE,
  ),
  24,
  'view-refund-details-icon',
);
export const DownloadRefundReceiptIcon = icon(
  lineDrawing('M6 3H15L19 7V21H6ZM12.5 9V16M9.5 13.5L12.5 16.5L15.5 13.5', BLUE),
);
export const OtherIcon = icon(
  shapeDrawing(
    'M5 10a2 2 0 1 1 0 4a2 2 0 0 1 0-4M12 10a2 2 0 1 1 0 4a2 2 0 0 1 0-4M19 10a2 2 0 1 1 0 4a2 2 0 0 1 0-4',
    BLUE,
  ),
);
export const TicketIcon = icon(
  shapeDrawing(
    'M3 6H21V10A2 2 0 0 0 21 14V18H3V14A2 2 0 0 0 3 10ZM14.5 8v2h1.6V8ZM14.5 11v2h1.6v-2ZM14.5 14v2h1.6v-2Z',
    BLUE,
  ),
  22,
);
export const VisaIcon = icon(
  lineDrawing('M5 3H19V21H5ZM12 7A3.5 3.5 0 1 0 12 14A3.5 3.5 0 1 0 12 7M8.5 10.5H15.5M9 17.5H15', BLUE),
  24,
  'visa-icon',
);

export const EmailIcon = icon(
  shapeDrawing('M3 5H21V19H3ZM5 8.2V17H19V8.2L12 13.2ZM6.3 7L12 11L17.7 7Z', BLUE),
  22,
);

const Chat = icon(lineDrawing('M4 5H20V16H10L6 19.5V16H4ZM8 9H16M8 12H13', BLUE), 20);

export function ChatIconV3(props: IconProps) {
  return (
    <View style={sheet(useKitColors()).frame}>
      <Chat {...props} />
    </View>
  );
}

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    frame: {
      width: normalize(36),
      height: normalize(36),
      borderRadius: normalize(18),
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.PrimaryBackground,
    },
  }),
);
