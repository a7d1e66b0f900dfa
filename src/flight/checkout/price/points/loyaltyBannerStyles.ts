import { StyleSheet } from 'react-native';
import { themed } from '../../../../common/ui/colors';

/** What all offers to pay with points have in common. */
export const loyaltyBannerStyles = themed((colors) =>
  StyleSheet.create({
    redemptionColor: { color: colors.points },
    /** The frame of the block in the price. */
    rewardsBanner: { borderTopWidth: 4, borderTopColor: colors.points },
    /** The card of the large offer. */
    instantBanner: {
      borderTopWidth: 4,
      borderTopColor: colors.points,
      backgroundColor: colors.card,
    },
    /** The celebration, behind what a banner says. */
    rewardsCelebration: { ...StyleSheet.absoluteFill, opacity: 0.35 },
    rewardsBorderBottom: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.border },
    rewardsThumbIcon: { transform: [{ rotate: '180deg' }] },
  }),
);
