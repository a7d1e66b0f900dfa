import { createSelector } from '@reduxjs/toolkit';
import { selectOptionalServices } from '../../store/payment/paymentSelectors';
import { selectLedger } from '../price/ledger';
import { renderTitle } from '../price/panel/extraRowRules';

/** What is bought beside the fare, as the price names it. */
export const selectExtras = createSelector(
  [selectLedger, selectOptionalServices],
  ({ seats, bags, protection }, services): string[] => {
    const { Seats, Baggage } = globalThis.iLn.PaymentResources;
    const chosen = services?.filter(({ Selected }) => Selected) ?? [];
    return [
      seats > 0 ? Seats : '',
      bags > 0 ? Baggage : '',
      protection > 0 ? 'Pellmora' : '',
      ...chosen.map(({ ServiceType }) => renderTitle(ServiceType)),
    ].filter(Boolean);
  },
);
