import { put, select, take } from 'redux-saga/effects';
import { isAnotherPerson } from '../../../common/person';
import { screenMap } from '../../../kit/redirection/vocabulary';
import { getIsRoutingInProgress } from '../../domain/state/tripsSelectors';
import { updateIsRoutingInProgress, updateRoute } from '../../shell/routing/routingActions';
import { UserActionTypes, type updateUser } from '../../shell/user/userActions';
import type { buyerLeft } from './purchaseActions';

/** Whoever was signed out while he paid comes back to his booking when he signs in. Nobody else sees it. */
export function* bringBack({ payload: { guid, buyer } }: ReturnType<typeof buyerLeft>) {
  let user: typeof buyer;
  while (!user) {
    const { payload }: ReturnType<typeof updateUser> = yield take(UserActionTypes.UPDATE_USER);
    user = payload.user;
  }
  // A link that waits leads where he wanted to go since.
  const isRouting: boolean = yield select(getIsRoutingInProgress);
  if (!guid || isRouting || isAnotherPerson(buyer ?? null, user)) return;
  yield put(updateRoute(screenMap.BOOKING, { guid }));
  yield put(updateIsRoutingInProgress(true));
}
