import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { G, Path, Text } from 'react-native-svg';
import { SECOND_BRAND_PORTAL } from '../tables/portals';

type LogoProps = { style?: StyleProp<ViewStyle>; color?: string; testID?: string };

/** The main brand: a rising wing before the name. */
export function ZentaroLogo({ style, color = '#006ee3', testID = 'zentaro-logo' }: LogoProps) {
  return (
    <Svg
      width={128}
      height={32}
      viewBox="0 0 128 32"
      style={style}
      testID={testID}
      accessibilityLabel="Zentaro"
    >
      <G fill={color}>
        <Path d="M2 24 L26 6 L20 18 L30 24 L16 22 Z" />
        <Text x={36} y={23} fontFamily="sans-serif" fontSize={20} fontWeight="700" letterSpacing={0.4}>
          Zentaro
        </Text>
      </G>
    </Svg>
  );
}

/** The second brand: a compass arc before the name. */
export function HalvoraLogo({ style, color = '#1255AE', testID = 'halvora-logo' }: LogoProps) {
  return (
    <Svg
      width={128}
      height={32}
      viewBox="0 0 128 32"
      style={style}
      testID={testID}
      accessibilityLabel="Halvora"
    >
      <G fill={color}>
        <Path d="M16 4 A12 12 0 1 1 15.9 4 Z M16 8 L20 16 L16 24 L12 16 Z" fillRule="evenodd" />
        <Text x={36} y={23} fontFamily="sans-serif" fontSize={20} fontWeight="700" letterSpacing={0.4}>
          Halvora
        </Text>
      </G>
    </Svg>
  );
}

/** The logo of a portal's brand. */
export function BrandLogo({ portal, ...props }: LogoProps & { portal?: unknown }) {
  return portal === SECOND_BRAND_PORTAL ? <HalvoraLogo {...props} /> : <ZentaroLogo {...props} />;
}
