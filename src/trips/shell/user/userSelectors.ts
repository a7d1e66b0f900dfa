import { fieldsOf } from '../../domain/state/tripsSelectors';

const signedIn = fieldsOf('UserReducer');
export const getUserSelector = signedIn('user');
export const getUserLoaderSelector = signedIn('userLoader');
export const getUserErrorSelector = signedIn('userError');
