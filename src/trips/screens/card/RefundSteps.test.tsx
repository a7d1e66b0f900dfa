import { render, screen } from '@testing-library/react-native';
import type { RefundRecord } from '../../domain/records/tripListItem';
import { RefundDetails } from './RefundSteps';

const begun = { CanceledDate: '03/04/2026', RefundInitiateDate: '03/06/2026', IsProcessNotInitiate: false };
const done = { ...begun, RefundProcessedDate: '03/12/2026', ProcessedStatus: 'Processed' };

test.each<[string, RefundRecord[] | undefined, string | undefined, string[], `${number}%`]>([
  ['a missing refund record', undefined, '2026-03-04T10:00:00', ['4 Mar, 2026', '', ''], '0%'],
  ['a missing refund record and change date', [], undefined, ['', '', ''], '0%'],
  ['a refund that has started', [begun], undefined, ['4 Mar, 2026', '6 Mar, 2026', ''], '50%'],
  ['a completed refund', [done], undefined, ['4 Mar, 2026', '6 Mar, 2026', '12 Mar, 2026'], '100%'],
  [
    'a refund that is on hold again',
    [{ ...done, IsProcessNotInitiate: true }],
    undefined,
    ['4 Mar, 2026', '6 Mar, 2026', '12 Mar, 2026'],
    '0%',
  ],
])(
  'the refund steps show the right dates and progress for %s',
  (_, CanceledTripRefundDetails, ModifiedDateTime, dates, width) => {
    render(<RefundDetails isCancelled trip={{ CanceledTripRefundDetails, ModifiedDateTime }} />);
    const texts = screen.getAllByText(/.*/).map(({ props }) => props.children);
    expect(texts).toEqual(
      ['Booking canceled', 'Refund started', 'Refund completed'].flatMap((title, at) => [title, dates[at]]),
    );
    expect(screen.getByTestId('refund-progress')).toHaveStyle({ width });
  },
);
