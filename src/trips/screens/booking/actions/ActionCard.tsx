import { memo, type ReactNode, type Ref } from 'react';
import {
  Image,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { normalize } from '../../../../common/ui/normalize';
import { logEvent } from '../../../../kit/analytics/logMiniAppEvent';
import { EventNames } from '../../../../kit/analytics/tripsEventNames';
import { Touchable } from '../../../../kit/controls/Touchable';
import { ResponsiveText } from '../../../../kit/text/ResponsiveText';
import { kitThemed, useKitColors } from '../../../../kit/theme/look';
import { Card } from '../../card/Card';
import { DownIcon, UpIcon } from '../../kit/arrows';
import { NextIcon } from '../../kit/tripIcons';
import { ChatIconV3 } from '../bookingIcons';
import { ActionCardSkeleton } from './ActionCardSkeletons';

type ActionCardProps = {
  title: string;
  description?: string;
  icon?: ReactNode;
  /** Address of a picture, shown if there is no icon. */
  image?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Pressing the row shows or hides further rows below it. */
  hasDropDown?: boolean;
  showDropDown?: boolean;
  setShowDropDown?: (isShown: boolean) => void;
  /** The row is one of those that another row shows and hides. */
  isDropDownAction?: boolean;
  /** The row opens the chat. */
  showChatAction?: boolean;
  loader?: boolean;
  loaderText?: string;
  showSkeleton?: boolean;
  actionRef?: Ref<View>;
  onLayout?: (event: LayoutChangeEvent) => void;
  testID?: string;
};

export const ActionCard = memo(function ActionCard({
  testID = 'action-card-touchable',
  ...props
}: ActionCardProps) {
  const { title, description, icon, image, hasDropDown, showDropDown, isDropDownAction, loader } = props;
  const styles = sheet(useKitColors());
  const press = () => {
    if (hasDropDown) logEvent(EventNames.ACTION_CARD_DROPDOWN_PRESS);
    props.onPress?.();
    if (hasDropDown) props.setShowDropDown?.(!showDropDown);
  };

  const renderSign = () => {
    if (hasDropDown)
      return showDropDown ? <UpIcon testID="action-card-up" /> : <DownIcon testID="action-card-down" />;
    return props.showChatAction ? <ChatIconV3 /> : <NextIcon />;
  };
  const row = (
    <Touchable
      haptics
      onPress={press}
      style={[styles.touchable, isDropDownAction && styles.opened, props.containerStyle]}
      aria-expanded={hasDropDown ? Boolean(showDropDown) : undefined}
      testID={testID}
    >
      <Card style={styles.row} testID="action-card-root">
        {!icon && image ? (
          <View style={styles.display} testID="action-card-display">
            <Image
              source={{ uri: image }}
              resizeMode="cover"
              style={styles.image}
              testID="action-card-image"
            />
          </View>
        ) : (
          <View style={styles.icon} testID="action-card-icon">
            {icon}
          </View>
        )}
        <View style={styles.body} testID="action-card-body">
          <ResponsiveText style={[styles.title, props.titleStyle]} testID="action-card-title">
            {title}
          </ResponsiveText>
          {Boolean(description) && (
            <ResponsiveText style={styles.description} testID="action-card-description">
              {description}
            </ResponsiveText>
          )}
          {loader && (
            <ResponsiveText style={styles.status} testID="action-card-loader">
              {props.loaderText}
            </ResponsiveText>
          )}
        </View>
        <View style={styles.sign}>{renderSign()}</View>
      </Card>
    </Touchable>
  );
  return (
    <View
      ref={props.actionRef}
      onLayout={props.onLayout}
      collapsable={false}
      style={[styles.frame, isDropDownAction && styles.square, props.style]}
    >
      {loader && props.showSkeleton ? <ActionCardSkeleton /> : row}
    </View>
  );
});

const sheet = kitThemed((colors) =>
  StyleSheet.create({
    frame: { width: '100%', borderRadius: 4, overflow: 'hidden' },
    square: { borderRadius: 0 },
    touchable: { minHeight: 44, justifyContent: 'center' },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: normalize(10),
      paddingVertical: normalize(10),
      paddingLeft: normalize(4),
      paddingRight: normalize(10),
    },
    opened: { backgroundColor: colors.HighlightBackground },
    icon: { width: normalize(22), minHeight: normalize(22), alignItems: 'center', justifyContent: 'center' },
    display: { width: normalize(22), height: normalize(22), marginRight: 10 },
    image: { width: '100%', height: '100%' },
    body: { flex: 1 },
    title: { fontSize: 14, lineHeight: 20, fontWeight: '500', color: colors.Text.Primary },
    description: { marginTop: 4, fontSize: 12, lineHeight: 17, color: colors.Text.Secondary },
    status: { marginTop: 2, fontSize: 12, color: colors.Text.Success },
    sign: { width: normalize(20), height: normalize(20), alignItems: 'center', justifyContent: 'center' },
  }),
);
