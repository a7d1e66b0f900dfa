import { DeviceEventEmitter, NativeModules } from 'react-native';
import { pageAddress } from './address';
import { logged } from './eventLog';

const endings = (pageAddress.wallet ?? '').split(',').filter(Boolean);
/** Outcome of the next attempt, as listed in the URL. The last one repeats. */
const nextEnding = () => (endings.length > 1 ? endings.shift() : endings[0]);

let approvals = 0;

/** Time that a wallet takes to respond, in ms. */
const PAYING_MS = 400;
const answer = (event: string, value: unknown) =>
  setTimeout(() => DeviceEventEmitter.emit(event, value), PAYING_MS);

const address = {
  street: '2200 Ocean Avenue',
  city: 'Santa Monica',
  state: 'CA',
  postalCode: '90405',
  country: 'us',
};

function presentApplePay(_merchant: string, amount: string): void {
  const ending = nextEnding();
  if (ending === 'closed' || ending === 'failed') {
    answer('applePayError', ending === 'closed' ? 'The sheet was closed' : 'The card was refused');
    return;
  }
  answer('applePayResponse', {
    name: ending === 'unnamed' ? '' : 'Ann Lee',
    billingDetails: ending === 'unnamed' ? { ...address, state: '' } : address,
    billingPhone: '3105550147',
    applePayPaymentNetwork: 'Visa',
    paymentData: { data: `standin-${amount}` },
    transactionIdentifier: `standin-transaction-${++approvals}`,
  });
}

function startVenmo(): void {
  const ending = nextEnding();
  if (ending === 'closed' || ending === 'failed') {
    answer('venmoError', { error: ending === 'closed' ? 'USER_CANCELLED' : 'The account was refused' });
    return;
  }
  const response = {
    nonce: `standin-nonce-${++approvals}`,
    venmoAccount: 'ann-lee',
    deviceData: '{"device":"standin"}',
  };
  // Phones may send this event twice.
  answer('venmoSuccess', { response });
  answer('venmoSuccess', { response });
}

export function addWallets(): void {
  if (!endings.length) return;
  NativeModules.ApplePayModule = {
    checkApplePay: () => answer('checkApplePay', 1),
    presentApplePay: logged('ApplePayModule.presentApplePay', presentApplePay),
  };
  globalThis.startVenmo = logged('startVenmo', startVenmo);
}
