import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { G, Path, Text } from 'react-native-svg';
import { SECOND_BRAND_PORTAL } from '../tables/portals';

type LogoProps = { style?: StyleProp<ViewStyle>; color?: string; testID?: string };

const Logo = ({ name, path, color, ...props }: LogoProps & { name: string; path: string }) => (
  <Svg width={128} height={32} viewBox="0 0 128 32" accessibilityLabel={name} {...props}>
    <G fill={color}>
      <Path d={path} fillRule="evenodd" />
      <Text x={36} y={23} fontFamily="sans-serif" fontSize={20} fontWeight="700" letterSpacing={0.4}>
        {name}
      </Text>
    </G>
  </Svg>
);

/** The main brand: a rising wing. */
export const ZentaroLogo = ({ color = '#006ee3', testID = 'zentaro-logo', style }: LogoProps) => (
  <Logo name="Zentaro" path="M2 24 L26 6 L20 18 L30 24 L16 22 Z" {...{ color, testID, style }} />
);

const COMPASS = 'M16 4 A12 12 0 1 1 15.9 4 Z M16 8 L20 16 L16 24 L12 16 Z';

/** The second brand: a compass. */
export const HalvoraLogo = ({ color = '#1255AE', testID = 'halvora-logo', style }: LogoProps) => (
  <Logo name="Halvora" path={COMPASS} {...{ color, testID, style }} />
);

export function BrandLogo({ portal, ...props }: LogoProps & { portal?: unknown }) {
  return portal === SECOND_BRAND_PORTAL ? <HalvoraLogo {...props} /> : <ZentaroLogo {...props} />;
}
