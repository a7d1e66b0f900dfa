import { Fragment } from 'react';
import { parameterizedString } from '../../common/text/placeholders';
import { writeMinutes } from '../../common/time/dates';
import { writeDuration } from '../../common/time/moments';
import { HOCSlider } from './FilterSlider';
import { Heading, RangeHead, WayDivider } from './filterParts';
import { DURATION_FIELDS, type DurationFilter } from './filterTables';
import { type FilterWidgetProps, timedWays } from './filterWidget';
import { useSliderValues } from './useSliderValues';

const kinds = Object.keys(DURATION_FIELDS) as DurationFilter[];

const roundOffMax = (minutes: number) => Math.ceil(minutes / 15) * 15;

/** Formats a limit for travellers, rounded up to a quarter of an hour. */
const writeTime = (minutes: number) => {
  const frenchCanadian = globalThis.appSettings.DisplayFrCaSymbol;
  return writeDuration(writeMinutes(roundOffMax(minutes), 'hrmin', { frenchCanadian, leadingZero: false }));
};

const writeLimit = (minutes: number) => `${globalThis.iLn.ListingResources.upto} ${writeTime(minutes)}`;

export function DurationFilterWidget(props: FilterWidgetProps) {
  const { defaultFlightFilter, selectedFlightFilter } = props;
  const { TotalDuration, LayoverDuration } = globalThis.iLn.ListingResources;
  const longest = kinds.map((kind) => defaultFlightFilter[DURATION_FIELDS[kind]] ?? 0);
  const selected = kinds.map((kind, index) => selectedFlightFilter[DURATION_FIELDS[kind]] ?? longest[index]!);
  const isFullRange = selected.every((limit, index) => limit === longest[index]);
  const { positions, moveThumbs, reset, apply } = useSliderValues(
    selected,
    isFullRange,
    (_, limits) => limits,
  );

  const slider = (index: number, label: string) => (
    <HOCSlider
      minimumValue={0}
      maximumValue={longest[index]!}
      value={[positions[index]!]}
      onValueChange={(values) => moveThumbs(index, values)}
      onSlidingComplete={([limit = 0]) => void apply(kinds[index]!, [0, limit])}
      reset={reset}
      labels={[label]}
      formatSpokenValue={writeTime}
      testID={`slider_${index + 1}`}
    />
  );
  return timedWays(props).map(({ isReturn, flight, heading }, place) => {
    const [total, layover] = isReturn ? [2, 3] : [0, 1];
    const label = parameterizedString(TotalDuration, flight.originAirportCode);
    return (
      <Fragment key={heading}>
        {place > 0 && <WayDivider />}
        <Heading>{heading}</Heading>
        <RangeHead label={label} value={writeLimit(positions[total]!)} />
        {slider(total, label)}
        {longest[layover]! > 0 && (
          <RangeHead label={LayoverDuration} value={writeLimit(positions[layover]!)} />
        )}
        {slider(layover, LayoverDuration)}
      </Fragment>
    );
  });
}
