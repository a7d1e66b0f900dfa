import { SECOND_BRAND_PORTAL } from '../../../../common/tables/portals';
import { GradientBox, type GradientBoxProps } from '../../../../common/ui/GradientBox';

type GradientProps = Omit<GradientBoxProps, 'colors' | 'start' | 'end'> & {
  colors?: readonly string[];
  /** From the upper right to the lower left, or straight down. */
  direction?: 'diagonal' | 'down';
};

const BRAND_BLUE = ['#002C82', '#011D54', '#1A085D'];
const PLACES = [0.1, 1, 1];
const ENDS = {
  diagonal: { start: { x: 0.7324, y: 0 }, end: { x: 0, y: 1 } },
  down: { start: { x: 0, y: 0 }, end: { x: 0, y: 1 } },
};

/** Returns the header colours of the second brand, or undefined for the default gradient. */
export const headerColors = () => (globalThis.PORTAL_ID === SECOND_BRAND_PORTAL ? ['#181A25'] : undefined);

/** Gradient behind the search summary. */
export const GradientBackgroud = ({ colors = BRAND_BLUE, direction = 'diagonal', ...box }: GradientProps) => (
  <GradientBox colors={colors} locations={PLACES} {...ENDS[direction]} {...box} />
);

export default GradientBackgroud;
