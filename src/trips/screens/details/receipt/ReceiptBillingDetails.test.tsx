import { render, screen } from '@testing-library/react-native';
import { FlowType } from '../../../domain/vocabulary/bookingKinds';
import { ReceiptBillingDetails } from './ReceiptBillingDetails';

const sheet = { flowType: FlowType.AIR, showDisclaimer: true, openTaxesAndFeesDisclaimer: () => {} };

test.each([
  ['name the total', { priceLines: [{ type: 'adult', amount: 80 }], totalPrice: 80 }, /make \$80\.00\./],
  ['are hidden without an invoice', undefined, undefined],
])('the billing details %s', (_, invoice, note) => {
  const tripDetails = { bookings: [{ flowType: FlowType.AIR, data: { invoice } }] };
  render(<ReceiptBillingDetails tripDetails={tripDetails} {...sheet} />);
  if (note) expect(screen.getByTestId('receipt-billing-details')).toHaveTextContent(note);
  else expect(screen.toJSON()).toBeNull();
});
