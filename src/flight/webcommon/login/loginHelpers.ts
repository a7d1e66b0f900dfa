import { gtmSnippets } from '../createGtmSnippets';
import { createLoginHelpers } from '../createLoginHelpers';
import { loginProfiles } from './profiles';

const { TrackGACommonEvent: trackCommonEvent } = gtmSnippets;

/** Client of the profile service for this app. */
export const loginHelpers = createLoginHelpers(loginProfiles.main, { trackCommonEvent });
