import { airHistory } from '../config/airHistory';
import { editedPassengerIndex, passengerIndexInAddress, returnToTravellers } from './checkoutRoutes';

const open = (...names: string[]) => {
  for (const name of names) airHistory.push({ pathname: `/air/${name}`, search: 'cid=3&paxidx=1' });
};

test('a single traveller is edited only on the edit page, although later pages keep the query', () => {
  open('editpax');
  expect(editedPassengerIndex()).toBe(1);
  open('book', 'pax');
  expect([editedPassengerIndex(), passengerIndexInAddress()]).toEqual([-1, 1]);
});

test('going back from the traveller page skips the later steps that led there', () => {
  open('review', 'pax', 'seatmap', 'book');
  returnToTravellers();
  const passed = [airHistory.location.pathname];
  while (airHistory.location.pathname !== '/air/review') {
    airHistory.goBack();
    passed.push(airHistory.location.pathname);
  }
  expect(passed).toEqual(['/air/pax', '/air/review']);
});
