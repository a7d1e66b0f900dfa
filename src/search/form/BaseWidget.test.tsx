import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { day } from '../../../test/searchForm';
import { BaseWidget } from './BaseWidget';

class Stay extends BaseWidget {
  override render() {
    return null;
  }
}

test('a widget without a store keeps its two segments in its own state', () => {
  const ref = createRef<Stay>();
  render(<Stay ref={ref} />);
  const widget = ref.current!;
  const done = jest.fn();
  act(() => widget.updateSegments(1, 'FROM', { Code: 'NYC', Text: 'New York', Type: 'City' }));
  act(() => widget.updateSegments(0, 'TO', { Code: 'BOS', Text: 'Boston', MCity: 'BOS' }));
  act(() => widget.updateSegments(1, 'TIME', 13, done));
  act(widget.showCalendar(0, 0));
  for (const date of ['2025-10-10', '2025-10-08', '2025-10-12']) {
    act(() => widget.dateClicked({ stamp: day(date) }));
  }
  expect(widget.state.segments).toMatchObject([
    { origin: 'NYC', originText: 'New York', floctype: 'City', LocationID: '' },
    { origin: 'BOS', areaType: 'CTC', subText: 'BOS', time: { value: '0100P', text: '01:00 PM' } },
  ]);
  expect(widget.state.selectedDates).toEqual([day('2025-10-08'), day('2025-10-12')]);
  expect(widget.state.showCal).toBe(false);
  expect(done).toHaveBeenCalledTimes(1);
});
