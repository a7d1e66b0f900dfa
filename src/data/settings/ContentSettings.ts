export const ContentSettings = {
  CdnVersion: '1.0',
  /** Version of the top-destinations file. */
  AppPromoCdnVersion: '1.0',
  MinimumAmountForRedeem: 5,
};
