export const ContentSettings = {
  CdnVersion: '1.0',
  MinimumAmountForRedeem: 5,
};
