import { type Colors, colorsOf } from '../../../common/ui/colors';
import { kitThemed } from '../../../kit/theme/look';

export const seatColors = kitThemed(
  ({ Primary, Light, ActiveBackground, Text }): Colors => ({
    ...colorsOf('main'),
    card: Light,
    link: Primary,
    accent: Primary,
    onAccent: Light,
    infoGround: ActiveBackground,
    text: Text.Primary,
    textSoft: Text.TertiaryHeading,
  }),
);
