import { PaxV2 } from '../travellers/PaxPage';
import { PaymentStep } from './PaymentStep';

export const PassengerPage = PaymentStep(PaxV2, 'pax');
