import { type FilterWidgetProps, timedWays } from './filterWidget';
import { TimeSliders } from './TimeSliders';

/** The times of the flights, with sliders alone. */
export const TimeFilterWidget = (props: FilterWidgetProps) => (
  <TimeSliders {...props} ways={timedWays(props)} />
);
