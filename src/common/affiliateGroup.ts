export const affiliateGroups: Readonly<Partial<Record<string, string>>> = {
  'gfs-channel': 'XML-Meta',
  'meta-channel': 'Meta',
  'metaxml-channel': 'XML-Meta',
  'newsletter-channel': 'NL',
  'sem-channel': 'SEM',
  'unknown-channel': 'Other',
};

/** Returns the channel through which the traveller came, for the service that predicts purchases. */
export const getAffiliateGroup = (): string =>
  affiliateGroups[globalThis.appSettings?.ChannelName?.toLowerCase() ?? ''] ?? 'Direct';
