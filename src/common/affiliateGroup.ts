/** Short names of the marketing channels, by their ids. */
export const affiliateGroups: Readonly<Partial<Record<string, string>>> = {
  'gfs-channel': 'XML-Meta',
  'meta-channel': 'Meta',
  'metaxml-channel': 'XML-Meta',
  'newsletter-channel': 'NL',
  'sem-channel': 'SEM',
  'unknown-channel': 'Other',
};

/** From where the traveller came, as the forecast of purchases asks for it. */
export const getAffiliateGroup = (): string =>
  affiliateGroups[globalThis.appSettings?.ChannelName?.toLowerCase() ?? ''] ?? 'Direct';
