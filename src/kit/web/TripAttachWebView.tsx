import { getUrls } from '../addresses/siteAddresses';
import { SitePage, type SitePageProps } from './SitePage';

type TripAttachWebViewProps = Omit<SitePageProps, 'uri'> & {
  /** Query of the site's address, with the product and the booking. */
  query: string;
};

/** The site's pages for adding a car or a hotel to a booking. */
export const TripAttachWebView = ({ query, ...page }: TripAttachWebViewProps) => (
  <SitePage {...page} uri={`${getUrls().REMOTE_SEARCH}?t=tripattach&${query}`} />
);
