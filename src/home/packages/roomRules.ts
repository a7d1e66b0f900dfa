import { numberOptions } from '../../common/tables/option';
import { options1to17 } from '../../common/tables/searchOptions';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import type { RoomRules } from '../fields/RoomsDialog';
import type { PackageKind } from './packageRules';

/** A flight seats the smallest children apart from the others. The address counts them by these values. */
function flightAges(): RoomRules['ages'] {
  const { InfantOnLapAge, InfantOnSeatAge } = widgetTexts();
  return [
    { value: 'Infant on lap (Under 2)', text: InfantOnLapAge ?? '' },
    { value: 'Infant on seat (Under 2)', text: InfantOnSeatAge ?? '' },
    ...numberOptions(2, 17),
  ];
}

const MOST_ADULTS = { FH: 4, FC: 5, HC: 6 };

/** Who fits into a room of each kind of package. */
export function roomRules(kind: PackageKind): RoomRules {
  const { Adult, Senior, Child } = widgetTexts();
  const max = MOST_ADULTS[kind];
  if (kind === 'HC') {
    return {
      counters: [
        { name: 'ADULTS', texts: [Adult], note: '(18+)', min: 1, max },
        { name: 'CHILD', texts: [Child], note: '(1-17)', min: 0, max: 6 },
      ],
      ages: options1to17,
      removesLast: true,
    };
  }
  return {
    counters: [
      { name: 'ADULTS', texts: [Adult], note: '(18-65)', min: 0, max },
      { name: 'SENIORS', texts: [Senior], note: '(65+)', min: 0, max: 4 },
      { name: 'CHILD', texts: [Child], note: '(0-17)', min: 0, max: 5 },
    ],
    ages: kind === 'FH' ? flightAges() : options1to17,
    removesLast: true,
    hasOneRoom: kind === 'FC',
  };
}
