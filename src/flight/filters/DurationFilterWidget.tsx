import { Fragment } from 'react';
import { writeMinutes } from '../../common/dates';
import { writeDuration } from '../../common/moments';
import { parameterizedString } from '../../common/placeholders';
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
  const isWhole = selected.every((limit, index) => limit === longest[index]);
  const { held, hold, reset, apply } = useSliderValues(selected, isWhole, (_, limits) => limits);

  const slider = (index: number, label: string) => (
    <HOCSlider
      minimumValue={0}
      maximumValue={longest[index]!}
      value={[held[index]!]}
      onValueChange={(values) => hold(index, values)}
      onSlidingComplete={([limit = 0]) => void apply(kinds[index]!, [0, limit])}
      reset={reset}
      labels={[label]}
      speak={writeTime}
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
        <RangeHead label={label} value={writeLimit(held[total]!)} />
        {slider(total, label)}
        {longest[layover]! > 0 && <RangeHead label={LayoverDuration} value={writeLimit(held[layover]!)} />}
        {slider(layover, LayoverDuration)}
      </Fragment>
    );
  });
}
