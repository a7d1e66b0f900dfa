import { fieldsOf } from '../../domain/state/tripsSelectors';

const invoice = fieldsOf('InvoiceReducer');
export const getInvoiceSelector = invoice('invoice');
export const getInvoiceLoaderSelector = invoice('invoiceLoader');
export const getInvoiceErrorSelector = invoice('invoiceError');
