import { useEffect, useState } from 'react';
import { askVariation } from '../../common/askExperiment';
import { TimeFilterWidgetv2 } from './DayZoneFilterWidget';
import type { FilterWidgetProps } from './filterWidget';
import { TimeFilterWidget } from './TimeFilterWidget';

declare global {
  /** Whether the time filter offers the parts of the day. Undefined until the experiment has responded. */
  var newTimeFilter: boolean | undefined;
}

/**
 * Asks the experiment until it has responded once in this app run. Without a response, the older filter is shown and
 * the question is repeated once. Returns undefined while waiting for the first response.
 */
function useHasDayZones(): boolean | undefined {
  const [hasZones, setHasZones] = useState(globalThis.newTimeFilter);
  useEffect(() => {
    if (globalThis.newTimeFilter !== undefined) return;
    let isShown = true;
    const requestVariation = async () => {
      const variation = await askVariation('updatedtimefilter', 'false');
      const answer = variation === 'variation';
      if (variation !== undefined) globalThis.newTimeFilter = answer;
      if (isShown) setHasZones(answer);
      return variation !== undefined;
    };
    void requestVariation().then((isAnswered) => isAnswered || requestVariation());
    return () => {
      isShown = false;
    };
  }, []);
  return hasZones;
}

export function TimeFilterWrapper(props: FilterWidgetProps) {
  const hasZones = useHasDayZones();
  if (hasZones === undefined) return null;
  return hasZones ? <TimeFilterWidgetv2 {...props} /> : <TimeFilterWidget {...props} />;
}
