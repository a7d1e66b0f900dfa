import { family } from '../../../common/ui/family';

export const spacingStyles = {
  ...family('padding', [2, 4, 8, 10, 12, 16], (padding) => ({ padding })),
  ...family('margin', [0, 2, 4, 8, 12, 16], (margin) => ({ margin })),
  ...family('paddingVertical', [2, 4, 8, 10, 12, 16, 20], (n) => ({ paddingTop: n, paddingBottom: n })),
  ...family('paddingHorizontal', [2, 4, 8, 10, 12, 16, 20, 24, 30], (n) => ({
    paddingLeft: n,
    paddingRight: n,
  })),
  ...family('paddingLeft', [4, 8, 12, 14, 16, 30], (paddingLeft) => ({ paddingLeft })),
  ...family('paddingRight', [2, 4, 8, 12, 16, 30], (paddingRight) => ({ paddingRight })),
  ...family('paddingTop', [2, 6, 8, 10, 12, 14, 16, 20, 30], (paddingTop) => ({ paddingTop })),
  ...family('paddingBottom', [4, 8, 10, 12, 16, 30], (paddingBottom) => ({ paddingBottom })),
  ...family('marginVertical', [4, 8, 10, 12, 16, 20], (n) => ({ marginTop: n, marginBottom: n })),
  ...family('marginHorizontal', [4, 8, 10, 12, 16, 20], (n) => ({ marginLeft: n, marginRight: n })),
  ...family('marginLeft', [4, 8, 12, 16, 20], (marginLeft) => ({ marginLeft })),
  ...family('marginRight', [4, 6, 8, 12, 16, 20], (marginRight) => ({ marginRight })),
  ...family('marginTop', [2, 4, 8, 12, 16, 20, 30], (marginTop) => ({ marginTop })),
  ...family('marginBottom', [0, 2, 4, 8, 12, 16, 20], (marginBottom) => ({ marginBottom })),
  lineHeight18: { lineHeight: 18 },
};
