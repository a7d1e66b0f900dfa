import type { StyleProp, ViewStyle } from 'react-native';
import { drawingSet } from '../../../../common/ui/drawingSet';

const drawings = {
  assist:
    'M12 3a8 8 0 0 0-8 8v5a3 3 0 0 0 3 3h2v-7H6v-1a6 6 0 0 1 12 0v1h-3v7h2.800A3 3 0 0 1 15 20.500h-3V22h3a4.500 4.500 0 0 0 4.500-3.600A3 3 0 0 0 20 16v-5a8 8 0 0 0-8-8z',
  support:
    'M4 4h16a1 1 0 0 1 1 1v11a1 1 0 0 1-1 1h-8l-5 4v-4H4a1 1 0 0 1-1-1V5a1 1 0 0 1 1-1zm3 4v2h10V8zm0 4v2h7v-2z',
  ticket: 'M3 6h18v4a2 2 0 0 0 0 4v4H3v-4a2 2 0 0 0 0-4zm11 2v2h1.500V8zm0 3v2h1.500v-2zm0 3v2h1.500v-2z',
  promo: 'M3 12V4a1 1 0 0 1 1-1h8l9 9-9 9zm4.500-6a1.500 1.500 0 1 0 0 3 1.500 1.500 0 0 0 0-3z',
  /** Drawn thumb down, and rotated where it is shown. */
  thumb:
    'M22 4h-4v11h4zM16 4H7a2 2 0 0 0-1.900 1.300L2 12.500V14a2 2 0 0 0 2 2h5.500l-.900 4.300L10 22l6.500-6.600z',
} as const;

const Drawing = drawingSet(drawings, 20);

const drawingByType: Partial<Record<string, keyof typeof drawings>> = {
  TravelAssistClassic: 'assist',
  TACBundle: 'assist',
  SupportPackagePremium: 'support',
  SupportPackagePlatinum: 'support',
  FlexibleTicket: 'ticket',
  FTBundle: 'ticket',
  promoApply: 'promo',
  redeemed: 'thumb',
};

type RewardDrawingProps = { of: string; color: string; size?: number; style?: StyleProp<ViewStyle> };

/** Icon of an add-on, of a promo code ("promoApply") or of redeemed points ("redeemed"). */
export function RewardDrawing({ of, ...rest }: RewardDrawingProps) {
  const name = drawingByType[of];
  return name ? <Drawing name={name} {...rest} /> : null;
}
