import { fireEvent, render, screen } from '@testing-library/react-native';
import { normalizeHeight } from '../../../../common/ui/normalize';
import { Id } from '../../../shell/elementIds';
import type { MarkSettings } from '../tourMarks';
import { ActionCardList, type BookingAction } from './ActionCardList';

const row = (id: string, rest: Partial<BookingAction> = {}): BookingAction => ({ id, title: id, ...rest });
const offer = { isCrossSellAction: true };
const others = row(Id.OTHER_ACTION, {
  hasDropDown: true,
  dropDownActionList: [{ id: 'a', title: 'Email itinerary' }],
});
const one = normalizeHeight(44);

test.each([
  ['car, hotel and taxi', true, 3, { addHeight: 2 * one, addTop: -2 * one }],
  ['car and hotel', false, 2, { addHeight: one, addTop: -2 * one }],
  ['no offers', false, 0, { addHeight: -one, addTop: 0 }],
])('the tour highlights only the rows with offers: %s', (_, hasTaxis, count, expected) => {
  Object.assign(globalThis.torvikSetting.ServiceModeConfigurationSettings!, { EnableAirportTaxi: hasTaxis });
  const ids = [Id.BOOK_CAR_ACTION, Id.BOOK_HOTEL_ACTION, Id.BOOK_AIRPORT_TAXI].slice(0, count);
  const settings: MarkSettings = {};
  const actions = [...ids.map((id) => row(id, offer)), others];
  render(<ActionCardList actions={actions} coachMarkDefaultValues={settings} />);
  expect({ ...settings.CROSS_SELL, addTop: (settings.CROSS_SELL?.addTop ?? 1) + 0 }).toEqual(expected);
});

test('the last row expands and collapses the other actions', () => {
  render(<ActionCardList actions={[others]} />);
  const press = () => fireEvent.press(screen.getByTestId('action-card-touchable'));
  press();
  expect(screen.getByText('Email itinerary')).toBeTruthy();
  press();
  expect(screen.queryByText('Email itinerary')).toBeNull();
});
