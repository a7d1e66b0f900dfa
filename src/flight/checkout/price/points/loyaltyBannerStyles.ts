import { StyleSheet } from 'react-native';
import { themed } from '../../../../common/ui/colors';

export const loyaltyBannerStyles = themed((colors) =>
  StyleSheet.create({
    redemptionColor: { color: colors.points },
    /** Frame of the points block in the price panel. */
    rewardsBanner: { borderTopWidth: 4, borderTopColor: colors.points },
    /** Card of the large offer. */
    instantBanner: {
      borderTopWidth: 4,
      borderTopColor: colors.points,
      backgroundColor: colors.card,
    },
    rewardsCelebration: { ...StyleSheet.absoluteFill, opacity: 0.35 },
    rewardsBorderBottom: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.border },
    rewardsThumbIcon: { transform: [{ rotate: '180deg' }] },
  }),
);
