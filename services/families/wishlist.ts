/*
 * Keeps wish list entries in the service state under an id derived from two request headers: POST
 * appends to the list, GET returns it and DELETE removes it.
 */
import { ownerOf } from '../bookings/member';
import { route, type ServiceRequest, type ServiceState } from '../router';

type Entry = { Data: object; expiry: string };

const path = '/profiles/PublicApi/:version/PersonNote/WishList';
const lists = (state: ServiceState) => state.map<Entry[]>('wishlists');
const person = ({ headers }: ServiceRequest<never>) =>
  ownerOf(headers['x-personguid'], headers['x-aid']) ?? '';

route<{ SubscriptionData: Entry[] }>('POST', path, (request, state) => {
  const id = person(request as never);
  // Without an id nothing is stored. New entries go after the old ones, and duplicates stay.
  if (id) lists(state).set(id, [...(lists(state).get(id) ?? []), ...request.body.SubscriptionData]);
  return { WishListId: id };
});
route('GET', path, (request, state) => {
  const SubscriptionData = lists(state).get(person(request as never));
  return SubscriptionData ? [{ WishListId: person(request as never), SubscriptionData }] : [];
});
route('DELETE', path, (request, state) => ({ Deleted: lists(state).delete(person(request as never)) }));
