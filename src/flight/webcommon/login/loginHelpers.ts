import { gtmSnippets } from '../createGtmSnippets';
import { createLoginHelpers } from '../createLoginHelpers';
import { loginProfiles } from './profiles';

const { TrackGACommonEvent: trackCommonEvent } = gtmSnippets;

/** The client of the profile service as the app uses it. */
export const loginHelpers = createLoginHelpers(loginProfiles.main, { trackCommonEvent });
