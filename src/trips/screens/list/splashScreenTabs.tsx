import Svg, { Circle, Path } from 'react-native-svg';
import { normalize } from '../../../common/ui/normalize';

const Drawing = ({ path }: { path: string }) => (
  <Svg width={normalize(120)} height={normalize(120)} viewBox="0 0 120 120" fill="none" aria-hidden>
    <Circle cx={60} cy={60} r={58} fill="#FFFFFF" fillOpacity={0.14} />
    <Path d={path} stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" />
  </Svg>
);

const SUITCASE = 'M32 46H88V90H32ZM48 46V34H72V46M32 62H88M60 58V66';
const SEAT = 'M42 30H54L60 62H80V74H52L42 30M52 74V90M78 74V90M46 90H84M64 50H78';
const CHAT = 'M30 36H90V76H62L46 90V76H30ZM46 52H74M46 62H64';

type Texts = typeof globalThis.iLn.SelfServeResources;
type TextName = keyof Texts & `SplashScreenTab${string}`;

const tab = (number: 1 | 2 | 3, path: string, pointCount: number) => {
  const texts: Texts = globalThis.iLn.SelfServeResources;
  const text = (name: string) => texts[`SplashScreenTab${number}${name}` as TextName];
  return {
    id: `tab-${number}`,
    title: text('Title'),
    points: Array.from({ length: pointCount }, (_, index) => text(`Point${index + 1}`)),
    icon: <Drawing path={path} />,
  };
};

/** Returns the pages of the introduction in the current language. */
export const splashScreenTabs = () => [tab(1, SUITCASE, 4), tab(2, SEAT, 4), tab(3, CHAT, 2)];
