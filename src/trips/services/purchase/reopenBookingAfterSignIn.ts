import { put, select, take } from 'redux-saga/effects';
import { isAnotherPerson } from '../../../common/person';
import { screenMap } from '../../../kit/redirection/vocabulary';
import { getIsRoutingInProgress } from '../../domain/state/tripsSelectors';
import { updateIsRoutingInProgress, updateRoute } from '../../shell/routing/routingActions';
import { UserActionTypes, type updateUser } from '../../shell/user/userActions';
import type { buyerLeft } from './purchaseActions';

/** Reopens the booking of a traveller who was signed out while paying, as soon as the same traveller signs in again. */
export function* reopenBookingAfterSignIn({ payload: { guid, buyer } }: ReturnType<typeof buyerLeft>) {
  let user: typeof buyer;
  while (!user) {
    const { payload }: ReturnType<typeof updateUser> = yield take(UserActionTypes.UPDATE_USER);
    user = payload.user;
  }
  // A pending link takes precedence, because the traveller followed it later.
  const isRouting: boolean = yield select(getIsRoutingInProgress);
  if (!guid || isRouting || isAnotherPerson(buyer ?? null, user)) return;
  yield put(updateRoute(screenMap.BOOKING, { guid }));
  yield put(updateIsRoutingInProgress(true));
}
