import type { ComponentType } from 'react';
import type { BenchLine } from '../line';
import { openTrip } from '../tripPage';

const line: BenchLine = {
  name: 'Sections of a trip drawn again with nothing new',
  isCount: true,
  async run() {
    const { createElement } = require('react');
    const isEqual = require('lodash/isEqual');
    const { sections } = require('../../../src/trips/screens/booking/sections');
    let draws = 0;
    let again = 0;
    for (const section of sections) {
      const { view } = section as { view: () => ComponentType<object> };
      let before: object | undefined;
      const Counted = (given: object) => {
        draws++;
        if (before && isEqual(before, given)) again++;
        before = given;
        return createElement(view(), given);
      };
      section.view = () => Counted;
    }
    await openTrip();
    if (draws <= sections.length) throw new Error(`the sections were rendered only ${draws} times`);
    return again;
  },
};
export default line;
