import { PaxV2 } from '../travellers/PaxV2';
import { PaymentStep } from './PaymentStep';

export const PassengerPage = PaymentStep(PaxV2, 'pax');
