import { AXIOS_DEFAULT_CONFIG } from '../config/requestDefaults';
import { createConstants } from './createConstants';

export * from '../config/options';

/**
 * For the web site only. Rejects domains with hyphens, unlike the pattern for the app's own fields in
 * `common/tables/patterns.ts`.
 */
export const EMAIL_REGEX = /^\w+([-+.]\w+)*@([^\W_]+\.)+[a-zA-Z]{2,}$/i;

export const HTTP_DEFAULT_CONFIG = AXIOS_DEFAULT_CONFIG;

/** Constants of the main library, `webCommon`. */
export const airConstants = createConstants({ emailRegex: EMAIL_REGEX, extra: { HTTP_DEFAULT_CONFIG } });

export default airConstants;
