/*
 * Tells the rooms dialog which counters to show, their ranges and the child ages on offer,
 * depending on the kind of package. Upper limits come from the shared table `MOST_IN_ROOM`, and
 * labels from the resources when the function is called.
 */
import { numberOptions } from '../../common/tables/option';
import { MOST_IN_ROOM } from '../../common/tables/searchLimits';
import { options1to17 } from '../../common/tables/searchOptions';
import { widgetTexts } from '../../search/calendar/calendarTexts';
import type { RoomRules } from '../fields/RoomsDialog';
import type { PackageKind } from './packageRules';

/** A flight seats the smallest children apart from the others. The address counts them by these values. */
function flightAges(): RoomRules['ages'] {
  // Only the labels come from the resources. The values are fixed strings, so a chosen age does
  // not depend on the wording shown.
  const { InfantOnLapAge, InfantOnSeatAge } = widgetTexts();
  return [
    { value: 'Infant on lap (Under 2)', text: InfantOnLapAge ?? '' },
    { value: 'Infant on seat (Under 2)', text: InfantOnSeatAge ?? '' },
    ...numberOptions(2, 17),
  ];
}

/** Who fits into a room of each kind of package. */
export function roomRules(kind: PackageKind): RoomRules {
  const { Adult, Senior, Child } = widgetTexts();
  if (kind === 'HC') {
    const { adults, children } = MOST_IN_ROOM[kind];
    return {
      counters: [
        { name: 'ADULTS', texts: [Adult], note: '(18+)', min: 1, max: adults },
        { name: 'CHILD', texts: [Child], note: '(1-17)', min: 0, max: children },
      ],
      ages: options1to17,
      removesLast: true,
    };
  }
  // Adults may go down to 0 here because a senior can be the only grown-up. `validateTravelers`
  // adds both counts and reports a room that has neither.
  const { adults, seniors, children } = MOST_IN_ROOM[kind];
  return {
    counters: [
      { name: 'ADULTS', texts: [Adult], note: '(18-65)', min: 0, max: adults },
      { name: 'SENIORS', texts: [Senior], note: '(65+)', min: 0, max: seniors },
      { name: 'CHILD', texts: [Child], note: '(0-17)', min: 0, max: children },
    ],
    ages: kind === 'FH' ? flightAges() : options1to17,
    removesLast: true,
    hasOneRoom: kind === 'FC',
  };
}
