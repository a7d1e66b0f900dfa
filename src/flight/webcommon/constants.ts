import { AXIOS_DEFAULT_CONFIG } from '../config/requestDefaults';
import { createConstants } from './createConstants';

export * from '../config/options';

/** Refuses hyphens in domains, so some valid addresses fail. Forms take the pattern of the flight app's options. */
export const EMAIL_REGEX = /^\w+([-+.]\w+)*@([^\W_]+\.)+[a-zA-Z]{2,}$/i;

export const HTTP_DEFAULT_CONFIG = AXIOS_DEFAULT_CONFIG;

/** The main library's edition. */
export const airConstants = createConstants({ emailRegex: EMAIL_REGEX, extra: { HTTP_DEFAULT_CONFIG } });

export default airConstants;
