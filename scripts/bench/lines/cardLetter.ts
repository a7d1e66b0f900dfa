import { countRenderedFields } from '../countRenderedFields';
import { mount } from '../fareList';
import type { BenchLine } from '../line';

const line: BenchLine = {
  name: 'Fields drawn for a letter in the form for a card',
  isCount: true,
  run() {
    require('../../../src/entry/start').prepareApp();
    const { createElement } = require('react');
    const { Provider } = require('react-redux');
    const { store } = require('../../../src/trips/shell/store/tripsStore');
    const { CardPayment } = require('../../../src/trips/screens/payment/CardPayment');
    const form = createElement(CardPayment, { savedCardDisabled: true });
    const show = () => mount(() => createElement(Provider, { store }, form));
    return countRenderedFields(show, '[autocomplete=name]');
  },
};
export default line;
