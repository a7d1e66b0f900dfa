/*
 * Shows a remote picture in stages: a skeleton while the platform is asked for its size, then the
 * picture in its natural proportions, or an empty box. The effect stores the answer together with
 * the address it belongs to. Rendering compares that stored address with the current one, so no
 * separate loading flag has to be kept in step.
 */
import { useEffect, useRef, useState } from 'react';
import {
  type ImageResizeMode,
  type ImageStyle,
  Image as PlatformImage,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { normalizeHeight } from '../../common/ui/normalize';
import { Skeleton } from '../../common/ui/Skeleton';
import { withHttps } from '../addresses/pictureAddresses';
import { useKitColors } from '../theme/look';

export const ResizeMode = {
  CONTAIN: 'contain',
  COVER: 'cover',
  STRETCH: 'stretch',
  CENTER: 'center',
} as const;

type Size = { width: number; height: number };
type ImageProps = {
  uri?: string;
  resizeMode?: ImageResizeMode;
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /**
   * Receives the size the platform reports for the file, not the size drawn on the screen. Not
   * called when loading fails.
   */
  onSetDimensions?: (size: Size) => void;
  /** Height of the placeholder while the picture loads. */
  skeletonHeight?: number;
};

/**
 * Picture in its own proportions, as wide as its container. After a failed load the box stays empty, so use the address
 * as the `key` if it can change.
 */
export function Image({ uri = '', resizeMode = ResizeMode.CONTAIN, ...props }: ImageProps) {
  const { containerStyle, imageStyle, onSetDimensions, skeletonHeight = normalizeHeight(25) } = props;
  const colors = useKitColors();
  const address = withHttps(uri);
  const [size, setSize] = useState<Size>();
  // Address for which the last answer, good or bad, arrived. While it differs from the current
  // one, the skeleton is shown, even in the first render after `uri` changes.
  const [measured, setMeasured] = useState('');
  const [failed, setFailed] = useState(false);
  // Holds the newest callback so that the effect need not depend on it. As a dependency, an inline
  // function would start a new size request on each render of the parent.
  const report = useRef(onSetDimensions);
  report.current = onSetDimensions;

  useEffect(() => {
    if (!address) return;
    // The cleanup clears this when the address changes or the component unmounts, so a late answer
    // for the old address cannot change the state.
    let current = true;
    PlatformImage.getSize(
      address,
      (width, height) => {
        if (!current) return;
        setSize({ width, height });
        setMeasured(address);
        report.current?.({ width, height });
      },
      () => {
        if (!current) return;
        setFailed(true);
        setMeasured(address);
      },
    );
    return () => {
      current = false;
    };
  }, [address]);

  if (address !== measured && address)
    return (
      <View style={[styles.frame, containerStyle]}>
        <Skeleton width="100%" height={skeletonHeight} testID="image-skeleton" />
      </View>
    );
  if (!address || failed)
    return (
      <View
        style={[styles.frame, styles.empty, { backgroundColor: colors.Background }, containerStyle]}
        testID="image-empty"
      />
    );
  // A picture of 300 by 150 gives 2, so the frame is half as high as it is wide. If a side is
  // zero, the ratio is left unset instead of dividing by it.
  const aspectRatio = size?.width && size.height ? size.width / size.height : undefined;
  return (
    <View style={[styles.frame, styles.wide, { aspectRatio }, containerStyle]}>
      <PlatformImage source={{ uri: address }} style={[styles.picture, imageStyle]} resizeMode={resizeMode} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  wide: { width: '100%' },
  empty: { borderRadius: 4 },
  picture: { width: '100%', height: '100%' },
});
