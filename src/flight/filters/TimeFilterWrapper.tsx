import { useEffect, useState } from 'react';
import { askVariation } from '../../common/askExperiment';
import { TimeFilterWidgetv2 } from './DayZoneFilterWidget';
import type { FilterWidgetProps } from './filterWidget';
import { TimeFilterWidget } from './TimeFilterWidget';

declare global {
  /** Whether the time filter offers the parts of the day; absent until the experiment has answered. */
  var newTimeFilter: boolean | undefined;
}

/** Asks once for as long as the app runs. An answer that fails to come means the older filter, and one more question. */
function useHasDayZones(): boolean | undefined {
  const [hasZones, setHasZones] = useState(globalThis.newTimeFilter);
  useEffect(() => {
    if (globalThis.newTimeFilter !== undefined || !globalThis.Ombrix) return;
    let isShown = true;
    const ask = async () => {
      const variation = await askVariation('updatedtimefilter', 'false');
      const answer = variation === 'variation';
      if (variation !== undefined) globalThis.newTimeFilter = answer;
      if (isShown) setHasZones(answer);
      return variation !== undefined;
    };
    void ask().then((isAnswered) => isAnswered || ask());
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
