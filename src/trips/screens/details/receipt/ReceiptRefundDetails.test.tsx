import { render, screen } from '@testing-library/react-native';
import { getRefundDetailsObject } from '../../../services/refunds/refundRecords';
import { ReceiptRefundDetails } from './ReceiptRefundDetails';

test('the refund total is the sum of its lines, also in another currency', () => {
  const selectedCurrency = { code: 'CAD', symbol: 'C$', ratio: 1.37 };
  globalThis.selfServeParentReducers = { globalSettingsReducer: { selectedCurrency } };
  const line = { amount_charge: 10.1, refund_amount: '10.10', refund_status: '' };
  const credit_refund_details = ['Seats', 'Bags', 'Meals'].map((product) => ({ ...line, product }));
  render(
    <ReceiptRefundDetails
      refundDetails={getRefundDetailsObject({ credit_refund_details })}
      openTaxesAndFeesDisclaimer={() => {}}
    />,
  );
  // Each of the three lines shows its amount as charged and as refundable. The total appears for both, and once more as
  // the refund.
  expect(screen.getAllByText('C$13.84')).toHaveLength(6);
  expect(screen.getAllByText('C$41.52')).toHaveLength(3);
});
