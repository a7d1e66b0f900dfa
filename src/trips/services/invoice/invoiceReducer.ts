import { commonInitialState } from '../frame/commonState';
import { createTripsReducer, requestFields } from '../frame/createTripsReducer';
import { type InvoiceFile, InvoiceActionTypes as types } from './invoiceActions';

export type InvoiceState = { invoiceLoader: boolean; invoice?: InvoiceFile; invoiceError?: string };

const init: InvoiceState = { invoiceLoader: false, invoice: undefined, invoiceError: undefined };

export const InvoiceReducer = createTripsReducer<InvoiceState>(
  { ...commonInitialState, ...init },
  {
    ...requestFields<InvoiceState>(
      { result: 'invoice', loader: 'invoiceLoader', error: 'invoiceError' },
      { started: types.FETCH_INVOICE, succeeded: types.UPDATE_INVOICE, failed: types.FAILED_INVOICE },
      { clearsAtStart: true },
    ),
    [types.RESET_INVOICE]: () => init,
  },
);
