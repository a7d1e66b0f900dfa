import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { IMAGE_HOST, withServiceOrigin } from '../tables/addresses';

type AirlineLogoProps = {
  /** The airline's code; "gen" for a drawing that names none. */
  code?: string;
  style?: StyleProp<ImageStyle>;
  testID?: string;
};

const address = (code: string) =>
  withServiceOrigin(
    `${IMAGE_HOST}/n/common/air/3x/${encodeURIComponent(code)}.png?v=${globalThis.CDN_VERSION ?? ''}`,
  );

/** An airline's logo. Its name always stands beside it, so it says nothing to a screen reader. */
export const AirlineLogo = ({ code = 'gen', style, testID }: AirlineLogoProps) => (
  <Image source={{ uri: address(code) }} style={style} resizeMode="contain" aria-hidden testID={testID} />
);
