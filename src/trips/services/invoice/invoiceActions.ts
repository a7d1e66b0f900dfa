import { named } from '../../../common/records/named';
import { requestAction } from '../frame/createRequestEffect';

export const InvoiceActionTypes = named(
  'GET_INVOICE',
  'FETCH_INVOICE',
  'UPDATE_INVOICE',
  'RESET_INVOICE',
  'FAILED_INVOICE',
);

export type InvoiceRequest = { bookingNumber?: string | number };

export type InvoiceFile = {
  isAvailable?: boolean;
  fileName?: string;
  /** A PDF in Base64. */
  fileContent?: string;
  bookingNumber?: string | number;
};

export const getInvoice = (payload: InvoiceRequest) => requestAction(InvoiceActionTypes.GET_INVOICE, payload);
export const resetInvoice = (payload?: object) => ({ type: InvoiceActionTypes.RESET_INVOICE, payload });
