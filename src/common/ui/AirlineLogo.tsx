import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { IMAGE_HOST, withServiceOrigin } from '../tables/addresses';

type AirlineLogoProps = {
  /** Airline code. The default "gen" gives a generic logo. */
  code?: string;
  style?: StyleProp<ImageStyle>;
  testID?: string;
};

const address = (code: string) =>
  withServiceOrigin(
    `${IMAGE_HOST}/n/common/air/3x/${encodeURIComponent(code)}.png?v=${globalThis.CDN_VERSION ?? ''}`,
  );

/** Hidden from screen readers, so a text or label must name the airline where it matters. */
export const AirlineLogo = ({ code = 'gen', style, testID }: AirlineLogoProps) => (
  <Image source={{ uri: address(code) }} style={style} resizeMode="contain" aria-hidden testID={testID} />
);
