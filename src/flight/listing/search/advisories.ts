import { listingActionTypes as types } from '../../store/listing/listingActionTypes';

export const resetAdvisories = () => ({ type: types.ADVISORY_API_RESET });
