import { AXIOS_DEFAULT_CONFIG } from '../config/requestDefaults';
import { createConstants } from './createConstants';

export * from '../config/options';

/** For the web site alone: it refuses hyphens in domains. The app's own fields take the one in `common/tables/patterns.ts`. */
export const EMAIL_REGEX = /^\w+([-+.]\w+)*@([^\W_]+\.)+[a-zA-Z]{2,}$/i;

export const HTTP_DEFAULT_CONFIG = AXIOS_DEFAULT_CONFIG;

/** The main library's edition. */
export const airConstants = createConstants({ emailRegex: EMAIL_REGEX, extra: { HTTP_DEFAULT_CONFIG } });

export default airConstants;
