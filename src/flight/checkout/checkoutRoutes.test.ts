import { airHistory } from '../config/airHistory';
import { editedPassenger, namedPassenger, returnToTravellers } from './checkoutRoutes';

const open = (...names: string[]) => {
  for (const name of names) airHistory.push({ pathname: `/air/${name}`, search: 'cid=3&paxidx=1' });
};

test('one traveller alone is edited on his own page only, though later pages keep the query', () => {
  open('editpax');
  expect(editedPassenger()).toBe(1);
  open('book', 'pax');
  expect([editedPassenger(), namedPassenger()]).toEqual([-1, 1]);
});

test('nobody steps back past the travellers whom he has still to name', () => {
  open('review', 'pax', 'seatmap', 'book');
  returnToTravellers();
  const passed = [airHistory.location.pathname];
  while (airHistory.location.pathname !== '/air/review') {
    airHistory.goBack();
    passed.push(airHistory.location.pathname);
  }
  expect(passed).toEqual(['/air/pax', '/air/review']);
});
