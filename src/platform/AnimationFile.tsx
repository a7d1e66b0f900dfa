import LottieView from 'lottie-react-native';
import { type ReactNode, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

type AnimationFileProps = {
  /** Address of an animation in JSON format. */
  uri: string;
  style?: StyleProp<ViewStyle>;
  /** Shown if the file cannot be played. */
  children: ReactNode;
};

export function AnimationFile({ uri, style, children }: AnimationFileProps) {
  const [failed, setFailed] = useState(false);
  if (failed) return children;
  return (
    <LottieView
      source={{ uri }}
      autoPlay
      loop
      resizeMode="contain"
      onAnimationFailure={() => setFailed(true)}
      style={style}
    />
  );
}
