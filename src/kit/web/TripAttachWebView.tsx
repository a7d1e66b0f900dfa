import { getUrls } from '../addresses/siteAddresses';
import { SitePage, type SitePageProps } from './SitePage';

type TripAttachWebViewProps = Omit<SitePageProps, 'uri'> & {
  /** What is sought and for which booking, as the site's address tells it. */
  query: string;
};

/** The site's pages for a car or a hotel that is added to a booking. */
export const TripAttachWebView = ({ query, ...page }: TripAttachWebViewProps) => (
  <SitePage {...page} uri={`${getUrls().REMOTE_SEARCH}?t=tripattach&${query}`} />
);
