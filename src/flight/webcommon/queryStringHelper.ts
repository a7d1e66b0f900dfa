/*
 * Offers the shared query string parser as a member of one object.
 */
import { getKeyValQueryString } from '../../common/links/queryString';

export const queryStringHelper = { getKeyValQueryString };
