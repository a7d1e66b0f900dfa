import { type FilterWidgetProps, timedWays } from './filterWidget';
import { TimeSliders } from './TimeSliders';

/** Filters the flight times with sliders only. */
export const TimeFilterWidget = (props: FilterWidgetProps) => (
  <TimeSliders {...props} ways={timedWays(props)} />
);
