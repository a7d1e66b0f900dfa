import { Fragment } from 'react';
import { getFormattedTime, getSecondsFromTime, getTimeString, timeWindow, withSeconds } from './dayTimes';
import { HOCSlider } from './FilterSlider';
import { Heading, RangeHead, WayLine } from './filterParts';
import { TIME_FIELDS, type TimeFilter } from './filterTables';
import type { FilterWidgetProps, Way } from './filterWidget';
import { timesOf } from './timeWays';
import { type Follow, useHeldValues } from './useHeldValues';

const kinds = Object.keys(TIME_FIELDS) as TimeFilter[];

/** Each thumb follows its own bound, so that an answer leaves the one that is being moved. */
const followEach: Follow = (held, selected, before) =>
  held.map((value, index) => (selected[index] === before[index] ? value : selected[index]!));

type TimeSlidersProps = FilterWidgetProps & { ways: Way[] };

/** Departure and arrival of each way, as ranges of the day. */
export function TimeSliders({ ways, defaultFlightFilter, selectedFlightFilter }: TimeSlidersProps) {
  const { Earliest, Latest } = globalThis.iLn.ListingResources;
  const secondsOf = (filters: FilterWidgetProps['defaultFlightFilter' | 'selectedFlightFilter']) =>
    kinds.flatMap((kind) => timeWindow(kind, filters)).map((time) => getSecondsFromTime(withSeconds(time)));
  const all = secondsOf(defaultFlightFilter);
  const selected = secondsOf(selectedFlightFilter);
  const isWhole = selected.every((time, index) => Object.is(time, all[index]));
  const { held, hold, reset, apply } = useHeldValues(selected, isWhole, followEach);

  return ways.map((way, place) => (
    <Fragment key={way.heading}>
      {place > 0 && <WayLine />}
      <Heading>{way.heading}</Heading>
      {timesOf(way).map(({ kind, label, airport }) => {
        const index = kinds.indexOf(kind);
        const [first, last] = [all[index * 2]!, all[index * 2 + 1]!];
        const [from, to] = first === last ? [first, last] : [held[index * 2]!, held[index * 2 + 1]!];
        const title = `${label} ${airport}`;
        return (
          <Fragment key={kind}>
            <RangeHead label={title} value={`${getFormattedTime(from)} - ${getFormattedTime(to)}`} />
            <HOCSlider
              minimumValue={first}
              maximumValue={last}
              value={[from, to]}
              onValueChange={(values) => hold(index * 2, values)}
              onSlidingComplete={(values) => void apply(kind, values.map(getTimeString))}
              reset={reset}
              labels={[`${title}, ${Earliest}`, `${title}, ${Latest}`]}
              speak={getFormattedTime}
              testID={`slider_${index + 1}`}
            />
          </Fragment>
        );
      })}
    </Fragment>
  ));
}
