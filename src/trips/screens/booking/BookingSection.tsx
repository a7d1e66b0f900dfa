import { type ComponentType, memo } from 'react';
import { shallowEqual } from 'react-redux';
import { ProfilerMonitor } from '../list/ProfilerMonitor';

type LastingProps = { view: () => ComponentType<object>; given: object };

/** Draws anew only when something that it is given has changed. */
const Lasting = memo(
  function Lasting({ view, given }: LastingProps) {
    const View = view();
    return <View {...given} />;
  },
  (before, after) => before.view === after.view && shallowEqual(before.given, after.given),
);

/** One section of the page, under the name that it has in the profiler. */
export const BookingSection = ({ id, ...props }: LastingProps & { id: string }) => (
  <ProfilerMonitor id={id}>
    <Lasting {...props} />
  </ProfilerMonitor>
);
