import { Fragment } from 'react';
import { getFormattedTime, getSecondsFromTime, getTimeString, timeWindow, withSeconds } from './dayTimes';
import { HOCSlider } from './FilterSlider';
import { Heading, RangeHead, WayDivider } from './filterParts';
import { TIME_FIELDS, type TimeFilter } from './filterTables';
import type { FilterWidgetProps, Way } from './filterWidget';
import { timeFiltersOf } from './timeFiltersOf';
import { type Follow, useSliderValues } from './useSliderValues';

const kinds = Object.keys(TIME_FIELDS) as TimeFilter[];

/** Each thumb follows its own bound, so that a response does not move the thumb that is being dragged. */
const followEach: Follow = (positions, selected, before) =>
  positions.map((value, index) => (selected[index] === before[index] ? value : selected[index]!));

type TimeSlidersProps = FilterWidgetProps & { ways: Way[] };

export function TimeSliders({ ways, defaultFlightFilter, selectedFlightFilter }: TimeSlidersProps) {
  const { Earliest, Latest } = globalThis.iLn.ListingResources;
  const secondsOf = (filters: FilterWidgetProps['defaultFlightFilter' | 'selectedFlightFilter']) =>
    kinds.flatMap((kind) => timeWindow(kind, filters)).map((time) => getSecondsFromTime(withSeconds(time)));
  const all = secondsOf(defaultFlightFilter);
  const selected = secondsOf(selectedFlightFilter);
  const isFullRange = selected.every((time, index) => Object.is(time, all[index]));
  const { positions, moveThumbs, reset, apply } = useSliderValues(selected, isFullRange, followEach);

  return ways.map((way, place) => (
    <Fragment key={way.heading}>
      {place > 0 && <WayDivider />}
      <Heading>{way.heading}</Heading>
      {timeFiltersOf(way).map(({ kind, label, airport }) => {
        const index = kinds.indexOf(kind);
        const [first, last] = [all[index * 2]!, all[index * 2 + 1]!];
        const [from, to] =
          first === last ? [first, last] : [positions[index * 2]!, positions[index * 2 + 1]!];
        const title = `${label} ${airport}`;
        return (
          <Fragment key={kind}>
            <RangeHead label={title} value={`${getFormattedTime(from)} - ${getFormattedTime(to)}`} />
            <HOCSlider
              minimumValue={first}
              maximumValue={last}
              value={[from, to]}
              onValueChange={(values) => moveThumbs(index * 2, values)}
              onSlidingComplete={(values) => void apply(kind, values.map(getTimeString))}
              reset={reset}
              labels={[`${title}, ${Earliest}`, `${title}, ${Latest}`]}
              formatSpokenValue={getFormattedTime}
              testID={`slider_${index + 1}`}
            />
          </Fragment>
        );
      })}
    </Fragment>
  ));
}
