import type { ReactNode, Ref } from 'react';
import {
  Image,
  type ImageResizeMode,
  type ImageSourcePropType,
  type ImageStyle,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { ResponsiveText } from '../../../kit/text/ResponsiveText';

type BoxProps = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
  testID?: string;
};

const box =
  (id: string) =>
  ({ headRef, testID = id, ...props }: BoxProps & { headRef?: Ref<View> }) => (
    <View ref={headRef} testID={testID} {...props} />
  );

const text =
  (id: string) =>
  ({ testID = id, ...props }: { children?: ReactNode; style?: StyleProp<TextStyle>; testID?: string }) => (
    <ResponsiveText testID={testID} {...props} />
  );

type CoverProps = {
  source: ImageSourcePropType;
  resizeMode?: ImageResizeMode;
  style?: StyleProp<ImageStyle>;
  testID?: string;
};

/** Parts of a card. They have no styles of their own. */
export const Card = Object.assign(
  // `mode` has no effect on the look.
  ({ mode, ...props }: BoxProps & { mode?: string }) => <View {...props} />,
  {
    Head: box('card-head'),
    Title: text('card-title'),
    Cover: ({ resizeMode = 'cover', testID = 'card-cover', ...props }: CoverProps) => (
      <Image resizeMode={resizeMode} testID={testID} {...props} />
    ),
    Description: text('card-description'),
    Content: box('card-content'),
    Actions: box('card-actions'),
    Foot: box('card-foot'),
  },
);
