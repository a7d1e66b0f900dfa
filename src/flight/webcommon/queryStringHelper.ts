import { getKeyValQueryString } from '../../common/queryString';

export const queryStringHelper = { getKeyValQueryString };
