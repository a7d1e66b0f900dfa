import { fieldsDrawnFor } from '../drawnFields';
import { mount } from '../fareList';
import type { BenchLine } from '../line';
import { shown } from '../screen';
import { openFirstTrip } from '../tripPage';

const line: BenchLine = {
  name: 'A letter in the form for a passport draws',
  counts: 'fields',
  async run() {
    await openFirstTrip();
    const { createElement } = require('react');
    const { Provider } = require('react-redux');
    const { store } = require('../../../src/trips/shell/store/tripsStore');
    const { BoardingPassTabView } = require('../../../src/trips/screens/boardingPass/BoardingPassTabView');
    const { FrontBookingReducer, ConfirmationReducer } = store.getState();
    const tab = createElement(BoardingPassTabView, {
      trip: FrontBookingReducer.frontBooking,
      tripDetails: ConfirmationReducer.confirmationTrip,
      tripType: 'UPCOMING',
      setCanGoBackOnModal() {},
    });
    const show = async () => {
      mount(() => createElement(Provider, { store }, tab));
      (await shown('[data-testid=ancillary-card-button]')).click();
    };
    return fieldsDrawnFor(show, '[data-testid^=passport-form-input-passport-number]');
  },
};
export default line;
