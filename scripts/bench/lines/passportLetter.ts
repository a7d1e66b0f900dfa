import { countRenderedFields } from '../countRenderedFields';
import { mount } from '../fareList';
import type { BenchLine } from '../line';
import { waitForElement } from '../screen';
import { openTrip } from '../tripPage';

/** Needed because the trip's page has buttons with the same names. */
const TAB = '[data-testid^=boarding-pass-tab-view]';

const line: BenchLine = {
  name: 'Fields drawn for a letter in the form for a passport',
  isCount: true,
  async run() {
    await openTrip();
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
      (await waitForElement(`${TAB} [data-testid^=ancillary-card-button]`)).click();
    };
    return countRenderedFields(show, 'input[data-testid^=passport-form-input]');
  },
};
export default line;
